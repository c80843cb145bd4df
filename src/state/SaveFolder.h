#pragma once

#include "engine/Files.h"

#include <functional>
#include <map>
#include <optional>
#include <string>

// The folder of the saves. It always holds all files of one moment, whenever the game is killed and whatever the disk
// does: they are written into a folder beside it, which then takes its place. The save before is kept as well, and
// comes back when a file turns out to be damaged. The key that opens them lies beside them and in each of them, so that
// no single file can cost a player everything.
//
// When neither can be read, both go to places of their own beside the others, and only the player deletes them. Every start
// looks at them again, since a file may only have been locked, or of a later version, and the game that came furthest
// goes on. The same holds for a save that somebody else has put there while the game is open: a disk that is mounted late,
// another machine that shares the folder, or the player with a copy of an old game.
class SaveFolder
{
public:
    using Texts = std::map<std::string, std::string>;   // by name of the file: "user_data.json"
    using Progress = std::optional<double>;             // how far a game has come; none: not all of it can be read
    using Reader = std::function<Progress(const Texts&)>;

    // OtherKey: the last save, whose texts nobody else could open. The next one has the key of the release.
    enum class Found { Nothing, LastSave, OtherKey, SaveBefore, SetAside, OnlyDamage, OnlyLocked };

    // Reads the last save, or else the one before, or one that was set aside and came further. When there is none, the
    // texts are given back for whoever can still use some of them. What it gives was read last.
    Found Read(const Reader& read, Texts& texts);

    Files::Outcome Write(const Texts& texts);           // whoever failed changed nothing; another thread may do it
    bool DeleteAll();

    // As long as unreadable saves lie there, the player may want the copy in the cloud.
    bool HasDamagedSaves() const { return hasDamage; }
    void ForgetDamagedSaves();

private:
    struct Save;
    Found ReadNewest(const Reader& read, Save& newest, Progress& progress);

    bool hasDamage = false;
    Texts known;                                        // of the last save, as this game has read or written it
};
