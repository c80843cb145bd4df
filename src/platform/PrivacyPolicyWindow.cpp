/*
 * Asks for consent in a window with two ways out: refusing quits the game, and confirming runs the
 * caller's function and closes the window. The answer is kept as a file whose mere existence
 * counts. The window doesn't write it: the caller's function has to call RememberConsent(), or
 * IsConsentDue() stays true and the question comes again.
 */
#include "platform/PrivacyPolicyWindow.h"

#include "core/UrlConfig.h"
#include "engine/App.h"
#include "engine/Files.h"
#include "ui/WindowBase.h"

namespace {

const char* const Agreement = "Storage/consent";        // beside the saves: it outlives a new game

class PrivacyPolicyWindow final : public WindowBase
{
public:
    explicit PrivacyPolicyWindow(std::function<void()> confirm = [] {}) : confirm(std::move(confirm)) {}

private:
    void Build() override
    {
        // No close button here, so the player has to pick one of the two answers.
        Node& column = MakeFrame({.title = GetText("UI_PrivacyPolicy_Title"), .closes = false});
        AddPara(column, GetText("UI_PrivacyPolicy_Desc"), 25, Tone::Ink);
        Tabs tabs = AddTabs(column, {GetText("UI_PrivacyPolicy_Privacy"), GetText("UI_PrivacyPolicy_Agreement")});
        AddPara(*tabs.pages[0], GetText("UI_PrivacyPolicy_PrivacyDesc"), 24);
        AddPara(*tabs.pages[1], GetText("UI_PrivacyPolicy_AgreementDesc"), 24);
        auto buttons = AddButtons(column, {{.text = GetText("UI_PrivacyPolicy_Refuse"), .tone = "pale"},
                                           {.text = GetText("UI_PrivacyPolicy_Confirm")}});
        buttons[0]->click.Add(*this, [] { App::instance->Quit(); });
        buttons[1]->click.Add(*this, [this] {
            confirm();
            CloseWindow();
        });
    }

    std::function<void()> confirm;
};

const WindowTemplate<PrivacyPolicyWindow> Template("PrivacyPolicyWindow");

}

// A build without a named service doesn't ask, whether or not the file is there.
bool IsConsentDue() { return UrlConfig::IsAnyNamed() && !Files::Exists(Agreement); }
void RememberConsent() { Files::Write(Agreement, ""); }

void ShowPrivacyPolicyWindow(std::function<void()> confirm)
{
    WindowMgr::instance->Show<PrivacyPolicyWindow>("PrivacyPolicyWindow", std::move(confirm));
}
