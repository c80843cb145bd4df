#pragma once

#include <string>

// Where the game's services are. All are empty when the build names no hosts.
namespace UrlConfig
{
    extern const std::string LOGIN, REFRESH_DATA, SAVE_STORAGE, GET_STORAGE, GET_PATCH_NAMD_URL, REPORT_ERR;
    extern const std::string LOAD_PATCH_URL, LOAD_CONFIG_URL;           // followed by a file name
}
