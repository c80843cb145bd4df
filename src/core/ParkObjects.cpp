/*
 * Loads park_object_config into one list, which other code searches by id or by the visit that an
 * object opens. ReadParkObjects has to run before the lookups, as the list is empty until then.
 * The lookups hand out pointers into that list, so these stop being valid when the table is read
 * again.
 */
#include "core/ParkObjects.h"

#include "core/ConfigTable.h"
#include "core/GuestConfigMgr.h"

#include <stdexcept>

namespace {

std::vector<ParkObjectKind> kinds;

template <class E>
void ReadName(const JsonNode& node, E& into)
{
    std::optional<E> value = FromName<E>(node.Text());
    if (!value)
        throw std::runtime_error("nothing is called " + node.Text());
    into = *value;
}

// For lists of names. It appends, which relies on the lists of a new ParkObjectKind being empty.
template <class E>
void ReadName(const JsonNode& node, std::vector<E>& into)
{
    for (size_t i = 0; i < node.Size(); i++)
        ReadName(node[i], into.emplace_back());
}

}

// These rows are written by hand, so an unknown word is an error: otherwise a row would silently lose a setting.
void ParkObjectKind::ReadJson(const JsonNode& row)
{
    for (size_t i = 0; i < row.Size(); i++) {
        std::string member = row.Name(i);
        if (member == "id")
            row[i].Get(id);
        else if (member == "tab")
            ReadName(row[i], tab);
        else if (member == "fans")
            ReadName(row[i], fans);
        else if (member == "opens")
            ReadName(row[i], opens);
        else if (member == "visits")
            ReadName(row[i], visits);
        else if (member == "use")
            ReadName(row[i], use);
        else if (member == "times")
            row[i].Get(times);
        else if (member == "keepsCoins")
            row[i].Get(keepsCoins);
        else if (member == "price")
            row[i].Get(price);
        else if (member == "counted")
            ReadName(row[i], counted);
        else if (member == "weight")
            row[i].Get(weight);
        else if (member != "is")
            throw std::runtime_error("no park object has " + member);
    }
    // Done after the loop because "use" may stand anywhere in the row.
    if (!row.Find("counted"))
        counted = use;
}

void ReadParkObjects()
{
    kinds = ReadTable<ParkObjectKind>("park_object_config");
}

const std::vector<ParkObjectKind>& GetParkObjectKinds()
{
    return kinds;
}

const ParkObjectKind* FindParkObjectKind(parkObjIdEnum id)
{
    return First(kinds, &ParkObjectKind::id, id);
}

const ParkObjectKind* FindWhatOpens(GuestBehaviorEnum visit)
{
    // Rows without "opens" hold None, so a search for None would return the first of them as if it
    // opened something.
    return visit == GuestBehaviorEnum::None ? nullptr : First(kinds, &ParkObjectKind::opens, visit);
}

bool ShouldStoreCoin(parkObjIdEnum id)
{
    const ParkObjectKind* kind = FindParkObjectKind(id);
    // An id without a row counts as not keeping coins.
    return kind && kind->keepsCoins;
}
