#include "devtools/Stage.h"

#include "core/EvaluationSystemConfigMgr.h"
#include "core/GameConfig.h"
#include "core/GuestConfigMgr.h"
#include "core/MaterialConfigMgr.h"
#include "core/RandomUtil.h"
#include "devtools/SampleWindows.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "guests/GuestBehaviourMgr.h"
#include "guests/GuestGenMgr.h"
#include "state/DayCounter.h"
#include "state/Outside.h"
#include "state/PraiseDataHandler.h"
#include "tutorials/Tutorials.h"

#include <filesystem>

#include <unistd.h>

namespace {

constexpr int Guests = 180;                             // as many as the park holds, and queues at its gates
constexpr double FillSeconds = 600;                     // until so many have come in through the gates

void Finish(GameState& state)
{
    for (const Tutorial& tutorial : Tutorials)
        state.tutorial.RecordTutorialPass(tutorial.key);
    state.gamePlay.UnlockAllParkObj();
    for (GuestIdEnum kind : AllOf<GuestIdEnum>())
        state.guest.TryUnlockGuest(int(kind));
    for (int sculpture : {53100, 53105, 53200, 53203, 53301}) {
        state.item.GainItem(sculpture, 1);
        state.item.UseItem({sculpture, 1});
    }
    state.item.GainItems({{ItemId::Coin, 9e7}, {ItemId::Diamond, 2450}});
    for (const MaterialZoneConfig& zone : MaterialConfigMgr::instance->GetAllMaterialZoneConfigs()) {
        state.material.TryUnlockMaterialZone(zone.id);
        while (state.material.TryUnlockMaterialPit(zone.id))
            continue;
    }
    for (const MaterialConfig& material : MaterialConfigMgr::instance->GetAllMaterialConfigs())
        state.item.GainItem(material.itemId, 5);

    GamePlayStorageModel& park = state.gamePlay.file.record;
    park.mainTaskStorage = MainTaskStorageModel();      // goes on with the first task that is still to do
    park.evaluationSystemLevel = int(EvaluationSystemConfigMgr::instance->GetAllEvaluationSystemConfigs().size());
    for (bool* unlocked : {&park.isUnlockMaterialSystem, &park.isUnlockOrderSystem, &park.isUnlockTreasureHunt,
                           &park.isThemeUnlock, &park.isShopUnlocked})
        *unlocked = true;

    using namespace EveryDayStorageKey;                 // all of today's offers were taken
    jokerTodaySuccessTimes.Set(GameConfig::jokerEveryDayMaxTimes);
    everyDayHotSellTimes.Set(GameConfig::hotSellEveryDayMaxTimes);
    schoolGuestAdTimes.Set(GameConfig::schoolGuestAdTimesEveryDay);
    airplaneEventHappenedCountToday.Set(GameConfig::airPlaneEveryDayTimes);
    addPraiseBubbleTodayTimes.Set(GameConfig::addPraiseBubbleMaxTimes);
}

// All guests do everything. If they went home soon, the gates couldn't let in enough of them to fill the park.
GuestData PlanLongVisit()
{
    using namespace GuestBehaviourMgr;
    Itinerary all = GetEnableRandomBehaviorList();
    return {.guestId = int(RandomUtil::RandomInList(AllOf<GuestIdEnum>())),
            .guestType = RandomUtil::DoRand(GameConfig::guestWithEmojiOdd) ? GuestType::Emoji : GuestType::Normal,
            .guestEventList = TryAddConnectEventToList(AddFixedEventInToList(GetBehaviourListByNum(all, int(all.size()))))};
}

}

Stage::Stage(App& app, GameOptions options)
    : folder((std::filesystem::temp_directory_path() / ("mitten-stage-" + std::to_string(getpid()))).string())
{
    std::filesystem::remove_all(folder);                // left over from a stage that was killed
    options.data = folder;
    SetLogEnabled(options.debugs);
    Files::SetFolder(folder);
    SaveFinishedPark(options.assets);
    AddSampleWindows();
    game.emplace(app, options);
    while (!GuestGenMgr::instance)
        app.clock.Frame();

    app.clock.Every(*this, .2f, [] {
        GuestGenMgr* guests = GuestGenMgr::instance;    // changes with "An hour ahead", and is missing meanwhile
        if (!guests)
            return;
        guests->SetCanAutoGenGuest(false);
        if (int(guests->GetAllGuestInScene().size()) < Guests)
            guests->GenOneGuest(PlanLongVisit(), guests->GetRandomBornPlace());
    });
    for (double full = app.clock.Now() + FillSeconds; app.clock.Now() < full;)
        app.clock.Frame(.1);
    PraiseDataHandler::instance->AddPraise(GameConfig::maxPraise);      // it has sunk, since nobody has helped the guests
    Outside::playPraiseRise();
}

Stage::~Stage()
{
    End();
    game.reset();
    std::filesystem::remove_all(folder);
}

void Stage::SaveFinishedPark(const std::string& assets)
{
    Game::ReadAssets(assets);
    GameState state;
    state.account.Init();
    state.main.Init();
    Finish(state);
    state.main.SaveNow();
}
