#pragma once

#include <string>

// The addresses of the game's services. All are empty when the build names no hosts. Tests set those of their own service.
namespace UrlConfig
{
    extern std::string LOGIN, REFRESH_DATA, SAVE_STORAGE, GET_STORAGE, GET_PATCH_NAME_URL, REPORT_ERR;
    extern std::string LOAD_PATCH_URL, LOAD_CONFIG_URL;           // followed by a file name

    bool IsAnyNamed();
}
