/*
 * Parses the text of an enum's member list once into name and number pairs, which both Find
 * methods then search from the front.
 */
#include "engine/Enum.h"

#include "engine/Numbers.h"

// Reads the members of an enum, such as "Winter = 1, Spring".
EnumNames::EnumNames(std::string_view members)
{
    int next = 0;
    while (!members.empty()) {
        std::string_view member = members.substr(0, members.find(','));
        // The last member has no comma after it, so the removal is limited to what is left.
        members.remove_prefix(std::min(member.size() + 1, members.size()));
        size_t start = member.find_first_not_of(' ');
        if (start == member.npos)
            continue;                                   // a trailing comma
        if (size_t equals = member.find('='); equals != member.npos)
            next = int(ParseInteger(member.substr(equals + 1)).value());
        // Names are views into the given text, which must outlive this object. "Winter = 1,
        // Spring" gives 1 and 2.
        list.emplace_back(member.substr(start, member.find_first_of(" =", start) - start), next++);
    }
}

std::string EnumNames::Find(int value) const
{
    for (auto& [name, number] : list)
        if (number == value)
            return std::string(name);
    return std::to_string(value);
}

std::optional<int> EnumNames::Find(std::string_view text) const
{
    for (auto& [name, number] : list)
        if (name == text)
            return number;
    return std::nullopt;
}
