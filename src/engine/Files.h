#pragma once

#include <optional>
#include <string>
#include <string_view>

// The files that the game writes, all below one data folder. Paths are relative to it ("Storage/save.key"); one that
// would lead out of it is refused. Failures are logged and answered, never thrown.
//
// Writing is all or nothing: the new file is written beside the old one, flushed to the disk, and renamed over it.
namespace Files
{
    void SetFolder(const std::string& folder);          // set it before anything else; the current folder without
    std::string FullPath(const std::string& path);      // throws when it would leave the data folder

    bool Exists(const std::string& path);
    std::optional<std::string> Read(const std::string& path);
    std::optional<std::string> ReadText(const std::string& path);       // without a byte-order mark

    // Folders are made as needed.
    bool Write(const std::string& path, std::string_view content, bool onlyForOwner = false);
    bool WriteText(const std::string& path, std::string_view text);     // with a byte-order mark

    bool Move(const std::string& from, const std::string& to);          // a file or a folder
    bool Delete(const std::string& path);
    bool DeleteTree(const std::string& path);
}
