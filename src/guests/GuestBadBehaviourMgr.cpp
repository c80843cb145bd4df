/*
 * Lets something go wrong in the park at random intervals and keeps the list of markers that are
 * still open. Run waits, checks whether trouble is allowed now, and starts a fall, a quarrel or a
 * piece of litter. Quarrels and litter each hold a Spot, so that no two share a place. Markers
 * report their own start and end, which fills the running list and raises change; a click on the
 * exclamation mark then leads to the oldest.
 */
#include "guests/GuestBadBehaviourMgr.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/RandomUtil.h"
#include "engine/Image.h"
#include "engine/Prop.h"
#include "guests/BadBehaviourObj.h"
#include "guests/GuestGenMgr.h"
#include "guests/Visit.h"
#include "kit/Flight.h"
#include "kit/PointAt.h"
#include "park/CameraFocusMgr.h"
#include "state/ItemDataHandler.h"
#include "state/PraiseDataHandler.h"
#include "state/TreasureHuntDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "state/ZoneDataHandler.h"
#include "walkers/WalkGraph.h"

#include <algorithm>

using enum GuestBehaviorEnum;

namespace {

// In seconds. With two stars, for example, the next try comes after 100 to 140.
float GetCDTime()
{
    int star = PraiseDataHandler::instance->GetStar();
    if (star <= 1)
        return Random::Range(160.f, 200.f);
    return star == 2 ? Random::Range(100.f, 140.f) : Random::Range(70.f, 80.f);
}

// Goes by the type of the guests, so litter, which has no guest of its own, does not count towards
// the limit.
int CountMisbehaving()
{
    return int(std::ranges::count_if(GuestGenMgr::instance->GetAllGuestInScene(), [](const Guest* guest) {
        return guest->GetNode().Get<Visit>()->data.guestType == GuestType::BadBehaviour;
    }));
}

}

// The size of places sets up free, so places has to stay declared before free in the class.
GuestBadBehaviourMgr::GuestBadBehaviourMgr()
    : places(ParkMap::Get().Place<std::vector<MapPoint>>("Misbehaviour", "places")), free(int(places.size()))
{
    instance = this;
}

Routine GuestBadBehaviourMgr::Run()
{
    // The wait is drawn anew in each round, so a change in stars shows from the next round on.
    // When trouble isn't allowed at the end of a wait, that turn is lost and a whole new wait
    // begins.
    for (;;) {
        co_await Seconds(GetCDTime());
        if (CanMisbehave())
            GenOneBadBehaviour(RandomUtil::RandomInList(std::vector{ThrowRubbish, Quarrel, Fall}));
    }
}

bool GuestBadBehaviourMgr::CanMisbehave() const
{
    return ItemDataHandler::instance->IsExpEnough(GameConfig::badBehaviourHardTutorialNeedExp)
        && !TutorialDataHandler::instance->isInHardTutorial
        && CountMisbehaving() < GameConfig::maxGuestWithBadBehaviourNumAtTheSameTime
        && TutorialDataHandler::instance->HasBadBehaviourTutorialPass()
        && !TreasureHuntDataHandler::instance->isTreasureHuntRunning;         // the player couldn't help
}

void GuestBadBehaviourMgr::GenOneBadBehaviour(GuestBehaviorEnum kind)
{
    // A fall needs no Spot, as its guest starts at the top of the belt and skis from there. For
    // the other two, nothing happens when no open place is free.
    if (kind == Fall) {
        const std::string top = ParkMap::Get().Place<std::string>("SkiLowZone", "beltPointTop2");
        GuestGenMgr::instance->GenOneBadBehaviourGuest(Fall, WalkGraph::Get()[top].position);
    } else if (Spot place = TakePlace()) {
        kind == Quarrel ? BringQuarreller(std::move(place)) : DropRubbish(std::move(place));
    }
}

// The map lists the places in the order in which their areas open.
Spot GuestBadBehaviourMgr::TakePlace()
{
    auto isOpen = [](parkObjIdEnum zone) { return ZoneDataHandler::instance->IsZoneUnlock(zone); };
    // With the food zone closed the count is openAtStart, whatever the shopping zone is. A count
    // of 5 lets places 0 to 4 be taken.
    const char* count = !isOpen(parkObjIdEnum::FoodZone)      ? "openAtStart"
                        : isOpen(parkObjIdEnum::ShoppingZone) ? "openWithShopping"
                                                              : "openWithFood";
    int open = ParkMap::Get().Place<int>("Misbehaviour", count);
    return free.TakeAny([open](int place) { return place < open; });
}

Routine GuestBadBehaviourMgr::BringQuarreller(Spot place)
{
    // The pointer serves only to recognise the guest and is never followed after a wait. Removal
    // has to end the wait too, or a quarreller who goes without being calmed would keep this
    // routine, and the Spot it holds, for good.
    const Guest* guest = &GuestGenMgr::instance->GenOneBadBehaviourGuest(Quarrel, places[size_t(place.number)]);
    co_await First(
        Raised(EventMgr::completeGuestBadBehaviour, [guest](GuestBehaviorEnum, Guest* each) { return each == guest; }),
        Raised(EventMgr::guestRemove, [guest](Guest& each) { return &each == guest; }));
}

// The nearest guest throws it, if one is close enough.
Routine GuestBadBehaviourMgr::DropRubbish(Spot place)
{
    constexpr float Arm = 3;
    Vec2 at = places[size_t(place.number)], from = at + Vec2{0, 1};
    for (const Guest* guest : GuestGenMgr::instance->GetAllGuestInScene())
        if (Distance(guest->GetPosition(), at) < std::min(Arm, Distance(from, at)))
            from = guest->GetPosition() + Vec2{0, .5f};

    Prop rubbish(GetNode().AddChild("Rubbish"));
    // Sorted by where it will lie, not by where it is thrown from.
    rubbish->sorting = On(Layer::Game, OrderAt(at.y));
    rubbish->Add<Sprite>("park/rubbish");
    rubbish->position = from;
    co_await Fly(*rubbish, at, .5f, {0, .7f});
    // Made only after the flight, so the litter can't be tapped in the air. It has no guest, and
    // the routine keeps the litter until completed is raised.
    BadBehaviourObj& marker = BadBehaviourObj::Create(*rubbish, .7f, ThrowRubbish);
    co_await Raised(marker.completed);
    co_await ScaleTo(*rubbish, 0, .25f, {.ease = Ease::InBack});
}

void GuestBadBehaviourMgr::StartBadBehaviour(BadBehaviourObj& marker)
{
    // Added at the back, so that running[0] is the oldest, and before the signal, so that
    // listeners already find it.
    running.push_back(&marker);
    change.Raise(true);
}

void GuestBadBehaviourMgr::BehaviourFinish(BadBehaviourObj& marker)
{
    // Taken out before the signal, so that HasRunningBadBehaviour is false when listeners hear of
    // the end.
    std::erase(running, &marker);
    if (running.empty())
        change.Raise(false);
}

void GuestBadBehaviourMgr::OnExclamationMarkClick()
{
    BadBehaviourObj* marker = GetFirstBehaviourObj();
    if (!marker)
        return;
    if (!TutorialDataHandler::instance->isInHardTutorial)           // a lesson has a finger of its own
        PointAt(marker->GetNode(), {0, .4f}, marker->onClick);
    CameraFocusMgr::instance->FocusToTap(marker->GetNode(), marker->completed);
}
