/*
 * Brings guests into the park and keeps the list of those who are there. A timer, taps on the
 * mascot, function cards, publicity, buses and misbehaviour all end in GenOneGuest, which makes
 * the guest, lists it and starts its visit. Guests who were promised are counted in the saved
 * record by Expect and struck off by Came, so those still due when the game closes are brought at
 * the next start.
 */
#include "guests/GuestGenMgr.h"

#include "core/EventMgr.h"
#include "core/GuestConfigMgr.h"
#include "core/RandomUtil.h"
#include "engine/Moves.h"
#include "guests/Crowd.h"
#include "guests/GuestBehaviourMgr.h"
#include "guests/GuestBubbleMgr.h"
#include "guests/Visit.h"
#include "park/DeviceMascot.h"
#include "park/TicketZoneMgr.h"
#include "state/GamePlayDataHandler.h"
#include "state/GamePropertyMgr.h"
#include "state/GuestDataHandler.h"
#include "state/HotSell.h"
#include "state/MainDataHandler.h"
#include "state/OfflineProfitDataHandler.h"
#include "state/UserDataHandler.h"
#include "walkers/ParkMap.h"
#include "walkers/WalkGraph.h"

#include <utility>

void GuestGenMgr::Woken()
{
    // Before anything that can make a guest, since each ordinary one draws its starting place from
    // this list.
    for (int node : NodesOf("Entrance", "bornNodeList"))
        born.push_back(WalkGraph::Get().GetPosition(node));

    // Crowd keeps a reference to this list, so it sees guests come and go without being told.
    GetNode().Add<Crowd>(activeGuestList);
    // The Visit must still be on the node when guestRemove is raised, as this and the next
    // listener read its data.
    EventMgr::guestRemove.Add(*this, [this](Guest& guest) {
        std::erase(activeGuestList, &guest);
        GuestBubbleMgr::TellRemoved(guest.GetNode().Get<Visit>()->data.guestBubble);
    });
    for (Signal<Guest&>* event : {&EventMgr::guestEnterPark, &EventMgr::guestRemove})      // got a ticket, or left without one
        event->Add(*this, [](Guest& guest) { Came(guest.GetNode().Get<Visit>()->data); });
    // Keeps running when no guest may come; such a turn is simply skipped.
    timer = Clock::instance->Every(*this, GetGenGuestDuration(), [this] {
        if (ShouldAutoGenGuest())
            CommonGenOneGuest();
    });
    DeviceMascot::instance->onClick.Add(*this, [this] { ClickToGenOneGuest(); });
    EventMgr::propertyChangeEvent.Add(*this, [this](parkObjIdEnum object, PropertyIdEnum) {
        if (object == parkObjIdEnum::Mascot)
            timer->SetIntervalDuration(GetGenGuestDuration());          // even in a hot sell, whose speed-up this ends
    });
    EventMgr::hotSellStateChange.Add(*this, [this](bool) {
        timer->SetIntervalDuration(GetGenGuestDuration() / HotSellSpeed());
    });

    // Guests who came while the game was closed
    if (!UserDataHandler::instance->IsFirstLogin())
        Clock::instance->After(*this, .1f, [this] {
            // None of the three is awaited, so they run side by side. The second and third bring
            // guests who are already in the saved count, so Expect isn't called again.
            IntervalGenerateGuestQuickly(OfflineProfitDataHandler::instance->GetInitGuestNumber());
            IntervalGenerateGuestQuickly(Expected(GuestType::Normal), true);
            BringPupils(Expected(GuestType::SchoolGuest));
        });
}

float GuestGenMgr::GetGenGuestDuration() const
{
    // The property is in guests per minute: 10 gives one every 6 seconds.
    return 60 / GamePropertyMgr::instance->TryGetPropertyValue(
        parkObjIdEnum::Mascot, PropertyIdEnum::PublicGenGuestSpeed, 10.f);
}

bool GuestGenMgr::ShouldAutoGenGuest() const
{
    return canGenGuest && TicketZoneMgr::instance->HasFreeQueue();
}

int GuestGenMgr::DrawKind()
{
    std::vector<int> kinds = GuestDataHandler::instance->GetUnlockedGuestList();
    // The default stands in for an empty list, from which nothing could be drawn.
    return kinds.empty() ? GameConfig::defaultGuestId : RandomUtil::RandomInList(kinds);
}

Vec2 GuestGenMgr::GetRandomBornPlace() const
{
    return RandomUtil::RandomInList(born);
}

Guest& GuestGenMgr::CommonGenOneGuest(bool isExpected)
{
    GuestData data{.guestId = DrawKind(), .isExpected = isExpected};
    GuestBehaviourMgr::InitGuestBehaviourData(data);
    return GenOneGuest(std::move(data), GetRandomBornPlace());
}

