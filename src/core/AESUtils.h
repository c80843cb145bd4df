#pragma once

#include <string>

// The cipher of everything saved. Its key is a setting of the build; without one, each installation has its own, which
// SaveFolder finds. An empty text stays empty; a damaged one is thrown.
namespace AESUtils
{
    std::string Encrypt(const std::string& content);
    std::string Decrypt(const std::string& content);

    extern std::string releaseKey;                      // empty without such a setting
    const std::string& GetKey();
    void SetKey(const std::string& key);
}
