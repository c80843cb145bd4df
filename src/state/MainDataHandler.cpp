/*
 * Loads, saves and replaces the records that together form one save. SaveLocalData only sets a
 * flag; a later clock step turns the records into texts and writes them on another thread, one
 * write at a time. FinishWriting collects the outcome, and only a success copies the texts into
 * the records, where CanUpload looks for them. StartWriting does nothing before Init is done, nor
 * after DeleteAllData or ReplaceData has set isClosed, so the state in memory can't overwrite what
 * they left.
 */
#include "state/MainDataHandler.h"

#include "core/LocalizationMgr.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "state/AccountDataHandler.h"
#include "state/Calendar.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/GamePlayDataHandler.h"
#include "state/GamePropertyMgr.h"
#include "state/ItemDataHandler.h"
#include "state/OfflineProfitDataHandler.h"
#include "state/Outside.h"
#include "state/RecoverDataHelper.h"
#include "state/ThemeDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "state/UserDataHandler.h"

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <map>
#include <utility>

namespace {

const float LongestWait = 60;                           // seconds between saves; guests pay all the time

}

// The park may stay open for days, while new days begin, the machine sleeps and the clock is changed.
void MainDataHandler::WatchClock()
{
    OfflineProfitDataHandler& profit = *OfflineProfitDataHandler::instance;
    // Only an absence longer than the one still owed counts: with 600 seconds owed, 300 seconds
    // away change nothing.
    if (int64_t away = Calendar::instance->GetAway(); away > profit.GetOwedSec()) {
        profit.UpdateData(away);
        Outside::welcomeBack();
    }
    if (!EveryDayStorageDataHandler::instance->Renew())
        return;
    // The theme data is reset before newDay is raised, so listeners already find the new state.
    ThemeDataHandler::instance->ResetThemeData();
    EveryDayStorageDataHandler::newDay.Raise();
    Outside::tellNews(LocalizationMgr::GetText("showToast_NewDay"));
    SaveLocalData();
}

std::vector<SavedFile*> MainDataHandler::Records() const
{
    // Reading, writing and the upload check go through this list, so a record that isn't in it
    // would be neither loaded nor saved.
    return {&UserDataHandler::instance->file,     &GamePlayDataHandler::instance->file,
            &ItemDataHandler::instance->file,     &TutorialDataHandler::instance->file,
            &EveryDayStorageDataHandler::instance->file, &AccountDataHandler::instance->file};
}

SaveFolder::Progress MainDataHandler::ReadAll(const SaveFolder::Texts& texts)
{
    // Clearing first leaves nothing of a save that was tried before. A record without a text in
    // this save stays cleared and doesn't make the save fail.
    for (SavedFile* file : Records())
        file->Clear();
    bool isWhole = std::ranges::all_of(Records(), [&](SavedFile* file) {
        auto text = texts.find(file->name);
        return text == texts.end() || file->Read(text->second);
    });
    if (!isWhole)
        return std::nullopt;
    ItemDataHandler& items = *ItemDataHandler::instance;
    items.Init();                                       // old files keep the items in another list
    // Without experience, 0 coins give 0, 3 give 0.75 and 99 give 0.99, which ranks below a single
    // point of experience. The lower bound of 0 keeps an amount of -1 from causing a division by
    // zero.
    double exp = items.GetExpNum().GetDoubleValue(), coins = std::max(items.GetOwnCoin().GetDoubleValue(), 0.);
    return exp > 0 ? exp : coins / (coins + 1);         // coins get spent, so they only tell beginners apart
}

void MainDataHandler::LoadFiles()
{
    // Init calls this as well, and reading again would throw away what changed since an earlier
    // call.
    if (isLoaded)
        return;
    isLoaded = true;

    SaveFolder::Texts texts;
    SaveFolder::Found found = folder.Read([this](auto& texts) { return ReadAll(texts); }, texts);
    if (found == SaveFolder::Found::LastSave)
        return;
    const std::map<SaveFolder::Found, Mishap> mishaps = {
        {SaveFolder::Found::SaveBefore, Mishap::SaveBefore}, {SaveFolder::Found::SetAside, Mishap::FoundAgain},
        {SaveFolder::Found::OnlyDamage, Mishap::NewGame}, {SaveFolder::Found::OnlyLocked, Mishap::Locked}};
    if (auto mishap = mishaps.find(found); mishap != mishaps.end())
        Outside::tellMishap(mishap->second);

    // The cloud may hold a newer state than what is left here, so nothing is uploaded before the game has saved again.
    bool isLost = found == SaveFolder::Found::OnlyDamage || found == SaveFolder::Found::OnlyLocked;
    for (SavedFile* file : Records()) {
        // CanUpload refuses while a text is empty, and FinishWriting fills the texts after the
        // next successful save.
        file->text.clear();
        if (isLost)
            file->Clear();
    }
    // The account is needed to open the cloud copy, so it is worth rescuing from a damaged folder.
    SavedFile& account = AccountDataHandler::instance->file;
    // An account that can't be read is cleared, so that nothing half read remains.
    if (isLost && !texts[account.name].empty() && !account.Read(texts[account.name]))
        account.Clear();
}

