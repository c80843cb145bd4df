#include "core/AESUtils.h"

#include "core/BuildSettings.h"
#include "engine/Files.h"
#include "engine/Secrets.h"

namespace {

// It lies beside the saves, not among them: deleting all data keeps it.
const std::string& Key()
{
    static std::string key = BuildSettings::SaveKey, file;
    const std::string path = "Storage/save.key";
    if (*BuildSettings::SaveKey)
        return key;
    if (file != Files::FullPath(path)) {
        file = Files::FullPath(path);
        key = Secrets::KeyInFile(path);
    }
    if (!Files::Exists(path))                           // the disk was full; without it no save could be read again
        Files::Write(path, key, true);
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
