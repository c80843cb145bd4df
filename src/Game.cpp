/*
 * Wires the game together and leads it from launch to the running park. The constructor reads the
 * assets, hangs callbacks into Outside and App so that code elsewhere can reach the park's
 * managers, registers two scenes and begins the coroutine Start. Start reads the saves while the
 * title scene shows, loads the park, then brings consent, mishaps, lessons and unclaimed earnings
 * in turn, with the story running over the first lessons. The state and the list of early mishaps
 * are shared by these steps and the callbacks.
 */
#include "Game.h"

#include "core/GameConfig.h"
#include "core/LanguageUtil.h"
#include "core/Layers.h"
#include "core/LocalizationMgr.h"
#include "core/MainConfigMgr.h"
#include "core/UrlConfig.h"
#include "devtools/DebugPanel.h"
#include "effects/BirdAndSnowMgr.h"
#include "engine/Files.h"
#include "engine/Http.h"
#include "engine/Image.h"
#include "engine/Log.h"
#include "events/AirplaneGiveMoneyEventMgr.h"
#include "events/BiddingZoneMgr.h"
#include "events/GetPraiseByAdMgr.h"
#include "events/HotSellMgr.h"
#include "events/JokerMgr.h"
#include "events/Publicity.h"
#include "events/ResidentAdMgr.h"
#include "events/SchoolGuestMgr.h"
#include "guests/GuestBadBehaviourMgr.h"
#include "guests/GuestGenMgr.h"
#include "guests/GuestGiveTipsUnlockMgr.h"
#include "guests/SnowDoor.h"
#include "kit/Place.h"
#include "materials/MaterialGatherMgr.h"
#include "materials/OrderSystemZone.h"
#include "park/CameraFocusMgr.h"
#include "park/DeviceMailBox.h"
#include "park/DeviceMascot.h"
#include "park/DeviceStoreCoinPropertyHandler.h"
#include "park/FoodZoneMgr.h"
#include "park/InputHandler.h"
#include "park/InputTargetCamera.h"
#include "park/LeaseZoneMgr.h"
#include "park/MainZoneMgr.h"
#include "park/ParkScene.h"
#include "park/PlaySnowZoneMgr.h"
#include "park/PlayZoneMgr.h"
#include "park/ShoppingZoneMgr.h"
#include "park/SkiHighZoneMgr.h"
#include "park/SkiLowZoneMgr.h"
#include "park/SnowSculptureZoneMgr.h"
#include "park/TicketZoneMgr.h"
#include "park/VendingMachineMgr.h"
#include "platform/AntiAddictionMgr.h"
#include "platform/ApmAgentMgr.h"
#include "platform/HotFixMgr.h"
#include "platform/InterstitialAdMgr.h"
#include "platform/PrivacyPolicyWindow.h"
#include "platform/ShopMgr.h"
#include "platform/TarvikSdkMgr.h"
#include "platform/WindowAds.h"
#include "state/AnalysisMgr.h"
#include "state/Outside.h"
#include "themes/ThemeMgr.h"
#include "themes/ThemeSystemObjMgr.h"
#include "themes/TreasureHuntMgr.h"
#include "tutorials/Plot.h"
#include "tutorials/TutorialMgr.h"
#include "tutorials/Tutorials.h"
#include "ui/GameUI.h"
#include "ui/MainPageOccupyMgr.h"
#include "ui/PraiseAndProfitStateMgr.h"
#include "ui/UnlockNewGuestWindow.h"
#include "ui/UserDataRecoverMessageWindow.h"
#include "ui/WindowBase.h"
#include "walkers/WalkGraph.h"

#include <map>
#include <stdexcept>

