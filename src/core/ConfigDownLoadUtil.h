#pragma once

#include "engine/Owner.h"

#include <functional>
#include <optional>
#include <string>

// The text of a remote configuration file: at once from the copy below the data folder, else from the network within 3
// seconds, else none. A download that comes later is still stored for the next start.
namespace ConfigDownLoadUtil
{
    void LoadConfig(Owner& owner, const std::string& localPath, const std::string& url,
                    std::function<void(std::optional<std::string>)> complete);
}
