// The stall to let: three contracts, the wait, and the rent.

#include "core/DateUtil.h"
#include "effects/EffectMgr.h"
#include "engine/Numbers.h"
#include "state/AnalysisMgr.h"
#include "state/BiddingTaskDataHandler.h"
#include "state/EveryDayStorageDataHandler.h"
#include "ui/Offer.h"
#include "ui/WindowBase.h"

namespace {

// The duration is in hours: BiddingZoneMgr multiplies it by 3600 to compare it with the seconds
// left.
std::string Hours(const char* key, const BiddingConfig& shop) { return GetText(key, {NumberText(shop.duration)}); }

// Lists the contracts to choose from. Signing one closes the window and passes its id to the data
// handler, which holds the contract from then on.
class BiddingWindow final : public WindowBase
{
    void Build() override
    {
        BiddingTaskDataHandler& task = *BiddingTaskDataHandler::instance;
        AnalysisMgr::LogEventOnceADay("GamePlay_ShowBiddingWindow");
        Node& column = MakeFrame({.title = GetText("UI_Bidding_Title"), .width = WideWindow});
        AddPara(column, GetText("UI_Bidding_Desc"));
        Node& list = AddList(column).content;
        std::vector<BiddingDTO> offers = task.GetThreeConfigs();
        int best = task.GetRecommendID(offers);
        for (const BiddingDTO& offer : offers) {
            const BiddingConfig& shop = *offer.biddingConfig;
            // The recommended contract stands out twice, by a green button and by a star.
            ButtonLook sign{.text = GetText("Common_Sign"), .tone = shop.id == best ? "green" : "yellow"};
            Row row = AddRow(list, {.picture = "signs/" + shop.img,
                                    .title = GetText(shop.name),
                                    .text = GetText(shop.desc),
                                    .capsule = {"clock", Hours("UI_BiddingTaskWindow_RewardAfterSomeHours", shop)},
                                    .gain = {"coin", offer.reward.GetShowString()},
                                    .action = sign,
                                    .sticker = shop.id == best ? "star" : ""});
            // The id is copied, because the click comes after Build has returned and its list of
            // offers is gone.
            row.action->click.Add(*this, [this, id = shop.id] {
                CloseWindow();
                BiddingTaskDataHandler::instance->SignUp(id);
            });
        }
    }
};

// Shows the signed contract with its time left, and gives way to BiddingWindowGather when that
// time is up.
class BiddingWindowWait final : public WindowBase
{
    void Build() override
    {
        const BiddingTaskDataHandler& task = *BiddingTaskDataHandler::instance;
        const BiddingConfig* shop = task.GetCurConfig();
        // There is nothing to show without a contract, and the lines below would follow a null
        // pointer.
        if (!shop) {
            CloseWindow();
            return;
        }
        Node& column = MakeFrame({.title = GetText(shop->name)});
        AddStage(column, 250, "signs/" + shop->img);
        AddPara(column, GetText(shop->desc), 24, Tone::Ink);
        AddAmount(column, task.GetCurReward().GetShowString());
        Caption& pill = AddPill(column, "");
        auto show = [&pill, &task] {
            pill.Set(GetText("UI_BiddingWait_Time", {DateUtil::SecToFormatHourStr(int(task.GetRestTime()))}));
        };
        // Fills the pill, which was made empty, without waiting for the timer.
        show();
        // The timer belongs to the pill, so it can't outlive the text that `show` writes to. The
        // task may be held by reference because it is the shared instance, not a local.
        Clock::instance->Every(pill, 1, [this, show, &task] {
            show();
            if (task.GetRestTime() > 0)
                return;
            CloseWindow();
            // By now the time left is 0 or less, which BiddingWindowGather demands: it closes
            // itself otherwise.
            WindowMgr::instance->ShowAsync("BiddingWindowGather");
        });
        AddButtons(column, {{.text = GetText("Common_GotIt")}})[0]->click.Add(*this, [this] { CloseWindow(); });
    }
};

// Pays the rent, plain or doubled by an advert. Both ways go through Take.
class BiddingWindowGather final : public WindowBase
{
    void Build() override
    {
        const BiddingTaskDataHandler& task = *BiddingTaskDataHandler::instance;
        const BiddingConfig* shop = task.GetCurConfig();
        // Checked before the event is logged, so a window that closes at once doesn't count as a
        // shown offer.
        if (!shop || task.GetRestTime() > 0) {
            CloseWindow();
            return;
        }
        AnalysisMgr::LogEvent("Ad_BiddingTaskAdButtonShow");
        Node& column = MakeFrame({.title = GetText(shop->name)});
        Node& place = AddStage(column, 250, "signs/" + shop->img);
        PutPicture(place, "coins_2", {-176, -20}, 72);
        PutPicture(place, "coins_1", {176, -12}, 64);
        // This part depends on whether an advert is possible, which is asked anew whenever it is
        // built; newDay is the signal to do so. The reward text is copied, so it stays the same
        // across rebuilds.
        AddChanging(column, {&EveryDayStorageDataHandler::newDay},
                    [this, shop, reward = task.GetCurReward().GetShowString()](Node& column) {
                        AddReward(column, *shop, reward);
                    });
    }

    void AddReward(Node& column, const BiddingConfig& shop, const std::string& reward)
    {
        // Asked once, so the text, the buttons and the banner agree with each other.
        bool hasOffer = AdButtonFunction::IsPossible();
        AddPara(column, GetText(shop.desc), 24, Tone::Ink);
        AddAmount(column, reward);
        if (hasOffer)
            AddPara(column, Hours("UI_BiddingTaskWindow_MoreRewardDesc", shop));
        // The plain button takes the rent as it is; the advert's grant takes it doubled.
        AddPayout(column, [this] { Take(false); }, hasOffer,
                  {.position = AdBtnPosEnum::BiddingDouble, .clicked = "Ad_BiddingTaskAdButtonClicked", .sticker = "×2",
                   .grant = [this] { return Take(true); }, .failed = [this] { CloseWindow(); }});
        if (hasOffer)
            ShowVipBanner([this] { Take(true); });
    }

    bool Take(bool isDoubled)
    {
        // Reward decides whether there is something to pay. If it refuses, the window stays open
        // and no effect plays, and the advert's grant reports the failure.
        if (!BiddingTaskDataHandler::instance->Reward(isDoubled))
            return false;
        // Played before closing, as it starts from this window's node.
        EffectMgr::instance->PlayPayoutEffect(GetNode(), isDoubled);
        CloseWindow();
        return true;
    }
};

// ShowAsync finds the windows by these strings: OpenWindow in BiddingZoneMgr uses all three, and
// the waiting window uses the last.
const WindowTemplate<BiddingWindow> Offers("BiddingWindow");
const WindowTemplate<BiddingWindowWait> Wait("BiddingWindowWait");
const WindowTemplate<BiddingWindowGather> Gather("BiddingWindowGather");

}
