#pragma once

#include "engine/Touchable.h"
#include "engine/Tween.h"

class Image;

// Something to press. Its plate, the first picture on it, darkens under the finger; after a click the whole button gives
// way and bounces back. One that is not clickable still takes the tap, but raises `refused` instead of `click`.
class Button final : public Touchable
{
public:
    explicit Button(bool bounces = true) : bounces(bounces) {}

    bool clickable = true;
    Signal<> refused;
    static inline Signal<Button&> anyClick;             // for all buttons, after the button's own signal

    void Woken() override;
    void Tap() override;

private:
    void Darken(bool dark);
    void Bounce();

    bool bounces;
    int fingers = 0;                                    // how many press it
    Ref<Image> plate;
    Colour bright;                                      // the plate's colour when nobody presses it
    TweenPtr fade, bounce;
};
