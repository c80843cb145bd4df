#pragma once

#include "engine/Files.h"

#include <functional>
#include <map>
#include <optional>
#include <string>

// The folder of the saves. It always holds all files of one moment, whenever the game is killed and whatever the disk
// does: they are written into a folder beside it, which then takes its place. The previous save is kept as well, and is
// used when a file turns out to be damaged. The key that opens the saves lies beside them and in each of them, so that
// no single file can cost a player everything.
//
// When neither can be read, both are set aside in folders of their own, and only the player deletes them. Every start
// looks at them again, since a file may only have been locked, or written by a later version, and the game that came
// furthest goes on. The same goes for a save that appears there while the game is open: from a disk that is mounted
// late, from another machine that shares the folder, or from a player who puts back a copy of an old game.
class SaveFolder
{
public:
    using Texts = std::map<std::string, std::string>;   // by name of the file: "user_data.json"
    using Progress = std::optional<double>;             // how far a game has come; none: not all of it can be read
    using Reader = std::function<Progress(const Texts&)>;

    // OtherKey: the last save, written with the installation's own key, so that nobody else can read its texts. The next
    // save uses the key of the release.
    enum class Found { Nothing, LastSave, OtherKey, SaveBefore, SetAside, OnlyDamage, OnlyLocked };

    // Reads the last save, otherwise the one before it, or one that was set aside and came further. When none can be
    // read, `texts` gets what is left, since some of it may still be of use. The last call of `read` is for the save
    // that is returned.
    Found Read(const Reader& read, Texts& texts);

    Files::Outcome Write(const Texts& texts);           // a failure leaves the last save intact; may run on another thread
    bool DeleteAll();

    // While there are unreadable saves, the player may want the copy in the cloud, so that stays as it is.
    bool HasDamagedSaves() const { return hasDamage; }
    void ForgetDamagedSaves();

private:
    struct Save;
    Found ReadNewest(const Reader& read, Save& newest, Progress& progress);

    bool hasDamage = false;
    Texts known;                                        // of the last save, as this game has read or written it
};