void MainDataHandler::Init()
{
    LoadFiles();
    UserDataHandler::instance->Init();
    ItemDataHandler::instance->Init();
    GamePlayDataHandler::instance->Init();
    EveryDayStorageDataHandler::instance->Renew();
    ThemeDataHandler::instance->ResetThemeData();
    GamePropertyMgr::instance->Init();
    // Until now StartWriting refused to write, so a game that is only half set up can't replace
    // the save.
    isReady = true;

    // When the display goes away, for example at a logout, its library ends the whole program: here is the last chance
    // to save.
    [[maybe_unused]] static const int asked = std::atexit([] {
        // The static registers this once, however often Init runs. The instance is looked up at
        // the exit, so no pointer to this object is captured.
        if (instance)
            instance->SaveNow();
    });
    if (Clock::instance) {
        Clock::instance->removal.Add(*this, [this](float) {
            // Waiting for 0 seconds only asks whether the write is done, so the game doesn't
            // stall. Meanwhile isAsked stays set, and the next write starts when this one has
            // ended.
            bool isBusy = writing.valid() && writing.wait_for(std::chrono::seconds(0)) != std::future_status::ready;
            if (isBusy)
                return;
            FinishWriting();
            if (isAsked)
                StartWriting();
        });
        // Gains ask for no save, so without this a long stretch of mere income could be lost.
        Clock::instance->Every(*this, LongestWait, [] { SaveLocalData(); });
        Clock::instance->Every(*this, 1, [this] { WatchClock(); });
        remote.Start();
    }
}

void MainDataHandler::SaveLocalData()
{
    // Several requests before the next clock step lead to a single write.
    instance->isAsked = true;
}

void MainDataHandler::SaveNow()
{
    // A write may still be using the shared texts, so it has to end before they are renewed. The
    // second wait makes sure that the new save is finished on return.
    FinishWriting();
    StartWriting();
    FinishWriting();
}

void MainDataHandler::StartWriting()
{
    // Cleared before the texts are made, so a request that comes during the write leads to another
    // one.
    isAsked = false;
    if (!isReady || isClosed)
        return;
    bool isWhole = Guarded("saving", [&] {
        for (SavedFile* file : Records())
            written[file->name] = file->Write();
    });
    // If one record fails to become text, nothing is written, and the folder gets no mixture of
    // new and old records.
    if (isWhole)
        writing = std::async(std::launch::async, [this] { return folder.Write(written); });
}

void MainDataHandler::FinishWriting()
{
    if (!writing.valid())
        return;
    // get waits for the thread and leaves the future invalid, so each outcome is handled once.
    Files::Outcome outcome = writing.get();
    if (outcome)
        for (SavedFile* file : Records())
            file->text = written[file->name];
    else if (!isTold) {
        Notice("Nothing can be saved: " + outcome.fault + ". The game goes on, and the save from before stays as it is.");
        Outside::tellMishap(outcome.isDiskFull ? Mishap::DiskFull : Mishap::NotSaved);
    }
    isTold = !outcome;                                  // after a success, the next failure is told again
}

void MainDataHandler::DeleteAllData()
{
    // A write still running could put files back after the deletion.
    FinishWriting();
    isClosed = true;
    folder.DeleteAll();
}

bool MainDataHandler::ReplaceData(const SaveFolder::Texts& texts)
{
    FinishWriting();
    SaveFolder::Texts all = texts;
    SavedFile& account = AccountDataHandler::instance->file;
    // The account in use takes the place of the one in the given texts.
    all[account.name] = account.Write();
    if (!folder.Write(all))
        return false;
    // Set only after a successful write: if it fails, the game goes on and can still save its own
    // state.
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
        && std::ranges::none_of(Records(), [](SavedFile* file) { return file->text.empty(); });
}
