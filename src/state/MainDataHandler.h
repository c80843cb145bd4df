#pragma once

#include "engine/Owner.h"
#include "state/RemoteData.h"
#include "state/SaveFile.h"
#include "state/SaveFolder.h"

#include <functional>
#include <future>
#include <string>
#include <vector>

// Loads all that is saved, and saves it again, always as one thing: whoever changed something asks for it with
// SaveLocalData, and at the end of the frame everything is put into texts together. So coins spent always go with what
// they bought, whenever the game is killed. Another thread writes the texts; the next save and quitting wait for it.
//
// The records themselves, and the rules about them, are the data handlers' own.
class MainDataHandler : public Owner
{
public:
    static inline MainDataHandler* instance = nullptr;

    void LoadFiles();                                   // once; whoever needs a record early may call it first
    void Init();                                        // after the tables: prepares all records, starts the report

    static void SaveLocalData();
    void SaveNow();                                     // and wait for the disk: on an orderly exit

    // Both end saving for good, since the records in memory are those of before: the game must be started again.
    void DeleteAllData();
    bool ReplaceData(const SaveFolder::Texts& texts);   // of all files but the account's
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
    SaveFolder::Texts written;                          // the last texts
    std::future<Files::Outcome> writing;                // goes first: nothing may go while it is under way
};
