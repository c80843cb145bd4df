#pragma once

#include "engine/Component.h"
#include "engine/Signal.h"

#include <string>
#include <vector>

class Caption;
class ParkObject;
class Text;

// The yeti beside the gates. Each tap on it calls one more guest and costs it some strength. Taps that were spent come
// back one every 30 seconds, but are credited only when the total reaches a multiple of five. When the yeti is tired, a
// tap opens the window where an advert restores it at once. It is rested at every start of the game.
class DeviceMascot final : public Component
{
public:
    static inline DeviceMascot* instance = nullptr;

    DeviceMascot();
    ~DeviceMascot() override { instance = nullptr; }

    void Woken() override { PlayIdleAnim(); }

    void OnClick();
    void Wave();                                        // costs it some strength
    Signal<> onClick;                                   // a guest was called

    int GetRemainClickCount() const { return remainClickCount; }
    bool IsRested() const { return remainClickCount >= maxClickCount; }
    void SetRemainClickChanceForTutorial(int count);
    void SetCanClick(bool can) { canClick = can; }

    // Time until it is fully rested, such as "04:30". The window with the advert shows it, too.
    std::string GetRecoverTime() const;
    Signal<> recoverTimeChange;

    ParkObject& object;
    Node& signs;                                        // the two plates at its feet

private:
    void OnOneSecPass();
    void RestForASecond();
    void Rest(int clicks);                              // to full strength, or to this many taps if that is more
    void UpdateMaxClickCount();
    void Recover(int times);
    void UpdateGuestNumText();
    void UpdateDisplayTime();
    bool IsTalkedOver() const;
    void PlayIdleAnim();
    void PlayClickAnim();

    Text& guestNumText;
    Caption& recoverTime;
    int remainClickCount = 0, maxClickCount = 0;
    std::vector<int> cdTimeRecorders;                   // seconds left for each tap that was spent, the oldest first
    int tempRemainClickChance = 0;                      // taps that have come back, but are not yet credited
    int64_t restedAt = 0;                               // time of the last update, in the calendar's seconds
    bool canClick = true;
};
