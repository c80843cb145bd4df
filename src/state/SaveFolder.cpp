#include "state/SaveFolder.h"

#include "core/StoragePaths.h"
#include "engine/Files.h"
#include "engine/Log.h"

namespace {

const std::string Current = "Storage/svr", Next = Current + ".new",
                  Last = Current + ".last", Old = Current + ".old", Damaged = Current + ".damaged";

SaveFolder::Texts TextsIn(const std::string& folder)
{
    SaveFolder::Texts texts;
    for (const std::string name : StoragePaths::All)
        if (Files::Exists(folder + "/" + name))
            texts[name] = Files::ReadText(folder + "/" + name).value_or("");
    return texts;
}

// A kill between the renames of a write leaves no current folder. The next one was complete by then.
bool FinishRenames()
{
    if (Files::Exists(Current) || !Files::Exists(Last))
        return true;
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

bool SaveFolder::Write(const Texts& texts)
{
    if (!FinishRenames())
        return false;
    Files::DeleteTree(Next);
    for (auto& [name, text] : texts) {
        if (!Files::WriteText(Next + "/" + name, text)) {
            Files::DeleteTree(Next);
            return false;
        }
    }
    Files::DeleteTree(Old);
    if ((Files::Exists(Last) && !Files::Move(Last, Old)) || (Files::Exists(Current) && !Files::Move(Current, Last))
        || !Files::Move(Next, Current))
        return false;
    Files::DeleteTree(Old);
    return true;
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
