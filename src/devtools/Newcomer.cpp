#include "devtools/Newcomer.h"

#include "engine/Button.h"
#include "engine/Camera.h"
#include "engine/Input.h"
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
    auto seen = [overlay](const char* name) {
        Node* node = overlay ? overlay->Find(name) : nullptr;
        return node && node->IsActive() && !node->IsDestroyed() ? node : nullptr;
    };
    if (seen("tapAnywhere"))
        return Vec2{0, 300};
    if (Node* finger = seen("finger"))
        return Camera::instance->WorldToCanvas(finger->GetWorldPosition());
    for (const char* question : {"hotSellConfirmWindow", "HotSellPage"})        // waits for an answer: not now
        if (WindowBase* offer = WindowMgr::instance->Find(question)) {
            Node& refuse = offer->GetNode().GetBelow<Button>()->GetNode();
            return Camera::instance->WorldToCanvas(refuse.ToWorld(refuse.GetRectangle().Middle()));
        }
    if (WindowMgr::instance->GetFront() || QuickUpdateCanvas::instance || ConvenientUpgradeDialog::instance)
        return Vec2{370, 7 - Camera::instance->GetCanvasSize().y / 2};
    return std::nullopt;
}

bool TapAsTold()
{
    std::optional<Vec2> place = FindWhatToTap();
    if (!place)
        return false;
    Vec2 pixels = Camera::instance->CanvasToPixels(*place);
    Input::instance->Press(0, pixels);
    Input::instance->Release(0, pixels);
    return true;
}