// ReadAssets may throw, and it runs before a callback or scene builder holds this object, so a
// failed start leaves no pointer to it behind.
Game::Game(App& app, const GameOptions& options)
    : app(app), options(options)
{
    SetLogEnabled(options.debugs);
    ReadAssets(options.assets);
    Files::SetFolder(options.data);

    // These callbacks can be called when there is no park, for example under the title scene.
    // Those that need the app, the guests or the main page therefore look up the instance on each
    // call and do nothing without it.
    Outside::quit = [] {
        if (App::instance)
            App::instance->QuitAfter(2);                // so that the last toast can be read
    };
    Outside::startAgain = [] {
        if (App::instance)
            App::instance->StartAgain();
    };
    Outside::bringGuests = [](int num) {
        if (GuestGenMgr::instance)
            GuestGenMgr::instance->GenerateGuestsByFunctionCard(num);
    };
    // The text is captured by value because the queued action may run long after the caller's
    // string is gone.
    Outside::tellNews = [](const std::string& text) {
        if (MainPageOccupyMgr::instance)
            MainPageOccupyMgr::instance->AddActionToQueue(
                MainPageOccupyActionType::CommonWindow, [text] { WindowMgr::instance->ShowToast(text); });
    };
    // A mishap can turn up while the saves are read, before the park exists. It is then kept in
    // the list, which Start works off once the scene is loaded; later ones join the main page's
    // queue.
    Outside::tellMishap = [this](Mishap mishap) {
        if (MainPageOccupyMgr::instance)
            MainPageOccupyMgr::instance->AddActionToQueue(
                MainPageOccupyActionType::CommonWindow, [mishap] { ShowMishap(mishap); });
        else
            mishaps.push_back(mishap);
    };
    Outside::welcomeBack = [] {
        if (!MainPageOccupyMgr::instance)
            return;
        WindowBase* before = WindowMgr::instance->Find("OfflineProfitWindow");          // shows less than is owed now
        if (before && !WindowMgr::instance->IsMasked())         // masked: an advert is playing, which pays it all
            before->CloseWindow();
        MainPageOccupyMgr::instance->AddActionToQueue(
            MainPageOccupyActionType::CommonWindow, [] {
                // Asked when the queue reaches this action, not when it is added: the profit may
                // have been paid in between, and an empty window would open.
                if (OfflineProfitDataHandler::instance->IsOwed())
                    WindowMgr::instance->ShowAsync("OfflineProfitWindow");
            });
    };
    Outside::patchVersion = [] { return HotFixMgr::instance->GetPatchVersionForReport(); };
    app.quitting.Add(*this, [this] { state.main.SaveNow(); });
    // Opens a window or tutorial by its key. Windows are looked up first, so a key that names both
    // opens the window. Whatever window is in front is closed beforehand, even if the key turns
    // out to be unknown.
    app.open = [](const std::string& key) {
        if (!WindowMgr::instance)
            return;
        if (WindowBase* front = WindowMgr::instance->GetFront())
            front->CloseWindow();
        if (key == "nothing")                           // shows only the park
            GameUI::instance->GetNode().SetOn(false);
        else if (WindowMgr::GetTemplates().contains(key))
            WindowMgr::instance->ShowAsync(key);
        else if (!TutorialMgr::instance->TryPlay(key))
            Notice("There is no window or tutorial called " + key + ".");
    };

    Scene::Register("Init", [this](Node& root) { BuildInitScene(root); });
    Scene::Register("Game", [this](Node& root) { BuildGameScene(root); });
    app.scene.Load("Init");
    // Runs only up to its first wait, then the constructor returns. The rest goes on over later
    // frames, so a caller must not expect the saves to be read yet.
    Start();
}

// The body runs before the members are destroyed. The mishap callback holds this object and would
// write to a list that is gone, so an empty one takes its place. The other Outside callbacks
// capture nothing of this object and can stay.
Game::~Game()
{
    End();
    Outside::tellMishap = [](auto) {};
}

void Game::ReadAssets(const std::string& assets)
{
    // Both results are collected before either is judged, so a fault in the tables does not keep
    // the texts from being tried.
    bool hasTables = MainConfigMgr::Init(assets + "/config");
    bool hasTexts = LocalizationMgr::instance->Init(assets + "/language.json");
    ParkMap::SetFolder(assets + "/park");
    // The result is dropped: the call is here so that a damaged map shows now and not in the
    // middle of play. The folder must be set before it.
    WalkGraph::Get();
    if (!hasTables || !hasTexts)
        throw std::runtime_error("The game can't start without it.");
}

