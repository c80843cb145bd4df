#include "state/SaveFolder.h"

#include "core/AESUtils.h"
#include "core/StoragePaths.h"
#include "engine/Log.h"
#include "engine/Secrets.h"

#include <algorithm>
#include <filesystem>
#include <tuple>
#include <vector>

namespace {

const std::string Current = "Storage/svr", Next = Current + ".new",
                  Last = Current + ".last", Old = Current + ".old", Damaged = Current + ".damaged";
const std::string KeyFile = "save.key", Key = "Storage/" + KeyFile;

// Where unreadable saves lie: "svr.damaged", "svr.damaged2" and so on.
std::vector<std::string> PlacesAside()
{
    const int Most = 50;                                // a disk that damages everything must not be filled as well
    std::vector<std::string> places{Damaged};
    for (int i = 2; i <= Most; i++)
        places.push_back(Damaged + std::to_string(i));
    return places;
}

std::string SetAside(const std::string& folder)
{
    std::vector<std::string> places = PlacesAside();
    auto free = std::ranges::find_if_not(places, Files::Exists);
    const std::string& place = free == places.end() ? places.back() : *free;
    if (Files::Exists(folder) && Files::DeleteTree(place))
        Files::Move(folder, place);
    return place;
}

// The files of another user can't be deleted, but their folder can be moved out of the way.
void Clear(const std::string& folder)
{
    if (!Files::DeleteTree(folder))
        SetAside(folder);
}

// How many of these texts can be read with this key.
int Opened(const std::string& key, const SaveFolder::Texts& texts)
{
    return int(std::ranges::count_if(texts, [&](auto& entry) {
        try {
            return entry.second.starts_with('{') || Secrets::Decrypt(entry.second, key).starts_with('{');
        } catch (const std::exception&) {
            return false;
        }
    }));
}

// Among the keys in these files, the one that opens most of `texts`, and among equals most of `before`; a new key only
// when there is none. A release with a key of its own needs them as well, for saves from before it had one.
std::string FindKey(const SaveFolder::Texts& texts, const SaveFolder::Texts& before,
                    const std::vector<std::string>& files)
{
    const std::string& own = AESUtils::releaseKey;
    if (!own.empty() && Opened(own, texts) + Opened(own, before) > 0)
        return own;
    std::tuple best{-1, -1, Secrets::NewKey()};
    for (const std::string& file : files)
        if (auto key = Files::ReadText(file); key && key->size() == Secrets::KeySize)
            best = std::max(best, {Opened(*key, texts), Opened(*key, before), *key});
    return std::get<std::string>(best);
}

// If the game is killed between the renames of a write, there is no current folder. The next one is complete by then.
Files::Outcome FinishRenames()
{
    if (Files::Exists(Current) || !Files::Exists(Last))
        return {};
    return Files::Move(Files::Exists(Next) ? Next : Last, Current);
}

}

struct SaveFolder::Save
{
    explicit Save(const std::string& folder)
    {
        for (const std::string name : StoragePaths::All) {
            if (!Files::Exists(folder + "/" + name))
                continue;
            std::optional<std::string> text = Files::ReadText(folder + "/" + name);
            isLocked |= !text;
            texts[name] = text.value_or("");
        }
        std::error_code ignored;                        // a folder that can't be looked into counts as full
        isLocked |= texts.empty() && Files::Exists(folder)
            && !std::filesystem::is_empty(Files::FullPath(folder), ignored);
    }

    // A file that is gone, although the previous save had it, is as bad as a damaged one.
    bool HasAllOf(const Save& before) const
    {
        return std::ranges::all_of(before.texts, [this](auto& entry) { return texts.contains(entry.first); });
    }

    Texts texts;
    bool isLocked = false;                              // something is there that can't be opened, whatever it holds
};

