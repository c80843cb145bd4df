/*
 * Shows what the player has gathered as a grid of pictures with amounts, or a note when there is
 * nothing; it only reads the data.
 */
#include "core/MaterialConfigMgr.h"
#include "core/Names.h"
#include "state/MaterialDataHandler.h"
#include "ui/WindowBase.h"

namespace {

// The gathered materials, in stacks.
class WarehouseWindow final : public WindowBase
{
    void Build() override
    {
        Node& column = MakeFrame({.title = GetText("UI_Warehouse_Title"), .width = WideWindow});
        std::vector<BigNumItemData> materials = MaterialDataHandler::instance->GetAllOwnMaterial();
        if (materials.empty()) {
            AddEmpty(column, "material", GetText("UI_Warehouse_Empty"));
            // The window still opens, with the note in place of the list.
            return;
        }
        List list = AddList(column, {.columns = 4});
        for (const BigNumItemData& owned : materials) {
            // Each owned id needs a row in the material table, as the result is used without a
            // check.
            const MaterialConfig& material = *MaterialConfigMgr::instance->GetMaterialConfigsById(owned.itemId);
            AddStacks(list.content, PictureFor(PathConfig::gatherMaterialImagePath + material.img), owned.num.GetIntValue());
        }
    }
};

const WindowTemplate<WarehouseWindow> Template("WarehouseWindow");

}
