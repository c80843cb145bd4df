#pragma once

#include "engine/Tween.h"
#include "walkers/Walker.h"

enum class DisplayStyleEnum : int;
class SkiAniMgr;
struct PathData;

// A visitor of the resort: its body, and the things that it can do. What happens on a visit is told by routines:
//
//     Routine BuySnack(Guest& guest, int node)
//     {
//         co_await guest.Walk(node);
//         co_await guest.BeServed(2, "put1");
//         co_await guest.Walk(exit);
//     }
//
// A guest does one thing at a time. The next one takes its place, and who waited for the old one waits for ever; so
// only one routine may lead a guest. After a walk and a bar it is idle before whoever waited goes on.
class Guest final : public Walker
{
public:
    static Guest& Create(Node& container, int guestId, Vec2 place);

    Guest(Node& node, int guestId);

    const int guestId;                                  // its kind

    Signal<bool> showProgressBarEvent;                  // other signs over the head hide meanwhile
    Signal<GuestEmojiMoment> guestMomentEvent;

    // What a visit is made of. Walks, stands and bars are three times as fast in a hot sell.
    Wait<> Walk(Vec2 to);                               // straight
    Wait<> Walk(int node);                              // along the walk graph
    Wait<> Walk(PathData path);
    Wait<> Pass(int node);                              // as far as that, without leaving its side of the way
    Wait<> Pass(PathData path);                         // one that crosses a room, say
    Wait<> WalkNear(int node, float spread = .4f);      // to a place of its own beside it
    Wait<> Stand(float seconds, const std::string& animation);
    Wait<> BeServed(float seconds, const std::string& animation);   // with a bar over the head
    Wait<> Click(const std::string& animation);         // until it is tapped
    Wait<> PlayOnce(const std::string& animation);      // until the animation has ended
    Routine StandAbout();                               // for as long as nobody stops it, and moves now and then
    Wait<> Ski(const std::string& run, bool isSkiFallDown = false); // from the start of a run to its end
    Routine ChangeSkis(std::string animation);          // a hop, at whose top they are on or off as the animation has them
    void Sit(Node& seat, Vec2 place);                   // rides in the cable car until SetParentToOrigin

    // Raises its leaving and takes the guest out of the park at the end of the frame.
    void RemoveGuestImmediately();

    GuestStateEnum GetCurState() const { return state; }
    void SwitchState(GuestStateEnum newState);          // ends what the guest was doing

    void SetWalkAnimState(WalkAnimState newState) { walkAnimState = newState; }

    void SetPace(float pace);                           // slower behind others, see Crowd

    void SetDisplayStyle(DisplayStyleEnum style);       // what it wears on its head; without a season's theme, Ordinary
    void CleanAllSke();                                 // both figures as new, headgear included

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
    float lane;                                         // how far right of the common way it walks, a share of the room
    float pace = 1;

    Ref<Node> canvasGameObj;                            // while a bar runs
    TweenPtr progressBarAnim;
    Routine snowWalk;
    SkiAniMgr& skiAni;
    Ref<Node> clickArea;
};
