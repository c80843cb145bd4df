#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

// Enums whose members know their names:
//
//     NAMED_ENUM(Season, Winter = 1, Spring, Summer = 10)
//
//     NameOf(Season::Spring)          "Spring"; a value without a name gives its number
//     FromName<Season>("Summer")      Season::Summer; none when there is no such member
//     AllOf<Season>()                 all members in their order
//
// Values must be written as plain whole numbers.
#define NAMED_ENUM(Type, ...)                                       \
    enum class Type : int { __VA_ARGS__ };                          \
    inline const EnumNames& NamesOf(Type)                           \
    {                                                               \
        static const EnumNames names(#__VA_ARGS__);                 \
        return names;                                               \
    }

struct EnumNames
{
    explicit EnumNames(std::string_view members);

    std::string Find(int value) const;
    std::optional<int> Find(std::string_view name) const;

    std::vector<std::pair<std::string_view, int>> list;
};

template <class E>
std::string NameOf(E value)
{
    return NamesOf(value).Find(int(value));
}

template <class E>
std::optional<E> FromName(std::string_view name)
{
    std::optional<int> value = NamesOf(E()).Find(name);
    return value ? std::optional(E(*value)) : std::nullopt;
}

template <class E>
const std::vector<E>& AllOf()
{
    static const std::vector<E> all = [] {
        std::vector<E> result;
        for (auto& [name, value] : NamesOf(E()).list)
            result.push_back(E(value));
        return result;
    }();
    return all;
}
