/*
 * Fills three tabs with lists and turns taps on their rows into purchases or detail windows. Build
 * makes the tabs first, because each Fill method puts its list into one of their pages. The rows
 * are remembered by id while the lists are filled, and AddEvent and the two button getters use
 * those maps later to scroll to a row. A bought area goes from its row's button to BuyZone, which
 * raises onShowUpgradeEffect; the window listens to that signal and closes, while a routine
 * outside the window waits to congratulate the player.
 */
#include "ui/UpgradeWindow.h"

#include "core/BuildingConfigMgr.h"
#include "core/DeviceConfigMgr.h"
#include "core/EventMgr.h"
#include "core/MaterialConfigMgr.h"
#include "core/ParkObjects.h"
#include "core/ZoneConfigMgr.h"
#include "engine/Camera.h"
#include "engine/Log.h"
#include "engine/Scene.h"
#include "park/SavedLooks.h"
#include "state/BuildingDataHandler.h"
#include "state/GamePlayDataHandler.h"
#include "state/GamePropertyMgr.h"
#include "state/MaterialDataHandler.h"
#include "state/Purchase.h"
#include "state/ZoneDataHandler.h"
#include "ui/BuildingDetailWindow.h"
#include "ui/CongratulateUnlockZoneWindow.h"
#include "ui/GameUI.h"
#include "ui/GoTo.h"
#include "ui/PriceWatch.h"
#include "ui/RedPoint.h"

#include <algorithm>

namespace {

const WindowTemplate<UpgradeWindow> Template("UpgradeWindow");

using enum parkObjIdEnum;

// How much higher a long screen is than the usual one
float GetMoreRoom() { return std::max(0.f, Camera::instance->GetCanvasSize().y - 1334 - GetTopGap() - GetBottomGap()); }

// In the order of the device table. `kind` is the number of a tab; the first tab has all devices.
std::vector<parkObjIdEnum> GetDevicesOfKind(int kind)
{
    std::vector<parkObjIdEnum> devices;
    // The table has a row for each level, so a device turns up several times; only its first row
    // counts, which also sets its place in the list. Devices without a park object, or with the
    // tab Nowhere, are left out even of the first tab.
    for (const DeviceConfig& row : DeviceConfigMgr::instance->GetAllDeviceConfigs()) {
        const ParkObjectKind* device = FindParkObjectKind(row.deviceId);
        if (device && device->tab != DeviceTab::Nowhere && (kind == 0 || kind == int(device->tab))
            && !std::ranges::count(devices, row.deviceId))
            devices.push_back(row.deviceId);
    }
    return devices;
}

Routine CongratulateLater(GameUI&, parkObjIdEnum zone)
{
    // Waits for this very zone, as zoneShown may be raised for another one. The id is held by
    // value, so the wait needs nothing from the window, which has closed by then.
    co_await Raised(zoneShown, [zone](parkObjIdEnum shown) { return shown == zone; });
    ShowCongratulateUnlockZone(zone);
}

void BuyZone(const ZoneConfig& zone)
{
    // If unlocking fails, no signal is raised, so the window stays open and no congratulation is
    // waiting.
    if (!ZoneDataHandler::instance->TryUnlockZone(zone.id)) {
        LogError(GetText(zone.name) + "区域解锁失败!");
        return;
    }
    EventMgr::onShowUpgradeEffect.Raise();
    CongratulateLater(*GameUI::instance, zone.id);
}

bool AreOnlySpotsLeft()
{
    // True only when both hold: nothing is left to purchase, and at least one material zone still
    // has a pit to unlock. An id of 0 or less means that a zone has none.
    return Purchase::IsNothingLeft() && std::ranges::any_of(AllOf<MaterialZoneIdEnum>(), [](MaterialZoneIdEnum zone) {
        return MaterialDataHandler::instance->GetNextUnlockedMaterialPitId(zone) > 0;
    });
}

}

