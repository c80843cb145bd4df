#include "ui/GuestWishWindow.h"

#include "core/BuildingConfigMgr.h"
#include "core/DeviceConfigMgr.h"
#include "core/GuestConfigMgr.h"
#include "core/Names.h"
#include "core/ZoneConfigMgr.h"
#include "engine/Routine.h"
#include "state/BuildingDataHandler.h"
#include "state/DeviceDataHandler.h"
#include "state/GameGuestGiveTipsUnlockData.h"
#include "ui/BuildingDetailWindow.h"
#include "ui/DeviceDetailWindow.h"
#include "ui/GameUI.h"
#include "ui/PointAt.h"
#include "ui/UpgradeWindow.h"

namespace {

using Wish = GameGuestGiveTipsUnlockData;

const DeviceConfig* GetWishedLevel(const Wish& wish)
{
    DeviceDataHandler& devices = *DeviceDataHandler::instance;
    int level = devices.IsDeviceUnlock(wish.tipsParkObjId) ? wish.curLevel + 1 : 1;
    return DeviceConfigMgr::instance->GetConfigByDeviceIdAndLevel(wish.tipsParkObjId, level);
}

std::string GetPicture(const Wish& wish)
{
    parkObjIdEnum id = wish.tipsParkObjId;
    if (IsDevice(id))
        return PictureFor(PathConfig::deviceUIImageLoadPath + GetWishedLevel(wish)->img);
    if (IsBuilding(id))
        return PictureFor(PathConfig::buildingUIImageLoadPath + BuildingConfigMgr::instance->GetBuildingConfig(id)->img);
    return PictureFor(PathConfig::zoneUIImageLoadPath + GetZoneIconName(id));
}

// To the window where the wish comes true, and to its button.
Routine GoTo(GameUI&, Wish wish)
{
    parkObjIdEnum id = wish.tipsParkObjId;
    const char* key = IsDevice(id) ? "DeviceDetailWindow" : IsBuilding(id) ? "BuildingDetailWindow" : "UpgradeWindow";
    Wait<> opened = Opened(key);
    if (IsDevice(id))
        ShowDeviceDetail(*GetWishedLevel(wish));
    else if (IsBuilding(id))
        ShowBuildingDetail(id);
    else
        WindowMgr::instance->ShowAsync(key);
    co_await opened;
    co_await Seconds(.1f);                              // lists have found their sizes

    WindowBase* window = WindowMgr::instance->Find(key);
    if (!window)
        co_return;
    Button* target = IsDevice(id)     ? window->GetNode().FindBelow("answer")->GetBelow<Button>()
                     : IsBuilding(id) ? GetUpgradeBtnOfProperty(wish.buildingPropertyId)
                                      : static_cast<UpgradeWindow*>(window)->GetUnlockBtnOfZone(id);
    if (target && target->takes)
        PointAt(*target, IsDevice(id) ? 600 : 5);
}

class GuestWishWindow final : public WindowBase
{
public:
    explicit GuestWishWindow(const Wish& wish) : wish(wish) {}

private:
    void Build() override
    {
        const GuestTipsConfig* tips = wish.GetGuestTipConfig();
        const GuestConfig* guest = tips ? GuestConfigMgr::instance->GetGuestConfigById(tips->guestId) : nullptr;
        if (!guest || (IsDevice(wish.tipsParkObjId) && !GetWishedLevel(wish))) {
            CloseWindow();
            return;
        }
        Node& column = MakeFrame({.title = GetText("UI_GuestWish_Title")});
        Node& place = AddStage(column, 310, "", {.rays = false});
        PutImage(place, "shade", {-158, 4}, .9f);
        Stand(place, PictureFor(PathConfig::guestBodyImageLoadPath + guest->skin), {-158, 6}, {240, 292}).scale.x *= -1;
        Node& thought = PutPlate(place, "speech_left", {-66, -222}, {316, 222}).GetNode();
        PutPicture(thought, GetPicture(wish), {168, 106}, 190);

        bool isFulfilled = wish.IsUnlocked();
        AddPara(column, GetText(isFulfilled ? tips->unlockedWord : tips->notUnlockWord), 24, Tone::Ink);
        ButtonLook ok{.text = GetText("Common_GotIt")}, go{.text = GetText("Common_TakeMeThere"), .tone = "blue"};
        AddButtons(column, {isFulfilled ? ok : go})[0]->click.Add(*this, [this, isFulfilled] {
            if (!isFulfilled)
                GoTo(*GameUI::instance, wish);
            CloseWindow();
        });
    }

    const Wish wish;
};

const WindowTemplate<GuestWishWindow> Template("GuestWishWindow", Wish{parkObjIdEnum::VendingMachine1, 0, 0, PropertyIdEnum::None});

}

void ShowGuestWish(const Wish& wish) { WindowMgr::instance->Show<GuestWishWindow>("GuestWishWindow", wish); }
