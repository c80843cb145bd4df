#pragma once

#include "core/AESUtils.h"
#include "engine/Record.h"

#include <optional>
#include <string>

// The text of a record in a saved file or an upload: enciphered JSON. Plain JSON is read as well, as tests and helpers
// write it.
namespace StoreUtil
{
    template <class T>
    std::string SerializeAndEncrypt(const T& data)
    {
        return AESUtils::Encrypt(ToJson(data));
    }

    // None when the text is empty or says "null"; a damaged one is thrown.
    template <class T>
    std::optional<T> DecryptAndDeserialize(const std::string& content)
    {
        bool isPlain = content.starts_with('{') || content.starts_with('[');
        return FromJsonOrThrow<T>(isPlain ? content : AESUtils::Decrypt(content));
    }
}
