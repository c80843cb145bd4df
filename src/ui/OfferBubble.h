#pragma once

#include "engine/Button.h"
#include "kit/Parts.h"

#include <string>

// A round button of the main page that offers something for a while, and pulses. During a hot sell it keeps out of the
// way, unless it is told to stay, and comes back if it is still wanted.
class OfferBubble final : public Component
{
public:
    OfferBubble(Node& area, const std::string& icon, const RoundOptions& options);     // the page places it

    void ShowBubble(bool isPulsing = true);
    void HideBubble();
    bool IsShown() const { return button.GetNode().IsOn(); }

    void SetText(const std::string& text);              // on its lower edge: a countdown, or that it is ready

    Button& button;
    bool hidesInHotSell = true;

private:
    void UpdateShow();

    Caption* caption = nullptr;
    bool originShouldShowBtn = false, pulses = false;
};
