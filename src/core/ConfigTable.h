#pragma once

#include "core/Singleton.h"
#include "engine/Record.h"

#include <string>
#include <utility>
#include <vector>

// The tables of the game: one JSON file each, an array of rows. The managers (ZoneConfigMgr and so on) keep their rows
// and look them up; rows never change once they are read. Look-ups return the first row that fits, or nullptr.

// The text of a table, from the folder that MainConfigMgr::Init was given.
std::string ConfigText(const std::string& name);
void ReportUnreadable(const std::string& name);

// Missing and damaged tables are reported and count as empty.
template <class Row>
std::vector<Row> ReadTable(const std::string& name)
{
    std::optional<std::vector<Row>> rows = FromJson<std::vector<Row>>(ConfigText(name));
    if (!rows)
        ReportUnreadable(name);
    return rows ? std::move(*rows) : std::vector<Row>();
}

inline bool Fits(const auto&) { return true; }

template <class Base, class Field, class Value, class... More>
bool Fits(const auto& row, Field Base::*field, const Value& value, const More&... more)
{
    return row.*field == value && Fits(row, more...);
}

// First(zones, &ZoneConfig::id, id) or, with several fields, First(levels, &Row::id, id, &Row::level, 3)
template <class Row, class... Condition>
const Row* First(const std::vector<Row>& rows, const Condition&... condition)
{
    for (const Row& row : rows)
        if (Fits(row, condition...))
            return &row;
    return nullptr;
}

// The same for records that may be changed, such as saved ones.
template <class Row, class... Condition>
Row* First(std::vector<Row>& rows, const Condition&... condition)
{
    return const_cast<Row*>(First(std::as_const(rows), condition...));
}

// All rows that fit, in the order of the table.
template <class Row, class... Condition>
std::vector<const Row*> All(const std::vector<Row>& rows, const Condition&... condition)
{
    std::vector<const Row*> found;
    for (const Row& row : rows)
        if (Fits(row, condition...))
            found.push_back(&row);
    return found;
}
