#pragma once

#include "core/RemoteConfig.h"
#include "engine/Owner.h"

#include <functional>

// Gives a remote configuration: the stored copy at once if there is one, otherwise a download that arrives within 3
// seconds, otherwise none. A later download is still stored for the next start. Unreadable files are never stored.
namespace ConfigDownLoadUtil
{
    void LoadConfig(Owner& owner, const std::string& localPath, const std::string& url,
                    std::function<void(std::optional<RemoteConfig::Values>)> complete);
}
