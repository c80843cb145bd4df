/*
 * Offers two sets of tools: units that run a piece of the game as the platform would drive it, and
 * a button for every single SdkCall. Try sends a call to Load, to UseAdvert or straight to Ask,
 * according to the tables above the window. Answers that come later return through Await, which
 * frees the button and writes the text into the one shared line, told. A newer answer therefore
 * replaces an older one, whichever button it belongs to.
 */
#include "core/Layers.h"
#include "core/RemoteConfig.h"
#include "devtools/DebugPanel.h"
#include "engine/Log.h"
#include "engine/Record.h"
#include "platform/AntiAddictionMgr.h"
#include "platform/HotFixMgr.h"
#include "platform/PrivacyPolicyWindow.h"
#include "platform/TarvikAds.h"
#include "platform/TarvikSdkMgr.h"
#include "state/UserDataHandler.h"
#include "ui/WindowBase.h"

namespace {

using enum SdkCall;
using Texts = TarvikPlaySdk::Texts;
using Data = std::map<std::string, std::string>;

// ---- what the game does with the platform

// Switches banners and frequent full-screen adverts on or off, as if the remote configuration asked for it.
void SwitchAdverts()
{
    // The configuration itself serves as the switch's memory, so no flag has to be kept in step
    // with it.
    if (RemoteConfig::IsOn("Banner"))
        RemoteConfig::Set({});
    else
        RemoteConfig::Set({{"Banner", "1"}, {"Interstitial", "1"}, {"InterstitialCD", "15"},
                           {"InterstitialCDAfterReward", "30"}, {"InterstitialFinalCD", "60"}});
    // Asked again after the change, so the toast tells the new state. The 15 s are the
    // InterstitialCD from above and have to change with it.
    WindowMgr::instance->ShowToast(RemoteConfig::IsOn("Banner") ? "Adverts come in 15 s" : "No more adverts");
}

Routine AskForPatches(WindowMgr& windows)
{
    const HotFixMgr& fix = *HotFixMgr::instance;
    // The names are read only after this wait; fix is a reference, so it shows what Init has
    // brought.
    co_await HotFixMgr::instance->Init(UserDataHandler::instance->GetUserId());
    windows.ShowToast("config: " + fix.GetConfigPatchName() + ", patch: " + fix.GetCodePatchName());
}

void ShowPages()
{
    TarvikSdkMgr& platform = *TarvikSdkMgr::instance;
    // Replaces the three handlers before the settings open. They stay replaced after that window
    // has closed.
    for (auto* page : {&platform.showUserCenter, &platform.showTerms, &platform.showVerification})
        *page = [] { WindowMgr::instance->ShowToast("Here the platform shows a page of its own"); };
    WindowMgr::instance->ShowAsync("MainSettingWindow");
}

struct Unit
{
    const char* label;
    void (*use)();
};

// The window makes one button of each line. The functions take nothing and capture nothing, so
// they can be kept as plain pointers and run after the window is gone.
const Unit Units[] = {
    {"Adverts on, off", SwitchAdverts},
    {"Consent", [] { ShowPrivacyPolicyWindow([] {}); }},
    {"A minor", AntiAddictionMgr::CheckAndQuitGame},
    {"A letter", [] { WindowMgr::instance->ShowAsync("CustomerServiceWindow"); }},
    {"An error", [] { Guarded("the platform page", [] { throw std::runtime_error("only a test"); }); }},
    {"Pages in the settings", ShowPages},
    {"Patches", [] { AskForPatches(*WindowMgr::instance); }},
};

// ---- single calls

// The arguments with which calls are tried.
const std::map<SdkCall, Texts> Arguments = {
    {InitItAd, {"test"}}, {InitRwAd, {"test"}}, {InitBnAd, {"test"}}, {ShowBnAdAsync, {"portrait:center:-200"}},
    {AddLocalNotification, {"test_notification", "宝箱已满", "您的宝箱已经满了，请别忘记回来开启。", "10"}},
    {RemoveLocalNotification, {"test_notification"}},
    {LogEvent, {"game_end", "", R"({"level": 99})"}},
    {SetUserProperty, {"test", "1"}},
    {AdSuite, {"00000000000000000000000000000000"}},
    {Share, {"", "test share text", "{uid:9527}"}}, {ShareApp, {"test share text", "", "", ""}}, {ShareAppCheck, {""}},
    {OpenMarket, {"com.example.messages"}},
    {ClipboardText, {"test@example.com"}}, {SendMailTo, {"test@example.com", "hello for test"}},
    {GiveMarking, {""}}, {Feedback, {""}}, {Support, {""}}, {SupportPageNew, {"", ""}},
    {Vibrate, {""}}, {SetLang, {"zh_hans"}},
};

// Some calls need another one before them, and some are shown together with the answers of others.
const std::map<SdkCall, SdkCall> Before = {{GetItAdAsync, InitItAd}, {GetRwAdAsync, InitRwAd}, {GetBnAdAsync, InitBnAd}};
// AskBeside reads these at once through the string that the bridge returns, so only calls that
// answer that way belong on the right.
const std::map<SdkCall, std::vector<SdkCall>> Beside = {
    {ShowItAdAsync, {GetItAd}}, {ShowRwAdAsync, {GetRwAd}}, {ShowBnAdAsync, {GetBnAd}},
    {GetUuid, {GetIdfa, GetIdfv}}, {GetUid, {GetUnionUid}}, {GetVersion, {GetSystemVersion}}};

// Up to five adverts of a kind are kept until they are shown.
struct Kind
{
    std::string name;
    SdkCall load;
    // Built from name and load, so it has to stay declared below them.
    TarvikAdUnit ads{name, load, "test", 5};
};

struct AdvertUse
{
    SdkCall call;
    // Index into the window's kinds: 0 and 1 are the full-screen ones, 2 is the banner.
    int kind;
    std::string verb;
    bool isLast = true;                                 // the advert is used up; a banner can be shown again
};

// Showing or hiding a banner keeps it in the list; only closing it takes it out.
const AdvertUse AdvertUses[] = {
    {ShowInterstitialAd, 0, "播放"}, {ShowRewardedAd, 1, "播放"}, {ShowBannerAd, 2, "显示", false},
    {HideBannerAd, 2, "隐藏", false}, {CloseBannerAd, 2, "销毁"}};

class PlatformWindow final : public WindowBase
{
    using Describe = std::function<std::string(bool success, const Data& data)>;

