#pragma once

#include "engine/Owner.h"
#include "state/RemoteData.h"
#include "state/SaveFile.h"
#include "state/SaveFolder.h"

#include <functional>
#include <string>
#include <vector>

// Loads all that is saved, and saves it again, always as one thing: whoever changed something asks for it with
// SaveLocalData, and at the end of the frame everything is written together. So coins spent always go with what they
// bought, whenever the game is killed.
//
// The records themselves, and the rules about them, are the data handlers' own.
class MainDataHandler : public Owner
{
public:
    static inline MainDataHandler* instance = nullptr;

    void LoadFiles();                                   // once; whoever needs a record early may call it first
    void Init();                                        // after the tables: prepares all records, starts the report

    static void SaveLocalData();
    void SaveNow();                                     // also on an orderly exit

    // Both end saving for good, since the records in memory are those of before: the game must be started again.
    void DeleteAllData();
    bool ReplaceData(const SaveFolder::Texts& texts);   // of all files but the account's
    void RecoverData(std::function<void(bool succeeded, const std::string& message)> complete);

    bool CanUpload() const;

private:
    std::vector<SavedFile*> Files() const;
    bool ReadAll(const SaveFolder::Texts& texts);

    SaveFolder folder;
    RemoteData remote;
    bool isLoaded = false, isReady = false, isAsked = false, isClosed = false;
};
