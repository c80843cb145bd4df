/*
 * Draws the button of the income boost and keeps it in step with ResidentAdDataHandler. It stores
 * nothing about the boost itself: UpdateShow asks the handler again each second and on two events,
 * and redraws from the answers. The button starts switched off, and Init switches it on.
 */
#include "ui/ResidentAdButton.h"

#include "core/DateUtil.h"
#include "core/EventMgr.h"
#include "engine/Clock.h"
#include "engine/Moves.h"
#include "kit/Parts.h"
#include "state/AnalysisMgr.h"
#include "state/ResidentAdDataHandler.h"
#include "ui/WindowMgr.h"

namespace {

Text& PutMultiple(Node& node)
{
    PutImage(node, "round_yellow", {48, 48}, 1.12f);
    PutPicture(node, "coin", {48, 26}, 42);
    return PutText(node, "", {48, 58}, 0, OnColour(25, "yellow"));
}

}

// Members are initialised in the order in which the header declares them, so node has to stay
// first there: the other four are put into it.
ResidentAdButton::ResidentAdButton(Node& area)
    : node(Put(area, {}, {96, 96}, "residentAd"))
    , light(PutImage(node, "rays_gold", {48, 48}, .32f).GetNode())
    , multiple(PutMultiple(node))
    , restTime(PutPill(node, "", {48, 92}, {.size = 18}))
    , redPoint(PutRedPoint(node, {80, 16}))
{
    instance = this;
    node.SetOn(false);
    Button& button = node.Add<Button>();
    button.margin = 14;                                 // covers all of its pill
    button.click.Add(*this, [] {
        AnalysisMgr::LogEvent("Ad_MainPageResidentAdButtonClicked");
        WindowMgr::instance->ShowAsync("ResidentAdWindow");
    });
    for (Signal<>* event : {&EventMgr::residentAdPlaySuccess, &EventMgr::residentAdProfitEnd})
        event->Add(*this, [this] { UpdateShow(); });
    Clock::instance->Every(*this, 1, [this] { UpdateShow(); });         // even when hidden: this ends the boost
    Clock::instance->Every(*this, 2.5f, [this] {
        if (!light.IsOn())
            PunchTurn(node, 15, .5f);
    });
}

void ResidentAdButton::Init()
{
    node.SetOn(true);
    UpdateShow();
}

void ResidentAdButton::UpdateShow()
{
    ResidentAdDataHandler& data = *ResidentAdDataHandler::instance;
    int64_t left = data.GetRemainSec();
    bool runs = left > 0;
    // The cast to int cuts off the fraction, so a product that comes out as 229.99999 would read
    // 229%; the added .01 lifts it to 230%. Without a boost, 200% is shown.
    multiple.Set(std::to_string(runs ? int(data.GetProfitTimes() * 100 + .01f) : 200) + "%");
    restTime.GetNode().SetOn(runs);
    restTime.Set(runs ? DateUtil::SecToFormatHourStr(int(left)) : "");
    light.SetOn(runs);
    redPoint.SetOn(data.IsCurResidentFree());
}
