/*
 * Offers to restore the mascot, by an advert or, as long as the newcomer's tutorial has not been
 * passed, for free. Build lays out the picture, the explanation and a pill with the recovery time,
 * and then adds either the free nap or the advert block, which is renewed when a new day begins.
 * Both lead to Rest, which raises watchAdToRecoverMascot and closes the window. The recovery
 * itself is left to the listeners of that event.
 */
#include "core/DeviceConfigMgr.h"
#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "engine/Figure.h"
#include "engine/Numbers.h"
#include "park/DeviceMascot.h"
#include "state/AnalysisMgr.h"
#include "state/DayCounter.h"
#include "state/DeviceDataHandler.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/GamePropertyMgr.h"
#include "state/MascotDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "ui/Offer.h"
#include "ui/WindowBase.h"

namespace {

// The mascot is tired of waving. An advert gives it new strength at once.
class DeviceMascotHandFlushWindow final : public WindowBase
{
    void Build() override
    {
        AnalysisMgr::LogEvent("Ad_MascotAdButtonShow");
        Node& column = MakeFrame({.title = GetText("UI_DeviceMascotHandFlush_Title")});
        Node& place = AddStage(column, 270);
        const DeviceConfig* mascot = DeviceDataHandler::instance->GetConfigByDeviceId(parkObjIdEnum::Mascot);
        PutActor(place, "mascot", mascot->imgInScene[0], "3", 125);
        AddPara(column, GetDesc(), 24, Tone::Ink);
        // The first number is in minutes: seconds for one click, times the clicks, divided by 60.
        // With 30 seconds and 10 clicks the text would say 5. Dividing by 60.f keeps fractions of
        // a minute.
        AddPara(column, GetText("UI_Mascot_RecoverRate",
                                {NumberText(GameConfig::mascotClickCdSec * GameConfig::mascotNodeLength / 60.f),
                                 std::to_string(GameConfig::mascotNodeLength)}));
        ShowTime(AddPill(column, ""));
        if (IsFree())
            AddNap(column);                             // stays when a new day begins: a lesson points at it
        else
            AddChanging(column, {&EveryDayStorageDataHandler::newDay}, [this](Node& column) { AddAnswer(column); });
        ShowVipBanner([this] { CloseWindow(); });
    }

    // The very first time, the mascot only needs a nap, which is free.
    static bool IsFree() { return !TutorialDataHandler::instance->CheckHasNewerTutorialPass(); }

    // Compares the mascot's highest click count with a configured floor. With 10 against a floor
    // of 20, the free text names 20, the larger one, and the advert text is the variant that names
    // 20 as well. With 30, or with equal numbers, the advert text does without a number.
    static std::string GetDesc()
    {
        int most = GamePropertyMgr::instance->TryGetPropertyValue(
            parkObjIdEnum::Mascot, PropertyIdEnum::MascotMaxClickCount, 10);
        int least = GameConfig::mascotProtectedAdRecoverClickTime;
        if (IsFree())
            return GetText("UI_Mascot_DescFree", {std::to_string(std::max(most, least))});
        return most < least ? GetText("UI_Mascot_Desc2", {std::to_string(least)}) : GetText("UI_Mascot_Desc");
    }

    // The signal tells only of later changes, and the pill comes with an empty text, so the time
    // is also set once by hand. The mascot must exist in the park by then.
    void ShowTime(Caption& pill)
    {
        auto show = [&pill] { pill.Set(DeviceMascot::instance->GetRecoverTime()); };
        DeviceMascot::instance->recoverTimeChange.Add(pill, show);
        show();
    }

    void AddNap(Node& column)
    {
        Button& free = *AddButtons(column, {{.text = GetText("UI_DeviceMascotHandFlush_Free")}})[0];
        free.GetNode().name = "free";
        free.click.Add(*this, [this] { Rest(); });
    }

    // Runs again on every new day through AddChanging, so everything that depends on the day's
    // counts has to be added here, to the column passed in, and not in Build.
    void AddAnswer(Node& column)
    {
        // The button is kept in grey when no advert is possible, and a tap on it explains why.
        if (!AdButtonFunction::IsPossible()) {
            AddButtons(column, {{.text = GetText("Common_NotYet"), .tone = "grey"}})[0]->click.Add(*this, [] {
                WindowMgr::instance->ShowToast(GetText("showToast_NoTotalAdTimesToday"));
            });
            return;
        }
        AddPara(column, GetText("UI_DeviceMascotHandFlush_TimesLeft",
                                {std::to_string(MascotDataHandler::instance->GetRemainWatchAdTime()),
                                 std::to_string(GameConfig::mascotEveryDayWatchAdTime)}), 20, Tone::Soft);
        Button& rest = *AddButtons(column, {OfferLook("")})[0];
        // The count takes one from the chances left today. At zero the offer does not vanish:
        // needsCard is set instead, and the line above shows that none are left.
        AddOffer(rest, {.position = AdBtnPosEnum::Mascot, .clicked = "Ad_MascotAdButtonClicked",
                        .text = GetText("UI_DeviceMascotHandFlush_Rest"),
                        .grant = [this] { return Rest(); },
                        .count = [] { EveryDayStorageKey::mascotRemainWatchAdTime.Add(-1); },
                        .needsCard = !MascotDataHandler::instance->HasRemainChanceToWatchAdRecover()});
    }

    // The result is there for the offer's grant, which wants to know if it worked. Nothing in here
    // reports a failure, so it is true every time.
    bool Rest()
    {
        EventMgr::watchAdToRecoverMascot.Raise();
        CloseWindow();
        return true;
    }
};

const WindowTemplate<DeviceMascotHandFlushWindow> Template("DeviceMascotHandFlushWindow");

}
