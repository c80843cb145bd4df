/*
 * Presents a newly opened zone: its picture and description, the ticket price before and after,
 * and a slot for each building and device it brings. GetNews gathers the things from the configs,
 * and AddSlots fits them into a fixed area. The content is made once in Build and does not change
 * while the page is open.
 */
#include "ui/CongratulateUnlockZoneWindow.h"

#include "core/BuildingConfigMgr.h"
#include "core/DeviceConfigMgr.h"
#include "core/ZoneConfigMgr.h"
#include "engine/Layout.h"
#include "kit/AudioMgr.h"
#include "kit/Lights.h"
#include "kit/Motions.h"
#include "state/GamePlayDataHandler.h"
#include "ui/GoTo.h"
#include "ui/WindowBase.h"

#include <algorithm>

namespace {

// The slots have the room from 780 to 1220, between the ticket plate above and the pill at 1272.
constexpr float SlotsTop = 780, SlotsHeight = 440;

class CongratulateUnlockZoneWindow final : public PageBase
{
public:
    // The zone must have a config, as the result is dereferenced here and kept as a reference.
    explicit CongratulateUnlockZoneWindow(parkObjIdEnum zone = parkObjIdEnum::FoodZone)
        : zone(*ZoneConfigMgr::instance->GetZoneConfigById(zone))
    {
    }

private:
    // The badge is the name of a picture and points to a string literal, so nothing has to own it.
    struct News { std::string picture, name; const char* badge; };

    // Buildings come first, then devices, each in the order of the zone's config. An id without a
    // config is left out, so the result can be shorter than those lists, or empty.
    std::vector<News> GetNews() const
    {
        std::vector<News> news;
        for (parkObjIdEnum id : zone.containBuilding)
            if (auto building = BuildingConfigMgr::instance->GetBuildingConfig(id))
                news.push_back({PictureOfPurchase(id), GetText(building->name), "upgrade"});
        for (parkObjIdEnum id : zone.containDevices)
            if (auto device = DeviceConfigMgr::instance->GetFirstLevelConfigById(id))
                news.push_back({PictureOfPurchase(id), GetText(device->name), "setting"});
        return news;
    }

    void Build() override
    {
        Node& page = MakePage();
        AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UpgradeBuildingProperty);
        PutRays(page, {375, 440}, 2.1f);
        Settle(PutPicture(page, PictureOfPurchase(zone.id), {375, 430}, 290), .2f);
        PutRibbon(page, GetText(zone.name), {375, 202});
        PutText(page, GetText(zone.unlockDesc), {375, 624}, 640, OnColour(25, "ink", Align::Centre, 2));

        BigNumber before, now;
        // Fills both numbers through its parameters: the last price first, then the present one.
        GamePlayDataHandler::instance->GetLastTicketPriceAndCurTicketPrice(before, now);
        Node& ticket = PutPlate(page, "toast", {175, 676}, {400, 76}).GetNode();
        PutText(ticket, GetText("UI_CongratulateUnlockZone_Ticket") + "  " + before.GetShowString()
                    + "  →  <color=#80f66c>" + now.GetShowString() + "</color>",
                {200, 38}, 360, Plain(28, Tone::White));
        AddSlots(page, GetNews());
        PutPill(page, GetText("Common_TapToGoOn"), {375, 1272}, {.size = 24});
    }

    // As large as fits: many things make smaller slots.
    void AddSlots(Node& page, const std::vector<News>& news)
    {
        // Up to six things stand in three columns, more in four, and the rows are rounded up: 7
        // things give (7 + 3) / 4 = 2 rows. No things give 0 rows, and the return below keeps that
        // from being a divisor.
        int columns = news.size() <= 6 ? 3 : 4, rows = (int(news.size()) + columns - 1) / columns;
        if (rows == 0)
            return;
        // Two rows could have (440 - 12) / 2 = 214 each and are held to 200; three get (440 - 24)
        // / 3, about 138. The 12 is the gap between rows given to AddGrid, so the two must change
        // together.
        float height = std::min(200.f, (SlotsHeight - 12 * float(rows - 1)) / float(rows));
        Node& block = Put(page, {375, SlotsTop}, {columns > 3 ? 690.f : 606.f, 0});
        block.pivot.y = 1;
        block.takesTaps = false;
        // Fewer things than columns make a narrower grid: two things get two columns, not three.
        Node& slots = AddGrid(block, std::min(columns, std::max(1, int(news.size()))), {14, 12});
        slots.Get<Layout>()->options.centres = true;
        float delay = .3f;
        for (const News& one : news) {
            Node& slot = AddSlot(slots, {.picture = one.picture, .text = one.name, .height = height}).GetNode();
            PutPicture(slot, one.badge, {24, 22}, 36);
            // The delay grows before it is used, so the slots appear one after another at .35,
            // .40, .45 and so on.
            Pop(slot, delay += .05f);
        }
    }

    const ZoneConfig& zone;
};

const WindowTemplate<CongratulateUnlockZoneWindow> Template("CongratulateUnlockZoneWindow");

}

// The name must be the one given to Template above.
void ShowCongratulateUnlockZone(parkObjIdEnum zone)
{
    WindowMgr::instance->Show<CongratulateUnlockZoneWindow>("CongratulateUnlockZoneWindow", zone);
}
