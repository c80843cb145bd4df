/*
 * Shows one building in a window: its picture and stars, chips with its present values, and a
 * scrolling list with a row for each property that can be upgraded. Build fills it once from the
 * configs and the saved levels, and nothing refreshes it afterwards; a purchase closes the window
 * instead. Rows carry the name of their property, which is how GetUpgradeBtnOfProperty finds a
 * button from outside.
 */
#include "ui/BuildingDetailWindow.h"

#include "core/BuildingConfigMgr.h"
#include "core/EventMgr.h"
#include "core/Names.h"
#include "engine/Numbers.h"
#include "state/BuildingDataHandler.h"
#include "state/GamePropertyMgr.h"
#include "state/TutorialDataHandler.h"
#include "ui/PriceWatch.h"
#include "ui/QuickUpdateCanvas.h"
#include "ui/WindowBase.h"

namespace {

class BuildingDetailWindow final : public WindowBase
{
public:
    // The id must have a building config, as the result is dereferenced at once. The default makes
    // the class constructible without arguments.
    explicit BuildingDetailWindow(parkObjIdEnum id = parkObjIdEnum::BuildingTicket)
        : id(id), building(*BuildingConfigMgr::instance->GetBuildingConfig(id))
    {
    }

    // Needs Build to have run, since list is empty before. Answers null for a property without a
    // row, for instance the belt's guest number before its tutorial is passed.
    Button* GetUpgradeBtn(PropertyIdEnum property) const
    {
        Node* row = list->content.Find(NameOf(property));
        if (row)
            ScrollTo(*list, *row);
        return row ? row->GetBelow<Button>() : nullptr;
    }

private:
    void Build() override
    {
        BuildingDataHandler& data = *BuildingDataHandler::instance;
        Node& column = MakeFrame({.title = GetText(building.name), .width = WideWindow, .space = 14});
        ShowTopBar();
        AddStage(column, 220, PictureOfBuilding(id),
                 {.level = "Lv." + std::to_string(data.GetBuildPhase(id)), .stars = data.GetBuildingStarNum(id)});
        AddPara(column, GetText(building.desc));
        std::vector<Chip> chips;
        // The chips and the rows below come from two separate lists of the config, so a property
        // may appear in one and not in the other.
        for (PropertyIdEnum property : building.displayProperty)
            chips.push_back({PictureOfProperty(property), GetValue(property)});
        AddChips(column, chips);

        list.emplace(AddList(column));
        for (PropertyIdEnum property : building.canUpgradeProperty)
            if (property != PropertyIdEnum::BeltGuestNum
                || TutorialDataHandler::instance->CheckHasSkiLowBeltLineUpTutorialPass())
                AddProperty(property);
        // BuyProperty raises this after a successful upgrade, so buying from a row closes the
        // window; a failed purchase returns before that and leaves it open.
        EventMgr::onShowUpgradeEffect.Add(*this, [this] { CloseWindow(); });
    }

    // Answers an empty text for a property without a description, and its chip then has a picture
    // but no value. A property without a value counts as zero.
    std::string GetValue(PropertyIdEnum property) const
    {
        const BuildingUpgradeDescConfig* line = BuildingConfigMgr::instance->GetBuildingUpgradeDescConfig(property);
        if (!line)
            return "";
        double value = GamePropertyMgr::instance->TryGetPropertyValue(id, property, BigNumber::ZERO).GetFloatValue();
        std::string text = GetText(line->valueDesc, {NumberText(value)});
        // Removes every plus sign, not just a leading one: "+12%" becomes "12%", as the chip tells
        // a present value and not a gain.
        std::erase(text, '+');
        return text;
    }

    void AddProperty(PropertyIdEnum property)
    {
        int level = BuildingDataHandler::instance->GetBuildingPropertyLevel(id, property);
        const BuildingUpgradeConfig* next = BuildingDataHandler::instance->GetPropertyNextUpgradeConfig(id, property);
        // The row describes the next level while there is one, and the present level once there is
        // none. With a config for neither, the property gets no row.
        const BuildingUpgradeConfig* shown = next ? next : BuildingConfigMgr::instance->GetBuildingUpgradeConfig(property, level);
        if (!shown)
            return;
        // With a maximum of 10, level 3 before 4 reads "Lv.3 → 4", level 9 reads "Lv.9 → Max", and
        // level 10 has no next and reads "Lv.Max".
        auto nameOf = [max = BuildingConfigMgr::instance->GetPropertyMaxLevel(property)](int level) {
            return level == max ? "Max" : std::to_string(level);
        };
        std::string levels = "Lv." + nameOf(level) + (next ? " → " + nameOf(next->level) : "");
        std::string gain = next ? "  " + Tinted("+" + shown->upgradeDescValue, Tone::Good) : "";
        Row row = AddRow(list->content, {.picture = PictureOfProperty(property), .title = GetText(shown->name),
                                         .text = GetText(shown->upgradeDesc) + gain, .capsule = {"", levels},
                                         .gain = {"exp", next ? "+" + std::to_string(shown->getExp) : "", Tone::Good},
                                         .action = Done()});
        // GetUpgradeBtn searches by this name, so both must use NameOf.
        row.node.name = NameOf(property);
        // Only a row with a next level is put up for sale; others keep the Done() they were made
        // with. The action copies id and property instead of holding the window, which closes
        // while BuyProperty is still running.
        if (next)
            SellOn(*row.action, {{next->GetUnlockCoinItemData()->num, next->needExp}, "ShowToast_NoEnoughExp_ToUpdate",
                                 "ShowToast_NoEnoughCoin_ToUpdate", [id = id, property] { BuyProperty(id, property); }});
    }

    const parkObjIdEnum id;
    const BuildingConfig& building;
    std::optional<List> list;
};

// The same name is used by Show and Find below, so the three must change together.
const WindowTemplate<BuildingDetailWindow> Template("BuildingDetailWindow");

}

// Takes the first image of the building's present phase, so the phase needs a config with at least
// one image.
std::string PictureOfBuilding(parkObjIdEnum building)
{
    int phase = BuildingDataHandler::instance->GetBuildPhase(building);
    const BuildingPhaseConfig& row = *BuildingConfigMgr::instance->GetBuildingPhaseConfig(building, phase);
    std::string picture = PictureFor(PathConfig::buildingUIImageLoadPath + row.img[0]);
    // "a#b" gives "a"; without a '#', find answers npos and substr keeps the whole name.
    return picture.substr(0, picture.find('#'));        // not just a layer of it
}

void ShowBuildingDetail(parkObjIdEnum building)
{
    WindowMgr::instance->Show<BuildingDetailWindow>("BuildingDetailWindow", building);
}

Button* GetUpgradeBtnOfProperty(PropertyIdEnum property)
{
    // The cast of a null pointer is null again, so a window that is not open ends in the same null
    // answer.
    auto window = dynamic_cast<BuildingDetailWindow*>(WindowMgr::instance->Find("BuildingDetailWindow"));
    return window ? window->GetUpgradeBtn(property) : nullptr;
}
