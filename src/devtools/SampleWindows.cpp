#include "devtools/SampleWindows.h"

#include "core/EvaluationSystemConfigMgr.h"
#include "state/BiddingTaskDataHandler.h"
#include "state/Calendar.h"
#include "state/GamePlayDataHandler.h"
#include "ui/WindowBase.h"

#include <algorithm>

namespace {

// Arranges the park before such a window is made.
void Prepare(const char* key, void (*arrange)(GamePlayStorageModel& park))
{
    auto& make = WindowMgr::GetTemplates()[key];
    make = [make, arrange](Node& node) -> WindowBase& {
        arrange(GamePlayDataHandler::instance->file.record);
        return make(node);
    };
}

// Rents out the stall, unless the player has signed a contract of his own.
void Let(GamePlayStorageModel& park, int64_t since)
{
    static int64_t sample = -1;
    if (park.curBiddingId >= 0 && park.curBiddingStartTime != sample)
        return;
    BiddingDTO offer = BiddingTaskDataHandler::instance->GetThreeConfigs()[0];
    park.curBiddingId = offer.biddingConfig->id;
    park.curBiddingStartTime = sample = since;
    park.curReward = {ItemId::Coin, offer.reward};
}

}

void AddSampleWindows()
{
    Prepare("BiddingWindowGather", [](GamePlayStorageModel& park) { Let(park, 0); });
    Prepare("BiddingWindowWait", [](GamePlayStorageModel& park) { Let(park, Calendar::instance->Now()); });
    Prepare("EvaluationSystemWindow", [](GamePlayStorageModel& park) {
        if (park.evaluationSystemLevel == int(EvaluationSystemConfigMgr::instance->GetAllEvaluationSystemConfigs().size()))
            park.evaluationSystemLevel = 6;             // at the top nothing is left to reach
    });
    Prepare("GuestUpgradeWindow", [](GamePlayStorageModel& park) {
        auto order = std::ranges::find(park.curOrders, OrderTypeEnum::Material, &Order::orderType);
        if (order != park.curOrders.end())
            order->id = -1;                             // as the window's template asks for
    });
}
