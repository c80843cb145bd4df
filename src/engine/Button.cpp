/*
 * Turns touches into feedback and signals: the plate is dark while at least one finger is down,
 * and a tap raises its signals before the bounce starts.
 */
#include "engine/Button.h"

#include "engine/Image.h"
#include "engine/Moves.h"

void Button::Woken()
{
    down.Add(*this, [this](Vec2) {
        if (fingers++ == 0)
            Darken(true);
    });
    up.Add(*this, [this](Vec2) {
        if (--fingers == 0)
            Darken(false);
    });
}

void Button::Tap()
{
    (clickable ? click : refused).Raise();
    anyClick.Raise(*this);
    if (bounces)
        Bounce();
}

void Button::Darken(bool dark)
{
    // During a fade the plate has a colour in between, so `bright` is read only when no fade runs;
    // otherwise quick presses would darken it for good.
    bool fading = fade && fade->IsRunning();
    if (fading)
        fade->Stop();
    else if (dark && (plate = GetNode().GetBelow<Image>()))
        bright = plate->colour;
    if (plate)
        fade = ColourTo(*plate, dark ? Colour{bright.r * .8f, bright.g * .8f, bright.b * .8f} : bright, .2f);
}

void Button::Bounce()
{
    if (bounce && bounce->IsRunning())
        bounce->Finish();
    bounce = SwingScale(GetNode(), .2f, [](float way) {
        auto part = [way](float from, float to, float begin, float end) {
            return Lerp(from, to, Eased(Ease::OutSine, (way - begin) / (end - begin)));
        };
        // Runs from 0 to -.2, on to .1 and back to 0; neighbouring pieces share their end values,
        // so nothing jumps.
        float share = way < .35f   ? part(0, -.2f, 0, .35f)
                      : way < .65f ? part(-.2f, .1f, .35f, .65f)
                                   : part(.1f, 0, .65f, 1);
        return Vec2{share, share};
    });
}
