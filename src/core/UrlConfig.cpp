/*
 * Builds the service addresses from the build's hosts when the program starts; they are plain
 * variables, so they can be replaced afterwards.
 */
#include "core/UrlConfig.h"

#include "core/BuildSettings.h"

namespace UrlConfig {

namespace {

// An empty host gives an empty address, not a bare path, which IsAnyNamed relies on.
std::string At(const std::string& host, const std::string& path)
{
    return host.empty() ? "" : host + path;
}

// Must stay above the addresses, since these globals are initialised from top to bottom.
const std::string Functions = "/2016-08-15/proxy/kelvara_tarvik/";

}

std::string LOGIN = At(BuildSettings::FunctionHost, Functions + "login/");
std::string REFRESH_DATA = At(BuildSettings::FunctionHost, Functions + "refresh_data/");
std::string SAVE_STORAGE = At(BuildSettings::FunctionHost, Functions + "save_storage/");
std::string GET_STORAGE = At(BuildSettings::FunctionHost, Functions + "get_storage/");
std::string GET_PATCH_NAME_URL = At(BuildSettings::FunctionHost, Functions + "get_patch/");
std::string REPORT_ERR = At(BuildSettings::ReportHost, "/2016-08-15/proxy/kelvara/report_err1/");
std::string LOAD_PATCH_URL = BuildSettings::PatchHost;
std::string LOAD_CONFIG_URL = At(BuildSettings::FileHost, BuildSettings::ConfigFolder);

// LOGIN stands here for the others built on the same host.
bool IsAnyNamed() { return !(LOGIN + REPORT_ERR + LOAD_PATCH_URL + LOAD_CONFIG_URL).empty(); }

}
