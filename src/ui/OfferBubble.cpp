/*
 * Shows a round button while it is wanted and no hot sell hides it; UpdateShow works out both
 * conditions anew and sets visibility and pulse together.
 */
#include "ui/OfferBubble.h"

#include "core/EventMgr.h"
#include "kit/Motions.h"
#include "state/HotSell.h"

OfferBubble::OfferBubble(Node& area, const std::string& icon, const RoundOptions& options)
    : button(PutRound(area, icon, {}, options))
{
    // Without a text there is no pill to look for, so caption stays null and SetText does nothing.
    if (!options.text.empty())
        caption = button.GetNode().Find("pill")->Get<Caption>();
    EventMgr::hotSellStateChange.Add(*this, [this](bool) { UpdateShow(); });
    UpdateShow();
}

void OfferBubble::ShowBubble(bool isPulsing)
{
    pulses = isPulsing;
    originShouldShowBtn = true;
    UpdateShow();
}

void OfferBubble::HideBubble()
{
    originShouldShowBtn = false;
    UpdateShow();
}

void OfferBubble::UpdateShow()
{
    Node& node = button.GetNode();
    bool shows = originShouldShowBtn && !(hidesInHotSell && isInHotSell);
    node.SetOn(shows);
    Pulse(node, shows && pulses);
}

void OfferBubble::SetText(const std::string& text)
{
    if (caption)
        caption->Set(text);
}
