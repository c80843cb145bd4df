#pragma once

#include "core/GuestBehaviorEnum.h"
#include "engine/Timer.h"
#include "walkers/Guest.h"

class Image;

// Marks a misbehaviour. Every few seconds the resort loses some praise, until the bar over it is full; each tap fills a
// part of it. For VIP players it taps itself. It pauses during lessons.
class BadBehaviourObj final : public Component
{
public:
    // `guest` is the one who misbehaves, or null for what somebody has left behind. The bar floats `height` above the
    // foot of the node.
    static BadBehaviourObj& Create(Node& where, float height, GuestBehaviorEnum kind, Guest* guest = nullptr);

    BadBehaviourObj(Image& bar, GuestBehaviorEnum kind, Guest* guest);
    void Woken() override;
    void Removed() override;

    Signal<> onClick, completed;                        // the marker still exists while `completed` is raised

    void OnClick();
    bool HasClicked() const { return hasClickedAtLeastOnce; }
    float GetProgress() const;
    void Pause();
    void Resume();

    bool spreadsNews = true;                            // a tap near the end earns a publicity bubble, but not in a lesson

private:
    void StartProgressBar();
    void StartVipTaps();
    void LosePraise();
    void Complete();

    Image& progressBarImg;
    const GuestBehaviorEnum behaviorEnum;
    const Ref<Guest> guest;
    TweenPtr filling;
    std::shared_ptr<IntervalTimer> drain, vipTaps;
    bool hasClickedAtLeastOnce = false, isEndedByClicks = false;
};
