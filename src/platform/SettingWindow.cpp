#include "core/GameConfig.h"
#include "effects/AudioMgr.h"
#include "effects/DisplayStyleMgr.h"
#include "engine/App.h"
#include "engine/Device.h"
#include "platform/HotFixMgr.h"
#include "state/MainDataHandler.h"
#include "state/Outside.h"
#include "state/UserDataHandler.h"
#include "ui/WindowBase.h"

#include <algorithm>
#include <map>

// The settings, and the windows that they lead to.

namespace {

class SettingWindow final : public WindowBase
{
    void Build() override
    {
        UserDataHandler& user = *UserDataHandler::instance;
        Node& column = MakeFrame({.title = GetText("UI_MainSetting_Title")});
        AddSwitch(column, GetText("UI_MainSetting_Music"), user.IsBgmOn(), [](bool) { AudioMgr::instance->SwitchBgm(); });
        AddSwitch(column, GetText("UI_MainSetting_Sound"), user.IsEffectSoundOn(),
                  [](bool) { AudioMgr::instance->SwitchSoundEffect(); });
        AddSeasons(column);
        AddWays(column, {{"Common_GiftCode", "yellow", "RedemptionCodeWindow"},
                         {"UI_MainSetting_CustomerService", "green", "CustomerServiceWindow"}});
        AddWays(column, {{"Common_Language", "blue", "LanguageSettingWindow"},
                         {"Common_StartOver", "red", "GameDataResetConfirmWindow"}});
        AddUserId(column);
        AddVersion(column);
    }

    struct Way { const char *text, *tone, *window; };

    void AddWays(Node& column, const std::vector<Way>& ways)
    {
        auto buttons = AddButtons(column, {{.text = GetText(ways[0].text), .tone = ways[0].tone},
                                           {.text = GetText(ways[1].text), .tone = ways[1].tone}});
        for (size_t i = 0; i < 2; i++)
            buttons[i]->click.Add(*this, [key = ways[i].window] { WindowMgr::instance->ShowAsync(key); });
    }

    // Music and looks can be chosen once the Christmas theme is complete.
    void AddSeasons(Node& column)
    {
        UserDataHandler& user = *UserDataHandler::instance;
        std::vector<std::string> tunes;
        int tune = 0;
        for (const BgmItem& item : AudioMgr::GetAllCommonBgm()) {
            if (item.bgmEnum == user.GetCommonBgm())
                tune = int(tunes.size());
            tunes.push_back(item.displayName);
        }
        AddChoice(column, GetText("UI_MainSetting_Tune"), tunes, tune, [](int chosen) {
            AudioMgr::instance->ChangeBgm(AudioMgr::GetAllCommonBgm()[size_t(chosen)].bgmEnum);
        });
        AddChoice(column, GetText("UI_MainSetting_Theme"),
                  {GetText("UI_ThemeSystem_Original"), GetText("UI_ThemeSystem_Christmas")},
                  user.GetCurDisplayStyle() == DisplayStyleEnum::Christmas, [&user](int chosen) {
                      DisplayStyleEnum style = chosen ? DisplayStyleEnum::Christmas : DisplayStyleEnum::Ordinary;
                      user.SetCurDisplayStyle(style);
                      EventMgr::changeDisplayStyle.Raise(style);
                  });
    }

    void AddChoice(Node& column, const std::string& label, const std::vector<std::string>& names, int chosen,
                   std::function<void(int)> change)
    {
        Stepper stepper = AddStepper(column, label, names[size_t(chosen)]);
        auto step = [names, change = std::move(change), now = std::make_shared<int>(chosen), &value = stepper.value](int by) {
            *now = (*now + by + int(names.size())) % int(names.size());
            value.Set(names[size_t(*now)]);
            change(*now);
        };
        stepper.next.click.Add(*this, [step] { step(1); });
        stepper.back.click.Add(*this, [step] { step(-1); });

        Node& block = *stepper.value.GetNode().GetParent()->GetParent();
        auto show = [&block](ThemeTypeEnum) { block.SetOn(DisplayStyleMgr::isThemeAllMax(ThemeTypeEnum::Christmas)); };
        EventMgr::themeLevelUp.Add(block, show);
        show({});
    }

