#include "state/SaveFolder.h"

#include "core/AESUtils.h"
#include "core/BuildSettings.h"
#include "core/StoragePaths.h"
#include "engine/Log.h"
#include "engine/Secrets.h"

#include <algorithm>

namespace {

const std::string Current = "Storage/svr", Next = Current + ".new",
                  Last = Current + ".last", Old = Current + ".old", Damaged = Current + ".damaged";
const std::string KeyFile = "save.key", Key = "Storage/" + KeyFile;

SaveFolder::Texts TextsIn(const std::string& folder)
{
    SaveFolder::Texts texts;
    for (const std::string name : StoragePaths::All)
        if (Files::Exists(folder + "/" + name))
            texts[name] = Files::ReadText(folder + "/" + name).value_or("");
    return texts;
}

// How many of these texts are JSON under this key.
int Opened(const std::string& key, const SaveFolder::Texts& texts)
{
    return int(std::ranges::count_if(texts, [&](auto& entry) {
        try {
            return Secrets::Decrypt(entry.second, key).starts_with('{');
        } catch (const std::exception&) {
            return false;
        }
    }));
}

// Of the keys that are left, the one that opens most.
void FindKey(const SaveFolder::Texts& texts, const SaveFolder::Texts& before)
{
    if (*BuildSettings::SaveKey)
        return;
    std::pair<int, std::string> best{0, Secrets::NewKey()};
    for (const std::string& file : {Key, Current + "/" + KeyFile, Last + "/" + KeyFile})
        if (auto key = Files::ReadText(file))
            best = std::max(best, {Opened(*key, texts) + Opened(*key, before), *key});
    AESUtils::SetKey(best.second);
}

// A kill between the renames of a write leaves no current folder. The next one was complete by then.
Files::Outcome FinishRenames()
{
    if (Files::Exists(Current) || !Files::Exists(Last))
        return {};
    return Files::Move(Files::Exists(Next) ? Next : Last, Current);
}

// A file that is gone, although the save before had it, is as bad as a damaged one.
bool HasAllOf(const SaveFolder::Texts& texts, const SaveFolder::Texts& before)
{
    for (auto& [name, text] : before)
        if (!texts.contains(name))
            return false;
    return true;
}

}

SaveFolder::Found SaveFolder::Read(const Test& isReadable, Texts& texts)
{
    bool isOnlyBefore = !Files::Exists(Current) && !Files::Exists(Next);
    FinishRenames();
    texts = TextsIn(Current);
    Texts before = TextsIn(Last);
    FindKey(texts, before);
    if (texts.empty() && before.empty())
        return Found::Nothing;
    if (HasAllOf(texts, before) && isReadable(texts))
        return isOnlyBefore ? Found::SaveBefore : Found::LastSave;

    Files::DeleteTree(Next);                            // it must never pass for a finished one
    if (!before.empty() && isReadable(before)) {
        Notice("The last save is damaged. The game goes on with the save before it.");
        Files::DeleteTree(Current);
        Files::Move(Last, Current);
        texts = std::move(before);
        return Found::SaveBefore;
    }
    Notice("The saves are damaged. They are kept in " + Files::FullPath(Damaged) + ", and a new game begins.");
    if (!HasDamagedSaves())                             // those that lie there are of the longer game
        Files::Move(Current, Damaged);
    Files::DeleteTree(Current);
    Files::DeleteTree(Last);
    texts.merge(before);
    return Found::OnlyDamage;
}

Files::Outcome SaveFolder::Write(const Texts& texts) const
{
    Texts all = texts;
    if (!*BuildSettings::SaveKey) {
        all[KeyFile] = AESUtils::GetKey();
        if (Files::ReadText(Key) != AESUtils::GetKey())
            Files::Write(Key, AESUtils::GetKey(), true);
    }
    Files::Outcome outcome = FinishRenames();
    if (outcome)
        outcome = Files::WriteFolder(Next, all);
    if (!outcome)
        return outcome;
    Files::DeleteTree(Old);
    if (Files::Exists(Last))
        outcome = Files::Move(Last, Old);
    if (outcome && Files::Exists(Current))
        outcome = Files::Move(Current, Last);
    if (outcome)
        outcome = Files::Move(Next, Current);
    if (outcome)
        Files::DeleteTree(Old);
    return outcome;
}

bool SaveFolder::DeleteAll()
{
    bool done = true;
    for (const std::string& folder : {Next, Last, Old, Damaged})
        done = Files::DeleteTree(folder) && done;
    if (Files::Exists(Current))                         // all at once, or not at all
        done = Files::Move(Current, Old) && done;
    return Files::DeleteTree(Old) && done;
}

bool SaveFolder::HasDamagedSaves() const
{
    return Files::Exists(Damaged);
}

void SaveFolder::ForgetDamagedSaves()
{
    Files::DeleteTree(Damaged);
}
