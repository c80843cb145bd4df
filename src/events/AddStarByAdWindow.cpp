/*
 * Shows three stars and a bar that fills from the present state to full, above a single advert
 * button. The advert and the VIP banner both end in FillStars, which closes the window and
 * completes the praise.
 */
#include "engine/Numbers.h"
#include "kit/Motions.h"
#include "state/AnalysisMgr.h"
#include "state/DayCounter.h"
#include "state/PraiseDataHandler.h"
#include "ui/Offer.h"
#include "ui/WindowBase.h"

namespace {

// Shows what a park with all its stars would earn, and fills them up.
class AddStarByAdWindow final : public WindowBase
{
    void Build() override
    {
        PraiseDataHandler& praise = *PraiseDataHandler::instance;
        AnalysisMgr::LogEvent("Ad_SatisfactionFillsUpAdButtonShow");
        Node& column = MakeFrame({.title = GetText("UI_AddStarByAd_Title")});
        Node& place = AddStage(column, 250);
        for (int i = 0; i < 3; i++) {
            bool isMiddle = i == 1;
            // The stars stand at x = -128, 0 and 128, the middle one higher and larger. They pop
            // up after each other, at .2, .35 and .5.
            Vec2 at{float(i - 1) * 128, isMiddle ? -122.f : -96.f};
            Node& star = PutImage(place, "icon_star", at, isMiddle ? 2.f : 1.6f).GetNode();
            Pop(star, .2f + .15f * float(i));
            Bob(star, float(i) * .3f);
        }
        // With GetStar() at 2, missing is 2 and the bar starts at 1/3; at 1 it starts empty, at 4
        // full.
        int missing = 4 - praise.GetStar();
        AddBar(column, float(3 - missing) / 3, {.tone = "yellow", .height = 44}, "star").Fill(1, float(missing));
        AddPara(column, GetText("UI_AddStarByAd_Desc", {NumberText(praise.GetMaxPraiseValueParkProfitPercent())}), 24,
                Tone::Ink);
        Button& offer = *AddButtons(column, {OfferLook("")})[0];
        AddOffer(offer, {.position = AdBtnPosEnum::AddStar, .clicked = "Ad_SatisfactionFillsUpAdButtonClick",
                         .text = GetText("UI_AddStarByAd_Watch"),
                         .grant = [this] { return FillStars(); },
                         .count = [] { EveryDayStorageKey::addPraiseBubbleTodayTimes.Add(); },
                         .failed = [this] { CloseWindow(); }});
        ShowVipBanner([this] { FillStars(); });
    }

    bool FillStars()
    {
        // Two ways lead here, so a window that is already closing refuses the second.
        if (IsClosing())
            return false;
        CloseWindow();
        PraiseDataHandler::instance->WatchAdToAddPraiseValueComplete();
        return true;
    }
};

const WindowTemplate<AddStarByAdWindow> Template("AddStarByAdWindow");

}
