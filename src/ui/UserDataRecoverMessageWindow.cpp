/*
 * Shows a message with one button about a mishap with the saved game. ShowMishap hands the mishap
 * to the window manager, the constructor picks the text keys for it, and Build puts their texts on
 * screen.
 */
#include "ui/UserDataRecoverMessageWindow.h"

#include "kit/Blocks.h"
#include "ui/WindowBase.h"

#include <map>

namespace {

struct Words { const char *title, *text; };

// Some mishaps share a title and differ only in the text.
const std::map<Mishap, Words> AllWords = {
    {Mishap::SaveBefore, {"UI_UserDataRecoverMessage_SaveBefore_Title", "UI_UserDataRecoverMessage_SaveBefore_Desc"}},
    {Mishap::FoundAgain, {"UI_UserDataRecoverMessage_SaveBefore_Title", "UI_UserDataRecoverMessage_FoundAgain_Desc"}},
    {Mishap::NewGame, {"UI_UserDataRecoverMessage_NewGame_Title", "UI_UserDataRecoverMessage_NewGame_Desc"}},
    {Mishap::Locked, {"UI_UserDataRecoverMessage_NewGame_Title", "UI_UserDataRecoverMessage_Locked_Desc"}},
    {Mishap::NotSaved, {"UI_UserDataRecoverMessage_NotSaved_Title", "UI_UserDataRecoverMessage_NotSaved_Desc"}},
    {Mishap::DiskFull, {"UI_UserDataRecoverMessage_DiskFull_Title", "UI_UserDataRecoverMessage_DiskFull_Desc"}},
};

// What happened to the player's game, and how it goes on.
class UserDataRecoverMessageWindow final : public WindowBase
{
public:
    // Throws for a mishap that is missing above, so a new one needs its entry there. The reference
    // stays good because the map is constant and lives as long as the program.
    explicit UserDataRecoverMessageWindow(Mishap mishap) : words(AllWords.at(mishap)) {}

private:
    void Build() override
    {
        // Without a closing button a tap beside the window does nothing either, so the player has
        // to press the button below.
        Node& column = MakeFrame({.title = GetText(words.title), .closes = false});
        PutActor(AddStage(column, 250), "mascot", "mascot", "1", 115);
        AddPara(column, GetText(words.text), 25, Tone::Ink);
        AddButtons(column, {{.text = GetText("Common_GotIt")}})[0]->click.Add(*this, [this] { CloseWindow(); });
    }

    const Words& words;
};

const char* const Key = "UserDataRecoverMessageWindow";
const WindowTemplate<UserDataRecoverMessageWindow> Template(Key, Mishap::SaveBefore);

}

void ShowMishap(Mishap mishap) { WindowMgr::instance->Show<UserDataRecoverMessageWindow>(Key, mishap); }
