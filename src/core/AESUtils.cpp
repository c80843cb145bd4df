#include "core/AESUtils.h"

#include "core/BuildSettings.h"
#include "engine/Secrets.h"

namespace {

std::string& Key()
{
    static std::string key = *BuildSettings::SaveKey ? BuildSettings::SaveKey : Secrets::NewKey();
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
