/*
 * Builds the page on which a guest is introduced: picture, name, age, height and a short text.
 * Build lays it out from the guest's config and connects the veil to OnTap last, when page and
 * hint are set. From then on isSaying alone decides whether a tap brings the speech or closes the
 * window.
 */
#include "ui/UnlockNewGuestWindow.h"

#include "core/GuestConfigMgr.h"
#include "core/Names.h"
#include "kit/AudioMgr.h"
#include "kit/Lights.h"
#include "kit/Motions.h"
#include "kit/QuickFingers.h"
#include "state/EvaluationSystemDataHandler.h"
#include "ui/WindowBase.h"

namespace {

class UnlockNewGuestWindow final : public PageBase
{
public:
    // The lookup may give null for an unknown id, which Build deals with.
    explicit UnlockNewGuestWindow(int guestId = 60002) : guest(GuestConfigMgr::instance->GetGuestConfigById(guestId)) {}

private:
    void Build() override
    {
        if (!guest) {
            // Without a config there is nothing to show, and page and hint stay null. No tap is
            // connected in this case.
            CloseWindow();
            return;
        }
        // The guest counts as met as soon as the page is built, not when the player closes it.
        EvaluationSystemDataHandler::instance->Meet(guest->id);
        page = &MakePage(false);
        AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UpgradeBuildingProperty);
        PutRays(*page, {375, 480}, 2.1f);
        PutRibbon(*page, GetText("UI_UnlockNewGuest_Title"), {375, 202});
        PutImage(*page, "shade", {375, 690}, 1.5f);
        Settle(Stand(*page, PictureFor(PathConfig::guestBodyImageLoadPath + guest->skin), {375, 690}, {330, 400}), .2f);

        Node& plate = PutPlate(*page, "row", {85, 760}, {580, 330}).GetNode();
        PutHead(plate, guest->skin, {74, 70});
        PutText(plate, GetText(guest->guestName), {136, 56}, 420, Plain(30, Tone::Heading, Align::Left));
        PutText(plate, GetText(guest->propertyDesc[2]), {136, 92}, 420, Plain(21, Tone::Soft, Align::Left));
        // The age is shown as it stands in the config, the height gets its unit here. The third
        // entry of propertyDesc, used above, is a text key instead.
        const std::string Values[][2] = {{GetText("UI_UnlockNewGuest_Age"), guest->propertyDesc[0]},
                                         {GetText("UI_UnlockNewGuest_Height"), guest->propertyDesc[1] + " cm"}};
        for (int i = 0; i < 2; i++) {
            // The chips start at 30 and 295 and are 255 wide, which leaves 10 between them and 30
            // at either side of the plate.
            Node& chip = PutPlate(plate, "well", {30 + 265 * float(i), 132}, {255, 60}).GetNode();
            PutText(chip, Values[i][0] + "  " + Values[i][1], {127, 30}, 230, Plain(23, Tone::Heading));
        }
        PutText(plate, GetText(guest->introduce), {290, 252}, 520, {.size = 22, .lines = 3});
        hint = &PutPill(*page, GetText("UI_UnlockNewGuest_SayHello"), {375, 1200}, {.size = 24});
        GetNode().Find("veil")->Get<Touchable>()->click.Add(*this, [this] { OnTap(); });
    }

    void OnTap()
    {
        // The flag is set by the first tap, so this holds from the second one on.
        if (isSaying)
            return CloseWindow();
        isSaying = true;
        IgnoreSecondTap();
        hint->Set(GetText("Common_TapToGoOn"));
        Pop(PutSpeech(*page, GetText(guest->unlockWord), {410, 262}, 320, {.name = GetText(guest->guestName)}));
    }

    // Points to the config and is read again at the first tap, so the config has to outlive the
    // window.
    const GuestConfig* guest;
    Node* page = nullptr;
    Caption* hint = nullptr;
    bool isSaying = false;
};

const WindowTemplate<UnlockNewGuestWindow> Template("UnlockNewGuestWindow");

}

void ShowUnlockNewGuest(int guestId) { WindowMgr::instance->Show<UnlockNewGuestWindow>("UnlockNewGuestWindow", guestId); }
