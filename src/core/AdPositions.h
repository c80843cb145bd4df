#pragma once

#include "engine/Enum.h"

// The button that offered an advert.
NAMED_ENUM(AdBtnPosEnum, None, DeviceWindowGetCoin, BiddingDouble, AddCoinWindow, OfflineProfitDouble, ResidentAd,
    GetCoin, Mascot, GatherMaterialAllGain, AddStar, SchoolGuest, HotSellStart, HotSellDouble, GoTreasureHunt,
    JokerGainCoin, TreasureHuntResurgence, SupplyOrder, GainAdOrderFree, GuestUpgradeDouble, MaterialFinishAll,
    Airplane, FreeDiamondShop)
