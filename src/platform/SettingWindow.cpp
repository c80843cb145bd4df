/*
 * Builds the settings window and the windows for language and starting over. Entries open other
 * windows by name, and those without a function are left out, so the list adapts to the services
 * and the platform of the build. The switches and choices act at once through their managers. A
 * new language and a deleted game go through a second window that asks first, and both end in
 * Outside::startAgain().
 */
#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/UrlConfig.h"
#include "engine/Device.h"
#include "engine/Layout.h"
#include "kit/AudioMgr.h"
#include "kit/DisplayStyleMgr.h"
#include "kit/QuickFingers.h"
#include "platform/HotFixMgr.h"
#include "platform/TarvikSdkMgr.h"
#include "state/MainDataHandler.h"
#include "state/Outside.h"
#include "state/ThemeDataHandler.h"
#include "state/UserDataHandler.h"
#include "ui/WindowBase.h"

#include <algorithm>

// The settings, and the windows that they lead to.

namespace {

class SettingWindow final : public WindowBase
{
    void Build() override
    {
        UserDataHandler& user = *UserDataHandler::instance;
        Node& column = MakeFrame({.title = GetText("UI_MainSetting_Title")});
        // The callback ignores the switch's value, because SwitchBgm() takes none. The stored
        // setting just gives the switch its first state.
        AddSwitch(column, GetText("UI_MainSetting_Music"), user.IsBgmOn(), [](bool) { AudioMgr::instance->SwitchBgm(); });
        AddSwitch(column, GetText("UI_MainSetting_Sound"), user.IsEffectSoundOn(),
                  [](bool) { AudioMgr::instance->SwitchSoundEffect(); });
        // Made even when there is nothing to choose yet, so that choices which come later still
        // appear in this place.
        seasons = &AddBlock(column, 0, "seasons");
        seasons->Add<Layout>(Layout::Options{.space = {0, 18}, .widens = true});
        AddSeasons();
        // A level gained while the window is open may complete the first season.
        EventMgr::themeLevelUp.Add(*this, [this](ThemeTypeEnum) { AddSeasons(); });
        bool isRead = !UrlConfig::REPORT_ERR.empty() || !UrlConfig::GET_STORAGE.empty();      // somebody reads letters
        // Without a reader for letters, the middle entry gets no function, and the other two share
        // the row.
        AddWays(column, {{"Common_GiftCode", To("RedemptionCodeWindow")},
                         {"UI_MainSetting_CustomerService", isRead ? To("CustomerServiceWindow") : nullptr},
                         {"Common_Language", To("LanguageSettingWindow")}});
        const TarvikSdkMgr& platform = *TarvikSdkMgr::instance;
        // These functions may be empty, depending on the platform. If all three are, the whole row
        // is missing.
        AddWays(column, {{"UI_MainSetting_UserCenter", platform.showUserCenter},
                         {"UI_MainSetting_Terms", platform.showTerms},
                         {"UI_MainSetting_Verification", platform.showVerification}});
        AddUserId(column);
        AddVersion(column);
        Node& last = AddBlock(column, 64, "last");
        auto startOver = [] {
            IgnoreQuickTaps(TapTime::BeforeLoss);       // the button that deletes all appears under the finger
            WindowMgr::instance->ShowAsync("GameDataResetConfirmWindow");
        };
        AddWay(last, {"Common_StartOver", startOver}, last.size / 2, {200, 64}, "red");
    }

    struct Way { const char* text; std::function<void()> go; };         // without `go`: not shown

    static std::function<void()> To(const char* window) { return [window] { WindowMgr::instance->ShowAsync(window); }; }

    void AddWays(Node& column, std::vector<Way> ways)
    {
        // Must come before the width is divided: the remaining buttons fill the row, and the check
        // below prevents a division by zero.
        std::erase_if(ways, [](const Way& way) { return !way.go; });
        if (ways.empty())
            return;
        Node& row = AddBlock(column, 84, "ways");
        // Each step holds a button and a gap of 12, and the extra 12 makes up for the gap that the
        // last one doesn't need. A row of 612 with three ways gives steps of 208, buttons 196
        // wide, and middles at 98, 306 and 514, so the last ends exactly at 612.
        float step = (row.size.x + 12) / ways.size();
        for (size_t i = 0; i < ways.size(); i++)
            AddWay(row, ways[i], {(i + .5f) * step - 6, 42}, {step - 12, 84});
    }

