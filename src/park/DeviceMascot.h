#pragma once

#include "engine/Component.h"
#include "engine/Signal.h"

#include <string>
#include <vector>

class Caption;
class ParkObject;
class Text;

// The yeti beside the gates. Each tap on it calls one more guest, as long as its arms have strength left. What is spent
// comes back after 30 seconds each, one after the other, but is given back only in steps that make the rest a multiple
// of five. Tired, a tap opens the window where an advert helps at once. Each start finds it rested.
class DeviceMascot final : public Component
{
public:
    static inline DeviceMascot* instance = nullptr;

    DeviceMascot();
    ~DeviceMascot() override { instance = nullptr; }

    void Woken() override { PlayIdleAnim(); }

    void OnClick();
    void Wave();                                        // takes some of its strength
    Signal<> onClick;                                   // a guest was called

    int GetRemainClickCount() const { return remainClickCount; }
    bool IsRested() const { return remainClickCount >= maxClickCount; }
    void SetRemainClickChanceForTutorial(int count);
    void SetCanClick(bool can) { canClick = can; }

    // Until it is strong again, "04:30". The window of the adverts shows it too.
    std::string GetRecoverTime() const;
    Signal<> recoverTimeChange;

    ParkObject& object;
    Node& signs;                                        // the two plates at its feet

private:
    void OnOneSecPass();
    void RestForASecond();
    void Rest(int clicks);                              // all that it has, or more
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
    std::vector<int> cdTimeRecorders;                   // seconds left of each, the oldest first
    int tempRemainClickChance = 0;                      // rested, but not yet given back
    int64_t restedAt = 0;                               // the calendar's second of the last look
    bool canClick = true;
};