Routine GuestGenMgr::IntervalGenerateGuestQuickly(int num, bool areExpected)
{
    // Guests who aren't expected come every .6 seconds regardless of room, so five take 3 seconds.
    for (int i = 0; i < num; i++) {
        if (areExpected)
            co_await ForecourtRoom(.6f);
        else
            co_await Seconds(.6f);
        CommonGenOneGuest(areExpected);
    }
}

// Pupils start where their bus lets them off.
Routine GuestGenMgr::BringPupils(int num)
{
    for (int i = 0; i < num; i++) {
        co_await ForecourtRoom(.6f);
        GenerateSchoolGuest(ParkMap::Get().Place<MapPoint>("Events", "pupilsGetOff"));
    }
}

// Guests who find the forecourt full go home again, which those who were paid for must not.
Routine GuestGenMgr::ForecourtRoom(float seconds)
{
    auto isBeforeTheGates = [](const Guest* guest) {
        return guest->GetNode().Get<Visit>()->GetCurBehaviour() == GuestBehaviorEnum::TicketOffice;
    };
    // Waits at least once, which also spaces the guests out. With 12 standing places and 12 guests
    // before the gates it waits again; with 11 it lets the next one come.
    do
        co_await Seconds(seconds);
    while (std::ranges::count_if(activeGuestList, isBeforeTheGates) >= TicketZoneMgr::instance->standPlaces.GetCount());
}

void GuestGenMgr::GenerateGuestsByFunctionCard(int guestNum)
{
    // Counted and saved before the first one comes, so that closing the game in between loses none
    // of them.
    Expect(guestNum);
    IntervalGenerateGuestQuickly(guestNum, true);
}

int& GuestGenMgr::Expected(GuestType type)
{
    GamePlayStorageModel& park = GamePlayDataHandler::instance->file.record;
    // A reference into the saved record, so callers change the count itself. All types but pupils
    // share one count, because an expected guest who began as Normal may have become Bubble, Emoji
    // or Tips by the time it is struck off.
    return type == GuestType::SchoolGuest ? park.expectedPupils : park.expectedGuests;
}

void GuestGenMgr::Came(GuestData& guest)
{
    // The exchange clears the mark, so a guest who enters and is later removed counts once. The
    // count never goes below zero.
    if (int& expected = Expected(guest.guestType); std::exchange(guest.isExpected, false) && expected > 0)
        expected--;
}

void GuestGenMgr::Expect(int guests, GuestType type)
{
    Expected(type) += guests;
    MainDataHandler::SaveLocalData();
}

Routine GuestGenMgr::GenGuestByPublicity(int guestNum)
{
    for (int i = 0; i < guestNum; i++) {
        // The first comes at once, with the flag.
        if (i > 0)
            co_await ForecourtRoom(.6f);
        // These guests are struck off the expected count when they come, but are not added to it
        // here. The flag also keeps the first from getting a wish, which would replace its whole
        // visit.
        GuestData data{.guestId = DrawKind(), .isFlag = i == 0, .isExpected = true};
        GuestBehaviourMgr::InitGuestBehaviourData(data);
        GenOneGuest(std::move(data), born[0]);
    }
}

Guest& GuestGenMgr::GenerateSchoolGuest(Vec2 place)
{
    GuestIdEnum kind = RandomUtil::FlipCoin() ? GuestIdEnum::LittleBoy : GuestIdEnum::LittleGirl;
    // The type is set before the itinerary is made, which keeps pupils from getting a drawn
    // bubble, an emoji or a wish.
    GuestData data{.guestId = int(kind), .guestType = GuestType::SchoolGuest, .isExpected = true};
    GuestBehaviourMgr::InitGuestBehaviourData(data);
    return GenOneGuest(std::move(data), place);
}

Guest& GuestGenMgr::GenOneBadBehaviourGuest(GuestBehaviorEnum badBehaviour, Vec2 place)
{
    GuestData data{.guestId = DrawKind()};
    // Sets type and itinerary directly, so no bubble from the event queue is used up here.
    GuestBehaviourMgr::InitBadBehaviourGuestBehaviourData(data, badBehaviour);
    return GenOneGuest(std::move(data), place);
}

Guest& GuestGenMgr::GenOneGuest(GuestData data, Vec2 place)
{
    Guest& guest = Guest::Create(GetNode(), data.guestId, place);
    guest.SetMoveSpeed(GameConfig::guestDefaultMoveSpeed * Random::Range(.9f, 1.1f));   // so that guests drift apart on the way
    guest.GetNode().alpha = 0;
    FadeTo(guest.GetNode(), 1, .4f);
    activeGuestList.push_back(&guest);
    // The Visit has to be there before guestGen is raised, as listeners may look for it. The data
    // moves into it, so later changes go through the Visit.
    guest.GetNode().Add<Visit>(guest, std::move(data)).Start();
    EventMgr::guestGen.Raise(guest);
    return guest;
}
