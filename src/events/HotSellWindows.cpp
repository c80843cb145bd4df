// What a hot sell offers, and what it has brought.

#include "effects/EffectMgr.h"
#include "events/HotSellMgr.h"
#include "kit/Lights.h"
#include "kit/Motions.h"
#include "kit/PointAt.h"
#include "state/AnalysisMgr.h"
#include "state/HotSellDataHandler.h"
#include "ui/Offer.h"
#include "ui/WindowBase.h"

namespace {

// Asks the same as HotSellPage, without a show. At present nothing opens it.
class HotSellConfirmWindow final : public WindowBase
{
public:
    // Without arguments, as when it is opened by name, either answer just closes the window.
    explicit HotSellConfirmWindow(std::function<void()> accept = [] {}, std::function<void()> refuse = [] {})
        : accept(std::move(accept)), refuse(std::move(refuse))
    {
    }

private:
    void Build() override
    {
        Node& column = MakeFrame({.title = GetText("UI_HotSellConfirm_Title"), .closes = false});
        Bob(PutPicture(AddStage(column, 270), "movers/balloon", {0, -120}, 210));
        BigNumber profit = HotSellDataHandler::instance->GetTotalProfit();
        AddPara(column, GetText("UI_HotSellConfirm_Desc"), 25, Tone::Ink);
        AddAmount(column, profit.GetShowString());
        auto buttons = AddButtons(column, {{.text = GetText("UI_HotSellPage_Refuse"), .tone = "blue"},
                                           {.text = GetText("UI_HotSellPage_Accept")}});
        buttons[0]->click.Add(*this, [this] { Answer(refuse); });
        buttons[1]->click.Add(*this, [this] { Answer(accept); });
    }

    void Answer(const std::function<void()>& action)
    {
        // The action runs before the window closes, as it refers to a member of this window.
        action();
        CloseWindow();
    }

    std::function<void()> accept, refuse;
};

// It closes only with an answer. The first hot sell is free.
class HotSellPage final : public WindowBase
{
    void Build() override
    {
        AnalysisMgr::LogEvent("Ad_HotSellButtonShow");
        Node& page = MakePage(false);
        PutRays(page, {375, 440}, 2.2f);
        Node& balloon = Stand(page, "movers/balloon", {375, 640}, {420, 400});
        Settle(balloon, .2f);
        Bob(balloon);
        PutRibbon(page, GetText("UI_HotSellPage_Title"), {375, 190});
        std::string desc = GetText("UI_HotSellPage_Desc", {"ff"});
        Node& promise = PutText(page, desc, {375, 724}, 620, OnColour(29, "ink", Align::Centre, 3)).GetNode();
        promise.alpha = 0;
        FadeTo(promise, 1, .3f, {.delay = .3f});
        // Only a promise for the player to read. The sum that the board counts up to comes from
        // StartHotSell, after the answer.
        BigNumber profit = HotSellDataHandler::instance->GetTotalProfit();
        Pop(PutAmount(page, profit.GetShowString(), {375, 830}).GetNode(), .5f);
        AddAnswers(page);
        Node& below = Put(page, {375, 1136}, {650, 92});
        // The banner answers NotYet, so the page closes but the balloon stays. The next tap on it
        // builds a new page, which reads the profit and IsCurFree afresh.
        ShowVipBanner([this] { Answer(HotSellAnswer::NotYet); }, &below);
    }

    void AddAnswers(Node& page)
    {
        Button& refuse = PutButton(page, {.text = GetText("UI_HotSellPage_Refuse"), .tone = "blue"}, {188, 960}, 250);
        ButtonLook start{.text = GetText("UI_HotSellPage_Accept"), .breathes = true};
        Button& accept = PutButton(page, start, {505, 960}, 350, 96);
        refuse.click.Add(*this, [this] { Answer(HotSellAnswer::Refuse); });
        // A free hot sell starts with a plain tap and answers StartFree, which Run passes on to
        // StartHotSell. Otherwise the button becomes an offer, and Start is answered only when
        // that is granted. The early return keeps the button from getting both.
        if (HotSellDataHandler::instance->IsCurFree()) {
            accept.click.Add(*this, [this] { Answer(HotSellAnswer::StartFree); });
            PointAt(accept, 7);
            return;
        }
        AddOffer(accept, {.position = AdBtnPosEnum::HotSellStart, .clicked = "Ad_HotSellButtonClicked",
                          .text = start.text,
                          .grant = [this] { return Answer(HotSellAnswer::Start); }});
    }

    // Gives the one answer that counts. Once the page is closing, a further tap or a late grant
    // gets false and raises nothing, so Live, which takes one answer for each page, isn't answered
    // twice. The result tells AddOffer whether its grant was used.
    bool Answer(HotSellAnswer answer)
    {
        if (IsClosing())
            return false;
        // Closing comes before the signal, so that whatever Live does on the answer finds this
        // page already on its way out. After the signal no member is touched any more.
        CloseWindow();
        HotSellMgr::instance->answered.Raise(answer);
        return true;
    }
};

// Pays once; only that closes the window.
class HotSellFinishWindow final : public WindowBase
{
    void Build() override
    {
        // The frame has no way to close of its own, as the window has to end in Take.
        Node& column = MakeFrame({.title = GetText("UI_HotSellFinish_Title"), .closes = false});
        Node& place = AddStage(column, 270, "scenes/coins_3");
        Bob(PutPicture(place, "movers/balloon", {-190, -116}, 150));
        AddPara(column, GetText("UI_HotSellFinish_Desc"), 24, Tone::Ink);
        // Counts on doubles so that the steps in between can be shown, then turns each back into a
        // BigNumber for its text. This is display only; the payment doesn't use the number.
        CountUp(AddAmount(column, "0").GetText(), 0, HotSellDataHandler::instance->GetOwedProfit().GetDoubleValue(),
                [](double coins) { return BigNumber(coins).GetShowString(); });
        // Two ways lead to Take: the plain button pays the single sum, and the granted offer pays
        // double.
        AddPayout(column, [this] { Take(false); }, true,
                  {.position = AdBtnPosEnum::HotSellDouble, .sticker = "×2", .grant = [this] { return Take(true); },
                   .takesCards = false});
    }

    // AcceptHotSellProfit decides whether there is still something to pay. The coins fly only if
    // it paid, but the window closes in either case, so a player can't be stuck in it.
    bool Take(bool isDoubled)
    {
        bool isPaid = HotSellDataHandler::instance->AcceptHotSellProfit(isDoubled);
        if (isPaid)
            EffectMgr::instance->PlayPayoutEffect(GetNode(), isDoubled);
        CloseWindow();
        return isPaid;
    }
};

// These names are what ShowAsync is called with. HotSellMgr opens HotSellPage and
// HotSellFinishWindow by them, so a new name has to be changed there too.
const WindowTemplate<HotSellPage> Page("HotSellPage");
const WindowTemplate<HotSellConfirmWindow> Confirm("hotSellConfirmWindow");
const WindowTemplate<HotSellFinishWindow> Finish("HotSellFinishWindow");

}
