#pragma once

#include "core/BuildSettings.h"
#include "core/Singleton.h"
#include "engine/Routine.h"
#include "engine/Signal.h"

#include <functional>
#include <optional>
#include <string>

// What the patch service knows of this version: the names of a code patch and of a remote configuration.
struct HttpGetPatchNameData
{
    std::string patchName, configName;

    void Members(auto& record)
    {
        record("patchName", patchName);
        record("configName", configName);
    }
};

// While the park opens: asks the patch service, and loads the code patch that it names and then the remote configuration.
// Nobody waits for it, and whatever fails, the game plays with what it has.
class HotFixMgr : public Singleton<HotFixMgr>, public Owner
{
public:
    Routine Init(std::string userId);

    std::string GetPatchVersionForReport() const;       // for the progress report; empty when no answer came
    std::string GetConfigPatchName() const;             // for the settings; a dot behind a name means that it is in use
    std::string GetCodePatchName() const;

    // Applies a verified patch, and returns whether that worked. This build has no interpreter for patches.
    std::function<bool(const std::string& patch)> loadPatch = [](const std::string&) { return false; };
    std::string patchKey = BuildSettings::PatchKey;     // public key of the patches' signatures

private:
    Routine LoadCodePatch(std::string name);
    bool LoadLocalPatch(const std::string& name);       // false when there is no file, or we haven't signed it
    Wait<> LoadConfig(const std::string& name);

    Signal<> patchTried;
    std::optional<HttpGetPatchNameData> names;
    bool isPatchLoaded = false, isConfigRead = false;
};
