#pragma once

#include <map>
#include <optional>
#include <string>
#include <string_view>

// The files that the game writes, all below one data folder. Paths are relative to it ("Storage/save.key"); one that
// would lead out of it is refused. Failures are logged and returned, never thrown. Any thread may use these functions.
//
// Writing is all or nothing: the new file is written beside the old one, flushed to the disk, and renamed over it.
namespace Files
{
    // The result of a change: true when it succeeded.
    struct Outcome
    {
        std::string fault = "";                         // "/home/ann/saves: No space left on device"
        bool isDiskFull = false;

        operator bool() const { return fault.empty(); }
    };

    void SetFolder(const std::string& folder);          // creates it; call this first, or the current folder is used
    std::string FullPath(const std::string& path);      // throws when it would leave the data folder

    bool Exists(const std::string& path);
    std::optional<std::string> Read(const std::string& path);
    std::optional<std::string> ReadText(const std::string& path);       // without a byte-order mark

    // Folders are made as needed.
    Outcome Write(const std::string& path, std::string_view content, bool onlyForOwner = false);
    // Replaces a folder with these texts, each with a byte-order mark and readable only by the player. After a failure,
    // nothing is left of it.
    Outcome WriteFolder(const std::string& path, const std::map<std::string, std::string>& texts);

    Outcome Move(const std::string& from, const std::string& to);       // a file or a folder
    Outcome DeleteTree(const std::string& path);

    // Reads a whole file that came with the game, wherever it lies; empty when that fails.
    std::string ReadAsset(const std::string& fullPath);
}