    void AddWay(Node& block, const Way& way, Vec2 at, Vec2 size, const char* tone = "blue")
    {
        PutButton(block, {.text = GetText(way.text), .tone = tone}, at, size.x, size.y).click.Add(*this, way.go);
    }

    // Music and looks can be chosen once a season is complete.
    void AddSeasons()
    {
        seasons->SetOn(std::ranges::any_of(GetSeasons(), DisplayStyleMgr::isThemeAllMax, &Season::theme));
        // Runs again after each level gained, but fills the block once: with children there, a
        // second pass would double the choices.
        if (!seasons->IsOn() || !seasons->GetChildren().empty())
            return;
        std::vector<Choice> tunes, themes;
        // The functions keep references to the items, here and for the seasons below, so both
        // lists must outlive this window.
        for (const BgmItem& item : AudioMgr::GetAllCommonBgm())
            tunes.push_back({GetText(item.name),
                             [&item] { return item.bgmEnum == UserDataHandler::instance->GetCommonBgm(); },
                             [&item] { AudioMgr::instance->ChangeBgm(item.bgmEnum); }});
        for (const Season& season : GetSeasons())
            if (GameConfig::canThemeShow[int(season.theme)])
                themes.push_back({GetText(season.name),
                                  [&season] { return season.theme == ThemeDataHandler::instance->GetCurThemeType(); },
                                  [&season] { ThemeDataHandler::instance->Wear(season.theme); }});
        AddChoice(*seasons, GetText("UI_MainSetting_Tune"), std::move(tunes));
        AddChoice(*seasons, GetText("UI_MainSetting_Theme"), std::move(themes));
    }

    struct Choice { std::string name; std::function<bool()> isChosen; std::function<void()> choose; };

    // A theme brings its own tune, so every change refreshes both choices.
    void AddChoice(Node& column, const std::string& label, std::vector<Choice> choices)
    {
        Stepper stepper = AddStepper(column, label, "");
        // Asks the choices themselves instead of remembering an index, so a change made elsewhere
        // is noticed. When none is chosen, the result is the number of choices.
        auto find = [choices] {
            return size_t(std::ranges::find_if(choices, [](auto& one) { return one.isChosen(); }) - choices.begin());
        };
        // The remainder turns "none chosen" into the first name. It also means that the list must
        // not be empty.
        auto show = [choices, find, &value = stepper.value] { value.Set(choices[find() % choices.size()].name); };
        // Wraps around at both ends. With three choices, forward from the last is (2 + 1) % 3 = 0,
        // and back from the first is (0 + 2) % 3 = 2.
        auto step = [choices, find, show](size_t by) {
            choices[(find() + by) % choices.size()].choose();
            show();
        };
        stepper.next.click.Add(*this, [step] { step(1); });
        // Going back adds count - 1, since subtracting 1 from an unsigned 0 would give a huge
        // number.
        stepper.back.click.Add(*this, [step, count = choices.size()] { step(count - 1); });
        EventMgr::changeDisplayStyle.Add(*this, [show](DisplayStyleEnum) { show(); });
        show();
    }

    // The id by which we find a player who writes to us
    void AddUserId(Node& column)
    {
        const std::string& id = UserDataHandler::instance->GetUserId();
        Node& block = AddBlock(column, 62, "userId");
        // The text ends 160 before the right edge and the button begins 140 before it, which
        // leaves a gap of 20 even for a long id.
        PutText(block, GetText("UI_MainSetting_UserId") + "  " + id, {10, 31}, block.size.x - 170,
                Plain(24, Tone::Soft, Align::Left));
        Button& copy = PutButton(block, {.text = GetText("Common_Copy"), .tone = "blue"}, {block.size.x - 72, 31}, 136, 58);
        // Captures its own copy of the id, because the handler runs long after this method has
        // returned.
        copy.click.Add(*this, [id] {
            Device::CopyText(id);
            WindowMgr::instance->ShowToast(GetText("showToast_CopySuccess"));
        });
    }