void UpgradeWindow::Build()
{
    Node& column = MakeFrame({.title = GetText("UI_Upgrade_Title"), .width = WideWindow, .space = 14});
    ShowTopBar();
    if (AreOnlySpotsLeft())
        AddPara(column, GetText("UI_Upgrade_OnlySpotsLeft"), 24, Tone::Good);
    bool hasNewArea = RedPointMgr::instance->CheckIsShowRedPoint(RedPointPos::MainPageBuilding);
    tabs = AddTabs(column, {GetText("UI_Upgrade_TabDevice"), GetText("UI_Upgrade_TabBuilding"), GetText("UI_Upgrade_TabZone")},
                   {.chosen = hasNewArea ? Areas : Devices});
    FillDevices(*tabs.pages[Devices]);
    FillBuildings(*tabs.pages[Buildings]);
    FillAreas(*tabs.pages[Areas]);
    // Any raising of this signal closes the window, not just the one in BuyZone.
    EventMgr::onShowUpgradeEffect.Add(*this, [this] { CloseWindow(); });
}

void UpgradeWindow::AddEvent()
{
    // This waits for AddEvent because scrolling needs sizes. The zone must have a row in the zone
    // table, or at() throws. The list is scrolled whichever tab is chosen.
    if (parkObjIdEnum zone = ZoneDataHandler::instance->GetCurCanUnlockZone(); zone != None)
        ScrollTo(*areaList, *zones.at(zone));
}

// Each kind is listed when it is first looked at.
void UpgradeWindow::FillDevices(Node& page)
{
    auto fill = [this](int kind) {
        // While AddTabs below is still running, kinds has no pages yet, so a call from inside it
        // does nothing. A page that already has children is not filled a second time.
        if (kinds.pages.empty() || !kinds.pages[size_t(kind)]->GetChildren().empty())
            return;
        Scene::instance->Build([&] {
            // On a canvas 1500 high with gaps of 50 and 0, GetMoreRoom gives 1500 - 1334 - 50 =
            // 116, so the list is 880 high. On a canvas of 1334 or less it gives 0, and the height
            // stays 764.
            List list = AddList(*kinds.pages[size_t(kind)], {.height = 764 + GetMoreRoom()});
            for (parkObjIdEnum device : GetDevicesOfKind(kind)) {
                Node& group = AddDeviceGroup(list.content, device);
                // A device is listed both here and under its own kind. Only the group on the first
                // tab is remembered, since that is the tab GetFirstItemOfDevice opens.
                if (kind == 0)
                    groups[device] = &group;
            }
            // The lists stand in the order in which the tabs were first looked at, not by tab
            // number. Only the front one is certain: it belongs to the first tab.
            deviceLists.push_back(list);
        });
    };
    kinds = AddTabs(page, {GetText("UI_Upgrade_TagAll"), GetText("UI_Upgrade_TagCater"), GetText("UI_Upgrade_TagSki"),
                           GetText("UI_Upgrade_TagOpen"), GetText("UI_Upgrade_TagRecreation")},
                    {.small = true, .changed = fill});
    // Has to come after kinds is assigned, and before any other kind is filled, so that the front
    // list is the one with all devices.
    fill(0);
}

void UpgradeWindow::FillBuildings(Node& page)
{
    const std::vector<BuildingConfig>& buildings = BuildingConfigMgr::instance->GetBuildingConfigs();
    Tabs tags = AddTabs(page, {GetText("UI_Upgrade_TagOpen"), GetText("UI_Upgrade_TagSki")}, {.small = true});
    List list = AddList(page, {.height = 750 + GetMoreRoom()});
    const ButtonLook upgrade{.text = GetText("Common_Upgrade"), .tone = "blue"};
    for (const BuildingConfig& building : buildings) {
        std::string picture = PictureOfBuilding(building.buildingId);
        if (BuildingDataHandler::instance->IsBuildingUnlock(building.buildingId)) {
            // One property with a further upgrade is enough. Without any, the row looks done, but
            // its button still opens the details.
            bool canGrow = std::ranges::any_of(building.canUpgradeProperty, [&building](PropertyIdEnum property) {
                return BuildingDataHandler::instance->GetPropertyNextUpgradeConfig(building.buildingId, property);
            });
            Row row = AddRow(list.content, {.picture = picture, .title = GetText(building.name),
                                            .text = GetText(building.desc), .action = canGrow ? upgrade : Done()});
            row.action->click.Add(*this, [id = building.buildingId] { ShowBuildingDetail(id); });
            WidenToRow(*row.action);
            continue;
        }
        const ZoneConfig* zone = ZoneConfigMgr::instance->GetZoneConfigById(
            BuildingDataHandler::instance->GetZoneIdBuildingBelong(building.buildingId));
        std::string area = GetText(zone ? zone->name : "UI_UpdateWindow_Zone");
        Row row = AddRow(list.content, {.picture = picture, .title = GetText(building.name),
                                        .text = GetText("UI_UpdateWindow_Building_NotUnlock", {area}), .locked = true});
        // The whole row of a locked building is a button that only tells why nothing opens.
        row.node.Add<Button>(false).click.Add(*this, [] {
            WindowMgr::instance->ShowToast(GetText("showToast_InsufficientUnlockConditions"));
        });
    }
    // In the order of the two tags above; a new tag needs its entry here. The tags have no pages
    // of their own, they only scroll the one list.
    constexpr parkObjIdEnum FirstOfTag[] = {BuildingTicket, BuildingSkiLowBelt};
    for (size_t i = 0; i < tags.buttons.size(); i++) {
        // Each building has added exactly one row, locked or not, so its index in the table is
        // also that of its row: the fifth building is child 4. Both buildings must be in the
        // table, as a missing one would give an index past the last row.
        auto first = std::ranges::find(buildings, FirstOfTag[i], &BuildingConfig::buildingId) - buildings.begin();
        tags.buttons[i]->click.Add(page, [list, entry = list.content.GetChildren().at(size_t(first)).get()] {
            ScrollTo(list, *entry, .5f);
        });
    }
}

