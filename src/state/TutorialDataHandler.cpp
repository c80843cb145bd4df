/*
 * Keeps a saved list of keys and answers from it which lessons are over and which are due.
 * Presents go into the same list under keys of their own, so one lookup serves both. A lesson
 * counts as due when its key is absent and the feature it explains is unlocked.
 */
#include "state/TutorialDataHandler.h"

#include "core/GameConfig.h"
#include "state/GamePlayDataHandler.h"
#include "state/ItemDataHandler.h"
#include "state/MainDataHandler.h"

#include <algorithm>

bool TutorialDataHandler::CheckHasTutorialPass(std::string_view key) const
{
    return std::ranges::count(file.record.passedTutorialKeyList, key) > 0;
}

void TutorialDataHandler::RecordTutorialPass(std::string_view key)
{
    // Does not look for an earlier entry; a key recorded twice does no harm, as the lookup only
    // asks for more than zero.
    file.record.passedTutorialKeyList.emplace_back(key);
    MainDataHandler::SaveLocalData();
}

bool TutorialDataHandler::GivePresent(std::string_view lesson, const BigNumItemData& present)
{
    // Item 7 in the lesson "Order" gives the key "Order gave 7". The amount is not part of it, so
    // a second present of the same item in that lesson is refused. The key is recorded only after
    // the gain succeeded, which lets a failed one be tried again.
    std::string key = std::string(lesson) + " gave " + std::to_string(present.itemId);
    if (CheckHasTutorialPass(key) || !ItemDataHandler::instance->GainItem(present))
        return false;
    RecordTutorialPass(key);
    return true;
}

bool TutorialDataHandler::CheckHasNewerTutorialPass() const
{
    return CheckHasTutorialPass("Newer1") && CheckHasTutorialPass("Newer2") && CheckHasTutorialPass("Newer3")
        && CheckHasTutorialPass("Newer4");
}

bool TutorialDataHandler::ShouldShowMaterialGatherTutorial() const
{
    return !CheckHasTutorialPass("materialGather") && GamePlayDataHandler::instance->file.record.isUnlockMaterialSystem;
}

bool TutorialDataHandler::ShouldShowOrderTutorial() const
{
    return !CheckHasTutorialPass("Order") && GamePlayDataHandler::instance->file.record.isUnlockOrderSystem;
}

bool TutorialDataHandler::ShouldShowTreasureHuntTutorial() const
{
    return !HasTreasureHuntTutorialPass() && GamePlayDataHandler::instance->file.record.isUnlockTreasureHunt;
}

bool TutorialDataHandler::ShouldShowBadBehaviourSoftTutorial() const
{
    // Due from the end of the hard lesson until the experience reaches the limit, and held back
    // while another hard tutorial plays.
    return HasBadBehaviourTutorialPass() && !isInHardTutorial
        && !ItemDataHandler::instance->IsExpEnough(GameConfig::badBehaviourSoftTutorialMaxExp);
}
