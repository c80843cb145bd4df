#pragma once

#include "core/AESUtils.h"
#include "engine/Record.h"

#include <optional>
#include <stdexcept>
#include <string>

// The text of a record in a saved file or an upload: enciphered JSON. Plain JSON can be read as well, for tests.
namespace StoreUtil
{
    // Records are always written with all their members, so a text without the first one belongs to another record.
    template <class T>
    struct Own
    {
        T record;

        void ReadJson(const JsonNode& node)
        {
            const char* first = nullptr;
            auto look = [&first](const char* name, auto&) { first = first ? first : name; };
            record.Members(look);
            if (!node.Find(first))
                throw std::runtime_error(std::string("there is no ") + first);
            node.Get(record);
        }
    };

    template <class T>
    std::string SerializeAndEncrypt(const T& data)
    {
        return AESUtils::Encrypt(ToJson(data));
    }

    // None when the text is empty or says "null". Throws when it is damaged or belongs to another record.
    template <class T>
    std::optional<T> DecryptAndDeserialize(const std::string& content)
    {
        bool isPlain = content.starts_with('{') || content.starts_with('[');
        auto own = FromJsonOrThrow<Own<T>>(isPlain ? content : AESUtils::Decrypt(content));
        return own ? std::optional(std::move(own->record)) : std::nullopt;
    }
}
