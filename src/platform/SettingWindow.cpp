#include "effects/AudioMgr.h"
#include "effects/DisplayStyleMgr.h"
#include "engine/App.h"
#include "engine/Device.h"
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
        AddTunes(column);
        auto buttons = AddButtons(column, {{.text = GetText("Common_Language"), .tone = "blue"},
                                           {.text = GetText("Common_StartOver"), .tone = "red"}});
        buttons[0]->click.Add(*this, [] { WindowMgr::instance->ShowAsync("LanguageSettingWindow"); });
        buttons[1]->click.Add(*this, [] { WindowMgr::instance->ShowAsync("GameDataResetConfirmWindow"); });
        AddUserId(column);
    }

    // There is a choice once the Christmas theme is complete.
    void AddTunes(Node& column)
    {
        std::span<const BgmItem> tunes = AudioMgr::GetAllCommonBgm();
        auto now = std::ranges::find(tunes, UserDataHandler::instance->GetCommonBgm(), &BgmItem::bgmEnum);
        size_t chosen = now == tunes.end() ? 0 : size_t(now - tunes.begin());
        Stepper stepper = AddStepper(column, GetText("UI_MainSetting_Tune"), tunes[chosen].displayName);
        auto current = std::make_shared<size_t>(chosen);
        auto step = [tunes, current, &value = stepper.value](size_t by) {
            *current = (*current + by) % tunes.size();
            value.Set(tunes[*current].displayName);
            AudioMgr::instance->ChangeBgm(tunes[*current].bgmEnum);
        };
        stepper.next.click.Add(*this, [step] { step(1); });
        stepper.back.click.Add(*this, [step, count = tunes.size()] { step(count - 1); });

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
