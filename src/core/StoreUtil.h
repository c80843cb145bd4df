#pragma once

#include "core/AESUtils.h"
#include "engine/Record.h"

#include <optional>
#include <stdexcept>
#include <string>

// The text of a record in a saved file or an upload: enciphered JSON. Plain JSON is read as well, as tests and helpers
// write it.
namespace StoreUtil
{
    // Every record is written with all its members: a text without the first of them is about something else.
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

    // None when the text is empty or says "null"; one that is damaged, or of another record, is thrown.
    template <class T>
    std::optional<T> DecryptAndDeserialize(const std::string& content)
    {
        bool isPlain = content.starts_with('{') || content.starts_with('[');
        auto own = FromJsonOrThrow<Own<T>>(isPlain ? content : AESUtils::Decrypt(content));
        return own ? std::optional(std::move(own->record)) : std::nullopt;
    }
}
