#include "devtools/Newcomer.h"

#include "engine/Camera.h"
#include "tutorials/TutorialMgr.h"
#include "ui/WindowMgr.h"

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
    if (WindowMgr::instance->GetFront())
        return Vec2{370, -660};
    return std::nullopt;
}
