/*
 * Gives the tutorials their stage: guards that change the park and undo it in their destructors,
 * guests under a tutorial's control, and lookups of windows and their parts. A routine holds the
 * guards as local variables, so the park is restored when it ends early or by an exception, too.
 * FullQueue builds on Actor and MockPlace to fill a line with guests who don't move up.
 */
#include "tutorials/Staging.h"

#include "core/RandomUtil.h"
#include "engine/Button.h"
#include "guests/GuestGenMgr.h"
#include "guests/Visit.h"
#include "park/InputHandler.h"
#include "park/SkiLowZoneMgr.h"
#include "state/AnalysisMgr.h"
#include "state/GuestDataHandler.h"
#include "tutorials/Guide.h"
#include "ui/GameUI.h"
#include "ui/WindowBase.h"
#include "walkers/Guest.h"

#include <algorithm>

namespace {

// Holds a place in a line for an actor. It ignores orders to move and calls to be served, and
// never reports that it is in place, so the guest stays where he was put.
struct MockPlace final : ILineUp
{
    explicit MockPlace(Guest& guest) : guest(&guest) {}
    void LineUpMoveToPos(const std::vector<Vec2>&) override {}
    bool IsInPlace() const override { return false; }
    void BeCalled(ServeReply) override {}
    Guest* GetGuest() const override { return guest.Get(); }
    Ref<Guest> guest;
};

}

// The number is appended to the key: "tutorialQuickUpgrade" and 2 look up "tutorialQuickUpgrade2".
std::string Lines::operator()(int number) const { return LocalizationMgr::GetText(words + std::to_string(number)); }
void Lines::Passed(int step) const { AnalysisMgr::LogEvent(steps + std::to_string(step)); }

LockedView::LockedView() { InputHandlerMgr::LockCameraMove(); }
LockedView::~LockedView() { InputHandlerMgr::ResumeCameraMove(); }

QuietPark::QuietPark() { GuestGenMgr::instance->SetCanAutoGenGuest(false); }

QuietPark::~QuietPark()
{
    // The manager may be gone before the guard is, and then there is nothing to restore.
    if (GuestGenMgr::instance)
        GuestGenMgr::instance->SetCanAutoGenGuest(true);
}

QuietPage::QuietPage() : page(&GameUI::instance->page) { page->takesTaps = false; }

QuietPage::~QuietPage()
{
    if (page)
        page->takesTaps = true;
}

void StoppedBelts::LetGuestsOn(bool takesGuests)
{
    if (SkiLowZoneMgr* slope = SkiLowZoneMgr::instance)                 // none when the game closes meanwhile
        for (SkiLowZoneBelt& belt : slope->conveyorBelt)
            belt.lift->takesGuests = takesGuests;
}

Actor::Actor(Vec2 place, Itinerary does, int kind)
{
    std::vector<int> kinds = GuestDataHandler::instance->GetUnlockedGuestList();
    // A kind past the end takes the last unlocked one: with 3 unlocked, kind 5 becomes index 2. At
    // least one kind must be unlocked.
    int guestId = kind == Anyone ? RandomUtil::RandomInList(kinds) : kinds[std::min(size_t(kind), kinds.size() - 1)];
    GuestData data{.guestId = guestId, .guestEventList = std::move(does)};
    guest = &GuestGenMgr::instance->GenOneGuest(std::move(data), place);
}

// The source gives up its guest, or its destructor would remove him. The vector in FullQueue
// relies on this when it grows.
Actor::Actor(Actor&& other) noexcept : guest(std::exchange(other.guest, nullptr)) {}

Actor::~Actor()
{
    if (guest)
        guest->RemoveGuestImmediately();
}

void Actor::GoOn(Itinerary itinerary)
{
    // Letting go of the guest first keeps the destructor from removing him. The actor is empty
    // afterwards, so this can be called only once.
    Visit& visit = *std::exchange(guest, nullptr)->GetNode().Get<Visit>();
    visit.data.guestEventList = std::move(itinerary);
    visit.phase = -1;
    visit.Start();
}

FullQueue::FullQueue(CommonObjLineUpMgr& queue) : queue(&queue)
{
    // Real guests keep their places: with 3 of 8 taken, actors get the indices 3 to 7.
    for (int i = queue.GetLineUpPeopleNum(); i < queue.GetMaxLineUpPeopleNum(); i++) {
        Guest& guest = *actors.emplace_back(queue.GetLineUpPosByIndex(i), Itinerary{}, Actor::Anyone).guest;
        guest.SetWalkAnimState(WalkAnimState::WalkOutsideUseFoot);
        guest.FaceByDirection(Direction::Up);
        guest.PlayAnim("stand_board1");
        queue.AddObj(places.emplace_back(std::make_shared<MockPlace>(guest)));
    }
}

FullQueue::~FullQueue()
{
    // This runs before the members are destroyed, so the places leave the line while their guests
    // still exist.
    if (queue)
        for (const Queued& place : places)
            queue->RemoveObj(*place);
}

SeatLift& FirstBelt() { return *SkiLowZoneMgr::instance->conveyorBelt[0].lift; }

WindowBase& FindWindow(const char* key)
{
    if (WindowBase* found = WindowMgr::instance->Find(key))
        return *found;
    throw Guide::Missing(key);
}

Node* FindPart(const char* window, const char* name) { return FindWindow(window).GetNode().FindBelow(name); }

Button* FindButton(const char* window, const char* name)
{
    Node* node = FindPart(window, name);
    return node ? node->GetBelow<Button>() : nullptr;
}
