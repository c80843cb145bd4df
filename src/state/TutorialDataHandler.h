#pragma once

#include "core/PlayerStorageModels.h"
#include "core/StoragePaths.h"
#include "state/SaveFile.h"

#include <string_view>

struct BigNumItemData;

// Which tutorials were passed, by key, and which are due.
class TutorialDataHandler
{
public:
    static inline TutorialDataHandler* instance = nullptr;

    SaveFile<TutorialStorageModel> file{StoragePaths::Tutorial};

    bool isInHardTutorial = false;                      // one is playing: mishaps and hints wait until it is over

    bool CheckHasTutorialPass(std::string_view key) const;
    void RecordTutorialPass(std::string_view key);
    bool GivePresent(std::string_view lesson, const BigNumItemData& present);       // only once, however often the lesson begins

    bool CheckHasNewerTutorialPass() const;             // the four that begin a new game
    bool CheckHasSkiLowBeltLineUpTutorialPass() const { return CheckHasTutorialPass("skiLowBeltLineUp"); }
    bool HasBadBehaviourTutorialPass() const { return CheckHasTutorialPass("badBehaviour"); }
    bool HasTreasureHuntTutorialPass() const { return CheckHasTutorialPass("treasureHunt"); }

    bool ShouldShowMaterialGatherTutorial() const;
    bool ShouldShowOrderTutorial() const;
    bool ShouldShowTreasureHuntTutorial() const;
    bool ShouldShowBadBehaviourSoftTutorial() const;
};
