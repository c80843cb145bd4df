#pragma once

#include "engine/Button.h"

// The buttons at the bottom of the main page: upgrade window, quick upgrade, themes.
class BottomButtonBar final : public Component
{
public:
    static inline BottomButtonBar* instance = nullptr;

    explicit BottomButtonBar(Node& area);
    ~BottomButtonBar() override { instance = nullptr; }

    void Started() override;

    Button& GetUpgradeBtnForTutorial() const { return upgradeButton; }

    // Quick upgrade: lit while a building can be upgraded, gone once all are complete, hidden before its tutorial.
    void ShowQuickUpgradeBtn();
    Button& GetQuickUpgradeBtnForTutorial() const { return quickLit; }

    // Themes: grey, with the experience they need, until they are unlocked. Called by the theme manager.
    void IsUnLockSystemToViewButton();
    Button& GetThemeBtnForTutorial() const { return themeLit; }

private:
    void ShowUpgradeButton();
    void OnThemeBtn();

    Node& bar;
    Button &upgradeButton, &quickLit, &quickGray, &themeLit, &themeGray;
    bool isAllMax = false, isQuickKnown = false;
};
