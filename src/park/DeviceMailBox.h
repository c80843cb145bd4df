#pragma once

#include "engine/Component.h"
#include "engine/Signal.h"

class SceneProgressBubble;
class TapArea;

// The mailbox at the entrance. Every 15 seconds guests put a little praise into it, and when it is a tenth full the
// player can take it out. It stays idle until the player has had the lesson about guests who misbehave.
class DeviceMailBox final : public Component
{
public:
    static inline DeviceMailBox* instance = nullptr;

    DeviceMailBox();
    ~DeviceMailBox() override { instance = nullptr; }

    bool CanClick() const;
    void OnClick();
    void RefreshByTutorial();                           // it works from now on, and gets its first praise at once

    SceneProgressBubble& GetTips() const { return tips; }

    Signal<> clickEvent;                                // the praise was taken out

private:
    void IntervalHandle();
    void ShowFill(float fill);

    SceneProgressBubble& tips;
    TapArea& box;
    bool canGeneratePraiseValue;
};
