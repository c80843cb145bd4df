#include "engine/Button.h"

#include "engine/Image.h"
#include "engine/Moves.h"

void Button::Woken()
{
    rest = GetNode().scale;
    down.Add(*this, [this](Vec2) { Press(); });
    up.Add(*this, [this](Vec2) { LetGo(); });
}

void Button::Press()
{
    isDown = true;
    if (auto image = GetNode().Get<Image>())
        ColourTo(*image, Colour{.82f, .82f, .86f}, .05f);
    if (bounces)
        ScaleTo(GetNode(), rest * .92f, .08f);
}

void Button::LetGo()
{
    if (!std::exchange(isDown, false))
        return;
    if (auto image = GetNode().Get<Image>())
        ColourTo(*image, {}, .1f);
    if (bounces)
        ScaleTo(GetNode(), rest * 1.06f, .1f, {.then = [this] { ScaleTo(GetNode(), rest, .1f); }});
}
