#pragma once

#include "engine/Tween.h"
#include "walkers/Walker.h"

enum class DisplayStyleEnum : int;
class SkiAniMgr;
struct PathData;

// A visitor to the resort: its body, and the things that it can do. What happens on a visit is written as routines:
//
//     Routine BuySnack(Guest& guest, int node)
//     {
//         co_await guest.Walk(node);
//         co_await guest.BeServed(2, "put1");
//         co_await guest.Walk(exit);
//     }
//
// A guest does one thing at a time. A new one replaces the old one, and a routine that awaits the old one then waits
// for ever; so only one routine may lead a guest. After a walk or a progress bar the guest is idle again before the
// routine goes on.
class Guest final : public Walker
{
public:
    static Guest& Create(Node& container, int guestId, Vec2 place);

    Guest(Node& node, int guestId);

    const int guestId;                                  // its kind

    Signal<bool> showProgressBarEvent;                  // true: a bar shows, and other signs over the head hide
    Signal<GuestEmojiMoment> guestMomentEvent;

    // What a visit is made of. Walks, stands and bars are three times as fast in a hot sell.
    Wait<> Walk(Vec2 to);                               // straight
    Wait<> Walk(int node);                              // along the walk graph
    Wait<> Walk(PathData path);
    Wait<> Pass(int node);                              // up to the node, but keeping to its own side of the way
    Wait<> Pass(PathData path);                         // for example across a room
    Wait<> WalkNear(int node, float spread = .4f);      // to a random place beside the node
    Wait<> Stand(float seconds, const std::string& animation);
    Wait<> BeServed(float seconds, const std::string& animation);   // with a bar over the head
    Wait<> Click(const std::string& animation);         // until it is tapped
    Wait<> PlayOnce(const std::string& animation);      // until the animation has ended
    Routine StandAbout();                               // stands, and moves now and then, until the routine is stopped
    Wait<> Ski(const std::string& run, bool isSkiFallDown = false); // from the start of a run to its end
    Routine ChangeSkis(std::string animation);          // a hop that puts the skis on or off, as the animation has them
    void Sit(Node& seat, Vec2 place);                   // rides in the cable car until SetParentToOrigin

    // Raises the events of the guest's leaving, and removes it from the park at the end of the frame.
    void RemoveGuestImmediately();

    GuestStateEnum GetCurState() const { return state; }
    void SwitchState(GuestStateEnum newState);          // ends what the guest was doing

    void SetWalkAnimState(WalkAnimState newState) { walkAnimState = newState; }

    void SetPace(float pace);                           // slower behind others, see Crowd

    void SetDisplayStyle(DisplayStyleEnum style);       // what it wears on its head; Ordinary: its own headgear
    void CleanAllSke();                                 // resets both figures, and dresses them for the season again

protected:
    void PlayWalkAnim() override;
    void Arrived() override { SwitchState(GuestStateEnum::Idle); }
    float GetWalkTimeScale() const override;

private:
    Routine PushForward(std::vector<Vec2> points);
    void StopProgressBar();
    void ShowSlot(const char* slot, bool onFront, bool onBack);

    GuestStateEnum state = GuestStateEnum::Idle;
    WalkAnimState walkAnimState = WalkAnimState::WalkIndoor;
    DisplayStyleEnum displayStyle = {};
    float lane;                                         // how far to the right of the way it walks, as a share of the room
    float pace = 1;

    Ref<Node> canvasGameObj;                            // the progress bar, while one runs
    TweenPtr progressBarAnim;
    Routine snowWalk;
    SkiAniMgr& skiAni;
    Ref<Node> clickArea;
};
