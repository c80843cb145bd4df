/*
 * Builds the block of one device: a heading over a grid of slots, one for each level shown.
 * AddDeviceGroup takes the levels from the config, ShowLevels fills the grid with all or a few of
 * them, and LookOf turns a level's current state into the look of its slot. Slots are redrawn
 * through PriceWatch and answer taps through OnSlot. Slots and buttons keep references to the
 * config rows, so these must stay in place as long as the group exists.
 */
#include "core/DeviceConfigMgr.h"
#include "core/Names.h"
#include "engine/Layout.h"
#include "engine/Scene.h"
#include "kit/Motions.h"
#include "state/DeviceDataHandler.h"
#include "ui/DeviceDetailWindow.h"
#include "ui/PriceWatch.h"
#include "ui/UpgradeWindow.h"

#include <span>
#include <utility>

namespace {

constexpr int Folded = 4;                               // levels that show in a folded group

SlotOptions LookOf(const DeviceConfig& level)
{
    SlotOptions slot{.picture = PictureFor(PathConfig::deviceUIImageLoadPath + level.img)};
    ParkObjStateEnum state = DeviceDataHandler::instance->GetDeviceState(level.deviceId, level.level);
    switch (state) {
    case ParkObjStateEnum::HasBoughtNotUsing:
        slot.text = "Lv." + std::to_string(level.level);
        slot.colour = Tone::Soft;
        break;
    case ParkObjStateEnum::Using:
        slot.text = GetText("Common_InUse");
        slot.state = SlotState::Using;
        break;
    // Both states show the price in coins; only the colour and isInReach tell whether the player
    // can pay it.
    case ParkObjStateEnum::CanBuy:
    case ParkObjStateEnum::InsufficientCoin:
        slot.text = level.GetUnlockCoin().GetShowString();
        slot.icon = "coin";
        slot.isInReach = state == ParkObjStateEnum::CanBuy;
        slot.colour = slot.isInReach ? Tone::Good : Tone::Lack;
        break;
    // Here the experience needed takes the place of the price.
    case ParkObjStateEnum::InsufficientExp:
        slot.text = level.GetUnlockExp().GetShowString();
        slot.icon = "exp";
        slot.colour = Tone::Lack;
        break;
    // Every other state, such as NotUnlock or TargetDeviceNotUnlock, gives a locked slot without
    // text.
    default:
        slot.state = SlotState::Locked;
    }
    return slot;
}

void OnSlot(const DeviceConfig& level)
{
    // Asked anew at each tap, as the state may have changed since the slot was drawn. A level that
    // is merely too expensive still opens its details; only the two locked states answer with a
    // toast.
    ParkObjStateEnum state = DeviceDataHandler::instance->GetDeviceState(level.deviceId, level.level);
    if (state == ParkObjStateEnum::NotUnlock)
        WindowMgr::instance->ShowToast(GetText("showToast_NotUnlock_ToBuy"));
    else if (state == ParkObjStateEnum::TargetDeviceNotUnlock)
        WindowMgr::instance->ShowToast(GetText("showToast_NoBeforeDevice_ToBuy"));
    else
        ShowDeviceDetail(level);
}

void AddLevel(Node& grid, const DeviceConfig& level)
{
    Button& slot = AddSlot(grid, LookOf(level));
    // The callback works out the whole look again instead of changing a colour, so a slot can also
    // go from locked to priced or in use.
    slot.GetNode().Add<PriceWatch>(Cost{level.GetUnlockCoin(), level.GetUnlockExp()},
                                   [&slot, &level] { SetSlot(slot, LookOf(level)); });
    slot.click.Add(slot, [&level] { OnSlot(level); });
}

// The level in use and those after it, or the last levels if it is among them.
std::span<const DeviceConfig* const> GetFolded(std::span<const DeviceConfig* const> levels)
{
    // Also keeps the subtraction below from wrapping round, as sizes are unsigned.
    if (levels.size() <= Folded)
        return levels;
    // With 7 levels, last is 3. If the level at index 1 is in use, indices 1 to 4 show; if it is
    // the one at index 5, first is held at 3 and indices 3 to 6 show. With none in use, the first
    // four show.
    size_t first = 0, last = levels.size() - Folded;
    for (size_t i = 0; i < levels.size(); i++)
        if (DeviceDataHandler::instance->GetDeviceState(levels[i]->deviceId, levels[i]->level) == ParkObjStateEnum::Using)
            first = std::min(i, last);
    return levels.subspan(first, Folded);
}

void ShowLevels(Node& grid, const DeviceConfigMgr::Group& levels, bool isMore)
{
    Scene::instance->Build([&] {
        Empty(grid);
        for (const DeviceConfig* level : isMore ? std::span(levels) : GetFolded(levels))
            AddLevel(grid, *level);
    });
}

// The groups below make room, or close up.
void Unfold(Node& grid, const DeviceConfigMgr::Group& levels, bool isMore)
{
    Layout& layout = *grid.Get<Layout>();
    Vec2 before = grid.size;
    ShowLevels(grid, levels, isMore);
    // The layout is allowed to fit the grid once, just to learn the new size. The old size is then
    // put back, and fitting stays off while the grid grows or shrinks, or the layout could undo
    // the motion. If the grid goes from 300 to 620 high, it is measured at 620, set back to 300
    // and moved to 620 in .2 seconds.
    layout.options.fits = true;
    layout.Arrange();
    Vec2 after = std::exchange(grid.size, before);
    layout.options.fits = false;
    constexpr float Moving = .2f;
    SizeTo(grid, after, Moving)->then = [&layout] { layout.options.fits = true; };
    for (int place = 0; auto& slot : grid.GetChildren())            // the others wait: they would lie over the next group
        if (!slot->IsDestroyed() && ++place > Folded) {
            slot->alpha = 0;
            FadeTo(*slot, 1, .1f, {.delay = Moving});
        }
}

void AddMoreButton(Node& heading, std::function<void(bool)> show)
{
    Node& more = Put(heading, {heading.size.x - 62, 22}, {124, 44}, "more");
    Node& arrow = PutImage(more, "icon_more", {104, 23}, .5f).GetNode();
    Text& text = PutText(more, GetText("UI_UpdateWindow_Device_More"), {84, 22}, 0, Plain(20, Tone::Soft, Align::Right));
    Button& button = more.Add<Button>(false);
    button.margin = 14;
    // The handler itself remembers whether the group is unfolded, beginning with folded, as
    // AddDeviceGroup shows it. Turning the arrow over twice brings it back.
    button.click.Add(button, [&arrow, &text, show, isMore = false]() mutable {
        isMore = !isMore;
        arrow.scale.y *= -1;
        text.Set(GetText(isMore ? "UI_UpdateWindow_Device_Fold" : "UI_UpdateWindow_Device_More"));
        show(isMore);
    });
}

}

Node& AddDeviceGroup(Node& list, parkObjIdEnum device)
{
    const DeviceConfigMgr::Group& levels = DeviceConfigMgr::instance->GetDeviceGroupByDeviceId(device);
    Node& group = AddBlock(list, 0, NameOf(device));
    group.Add<Layout>(Layout::Options{.space = {0, 2}, .widens = true});
    // Takes the name from the first level, so a device must have at least one.
    Node& heading = *AddHeading(group, GetText(levels.front()->typeName)).GetNode().GetParent();
    Node& grid = AddGrid(group, 4);
    ShowLevels(grid, levels, false);
    // With four levels nothing is hidden and there is no button; with five there is one.
    if (levels.size() > Folded)
        AddMoreButton(heading, [&grid, &levels](bool isMore) { Unfold(grid, levels, isMore); });
    return group;
}