Routine Game::Start()
{
    co_await NextFrame();                               // the first picture shows before anything that was saved is read
    // The account comes first because MeetServices passes its user id on. MeetServices is not
    // awaited, so a slow or dead network does not hold up reading the saves. While consent is due,
    // no service is met at all; the callback of the privacy window makes up for it.
    state.account.Init();
    ApmAgentMgr::instance->Init();
    Http::isAllowed = !IsConsentDue();
    if (Http::isAllowed)
        MeetServices();

    state.main.Init();
    // The language option is written to the save only for a new player. Anyone else gets it for
    // this run: with a saved cn and the option en, the texts are set to en while this function
    // leaves cn in the save.
    if (options.language && state.user.IsFirstLogin())
        state.user.SetCurLanguage(*options.language);   // a player who starts over keeps the language
    LocalizationMgr::instance->SetLanguage(options.language.value_or(state.user.GetCurLanguage()));
    Font::instance->SetTraditional(LocalizationMgr::instance->GetLanguage() == LanguageEnum::tc);
    // The coins are given here because the tutorials are marked as passed without being played.
    if (options.knowsTheGame && state.user.IsFirstLogin()) {
        state.tutorial.GivePresent("Newer1", {ItemId::Coin, GameConfig::initGiveCoin});
        for (const Tutorial& tutorial : Tutorials)
            state.tutorial.RecordTutorialPass(tutorial.key);
    }
    audio.Init();

    // The wait is made before the scene is loaded, so the signal is caught even if loading ends at
    // once.
    Wait<> loaded = Raised(app.scene.loaded);
    app.scene.Load("Game");
    co_await loaded;
    if (!Http::isAllowed) {
        ShowPrivacyPolicyWindow([this] {
            RememberConsent();
            Http::isAllowed = true;
            MeetServices();
        });
        co_await Closed("PrivacyPolicyWindow");
    }
    // This loop pauses at each window. The list does not grow meanwhile, because the mishap
    // callback uses the queue as long as the main page's manager exists.
    for (Mishap mishap : mishaps) {
        ShowMishap(mishap);
        co_await Closed("UserDataRecoverMessageWindow");
    }
    if (state.user.IsFirstLogin()) {
        AnalysisMgr::LogTarvikTutorial(TarvikLogEnum::tutorialGameLoad);
        audio.PlayBgm(BgmEnum::Plot, false);
        // Not awaited, so the tutorials below begin while the story is still on screen.
        TellStory();                                    // it covers the park from the first picture on
    }
    co_await TutorialMgr::instance->PlayNewerTutorials();
    std::string hunt = "treasureHunt";
    if (!state.treasureHunt.GetOpenHunt())              // the lesson's free hunt would replace one that was paid for
        co_await TutorialMgr::instance->PlayIfDue(hunt);
    // What the player is owed comes before broken-off lessons and news, and each step waits until
    // the one before has ended.
    co_await BringWhatWaited();
    TutorialMgr::instance->PlayBrokenOff();
    ThemeMgr::instance->TellNews();
}

// Opens a window and returns at once; it is the caller's co_await that lasts until the window has
// closed.
static Wait<> ShowToEnd(const std::string& window)
{
    WindowMgr::instance->ShowAsync(window);
    return Closed(window);
}

// Brings, one after the other, what was paid for or earned before the game was closed but not received yet.
Routine Game::BringWhatWaited()
{
    bool isHunting = WindowMgr::instance->Find("TreasureHuntWindow");          // open when a lesson ended before its hunt
    // A hunt that is still open in the save but has no window is brought back with a toast. If the
    // lesson left its window open, that one is only waited for.
    if (!isHunting && state.treasureHunt.GetOpenHunt()) {
        isHunting = true;
        WindowMgr::instance->ShowAsync("TreasureHuntWindow");
        WindowMgr::instance->ShowToast(GetText("showToast_HuntGoesOn"));
    }
    if (isHunting) {
        co_await Closed("TreasureHuntWindow");
        while (MainPageOccupyMgr::instance->IsMainPageOccupy())         // its awards are shown, or the next hunt is on
            co_await Seconds(.1f);
    }
    if (state.hotSell.GetOwedProfit() > 0)
        co_await ShowToEnd("HotSellFinishWindow");
    if (state.airplane.GetOfferedProfit() > 0)
        co_await ShowToEnd("AirplaneWindow");
    // The welcomeBack callback may have opened this window already, and a second one must not
    // follow it.
    if (state.offlineProfit.IsOwed() && !WindowMgr::instance->Find("OfflineProfitWindow"))
        co_await ShowToEnd("OfflineProfitWindow");
    // Runs over a copy, since the loop is suspended at each window and the list of guests could
    // change in that time.
    for (int guest : std::vector(state.evaluation.GetGuestsToMeet())) {
        ShowUnlockNewGuest(guest);
        co_await Closed("UnlockNewGuestWindow");
    }
}

// No service waits for another one that may not answer: adverts load while a patch is still on its way.
Routine Game::MeetServices()
{
    // Arm starts the patch now and lets the sign-in below go ahead; the patch is waited for only
    // at the end.
    Wait<> patched = Arm(HotFixMgr::instance->Init(state.account.GetUserId()));
    co_await TarvikSdkMgr::instance->Login();
    state.user.Login([] {});
    co_await patched;
}

