#include "state/MainDataHandler.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "state/AccountDataHandler.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/GamePlayDataHandler.h"
#include "state/GamePropertyMgr.h"
#include "state/ItemDataHandler.h"
#include "state/RecoverDataHelper.h"
#include "state/ThemeDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "state/UserDataHandler.h"

#include <algorithm>

std::vector<SavedFile*> MainDataHandler::Files() const
{
    return {&UserDataHandler::instance->file,     &GamePlayDataHandler::instance->file,
            &ItemDataHandler::instance->file,     &TutorialDataHandler::instance->file,
            &EveryDayStorageDataHandler::instance->file, &AccountDataHandler::instance->file};
}

bool MainDataHandler::ReadAll(const SaveFolder::Texts& texts)
{
    for (SavedFile* file : Files())
        file->Clear();
    return std::ranges::all_of(Files(), [&](SavedFile* file) {
        auto text = texts.find(file->name);
        return text == texts.end() || file->Read(text->second);
    });
}

void MainDataHandler::LoadFiles()
{
    if (isLoaded)
        return;
    isLoaded = true;

    SaveFolder::Texts texts;
    SaveFolder::Found found = folder.Read([this](auto& texts) { return ReadAll(texts); }, texts);
    if (found == SaveFolder::Found::LastSave)
        return;

    // The cloud may hold a newer state than what is left here: nothing of it is sent before the game went on.
    for (SavedFile* file : Files()) {
        file->text.clear();
        if (found == SaveFolder::Found::OnlyDamage)
            file->Clear();
    }
    // Who the player is opens the cloud copy, so it is worth saving from a damaged folder.
    SavedFile& account = AccountDataHandler::instance->file;
    if (found == SaveFolder::Found::OnlyDamage && !account.Read(texts[account.name]))
        account.Clear();
}

void MainDataHandler::Init()
{
    LoadFiles();
    UserDataHandler::instance->Init();
    ItemDataHandler::instance->Init();
    GamePlayDataHandler::instance->Init();
    EveryDayStorageDataHandler::instance->Init();
    ThemeDataHandler::instance->ResetThemeData();
    GamePropertyMgr::instance->Init();
    isReady = true;

    if (Clock::instance) {
        Clock::instance->removal.Add(*this, [this](float) {
            if (isAsked)
                SaveNow();
        });
        remote.Start();
    }
}

void MainDataHandler::SaveLocalData()
{
    instance->isAsked = true;
}

void MainDataHandler::SaveNow()
{
    isAsked = false;
    if (!isReady || isClosed)
        return;
    GamePlayDataHandler::instance->StampOnlineTime();

    SaveFolder::Texts texts;
    bool isWhole = Guarded("saving", [&] {
        for (SavedFile* file : Files())
            texts[file->name] = file->Write();
    });
    if (!isWhole || !folder.Write(texts))
        return;
    for (SavedFile* file : Files())
        file->text = texts[file->name];
}

void MainDataHandler::DeleteAllData()
{
    isClosed = true;
    folder.DeleteAll();
}

bool MainDataHandler::ReplaceData(const SaveFolder::Texts& texts)
{
    SaveFolder::Texts all = texts;
    SavedFile& account = AccountDataHandler::instance->file;
    all[account.name] = account.Write();
    if (!folder.Write(all))
        return false;
    isClosed = true;
    folder.ForgetDamagedSaves();
    return true;
}

void MainDataHandler::RecoverData(std::function<void(bool, const std::string&)> complete)
{
    Log("start recover !!!");
    RecoverDataHelper::RecoverDataFromRemote(
        *this, [complete = std::move(complete)](bool succeeded, const std::string& message) {
            Log("recover result: " + std::string(succeeded ? "True" : "False") + ", msg: " + message);
            complete(succeeded, message);
        });
}

bool MainDataHandler::CanUpload() const
{
    return !isClosed && !folder.HasDamagedSaves()
        && std::ranges::none_of(Files(), [](SavedFile* file) { return file->text.empty(); });
}
