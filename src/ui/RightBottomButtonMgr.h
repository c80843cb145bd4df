#pragma once

#include "engine/Button.h"
#include "engine/Enum.h"
#include "engine/Node.h"
#include "engine/Routine.h"

#include <vector>

NAMED_ENUM(RightBottomButtonType, None = -1, Order, Material, Research, TreasureHunt, FunctionCard, IllustratedBook, Setting);

// The lower right corner of the main page: a button for every system that is unlocked. The first stands in the slot at
// the bottom, the others in a column above it that folds away behind it.
class RightBottomButtonMgr final : public Component
{
public:
    static inline RightBottomButtonMgr* instance = nullptr;

    explicit RightBottomButtonMgr(Node& area);
    ~RightBottomButtonMgr() override { instance = nullptr; }

    void Init();

    void UpdateShow();
    Routine ShowBtnGroupForTutorial();                  // ends when the column is unfolded
    Button* GetBtnByType(RightBottomButtonType type) const;
    Vec2 GetPositionOfBottomPart() const { return bottomPart.GetWorldPosition(); }

private:
    struct Entry { RightBottomButtonType type; Button* button; };

    void Fold(bool shows);
    void OnUnlockNewButton(RightBottomButtonType type);
    Routine RevealNewButton(RightBottomButtonType type);

    Node &group, &column, &plate, &cap, &arrow, &bottomPart;
    std::vector<Entry> buttons;
    int inColumn = 0;
    bool isShowMoreButton = false;
};
