/*
 * Builds the window in which the joker offers coins. A refusal is reported to JokerDataHandler and
 * closes it. A granted offer runs TakeReward, which pays first, then replaces the buttons with a
 * hint and starts the show; after that either a tap or Laugh closes the window.
 */
#include "engine/Figure.h"
#include "engine/Particles.h"
#include "kit/Lights.h"
#include "kit/Motions.h"
#include "kit/QuickFingers.h"
#include "state/AnalysisMgr.h"
#include "state/JokerDataHandler.h"
#include "ui/Offer.h"
#include "ui/WindowBase.h"

namespace {

// Some 92 coins in all: 14 at once, then 26 a second for 3 seconds.
const ParticleStyle Shower = {
    .pictures = {"ui/icon_coin"}, .rate = 26, .burst = 14, .duration = 3, .loop = false, .life = {1, 1.5f},
    .speed = {4, 6.5f}, .angle = 90, .spread = 60, .gravity = {0, -8}, .size = {.5f, .8f}, .sizes = {.5f, 1, 1, 1},
    .turn = {-30, 30}, .spin = {-200, 200}};

// The joker pays for a laugh. A player who refuses is offered twice as much the next time.
class JokerWindow final : public WindowBase
{
    void Build() override
    {
        AnalysisMgr::LogEvent("Ad_JokerAdButtonShow");
        Node& column = MakeFrame({.title = GetText("UI_Joker_Title")});
        Node& place = AddStage(column, 290);
        // Half the width of the stage's parent, less a margin of 28. At a width of 600 the lamps
        // would start at -272 and span 544.
        float half = place.GetParent()->size.x / 2 - 28;
        PutLamps(place, {-half, -216}, 2 * half, 14, 1);
        joker = &PutActor(place, "joker", "joker", "juggle", 155, {0, 2});
        coins = &Put(place, {0, -60});
        // The shower is written in small units, with speeds of 4 to 6.5, while the window counts
        // in hundreds.
        coins->scale = {100, 100};
        AddPara(column, GetText("UI_Joker_Desc"), 24, Tone::Ink);
        AddAmount(column, offered.GetShowString());
        AddAnswers(column);
        ShowVipBanner([this] { CloseWindow(); });
    }

    void AddAnswers(Node& column)
    {
        auto buttons = AddButtons(column, {{.text = GetText("UI_Joker_Refuse"), .tone = "pale"}, OfferLook("")});
        // The row that holds both buttons, kept so that TakeReward can fade them together and put
        // the hint in their place.
        answers = buttons[0]->GetNode().GetParent();
        buttons[0]->click.Add(*this, [this] {
            JokerDataHandler::instance->Refuse();
            CloseWindow();
        });
        AddOffer(*buttons[1], {.position = AdBtnPosEnum::JokerGainCoin, .clicked = "Ad_JokerAdButtonClicked",
                               .text = GetText("UI_Joker_Accept"),
                               .grant = [this] { return TakeReward(); }});
    }

    // The player gets the money at once; the rest is only a show.
    bool TakeReward()
    {
        // A second grant, or one that comes after a refusal, pays nothing and says so to the
        // offer.
        if (isPaid || IsClosing())
            return false;
        isPaid = true;
        // From here on a tap on the column closes the window, so a quick double tap on the offer
        // must not count as that one.
        IgnoreSecondTap();
        JokerDataHandler::instance->Reward(offered);
        // Faded buttons would still take taps.
        answers->takesTaps = false;
        // Has to run before the hint is added to the same row, or the hint would fade out with the
        // buttons.
        for (auto& answer : answers->GetChildren())
            FadeTo(*answer, 0, .2f);
        Pop(PutText(*answers, GetText("Common_TapToGoOn"), answers->size / 2, 0, Plain(24, Tone::Soft)).GetNode(), .2f);
        GetFrame().column.Get<Touchable>()->click.Add(*this, [this] { CloseWindow(); });
        joker->Play("cheer");
        coins->Add<Particles>(Shower);
        Laugh();
        return true;
    }

    // Then the window closes, but not while the player looks at the shop, which lies over it.
    Routine Laugh()
    {
        co_await Seconds(4);
        while (WindowMgr::instance->GetFront() != this)
            co_await NextFrame();
        CloseWindow();
    }

    // Read once when the window is made, so the sum that is shown is also the sum that is paid,
    // even if the handler's own figure changes meanwhile.
    const BigNumber offered = JokerDataHandler::instance->GetRewardCoinNum();
    Figure* joker = nullptr;
    Node *coins = nullptr, *answers = nullptr;
    bool isPaid = false;
};

const WindowTemplate<JokerWindow> Template("JokerWindow");

}