    void Build() override
    {
        GetNode().sorting = On(Layer::Top, 1);
        Node& column = MakeFrame({.title = "Platform", .width = WideWindow});
        // Set before any button can call Try, which writes to it without a check.
        told = &AddPara(column, "...\n\n\n\n", 20);         // with room for an answer
        Node& list = AddList(column, {.space = 4}).content;
        AddHeading(list, "In the game");
        Node& units = AddGrid(list, 2);
        // The window closes before the unit runs, so that it doesn't cover what the unit shows.
        // The unit lies in the global table and outlives the window.
        for (const Unit& unit : Units)
            AddTool(units, unit.label).click.Add(*this, [this, &unit] {
                CloseWindow();
                unit.use();
            });
        AddHeading(list, "Single calls");
        Node& calls = AddGrid(list, 2);
        // Goes through the whole enum, so a new call gets its button by itself; its arguments are
        // empty until it has a line in Arguments.
        for (SdkCall call : AllOf<SdkCall>()) {
            buttons[call] = &AddTool(calls, NameOf(call));
            buttons[call]->click.Add(*this, [this, call] { Try(call); });
        }
        // Comes last, since it needs both the text and the finished buttons.
        Try(GoogleLogin);
    }

    static Button& AddTool(Node& grid, const std::string& label)
    {
        Node& cell = grid.AddChild("tool");
        // Two columns: in a grid 600 wide each cell gets 296, which leaves 8 between them.
        cell.size = {grid.size.x / 2 - 4, 76};
        return PutButton(cell, {.text = label, .tone = "blue"}, cell.size / 2, cell.size.x, 72);
    }

    // Calls that load or use adverts are caught first, because they need the ids that the kinds
    // keep. All others go out with their sample arguments.
    void Try(SdkCall call)
    {
        for (Kind& kind : kinds)
            if (kind.load == call)
                return Load(kind);
        for (const AdvertUse& use : AdvertUses)
            if (use.call == call)
                return UseAdvert(use, kinds[use.kind]);

        std::string name = "Test" + NameOf(call);
        auto sample = Arguments.find(call);
        told->Set(name + " 调用");
        Ask(call, sample == Arguments.end() ? Texts() : sample->second, [=, this](bool success, const Data& data) {
            // The answer to the first call carries a step within its data; at "2" the closing call
            // follows without another tap.
            if (call == EmailBind && success && ReadData(data)["step"] == "2")
                Try(EmailFinished);
            std::string text = name + (success ? " 回调成功" : " 回调失败");
            for (auto& [key, value] : data)
                text += "\n" + key + ": " + value;
            return text + AskBeside(call);
        });
    }

