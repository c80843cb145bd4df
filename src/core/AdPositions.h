#pragma once

#include "engine/Enum.h"

// The button that offered an advert, and the window that shows a banner.
NAMED_ENUM(AdBtnPosEnum, None, DeviceWindowGetCoin, BiddingDouble, AddCoinWindow, OfflineProfitDouble, ResidentAd,
    GetCoin, Mascot, GatherMaterialAllGain, AddStar, SchoolGuest, HotSellStart, HotSellDouble, GoTreasureHunt,
    JokerGainCoin, TreasureHuntResurgence, SupplyOrder, GainAdOrderFree, GuestUpgradeDouble, MaterialFinishAll,
    Airplane, FreeDiamondShop)
NAMED_ENUM(BannerAdPosEnum,
    None, MainTask, Setting, BiddingChoose, BiddingWait, OfflineProfit, Knapsack, TreasureHuntGo, IllustratedBook,
    Evaluation, AddStarByAd, Mascot, SchoolBus, HotSell, ResidentAd, Publicity)
