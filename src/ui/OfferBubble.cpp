#include "ui/OfferBubble.h"

#include "core/EventMgr.h"
#include "engine/Moves.h"
#include "state/HotSell.h"

OfferBubble::OfferBubble(Node& area, const std::string& icon, Vec2 at, const RoundOptions& options)
    : button(PutRound(area, icon, at, options))
{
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
    if ((shows && pulses) == (zoom != nullptr))
        return;
    if (!zoom) {
        zoom = ScaleTo(node, 1.2f, 1, {.repeat = Repeat::BackAndForth});
    } else {
        zoom->Stop();
        zoom = nullptr;
        node.scale = {1, 1};
    }
}

void OfferBubble::SetText(const std::string& text)
{
    if (caption)
        caption->Set(text);
}