    // Every fifth tap shows which configuration and code patch were added to this version.
    void AddVersion(Node& column)
    {
        Text& text = AddPara(column, GetText("UI_MainSetting_Version", {GameConfig::version}), 20, Tone::Soft);
        // The button sits on the paragraph's parent, so taps beside the words count as well.
        Button& button = text.GetNode().GetParent()->Add<Button>(false);
        button.margin = 12;
        // The count lives in the handler and starts at 0 whenever the window is built. It isn't
        // reset after a toast, so the fifth and the tenth tap both show one.
        button.click.Add(*this, [taps = 0]() mutable {
            const HotFixMgr& fix = *HotFixMgr::instance;
            if (++taps % 5 == 0)
                WindowMgr::instance->ShowToast("config: " + fix.GetConfigPatchName() + ", patch: " + fix.GetCodePatchName());
        });
    }

    Node* seasons = nullptr;
};

const WindowTemplate<SettingWindow> Settings("MainSettingWindow");

// Ties a language to its name, written in that language, and to the member that holds its text in
// a localization entry.
struct LanguageChoice
{
    LanguageEnum language;
    const char* name;
    std::string LocalizationJsonDataModel::*text;
};
// The language window makes one button for each row, in this order. Its handlers keep references
// to the rows, which is possible because the array lives as long as the program.
const LanguageChoice Choices[] = {{LanguageEnum::en, "English", &LocalizationJsonDataModel::en},
                                  {LanguageEnum::cn, "简体中文", &LocalizationJsonDataModel::cn},
                                  {LanguageEnum::tc, "繁體中文", &LocalizationJsonDataModel::tc}};

// Asks before the game starts again in a new language, and uses the new one: the player may not understand the present one.
class LanguageChangeWindow final : public WindowBase
{
public:
    explicit LanguageChangeWindow(LanguageChoice choice) : choice(choice) {}

private:
    void Build() override
    {
        Node& column = MakeFrame({.title = Say("UI_LanguageSetting_Title")});
        AddPara(column, Say("UI_LanguageChange_Desc"), 24, Tone::Ink);
        auto buttons = AddButtons(column, {{.text = Say("Common_Cancel"), .tone = "blue"}, {.text = choice.name, .tone = "green"}});
        buttons[0]->click.Add(*this, [this] { CloseWindow(); });
        buttons[1]->click.Add(*this, [this] {
            // Has to come before the restart, which should already find the new language.
            UserDataHandler::instance->SetCurLanguage(choice.language);
            Outside::startAgain();
        });
    }

    // Picks the text of the chosen language through the member pointer, where GetText() would use
    // the present one. A key that isn't in the table makes at() throw.
    const std::string& Say(const char* key) const { return LocalizationMgr::instance->GetAll().at(key).*choice.text; }

    const LanguageChoice choice;
};

const WindowTemplate<LanguageChangeWindow> LanguageChange("LanguageChangeWindow", Choices[0]);

class LanguageSettingWindow final : public WindowBase
{
    void Build() override
    {
        Node& column = MakeFrame({.title = GetText("UI_LanguageSetting_Title")});
        for (const LanguageChoice& choice : Choices) {
            // The present language is green with a tick, and a tap on it does nothing. The others
            // don't switch yet: they open the window that asks.
            bool isCurrent = choice.language == LocalizationMgr::instance->GetLanguage();
            ButtonLook look{.text = choice.name, .tone = isCurrent ? "green" : "blue", .icon = isCurrent ? "done" : ""};
            AddButtons(column, {look})[0]->click.Add(*this, [isCurrent, &choice] {
                if (!isCurrent)
                    WindowMgr::instance->Show<LanguageChangeWindow>("LanguageChangeWindow", choice);
            });
        }
    }
};

const WindowTemplate<LanguageSettingWindow> Languages("LanguageSettingWindow");

class GameDataResetConfirmWindow final : public WindowBase
{
    void Build() override
    {
        Node& column = MakeFrame({.title = GetText("UI_GameDataResetConfirm_Title")});
        AddStage(column, 230, "guest/mascot", {.rays = false});
        AddPara(column, GetText("UI_GameDataResetConfirm_Desc"), 24, Tone::Ink);
        auto buttons = AddButtons(column, {{.text = GetText("Common_Cancel"), .tone = "blue"},       // always on the left
                                           {.text = GetText("Common_StartOver"), .tone = "red"}});
        buttons[0]->click.Add(*this, [this] { CloseWindow(); });
        // Deletes first and restarts second, so that the new start doesn't find the old game.
        // Until this tap, nothing is lost.
        buttons[1]->click.Add(*this, [] {
            MainDataHandler::instance->DeleteAllData();
            Outside::startAgain();
        });
    }
};

const WindowTemplate<GameDataResetConfirmWindow> Reset("GameDataResetConfirmWindow");

}
