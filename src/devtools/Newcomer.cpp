/*
 * Looks over the tutorial page, the running effects and the front window in a fixed order, and the
 * first of them that asks for a tap settles the place. TapAsTold turns that place into a press and
 * a release. Nothing is remembered between calls, and the managers are used unchecked, so they
 * must exist before the first one.
 */
#include "devtools/Newcomer.h"

#include "effects/EffectMgr.h"
#include "engine/Button.h"
#include "engine/Camera.h"
#include "engine/Input.h"
#include "engine/Touchable.h"
#include "themes/TreasureHuntPlate.h"
#include "tutorials/TutorialMgr.h"
#include "ui/ConvenientUpgradeDialog.h"
#include "ui/QuickUpdateCanvas.h"
#include "ui/WindowBase.h"

std::optional<Vec2> FindWhatToTap()
{
    Node& page = TutorialMgr::instance->GetNode();
    if (page.Find("story"))
        return Vec2{0, 110};
    Node* overlay = page.FindBelow("front");
    // A missing overlay counts like a missing node, and so does one that is hidden or already
    // destroyed.
    auto seen = [overlay](const char* name) {
        Node* node = overlay ? overlay->Find(name) : nullptr;
        return node && node->IsActive() && !node->IsDestroyed() ? node : nullptr;
    };
    if (seen("tapAnywhere"))
        return Vec2{0, 300};
    if (Node* finger = seen("finger"))
        return Camera::instance->WorldToCanvas(finger->GetWorldPosition());
    if (EffectMgr::instance->GetNode().FindBelow("ThemeSystemMaxStageEffect"))     // a season's last gift
        return Vec2{};
    auto middleOf = [](const Node& node) {
        return Camera::instance->WorldToCanvas(node.ToWorld(node.GetRectangle().Middle()));
    };
    WindowBase* window = WindowMgr::instance->GetFront();
    if (window && window->GetKey() == "TreasureHuntWindow") {
        // Looked for before the tiles, so that a finished round is closed instead of dug further.
        if (Node* over = window->GetNode().Find("gameOver"))
            return middleOf(over->GetBelow<Button>()->GetNode());
        for (TreasureHuntPlate* board : window->GetNode().GetAllBelow<TreasureHuntPlate>())
            for (Touchable* tile : board->GetNode().GetAllBelow<Touchable>())
                if (tile->takes)
                    return middleOf(tile->GetNode());   // digs until it is over
    } else if (window && !window->GetNode().FindBelow("closeBtn"))
        if (Button* answer = window->GetNode().GetBelow<Button>())              // the window waits for an answer
            return middleOf(answer->GetNode());
    // A treasure hunt without a tile to tap ends up here too. On a canvas 1600 units high the
    // place is (370, -793), 7 units inside the edge.
    if (window || QuickUpdateCanvas::instance || ConvenientUpgradeDialog::instance)
        return Vec2{370, 7 - Camera::instance->GetCanvasSize().y / 2};
    return std::nullopt;
}

bool TapAsTold()
{
    std::optional<Vec2> place = FindWhatToTap();
    if (!place)
        return false;
    // The input takes pixels, whereas places are in canvas units.
    Vec2 pixels = Camera::instance->CanvasToPixels(*place);
    Input::instance->Press(0, pixels);
    Input::instance->Release(0, pixels);
    return true;
}
