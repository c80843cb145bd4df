#pragma once

#include "engine/Touchable.h"

// Something to press. It darkens and gives way under the finger, and bounces back. One that is not clickable still
// takes the tap, but answers `refused` instead of `click`.
class Button final : public Touchable
{
public:
    explicit Button(bool bounces = true) : bounces(bounces) {}

    bool clickable = true;
    Signal<> refused;

    void Woken() override;
    void Tap() override { (clickable ? click : refused).Raise(); }

private:
    void Press();
    void LetGo();

    bool bounces;
    Vec2 rest{1, 1};                                    // scale when nobody presses it
    bool isDown = false;
};
