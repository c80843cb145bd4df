/*
 * Owns one object of each handler by value, so creating a GameState creates the whole saved state
 * and destroying it takes everything down. Handlers find one another through T::instance, which
 * the wrapper Living sets and clears. The members are built from top to bottom and destroyed from
 * bottom to top, so the order of the declarations decides which instances exist while another
 * handler is being built or torn down. Keep only one GameState alive at a time: a second one would
 * take over every instance, and the end of either would set them to null.
 */
#pragma once

#include "state/AccountDataHandler.h"
#include "state/AdDataHandler.h"
#include "state/AirplaneGiveMoneyEventDataHandler.h"
#include "state/BiddingTaskDataHandler.h"
#include "state/BuildingDataHandler.h"
#include "state/Calendar.h"
#include "state/DeviceDataHandler.h"
#include "state/EvaluationSystemDataHandler.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/FunctionCardDataHandler.h"
#include "state/GamePlayDataHandler.h"
#include "state/GamePropertyMgr.h"
#include "state/GuestBubbleEventDataHandler.h"
#include "state/GuestDataHandler.h"
#include "state/HotSellDataHandler.h"
#include "state/ItemDataHandler.h"
#include "state/JokerDataHandler.h"
#include "state/MainDataHandler.h"
#include "state/MainTaskDataHandler.h"
#include "state/MascotDataHandler.h"
#include "state/MaterialDataHandler.h"
#include "state/OfflineProfitDataHandler.h"
#include "state/OrderSystemDataHandler.h"
#include "state/PraiseDataHandler.h"
#include "state/ResidentAdDataHandler.h"
#include "state/SchoolGuestDataHandler.h"
#include "state/ShopDataHandler.h"
#include "state/SnowSculptureDataHandler.h"
#include "state/ThemeDataHandler.h"
#include "state/TreasureChestDataHandler.h"
#include "state/TreasureHuntDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "state/UserDataHandler.h"
#include "state/ZoneDataHandler.h"

// All that is saved, and the rules about it. A game that starts again has a new one, and so has each test.
//
//     GameState state;
//     state.account.Init();       // first thing of all
//     state.main.Init();          // once the tables are read
class GameState
{
    // Makes a handler available as T::instance for as long as it exists.
    template <class T>
    struct Living : T
    {
        // The body runs after T's own constructor, so T::instance is not yet set inside that
        // constructor. The instances of members declared further up are set by then.
        Living() { T::instance = this; }
        // The body runs before T's members are destroyed, so End still works on a whole object
        // that can be reached through instance. Clearing instance first would take that away from
        // whatever End calls.
        ~Living()
        {
            if constexpr (std::is_base_of_v<Owner, T>)
                T::End();
            T::instance = nullptr;
        }
    };

public:
    // Built first and destroyed last, so its instance is there during the construction and
    // destruction of all the others.
    Living<AccountDataHandler> account;
    Living<UserDataHandler> user;
    Living<ItemDataHandler> item;
    Living<GamePlayDataHandler> gamePlay;
    Living<TutorialDataHandler> tutorial;
    Living<EveryDayStorageDataHandler> everyDay;
    Living<Calendar> calendar;
    Living<AdDataHandler> ad;

    // These work on the record of gamePlay.
    Living<ZoneDataHandler> zone;
    Living<BuildingDataHandler> building;
    Living<DeviceDataHandler> device;
    Living<MascotDataHandler> mascot;
    Living<PraiseDataHandler> praise;
    Living<GuestDataHandler> guest;
    Living<GuestBubbleEventDataHandler> guestBubble;
    Living<ResidentAdDataHandler> residentAd;
    Living<SnowSculptureDataHandler> snowSculpture;
    Living<TreasureChestDataHandler> treasureChest;
    Living<TreasureHuntDataHandler> treasureHunt;
    Living<ThemeDataHandler> theme;
    Living<FunctionCardDataHandler> functionCard;
    Living<EvaluationSystemDataHandler> evaluation;
    Living<ShopDataHandler> shop;
    Living<HotSellDataHandler> hotSell;
    Living<JokerDataHandler> joker;
    Living<SchoolGuestDataHandler> schoolGuest;
    Living<AirplaneGiveMoneyEventDataHandler> airplane;
    Living<BiddingTaskDataHandler> bidding;
    Living<OfflineProfitDataHandler> offlineProfit;
    Living<MaterialDataHandler> material;
    Living<OrderSystemDataHandler> order;
    Living<MainTaskDataHandler> mainTask;

    Living<GamePropertyMgr> property;
    Living<MainDataHandler> main;
};
