#pragma once

#include "engine/Files.h"

#include <functional>
#include <map>
#include <string>

// The folder of the saves. It always holds all files of one moment, whenever the game is killed and whatever the disk
// does: they are written into a folder beside it, which then takes its place. The save before is kept as well, and
// comes back when a file turns out to be damaged. The key that opens them lies beside them and in each of them, so that
// no single file can cost a player everything.
class SaveFolder
{
public:
    using Texts = std::map<std::string, std::string>;   // by name of the file: "user_data.json"
    using Test = std::function<bool(const Texts&)>;     // can all of this be read?

    enum class Found { Nothing, LastSave, SaveBefore, OnlyDamage };

    // Reads the last save, or else the one before. When neither passes the test they are set aside, and the texts are
    // given back for whoever can still use some of them.
    Found Read(const Test& isReadable, Texts& texts);

    Files::Outcome Write(const Texts& texts) const;     // whoever failed changed nothing; another thread may do it
    bool DeleteAll();

    // As long as damaged saves lie there, the player may want the copy in the cloud.
    bool HasDamagedSaves() const;
    void ForgetDamagedSaves();
};
