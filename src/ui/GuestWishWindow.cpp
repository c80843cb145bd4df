/*
 * Shows a guest with the thing it wishes for in a thought bubble, and one button below. The wish
 * is copied into the window, which works out the level to show, gives up if there is no guest or
 * nothing to sell, and otherwise offers either the way to the purchase or a plain farewell.
 */
#include "ui/GuestWishWindow.h"

#include "core/DeviceConfigMgr.h"
#include "core/GuestConfigMgr.h"
#include "core/Names.h"
#include "state/DeviceDataHandler.h"
#include "state/GameGuestGiveTipsUnlockData.h"
#include "ui/GameUI.h"
#include "ui/GoTo.h"
#include "ui/WindowBase.h"

namespace {

using Wish = GameGuestGiveTipsUnlockData;

// A device that is unlocked is wished for one level higher, so curLevel 3 gives 4. Anything else
// gives 1, whatever curLevel says.
int GetWishedLevel(const Wish& wish)
{
    return DeviceDataHandler::instance->IsDeviceUnlock(wish.tipsParkObjId) ? wish.curLevel + 1 : 1;
}

// Only devices can fail here: one whose wished level has no config cannot be bought.
bool IsForSale(const Wish& wish)
{
    return !IsDevice(wish.tipsParkObjId)
        || DeviceConfigMgr::instance->GetConfigByDeviceIdAndLevel(wish.tipsParkObjId, GetWishedLevel(wish));
}

class GuestWishWindow final : public WindowBase
{
public:
    explicit GuestWishWindow(const Wish& wish) : wish(wish) {}

private:
    void Build() override
    {
        const GuestTipsConfig* tips = wish.GetGuestTipConfig();
        // A guest is found only through its tips, so the check of guest below covers tips as well,
        // which is used further down.
        const GuestConfig* guest = tips ? GuestConfigMgr::instance->GetGuestConfigById(tips->guestId) : nullptr;
        if (!guest || !IsForSale(wish)) {
            CloseWindow();
            return;
        }
        Node& column = MakeFrame({.title = GetText("UI_GuestWish_Title")});
        Node& place = AddStage(column, 310, "", {.rays = false});
        PutImage(place, "shade", {-158, 4}, .9f);
        // The negative factor mirrors the guest's picture.
        Stand(place, PictureFor(PathConfig::guestBodyImageLoadPath + guest->skin), {-158, 6}, {240, 292}).scale.x *= -1;
        Node& thought = PutPlate(place, "speech_left", {-66, -222}, {316, 222}).GetNode();
        PutPicture(thought, PictureOfPurchase(wish.tipsParkObjId, GetWishedLevel(wish)), {168, 106}, 190);

        bool isFulfilled = wish.IsUnlocked();
        AddPara(column, GetText(isFulfilled ? tips->unlockedWord : tips->notUnlockWord), 24, Tone::Ink);
        ButtonLook ok{.text = GetText("Common_GotIt")}, go{.text = GetText("Common_TakeMeThere"), .tone = "blue"};
        AddButtons(column, {isFulfilled ? ok : go})[0]->click.Add(*this, [this, isFulfilled] {
            if (!isFulfilled)
                GoToPurchase(*GameUI::instance, wish.tipsParkObjId, GetWishedLevel(wish), wish.buildingPropertyId);
            CloseWindow();
        });
    }

    // A copy, since the button reads it long after the caller's reference may have ended.
    const Wish wish;
};

const WindowTemplate<GuestWishWindow> Template("GuestWishWindow", Wish{parkObjIdEnum::VendingMachine1, 0, 0, PropertyIdEnum::None});

}

void ShowGuestWish(const Wish& wish) { WindowMgr::instance->Show<GuestWishWindow>("GuestWishWindow", wish); }