void UpgradeWindow::FillAreas(Node& page)
{
    GamePropertyMgr& properties = *GamePropertyMgr::instance;
    AddChips(page, {{"price", GetText("UI_Upgrade_TicketPrice", {std::to_string(properties.GetTicketPrice())})},
                    {"people", GetText("UI_Upgrade_GuestsAMinute", {std::to_string(properties.GetEveryMinuteGuestNum())})}});
    GamePlayDataHandler::instance->RecordTicketPrice();
    areaList.emplace(AddList(page, {.height = 764 + GetMoreRoom()}));
    for (const ZoneConfig& zone : ZoneConfigMgr::instance->GetAllConfigs()) {
        bool isOpen = ZoneDataHandler::instance->IsZoneUnlock(zone.id);
        std::string more = GetText("UI_Upgrade_TicketIncrease", {properties.GetTicketPriceIncrease(zone).GetShowString()});
        Row row = AddRow(areaList->content, {.picture = PictureOfPurchase(zone.id),
                                             .title = GetText(zone.name), .text = GetText(zone.desc),
                                             .gain = {"price", zone.ticketPriceIncrease > 0 ? more : "", Tone::Good},
                                             .action = Done(), .height = 168});
        // Remembered before the check for open zones, so that open ones can be found and scrolled
        // to as well.
        zones[zone.id] = &row.node;
        if (isOpen)
            continue;
        // A zone without a coin entry gets this huge price, so that it isn't sold for nothing.
        BigNumber price = zone.GetUnlockCoin() ? zone.GetUnlockCoin()->num : 2147483647;
        // The button keeps a reference to the zone's row in the table, so the rows must outlive
        // the window.
        SellOn(*row.action, {{price, zone.GetUnlockExp()}, "ShowToast_NoEnoughExp_ToUnlockZone",
                             "ShowToast_NoEnoughCoin_ToUnlockZone", [&zone] { BuyZone(zone); }});
    }
}

Button* UpgradeWindow::GetFirstItemOfDevice(parkObjIdEnum device)
{
    // Looked up before any tab is changed: for an unknown device the view stays as it is.
    auto found = groups.find(device);
    if (found == groups.end())
        return nullptr;
    OnTagClick(Devices);
    kinds.choose(0);
    ScrollTo(deviceLists.front(), *found->second);
    // The search starts at the grid because the heading may hold a button too, the one that
    // unfolds. In a folded group the first slot need not be the first level, see GetFolded.
    return found->second->Find("grid")->GetBelow<Button>();
}

Button* UpgradeWindow::GetUnlockBtnOfZone(parkObjIdEnum zone)
{
    auto found = zones.find(zone);
    if (found == zones.end()) {
        LogError("GetSkiLowZoneItemForTutorial error");
        return nullptr;
    }
    // The tab is chosen first, so that the list is on view when it scrolls to the row.
    OnTagClick(Areas);
    ScrollTo(*areaList, *found->second);
    return found->second->GetBelow<Button>();
}