    void AddUserId(Node& column)
    {
        const std::string& id = UserDataHandler::instance->GetUserId();
        if (id.empty())
            return;
        Text& text = AddPara(column, GetText("UI_MainSetting_UserId") + "  " + id, 20, Tone::Soft);
        text.GetNode().Add<Button>(false).click.Add(text, [id] {
            Device::CopyText(id);
            WindowMgr::instance->ShowToast(GetText("showToast_CopySuccess"));
        });
    }

    // Every fifth tap tells what the patch service added to it.
    void AddVersion(Node& column)
    {
        Text& text = AddPara(column, std::string("version:") + GameConfig::version, 20, Tone::Soft);
        text.GetNode().Add<Button>(false).click.Add(text, [taps = 0]() mutable {
            const HotFixMgr& fix = *HotFixMgr::instance;
            if (++taps % 5 == 0)
                WindowMgr::instance->ShowToast("config: " + fix.GetConfigPatchName() + ", patch: " + fix.GetCodePatchName());
        });
    }
};

const WindowTemplate<SettingWindow> Settings("MainSettingWindow");

class LanguageSettingWindow final : public WindowBase
{
    // The player may not read the language of before.
    struct Choice { LanguageEnum language; const char *name, *restart; };
    static constexpr Choice Choices[] = {
        {LanguageEnum::en, "English", "Please restart the game to make sure the language setting takes effect!"},
        {LanguageEnum::cn, "简体中文", "请重新启动游戏，以确保语言设置生效!"},
        {LanguageEnum::tc, "繁體中文", "請重新啟動遊戲，以確保語言設置生效!"}};

    void Build() override
    {
        Node& column = MakeFrame({.title = GetText("UI_LanguageSetting_Title")});
        for (const Choice& choice : Choices) {
            Button& button = *AddButtons(column, {LookOf(choice)})[0];
            buttons[choice.language] = &button;
            button.click.Add(*this, [this, &choice] { Choose(choice); });
        }
    }

    static ButtonLook LookOf(const Choice& choice)
    {
        bool isCurrent = choice.language == LocalizationMgr::instance->GetLanguage();
        return {.text = choice.name, .tone = isCurrent ? "green" : "blue", .icon = isCurrent ? "ok" : ""};
    }

    void Choose(const Choice& choice)
    {
        if (choice.language == LocalizationMgr::instance->GetLanguage())
            return;
        UserDataHandler::instance->SetCurLanguage(choice.language);
        WindowMgr::instance->ShowToast(choice.restart);
        for (const Choice& each : Choices)
            SetLook(*buttons[each.language], LookOf(each));
        Outside::quit();
    }

    std::map<LanguageEnum, Button*> buttons;
};

const WindowTemplate<LanguageSettingWindow> Languages("LanguageSettingWindow");

class GameDataResetConfirmWindow final : public WindowBase
{
    void Build() override
    {
        Node& column = MakeFrame({.title = GetText("UI_GameDataResetConfirm_Title")});
        AddStage(column, 230, "guest/mascot", {.rays = false});
        AddPara(column, GetText("UI_GameDataResetConfirm_Desc"), 24, Tone::Ink);
        auto buttons = AddButtons(column, {{.text = GetText("Common_StartOver"), .tone = "red"},
                                           {.text = GetText("Common_Cancel"), .tone = "blue"}});
        buttons[0]->click.Add(*this, [this] { Reset(); });
        buttons[1]->click.Add(*this, [this] { CloseWindow(); });
    }

    // Happens whatever the player does meanwhile.
    void Reset()
    {
        WindowMgr::instance->ShowToast(GetText("showToast_ResetData"));
        Clock::instance->After(*WindowMgr::instance, 2, [] {
            MainDataHandler::instance->DeleteAllData();
            if (App::instance)
                App::instance->Quit();
        });
        CloseWindow();
    }
};

const WindowTemplate<GameDataResetConfirmWindow> Reset("GameDataResetConfirmWindow");

}
