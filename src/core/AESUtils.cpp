/*
 * Encrypts and decrypts texts with a single key for the whole process, settled on first use.
 */
#include "core/AESUtils.h"

#include "core/BuildSettings.h"
#include "engine/Secrets.h"

#include <string_view>

std::string AESUtils::releaseKey = BuildSettings::SaveKey;

namespace {

constexpr size_t Length = std::string_view(BuildSettings::SaveKey).size();
static_assert(Length == 0 || Length == Secrets::KeySize, "a save key has 16 characters");

std::string& Key()
{
    // Without a build key, a new one is made once per run. Texts from an earlier run need SetKey
    // with their own key before Decrypt.
    static std::string key = AESUtils::releaseKey.empty() ? Secrets::NewKey() : AESUtils::releaseKey;
    return key;
}

}

std::string AESUtils::Encrypt(const std::string& content)
{
    return content.empty() ? "" : Secrets::Encrypt(content, Key());
}

std::string AESUtils::Decrypt(const std::string& content)
{
    return content.empty() ? "" : Secrets::Decrypt(content, Key());
}

const std::string& AESUtils::GetKey()
{
    return Key();
}

void AESUtils::SetKey(const std::string& key)
{
    Key() = key;
}
