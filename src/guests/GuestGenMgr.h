#pragma once

#include "engine/Component.h"
#include "engine/Geometry.h"
#include "engine/Routine.h"
#include "engine/Timer.h"
#include "guests/GuestData.h"

#include <vector>

class Guest;

// Brings guests to the resort: one after another, as fast as the mascot attracts them and while a ticket queue has room,
// and many at once when something draws them.
class GuestGenMgr final : public Component
{
public:
    static inline GuestGenMgr* instance = nullptr;

    GuestGenMgr() { instance = this; }
    ~GuestGenMgr() override { instance = nullptr; }
    void Woken() override;

    float GetGenGuestDuration() const;                  // seconds from one to the next
    bool ShouldAutoGenGuest() const;
    void SetCanAutoGenGuest(bool canGen) { canGenGuest = canGen; }

    Guest& CommonGenOneGuest(bool isExpected = false);
    void ClickToGenOneGuest() { CommonGenOneGuest(); }
    Routine IntervalGenerateGuestQuickly(int num, bool areExpected = false);
    void GenerateGuestsByFunctionCard(int guestNum);
    void GenerateGuestByHotSell(int guestNum) { IntervalGenerateGuestQuickly(guestNum); }
    Routine GenGuestByPublicity(int guestNum);          // the first one carries the flag
    Guest& GenerateSchoolGuest(Vec2 place);

    // Guests who were paid for are not lost: those who are expected and have no ticket yet come again after a restart.
    // Bring them with `isExpected` set, each when there is room, as function cards do.
    static void Expect(int guests, GuestType type = GuestType::Normal);
    Routine ForecourtRoom(float seconds);               // waits until there is room, but at least so many seconds

    Guest& GenOneBadBehaviourGuest(GuestBehaviorEnum badBehaviour, Vec2 place);
    Guest& GenOneGuest(GuestData data, Vec2 place);

    Vec2 GetBornPlace(int node) const { return born[size_t(node)]; }
    Vec2 GetRandomBornPlace() const;
    const std::vector<Guest*>& GetAllGuestInScene() const { return activeGuestList; }

    std::vector<GuestBubbleEnum> eventBubbles;          // for the next guests to carry

private:
    static int DrawKind();
    static int& Expected(GuestType type);
    static void Came(GuestData& guest);
    Routine BringPupils(int num);

    std::vector<Vec2> born;
    std::vector<Guest*> activeGuestList;
    std::shared_ptr<IntervalTimer> timer;
    bool canGenGuest = true;
};
