#include "core/MaterialConfigMgr.h"
#include "core/Names.h"
#include "state/ItemDataHandler.h"
#include "ui/WindowBase.h"

#include <algorithm>

namespace {

constexpr int StackSize = 9999;

// The gathered materials, in stacks.
class WarehouseWindow final : public WindowBase
{
    void Build() override
    {
        Node& column = MakeFrame({.title = GetText("UI_Warehouse_Title"), .width = WideWindow});
        std::vector<SlotOptions> stacks;
        for (const MaterialConfig& material : MaterialConfigMgr::instance->GetAllMaterialConfigs())
            for (int left = ItemDataHandler::instance->GetItemNum(material.itemId).GetIntValue(); left > 0; left -= StackSize)
                stacks.push_back({.picture = PictureFor(PathConfig::gatherMaterialImagePath + material.img),
                                  .text = std::to_string(std::min(left, StackSize)), .colour = Tone::Heading});
        if (stacks.empty()) {
            AddEmpty(column, "material", GetText("UI_Warehouse_Empty"));
            return;
        }
        List list = AddList(column, {.columns = 4});
        for (const SlotOptions& stack : stacks)
            AddSlot(list.content, stack);
    }
};

const WindowTemplate<WarehouseWindow> Template("WarehouseWindow");

}