SaveFolder::Found SaveFolder::ReadNewest(const Reader& read, Save& newest, Progress& progress)
{
    Save before(Last);
    AESUtils::SetKey(FindKey(newest.texts, before.texts, {Key, Current + "/" + KeyFile, Last + "/" + KeyFile}));
    bool isLocked = newest.isLocked || before.isLocked;
    if (newest.texts.empty() && before.texts.empty() && !isLocked)
        return Found::Nothing;
    if (!newest.isLocked && newest.HasAllOf(before) && (progress = read(newest.texts)))
        return Found::LastSave;

    Files::DeleteTree(Next);                            // it must never be taken for a finished one
    if (!before.texts.empty() && !before.isLocked && (progress = read(before.texts))) {
        Notice("The last save " + std::string(newest.isLocked ? "can't be opened" : "is damaged")
            + ". The game goes on with the save before it.");
        if (newest.isLocked)
            SetAside(Current);
        Clear(Old);
        if (Files::Exists(Current))
            Files::Move(Current, Old);
        Files::Move(Last, Current);
        Clear(Old);
        newest = std::move(before);
        return Found::SaveBefore;
    }
    std::string place = SetAside(Current);
    SetAside(Last);
    newest.texts.merge(before.texts);
    Notice("The saves " + std::string(isLocked ? "can't be opened" : "are damaged") + ". They are kept in "
        + Files::FullPath(place) + ".");
    return isLocked ? Found::OnlyLocked : Found::OnlyDamage;
}

SaveFolder::Found SaveFolder::Read(const Reader& read, Texts& texts)
{
    bool isOnlyBefore = !Files::Exists(Current) && !Files::Exists(Next);
    FinishRenames();
    Save best(Current);
    Progress progress;
    Found found = ReadNewest(read, best, progress);
    if (found == Found::LastSave && isOnlyBefore)
        found = Found::SaveBefore;

    hasDamage = false;
    std::string key = AESUtils::GetKey(), place;
    for (const std::string& each : PlacesAside()) {
        if (!Files::Exists(each))
            continue;
        Save aside(each);
        AESUtils::SetKey(FindKey(aside.texts, {}, {each + "/" + KeyFile, Key}));
        bool isOpen = Opened(AESUtils::GetKey(), aside.texts) == std::ssize(StoragePaths::All);
        Progress other = isOpen ? read(aside.texts) : std::nullopt;
        hasDamage |= !other;
        if (other > progress) {
            progress = other;
            place = each;
            key = AESUtils::GetKey();
            best = std::move(aside);
        }
    }
    AESUtils::SetKey(key);
    texts = std::move(best.texts);
    if (!place.empty()) {
        Notice("The game goes on with the saves in " + Files::FullPath(place) + ", which can be read again.");
        found = Found::SetAside;
        Clear(Next);
        Clear(Last);
        if (Files::Exists(Current))                     // the game that was played since
            Files::Move(Current, Last);
        Files::Move(place, Current);
        SetAside(Last);
    }
    if (progress)
        read(texts);
    else if (found != Found::Nothing)
        Notice("A new game begins.");
    if (const std::string& own = AESUtils::releaseKey; !own.empty() && AESUtils::GetKey() != own) {
        AESUtils::SetKey(own);
        if (found == Found::LastSave)
            found = Found::OtherKey;
    }
    known = Save(Current).texts;
    return found;
}

Files::Outcome SaveFolder::Write(const Texts& texts)
{
    Texts all = texts;
    if (AESUtils::releaseKey.empty()) {
        all[KeyFile] = AESUtils::GetKey();
        if (Files::ReadText(Key) != AESUtils::GetKey())
            Files::Write(Key, AESUtils::GetKey(), true);
    }
    bool isOurs = !Files::Exists(Current) || Save(Current).texts == known;
    Files::Outcome outcome = FinishRenames();
    Clear(Next);
    if (outcome)
        outcome = Files::WriteFolder(Next, all);
    if (!outcome)
        return outcome;
    Clear(Old);
    if (!isOurs)
        Notice("Somebody else has saved a game here. It is kept in " + Files::FullPath(SetAside(Current)) + ".");
    else if (Files::Exists(Last))
        outcome = Files::Move(Last, Old);
    if (outcome && Files::Exists(Current))
        outcome = Files::Move(Current, Last);
    if (outcome)
        outcome = Files::Move(Next, Current);
    if (outcome) {
        known = texts;
        Clear(Old);
    }
    return outcome;
}

bool SaveFolder::DeleteAll()
{
    ForgetDamagedSaves();
    bool done = !hasDamage;
    for (const std::string& folder : {Next, Last, Old})
        done = Files::DeleteTree(folder) && done;
    if (Files::Exists(Current))                         // all at once, or not at all
        done = Files::Move(Current, Old) && done;
    return Files::DeleteTree(Old) && done;
}

void SaveFolder::ForgetDamagedSaves()
{
    hasDamage = false;
    for (const std::string& place : PlacesAside())
        hasDamage |= !Files::DeleteTree(place);
}
