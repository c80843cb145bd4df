#pragma once

#include "engine/Owner.h"
#include "state/RemoteData.h"
#include "state/SaveFile.h"
#include "state/SaveFolder.h"

#include <functional>
#include <future>
#include <string>
#include <vector>

// Loads all that is saved, and saves it again, always as a whole: code that has changed something calls SaveLocalData, and
// at the end of the frame all records are turned into texts together. So the coins spent are always saved together with
// what they bought, whenever the game is killed. Another thread writes the texts; the next save and quitting wait for it.
//
// The records themselves, and the rules about them, belong to the data handlers.
class MainDataHandler : public Owner
{
public:
    static inline MainDataHandler* instance = nullptr;

    void LoadFiles();                                   // loads only once, so code that needs a record early can call it first
    void Init();                                        // after the tables: prepares all records, starts the report

    static void SaveLocalData();
    void SaveNow();                                     // waits for the disk; for an orderly exit

    // Both end saving for good, since the records in memory are out of date: the game must be started again.
    void DeleteAllData();
    bool ReplaceData(const SaveFolder::Texts& texts);   // all files except the account's
    void RecoverData(std::function<void(bool succeeded, const std::string& message)> complete);

    bool CanUpload() const;

private:
    std::vector<SavedFile*> Records() const;
    SaveFolder::Progress ReadAll(const SaveFolder::Texts& texts);
    void WatchClock();
    void StartWriting();
    void FinishWriting();

    SaveFolder folder;
    RemoteData remote;
    bool isLoaded = false, isReady = false, isAsked = false, isClosed = false, isTold = false;
    SaveFolder::Texts written;                          // the texts of the last save
    std::future<Files::Outcome> writing;                // last member, so that the destructor first waits for the writing
};
