#pragma once

#include "engine/Geometry.h"

#include <cstdint>
#include <exception>
#include <limits>
#include <memory>
#include <optional>
#include <ranges>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>

// Records and their JSON text. A record lists its members once, for writing and reading:
//
//     struct Order
//     {
//         int id = 0;
//         std::vector<ItemData> needMaterials;
//         std::optional<ItemData> reward;
//
//         void Members(auto& record)
//         {
//             record("id", id);
//             record("needMaterials", needMaterials);
//             record("reward", reward);
//         }
//     };
//
//     std::string text = ToJson(order);
//     std::optional<Order> order = FromJson<Order>(text);
//
// Members may be numbers, bools, enums (as integers), texts, records, optional values (null when there is none), lists,
// and maps or lists of pairs with text keys (objects, in their order).
//
// Reading takes members in any order and ignores unknown ones; those that are missing or null keep their default.
// Scalars convert: "12" is read as a number, 12 as a text; an object or list read as a text gives its JSON text.
//
// A type that is written in a form of its own has WriteJson(JsonWriter&) const and ReadJson(const JsonNode&) instead.

// Returns none for an empty text and for `null`, and also, after logging it, for a text that cannot be read.
template <class T> std::optional<T> FromJson(std::string_view text);

// The same, but throws after logging a text that cannot be read.
template <class T> std::optional<T> FromJsonOrThrow(std::string_view text);

template <class T> std::string ToJson(const T& value);

// Members of types that have no list of their own.
void MembersOf(Vec2& point, auto& record)
{
    record("x", point.x);
    record("y", point.y);
}

class JsonWriter
{
public:
    std::string text;

    template <class T> void operator()(std::string_view name, const T& member)
    {
        Separate();
        Text(name);
        text += ':';
        Put(member);
    }

    template <class T> void Put(const T& value);

private:
    void Separate() { if (text.back() != '{' && text.back() != '[') text += ','; }
    void Text(std::string_view value);
    void Number(double value);
    void Number(float value);
};

// A value inside a parsed text, valid as long as its JsonText lives.
class JsonNode
{
public:
    // Reads one member of a record.
    template <class T> void operator()(const char* name, T& member) const;

    // Throws, and says what is wrong, when the value does not fit.
    template <class T> void Get(T& into) const;

    bool IsNull() const;
    size_t Size() const;                                // of an object or list; others throw
    JsonNode operator[](size_t index) const;            // item of a list, or value of an object's member
    std::string Name(size_t index) const;               // of an object's member
    std::optional<JsonNode> Find(const char* name) const;

    bool Truth() const;
    double Number() const;
    int64_t Integer(int64_t min, int64_t max) const;
    std::string Text() const;

private:
    friend class JsonText;
    explicit JsonNode(const void* value) : value(value) {}
    void NeedObject() const;                            // throws when it is something else
    [[noreturn]] static void Fail(const char* name, const std::exception& reason);

    const void* value;
};

class JsonText
{
public:
    explicit JsonText(std::string_view text);           // throws when it is no JSON
    JsonNode Root() const;

private:
    std::shared_ptr<const void> root;
};

void LogUnreadable(std::string_view text, const std::exception& reason);

template <class T>
inline constexpr bool IsOptional = false;
template <class T>
inline constexpr bool IsOptional<std::optional<T>> = true;

template <class T>
concept TextMap = std::ranges::range<T> && requires(std::ranges::range_value_t<T> entry) {
    { entry.first } -> std::convertible_to<std::string_view>;
    entry.second;
};

template <class T>
void JsonWriter::Put(const T& value)
{
    if constexpr (requires { value.WriteJson(*this); }) {
        value.WriteJson(*this);
    } else if constexpr (std::is_same_v<T, bool>) {
        text += value ? "true" : "false";
    } else if constexpr (std::is_enum_v<T>) {
        text += std::to_string(std::underlying_type_t<T>(value));
    } else if constexpr (std::is_integral_v<T>) {
        text += std::to_string(value);
    } else if constexpr (std::is_floating_point_v<T>) {
        Number(value);
    } else if constexpr (std::is_convertible_v<const T&, std::string_view>) {
        Text(value);
    } else if constexpr (IsOptional<T>) {
        if (value)
            Put(*value);
        else
            text += "null";
    } else if constexpr (TextMap<T>) {
        text += '{';
        for (const auto& [name, member] : value)
            (*this)(name, member);
        text += '}';
    } else if constexpr (std::ranges::range<T>) {
        text += '[';
        for (const std::ranges::range_value_t<T>& item : value) {
            Separate();
            Put(item);
        }
        text += ']';
    } else {
        text += '{';
        T& record = const_cast<T&>(value);              // Members also reads, so it is not const; writing changes nothing
        if constexpr (requires { record.Members(*this); })
            record.Members(*this);
        else
            MembersOf(record, *this);
        text += '}';
    }
}

template <class T>
void JsonNode::operator()(const char* name, T& member) const
{
    std::optional<JsonNode> found = Find(name);
    if (!found)
        return;
    try {
        found->Get(member);
    } catch (const std::exception& reason) {
        Fail(name, reason);
    }
}

template <class T>
void JsonNode::Get(T& into) const
{
    if constexpr (requires { into.ReadJson(*this); }) {
        into.ReadJson(*this);
    } else if constexpr (IsOptional<T>) {
        into.reset();
        if (!IsNull())
            Get(into.emplace());
    } else if (IsNull()) {
        return;
    } else if constexpr (std::is_same_v<T, bool>) {
        into = Truth();
    } else if constexpr (std::is_enum_v<T>) {
        std::underlying_type_t<T> number{};
        Get(number);
        into = T(number);
    } else if constexpr (std::is_integral_v<T>) {
        into = T(Integer(std::numeric_limits<T>::min(), std::numeric_limits<T>::max()));
    } else if constexpr (std::is_floating_point_v<T>) {
        into = T(Number());
    } else if constexpr (std::is_same_v<T, std::string>) {
        into = Text();
    } else if constexpr (TextMap<T>) {
        into.clear();
        for (size_t i = 0; i < Size(); i++) {
            typename std::ranges::range_value_t<T>::second_type member{};
            (*this)[i].Get(member);
            into.insert(into.end(), {Name(i), std::move(member)});
        }
    } else if constexpr (requires { into.push_back({}); }) {
        into.clear();
        for (size_t i = 0; i < Size(); i++) {
            std::ranges::range_value_t<T> item{};
            (*this)[i].Get(item);
            into.push_back(std::move(item));
        }
    } else if constexpr (std::ranges::range<T>) {       // of fixed size: what is missing keeps its default
        for (size_t i = 0; i < std::min(Size(), std::size(into)); i++)
            (*this)[i].Get(into[i]);
    } else if constexpr (requires { into.Members(*this); }) {
        NeedObject();
        into.Members(*this);
    } else {
        MembersOf(into, *this);
    }
}

template <class T>
std::string ToJson(const T& value)
{
    JsonWriter writer;
    writer.Put(value);
    return std::move(writer.text);
}

template <class T>
std::optional<T> FromJsonOrThrow(std::string_view text)
{
    if (text.empty())
        return std::nullopt;
    try {
        std::optional<T> result;
        JsonText(text).Root().Get(result);
        return result;
    } catch (const std::exception& reason) {
        LogUnreadable(text, reason);
        throw;
    }
}

template <class T>
std::optional<T> FromJson(std::string_view text)
{
    try {
        return FromJsonOrThrow<T>(text);
    } catch (const std::exception&) {
        return std::nullopt;
    }
}
