#pragma once

#include <functional>
#include <string>

class Owner;

// Brings the saves back from the cloud. Only a whole set that can be read replaces those on the disk. Then the game
// quits, since it still has the old state in memory.
namespace RecoverDataHelper
{
    void RecoverDataFromRemote(Owner& owner, std::function<void(bool succeeded, const std::string& message)> complete);
}
