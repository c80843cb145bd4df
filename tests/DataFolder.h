#pragma once

#include "engine/Files.h"
#include "engine/Log.h"

#include <filesystem>
#include <string>
#include <unistd.h>

// A test's own data folder. As a base class it is removed last, after the game that writes there.
class DataFolder
{
protected:
    DataFolder() { std::filesystem::remove_all(folder); }
    ~DataFolder()
    {
        Files::SetFolder(".");
        SetLogEnabled(true);
        std::filesystem::remove_all(folder);
    }

    const std::string folder =
        (std::filesystem::temp_directory_path() / ("mitten-" + std::to_string(getpid()))).string();
};
