#include "platform/AntiAddictionMgr.h"

#include "core/Layers.h"
#include "engine/App.h"
#include "state/MainDataHandler.h"
#include "ui/WindowBase.h"

#include <algorithm>
#include <cctype>
#include <ctime>

namespace {

class AntiAddictionWindow final : public WindowBase
{
    void Build() override
    {
        GetNode().lift = On(Layer::Top, 1);
        Node& column = MakeFrame({.title = GetText("UI_AntiAddition_Title"), .closes = false});
        PutActor(AddStage(column, 250), "mascot", "mascot", "1", 115);
        AddPara(column, GetText("UI_AntiAddition_Desc"), 25, Tone::Ink);
        AddButtons(column, {{.text = GetText("UI_AntiAddition_Confirm"), .tone = "blue"}})[0]->click.Add(
            *this, [] { App::instance->Quit(); });
    }
};

const WindowTemplate<AntiAddictionWindow> Template("AntiAdditionWindow");

}

bool AntiAddictionMgr::IsMinor(const std::string& birthday)
{
    if (birthday.size() != 8 || !std::ranges::all_of(birthday, [](unsigned char c) { return std::isdigit(c); }))
        return true;
    constexpr int Years = 10000;                        // dates as one number: 20130614
    std::time_t now = WallClock::UtcSeconds();
    std::tm today = *std::localtime(&now);
    int date = (today.tm_year + 1900) * Years + (today.tm_mon + 1) * 100 + today.tm_mday;
    return date < std::stoi(birthday) + 18 * Years;
}

void AntiAddictionMgr::CheckAndQuitGame()
{
    if (isCurTimeLegal() || WindowMgr::instance->Find("AntiAdditionWindow"))
        return;
    MainDataHandler::SaveLocalData();
    WindowMgr::instance->ShowAsync("AntiAdditionWindow");
}

void AntiAddictionMgr::Started()
{
    constexpr float Pause = 300;
    if (!IsMinor(getBirthday()))
        return;
    CheckAndQuitGame();
    Clock::instance->Every(*this, Pause, [] { CheckAndQuitGame(); });
}
