#include "core/Layers.h"
#include "devtools/DebugPanel.h"
#include "platform/TarvikSdkMgr.h"
#include "ui/WindowBase.h"

#include <algorithm>

namespace {

using enum SdkCall;

// What calls are tried with. An advert is shown under the id that it was loaded with last.
const std::map<SdkCall, TarvikPlaySdk::Texts> Arguments = {
    {GetRewardedAd, {"test"}}, {GetInterstitialAd, {"test"}}, {GetBannerAd, {"test"}},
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

class PlatformWindow final : public WindowBase
{
    void Build() override
    {
        GetNode().sorting = On(Layer::Top, 1);
        Node& column = MakeFrame({.title = "Platform", .width = WideWindow});
        told = &AddPara(column, "...\n\n\n\n", 20);         // with room for an answer
        Node& list = AddList(column, {.space = 4}).content;
        const std::vector<SdkCall>& calls = AllOf<SdkCall>();
        for (size_t i = 0; i < calls.size(); i += 2) {
            std::vector<ButtonLook> looks;
            for (size_t k = i; k < std::min(i + 2, calls.size()); k++)
                looks.push_back({.text = NameOf(calls[k]), .tone = "blue"});
            for (size_t k = i; Button* button : AddButtons(list, looks))
                button->click.Add(*this, [this, call = calls[k++]] { Try(call); });
        }
    }

    void Try(SdkCall call)
    {
        std::string name = "Test" + NameOf(call);
        TarvikPlaySdk::Texts arguments;
        if (auto sample = Arguments.find(call); sample != Arguments.end())
            arguments = sample->second;
        else if (std::ranges::count(std::vector{ShowRewardedAd, ShowInterstitialAd, HideBannerAd, CloseBannerAd}, call))
            arguments = {unionId};
        else if (call == ShowBannerAd)
            arguments = {unionId, "portrait:bottom:-200"};

        told->Set(name + " 调用");
        auto reply = [name, window = Ref<PlatformWindow>(this)](bool success, const auto& data) {
            if (!window)
                return;
            std::string told = name + (success ? " 回调成功" : " 回调失败");
            for (auto& [key, value] : data)
                told += "\n" + key + ": " + value;
            window->told->Set(told);
            if (auto id = data.find("unionId"); id != data.end())
                window->unionId = id->second;
        };
        std::string answer = TarvikSdkMgr::instance->GetBridge().Call(call, arguments, reply);
        if (TarvikPlaySdk::AnswersAtOnce(call))
            told->Set(name + ": " + answer);
    }

    Text* told = nullptr;
    std::string unionId;
};

}

void ShowPlatformWindow()
{
    WindowMgr::instance->Show<PlatformWindow>("PlatformWindow");
}
