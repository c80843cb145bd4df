#pragma once

#include <string>

// Where the game's services are. All are empty when the build names no hosts. Tests have a service of their own.
namespace UrlConfig
{
    extern std::string LOGIN, REFRESH_DATA, SAVE_STORAGE, GET_STORAGE, GET_PATCH_NAME_URL, REPORT_ERR;
    extern std::string LOAD_PATCH_URL, LOAD_CONFIG_URL;           // followed by a file name

    bool IsAnyNamed();
}
