#pragma once

#include <string>

// The cipher for everything that is saved. Its key is a setting of the build; without that setting, each installation
// has a key of its own, which SaveFolder finds. An empty text stays empty; a damaged one throws.
namespace AESUtils
{
    std::string Encrypt(const std::string& content);
    std::string Decrypt(const std::string& content);

    extern std::string releaseKey;                      // the key that the build sets, if any
    const std::string& GetKey();
    void SetKey(const std::string& key);
}
