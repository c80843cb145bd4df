#include "platform/AdMgr.h"

#include "platform/MockAd.h"
#include "state/AdDataHandler.h"
#include "state/ShopDataHandler.h"
#include "state/UserDataHandler.h"

void AdMgr::WatchRewardAd(AdBtnPosEnum, Call success, Call fail)
{
    if (ShopDataHandler::instance->IsVipPrivilege()) {
        success();
        AdDataHandler::instance->WatchRewardAd();
    } else if (isFailing) {
        fail();
    } else {
        ShowMockAd([success = std::move(success)] {
            success();
            UserDataHandler::instance->OnUserSeeOnceAd();
            AdDataHandler::instance->WatchRewardAd();
        });
    }
}
