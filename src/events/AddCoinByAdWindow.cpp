/*
 * Builds a window with two buttons: one closes it, the other leads to an advert. Take pays the
 * amount that the text has shown, since both use the same constant, and a failed advert just
 * closes the window.
 */
#include "state/GamePlayDataHandler.h"
#include "ui/Offer.h"
#include "ui/WindowBase.h"

namespace {

// Offers a few coins for an advert to players who are short of them.
class AddCoinByAdWindow final : public WindowBase
{
    void Build() override
    {
        Node& column = MakeFrame({.title = GetText("UI_AddCoinByAd_Title")});
        AddStage(column, 250, "scenes/coins_2");
        AddPara(column, GetText("UI_AddCoinByAd_Value", {coins.GetShowString()}), 24, Tone::Ink);
        // The order counts: below, button 0 is the refusal and button 1 gets the offer.
        auto buttons = AddButtons(column, {{.text = GetText("Common_NotNow"), .tone = "pale"}, OfferLook("")});
        buttons[0]->click.Add(*this, [this] { CloseWindow(); });
        AddOffer(*buttons[1], {.position = AdBtnPosEnum::AddCoinWindow,
                               .text = GetText("Common_Free"),
                               .grant = [this] { return Take(); },
                               .failed = [this] { CloseWindow(); }});
    }

    bool Take()
    {
        // Returning false tells the offer that nothing was granted.
        if (IsClosing())
            return false;
        GamePlayDataHandler::instance->WatchGetCoinAdComplete(coins);
        CloseWindow();
        return true;
    }

    const BigNumber coins = GamePlayDataHandler::instance->GetWatchAdGetCoin();         // kept: the amount changes with the day
};

const WindowTemplate<AddCoinByAdWindow> Template("AddCoinByAdWindow");

}