// Tells the opening story. The first guest comes meanwhile.
Routine Game::TellStory()
{
    // The plot's music, begun by Start, gives way to the usual one only when the story is over.
    co_await PlayPlot(GameUI::instance->GetNode());
    audio.PlayBgm(BgmEnum::Origin, true);
}

// The player's language is known only when the saves have been read, so the title uses that of the device.
void Game::BuildInitScene(Node& root)
{
    // Each language needs an entry here: the lookup below uses at(), which throws for one that is
    // missing.
    static const std::map<LanguageEnum, const char*> Titles = {
        {LanguageEnum::en, "Mitten Mountain"}, {LanguageEnum::cn, "绒绒雪场"}, {LanguageEnum::tc, "絨絨雪場"}};
    Node& canvas = root.AddChild("CanvasTop");
    canvas.sorting = On(Layer::UI);
    app.camera.MakeCanvas(canvas);
    Node& title = canvas.AddChild("title");
    title.Add<Image>("scenes/title");
    FillLongScreen(title);
    Node& name = title.AddChild("name");
    name.position = {0, 417};                           // over the summit
    LanguageEnum language = options.language.value_or(LanguageUtil::GetSystemLanguage());
    name.Add<Text>(Titles.at(language), TextStyle{.size = 76, .colour = {}, .outline = DarkOf("blue")});
}

// Managers find each other when they wake, whatever their order here. But guests must come before the canvas: a scene ends
// from top to bottom, and a lesson on the canvas that is broken off would otherwise still send its guests away.
void Game::BuildGameScene(Node& root)
{
    // The order matters where a line uses what an earlier one made: the canvas must stand before
    // GameUI is added to it, and GameUI before its top is handed to PraiseAndProfitStateMgr.
    Node& park = root.AddChild("Park");
    BuildPark(park);
    park.Add<BirdAndSnowMgr>();
    root.AddChild("Guests").Add<GuestGenMgr>();
    root.Add<SnowDoor>();
    root.Add<MainZoneMgr>();
    root.Add<TicketZoneMgr>();
    root.Add<LeaseZoneMgr>();
    root.Add<InputTargetCamera>();
    root.Add<MainPageOccupyMgr>();
    Node& canvas = root.AddChild("Canvas");
    canvas.sorting = On(Layer::UI);
    app.camera.MakeCanvas(canvas);
    canvas.Add<GameUI>(canvas).Init();
    InputHandlerMgr::Init(root);
    root.Add<SkiLowZoneMgr>();
    root.Add<SkiHighZoneMgr>();
    root.Add<FoodZoneMgr>();
    root.Add<ShoppingZoneMgr>();
    root.Add<PlayZoneMgr>();
    root.Add<VendingMachineMgr>();
    root.Add<PlaySnowZoneMgr>();
    root.Add<SnowSculptureZoneMgr>();
    root.Add<GuestBadBehaviourMgr>();
    root.Add<GuestGiveTipsUnlockMgr>();
    root.Add<DeviceMascot>();
    root.Add<DeviceMailBox>();
    root.Add<MaterialGatherMgr>();
    root.Add<OrderSystemZone>();
    DeviceStoreCoinPropertyHandler::AddAll();
    root.Add<CameraFocusMgr>().Init(state.user.IsFirstLogin());
    canvas.Add<PraiseAndProfitStateMgr>(GameUI::instance->top);
    root.Add<BiddingZoneMgr>();
    AddAirplane(root);
    AddPublicity(root);
    root.Add<GetPraiseByAdMgr>();
    root.Add<ResidentAdMgr>();
    root.Add<SchoolGuestMgr>();
    root.Add<JokerMgr>();
    root.Add<ShopMgr>();
    root.Add<TreasureHuntMgr>();
    root.Add<HotSellMgr>();
    Node& themes = root.AddChild("Themes");
    themes.Add<ThemeMgr>();
    themes.Add<ThemeSystemObjMgr>();
    root.Add<InterstitialAdMgr>();
    root.Add<WindowAds>();
    // Without a service address in the configuration this manager is left out altogether.
    if (UrlConfig::IsAnyNamed())
        root.Add<AntiAddictionMgr>();
    canvas.Add<TutorialMgr>();
    // Both conditions must hold, so the debug option alone does not bring the button into a
    // production build.
    if (options.debugs && !GameConfig::IsProd())
        AddDebugButton(canvas);
}
