#pragma once

#include "core/RemoteConfig.h"
#include "engine/Owner.h"

#include <functional>

// A remote configuration file: at once from the copy below the data folder, else from the network within 3 seconds, else
// none. A download that comes later is still stored for the next start. What can't be read is never kept.
namespace ConfigDownLoadUtil
{
    void LoadConfig(Owner& owner, const std::string& localPath, const std::string& url,
                    std::function<void(std::optional<RemoteConfig::Values>)> complete);
}