    // Gives an empty text for calls without an entry, so it can be appended to any answer.
    static std::string AskBeside(SdkCall call)
    {
        std::string text;
        if (auto others = Beside.find(call); others != Beside.end())
            for (SdkCall other : others->second)
                text += "\n" + NameOf(other) + ": " + TarvikSdkMgr::instance->GetBridge().Call(other);
        return text;
    }

    // The reply holds JSON under "data": {"step":"2"} gives a map with step 2. A missing or
    // unreadable text gives an empty map, in which any key reads as an empty string.
    static Data ReadData(const Data& reply)
    {
        auto data = reply.find("data");
        return data == reply.end() ? Data() : FromJson<Data>(data->second).value_or(Data());
    }

    void Load(Kind& kind)
    {
        // Counted before loading, so that the text shows the number at the start.
        std::string before = std::to_string(kind.ads.GetNum());
        // The kind belongs to the window, and the reference to it holds because Await drops
        // answers that come after the window has gone.
        bool isAsked = kind.ads.TryLoad(Await(kind.load, [&kind](bool success, const Data& data) {
            return kind.name + (success ? "加载成功，当前数量: " + std::to_string(kind.ads.GetNum())
                                        : "加载失败，错误码：" + data.at("code"));
        }));
        told->Set(kind.name + (isAsked ? "开始加载，当前数量：" + before : "加载数量已达到最大值"));
        Rest(kind.load, isAsked);
    }

    void UseAdvert(const AdvertUse& use, Kind& kind)
    {
        // An advert that gets used up leaves the list before it is shown, so the same id can't be
        // played twice.
        std::string id = use.isLast ? kind.ads.TakeOldest() : kind.ads.GetOldest();
        if (id.empty())
            return told->Set(kind.name + "列表为空");
        // Taken after the removal: with 3 adverts, playing one shows 2 both at the start and at
        // the end.
        std::string count = std::to_string(kind.ads.GetNum());
        told->Set(kind.name + "开始" + use.verb + "，当前数量: " + count);
        Texts arguments{id};
        // Only showing needs a place; hiding and closing go by the id alone.
        if (use.call == ShowBannerAd)
            arguments.push_back("portrait:bottom:-200");
        Ask(use.call, arguments, [=, name = kind.name](bool success, const Data& data) {
            return name + use.verb + (success ? "完毕，剩余数量: " + count : "失败，错误码：" + data.at("code"));
        });
    }

    void Ask(SdkCall call, const Texts& arguments, Describe describe)
    {
        // Greyed before the call goes out, so that an answer arriving during the call can free the
        // button again.
        Rest(call, TarvikPlaySdk::AnswersLater(call));
        TarvikPlaySdk& bridge = TarvikSdkMgr::instance->GetBridge();
        // The preparing call is repeated each time, and its own answer isn't shown.
        if (auto first = Before.find(call); first != Before.end())
            bridge.Call(first->second, Arguments.at(first->second));
        std::string answer = bridge.Call(call, arguments, Await(call, std::move(describe)));
        // For these calls the returned string is the answer; for the others the text is left to
        // the delegate.
        if (TarvikPlaySdk::AnswersAtOnce(call))
            told->Set("Test" + NameOf(call) + ": " + answer + AskBeside(call));
    }

    TarvikPlaySdk::CommonDelegate Await(SdkCall call, Describe describe)
    {
        // Holds the window by a Ref, which turns empty when the window is gone. That check must
        // stay first, since describe may use the window too.
        return [call, describe = std::move(describe), window = Ref(this)](bool success, const Data& data) {
            if (!window)
                return;
            window->Rest(call, false);
            window->told->Set(describe(success, data));
        };
    }

    // Greys out the button of a call until its answer comes.
    void Rest(SdkCall call, bool rests)
    {
        buttons[call]->clickable = !rests;
        SetLook(*buttons[call], {.text = NameOf(call), .tone = rests ? "grey" : "blue"});
    }

    Text* told = nullptr;
    // Filled for every call in Build; Rest looks buttons up without a check, so it mustn't run
    // earlier.
    std::map<SdkCall, Button*> buttons;
    // The order is fixed by the numbers in AdvertUses.
    Kind kinds[3]{{"插屏广告", GetInterstitialAd}, {"视频广告", GetRewardedAd}, {"Banner广告", GetBannerAd}};
};

}

void ShowPlatformWindow()
{
    WindowMgr::instance->Show<PlatformWindow>("PlatformWindow");
}
