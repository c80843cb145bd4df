/*
 * Builds a window that previews the finds of a hunt and offers one way to start it. ShowStart()
 * chooses among a free start, a card and an advert, and puts a single button into the start block.
 * It runs again when a card arrives, when a new day begins, or when the tick of ShowRecovery()
 * sees another number of free starts. Each paid way ends in Go(), which opens the hunt and closes
 * this window.
 */
#include "core/DateUtil.h"
#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "kit/Motions.h"
#include "state/AdDataHandler.h"
#include "state/AnalysisMgr.h"
#include "state/DayCounter.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/ItemDataHandler.h"
#include "state/TreasureHuntDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "state/ZoneDataHandler.h"
#include "themes/HuntWindows.h"
#include "ui/Offer.h"
#include "ui/WindowBase.h"

namespace {

struct Preview
{
    const char *name, *picture, *tone, *title, *text;
    bool needsGarden = false;
};
const Preview Previews[] = {
    {"snowSculptureBtn", "park/53101", "green", "Common_SnowSculpture", "UI_TreasureHunt_Go_SnowSculptureDesc", true},
    {"funcCardBtn", "items/coin_card", "gold", "Common_FunctionCard", "UI_TreasureHunt_Go_FunctionCardDesc"},
    {"materialBtn", "items/logs", "green", "Common_Material", "UI_TreasureHunt_Go_MaterialDesc"},
    {"coinBtn", "coin", "gold", "Common_Coin", "UI_TreasureHunt_Go_CoinDesc"}};

// Says what a hunt may bring, and starts one: free, with a card, or for an advert, in this order.
class GoTreasureHuntWindow final : public WindowBase
{
    void Build() override
    {
        if (TutorialDataHandler::instance->HasTreasureHuntTutorialPass())
            AnalysisMgr::LogEventOnceADay("GamePlay_OpenHuntWindow");
        Node& column = MakeFrame({.title = GetText("UI_GoTreasureHunt_Title"), .width = WideWindow});
        ShowScene(AddStage(column, 290, "", {.rays = false}));
        AddHeading(column, GetText("UI_GoTreasureHunt_CanFind"));
        AddPreviews(column);
        recovery = &AddPill(column, "");
        start = &AddBlock(column, 96, "start");
        // Comes after both nodes above, because it fills the start block and, through
        // ShowRecovery(), the pill.
        ShowStart();
        Clock::instance->Every(*this, 1, [this] { ShowRecovery(); });
        EventMgr::getFunctionCard.Add(*this, [this](int card) {
            if (card == ItemId::HuntCard && ItemDataHandler::instance->GetItemNum(card) >= 1)      // otherwise it was just used
                ShowStart(true);
        });
        EveryDayStorageDataHandler::newDay.Add(*this, [this] { ShowStart(); });
    }

    // The mascot behind the ice, and what glitters in it
    static void ShowScene(Node& place)
    {
        Settle(Stand(place, "guest/mascot", {0, -22}, {260, 214}), .2f);
        const char* const Ice[] = {"tile_hunt_ice", "tile_hunt_up", "tile_hunt_ice", "tile_hunt_coin", "tile_hunt_ice"};
        // Runs in step with Ice: entry 1 lies in tile 1 and entry 3 in tile 3, the others stay
        // bare.
        const char* const Found[] = {"", "items/amethyst", "", "coin", ""};
        for (int i = 0; i < 5; i++) {
            Node& tile = PutPlate(place, Ice[i], {-240 + 98 * float(i), -68}, {90, 90}).GetNode();
            if (*Found[i])
                Bob(PutPicture(tile, Found[i], {45, 41}, 62), .4f * float(i));
        }
    }

    void AddPreviews(Node& column)
    {
        Node& row = AddBlock(column, 150, "previews");
        bool hasGarden = ZoneDataHandler::instance->IsZoneUnlock(parkObjIdEnum::SnowSculptureZone);
        for (const Preview& preview : Previews) {
            // The index comes from the place in the table, so the loop must take its entries by
            // reference. Indexes 0 to 3 give -240, -80, 80 and 240 from the middle; the 1.5 holds
            // for four tiles only.
            float x = row.size.x / 2 + (float(&preview - Previews) - 1.5f) * 160;
            bool isLocked = preview.needsGarden && !hasGarden;
            std::string picture = preview.picture + std::string(isLocked ? "~flat" : "");
            TileOptions look{picture, GetText(preview.title), isLocked ? "grey" : preview.tone};
            Node& tile = PutTile(row, look, {x, 75}, {148, 150});
            tile.name = preview.name;
            if (isLocked) {
                // Looks the picture up by the name given to the tile, with "~flat" included, so
                // both must use the same string.
                tile.FindBelow(picture)->Get<Image>()->colour = Tone::Locked;
                PutPicture(tile, "lock", {124, 26}, 44);
            }
            // The table is static and the tile belongs to this window, so both references outlast
            // the handler.
            tile.Add<Button>().click.Add(*this, [this, &preview, &tile, isLocked] {
                if (isLocked)
                    WindowMgr::instance->ShowToast(GetText("UI_TreasureHunt_Go_SnowSculptureDesc_Unlock"));
                else
                    ShowBubble(tile, preview);
            });
        }
    }

    void ShowBubble(const Node& tile, const Preview& preview)
    {
        Node& bubble = GetNode().AddChild("bubble");
        bubble.size = {640, 170};                       // covers the whole heading
        bubble.pivot.y = 0;
        bubble.Add<Image>("ui/speech_plain");
        // Taken from the tile for the height only. The next line moves the bubble back to the
        // middle, since at 640 wide it would stick out beside the outer tiles.
        bubble.SetWorldPosition(tile.ToWorld({0, tile.size.y / 2 + 6}));
        bubble.position.x = 0;
        PutText(bubble, GetText(preview.title), {320, 38}, 580, Plain(25, Tone::Heading));
        PutText(bubble, GetText(preview.text), {320, 104}, 580, Plain(22, Tone::Body, Align::Centre, 3));
        PopUntilTap(bubble);
    }

    // ---- starting

    // A card that has just come is offered before a free start, to show what it is good for.
    void ShowStart(bool hasNewCard = false)
    {
        // Rebuilding would destroy the button that the lesson points at, so during the lesson it
        // is made once and then left alone.
        bool isPointedAt = FreeHunt::isOn && start->Find("freeBtn");        // the lesson needs the button
        if (isPointedAt || IsClosing())
            return;
        Empty(*start);
        // Remembers the number that the button shows, so that the call of ShowRecovery() at the
        // end sees no change and does not come back here.
        int free = shownFree = hunts.GetFreeStarts().remaining;
        BigNumber cards = ItemDataHandler::instance->GetItemNum(ItemId::HuntCard);
        // Both limits must leave room: the one for starting hunts by advert and the one for
        // adverts of the whole day.
        bool canWatch =
            !EveryDayStorageKey::treasureHuntStartAdTimes.IsUsedUp() && AdDataHandler::CanWatchRewardAdToday();
        constexpr int Most = GameConfig::treasureHuntFreeStartTimesUpperLimit;
        std::string left = " (" + std::to_string(free) + "/" + std::to_string(Most) + ")";
        if (FreeHunt::isOn) {
            // In the lesson the button takes neither a free start nor a card, and only closes the
            // window.
            AddStart("freeBtn", {.text = GetText("UI_TreasureHunt_Go_Go"), .breathes = true}).click
                .Add(*this, [this] { CloseWindow(); });
        } else if (free >= 1 && !hasNewCard) {
            AddStart("goBtn", {.text = GetText("UI_TreasureHunt_Go_Go") + left, .breathes = true}).click
                .Add(*this, [this] { Go(hunts.TryUseFreeStartOneTime()); });
        } else if (cards >= 1) {
            // With one free start left and a new card this button wins, but only until the next
            // call without hasNewCard, which offers the free start again.
            AddStart("funcGoBtn", {.text = GetText("UI_GoTreasureHunt_Card"), .tone = "yellow", .icon = "items/hunt_card",
                                   .count = cards.GetShowString()}).click
                .Add(*this, [this] { Go(hunts.TryUseTreasureHuntCard()); });
        } else if (canWatch || AdButtonFunction::IsHaveAdFuncCard()) {
            // Also reached when no advert can be watched but an advert card is there; needsCard is
            // then true. The event is logged each time the button is built, not once for each
            // window.
            AnalysisMgr::LogEvent("Ad_HuntGoButtonShow");
            AddOffer(AddStart("adBtn", OfferLook("")),
                     {.position = AdBtnPosEnum::GoTreasureHunt, .clicked = "Ad_HuntGoButtonClicked",
                      .text = GetText("UI_GoTreasureHunt_Ad"), .grant = [this] { return GoForAdvert(); },
                      .count = [] { EveryDayStorageKey::treasureHuntStartAdTimes.Add(); },
                      .needsCard = !canWatch});
        } else {
            AddStart("unGoBtn", {.text = GetText("UI_GoTreasureHunt_None"), .tone = "grey"}).click
                .Add(*this, [] { WindowMgr::instance->ShowToast(GetText("showToast_NoTimes")); });
        }
        ShowRecovery();
    }

    Button& AddStart(const char* name, const ButtonLook& look)
    {
        Button& button = PutButton(*start, look, start->size / 2, 400, 96);
        // The lesson's check in ShowStart() finds its button by this name.
        button.GetNode().name = name;
        return button;
    }

    bool GoForAdvert()
    {
        // The advert may end when the window is already on its way out. False then reports that
        // nothing was granted.
        if (IsClosing())
            return false;
        // Neither a free start nor a card is used up here, so the start is counted by hand and
        // Go() gets a ready success.
        hunts.CountStart();
        Go(DataHandlerCallResult::GetSucc());
        return true;
    }

    void Go(const DataHandlerCallResult& paid)
    {
        // The start may be gone since the button was drawn. The window then stays open and no hunt
        // begins.
        if (!paid) {
            WindowMgr::instance->ShowToast(GetText("showToast_NoTimes"));
            return;
        }
        WindowMgr::instance->ShowAsync("TreasureHuntWindow");
        CloseWindow();
        GetFrame().body.SetOn(false);                   // otherwise it would shine through the cave for a moment
    }

    void ShowRecovery()
    {
        int before = shownFree;
        TreasureHuntDataHandler::FreeStarts free = hunts.GetFreeStarts();
        shownFree = free.remaining;
        // Switches the parent, so that the whole pill disappears with its caption when nothing is
        // left to recover.
        recovery->GetNode().GetParent()->SetOn(free.secToRecover > 0);
        if (free.secToRecover > 0)
            recovery->Set(GetText("UI_TreasureHunt_Go_Recover", {DateUtil::SecToFormatMinStr(int(free.secToRecover))}));
        // Below zero no number has been shown yet. When a start recovers, say from 0 to 1, the
        // advert or card button gives way to the free one.
        if (before >= 0 && before != shownFree)
            ShowStart();
    }

    // Bound when the window is made, so the handler has to exist before that.
    TreasureHuntDataHandler& hunts = *TreasureHuntDataHandler::instance;
    Caption* recovery = nullptr;
    Node* start = nullptr;
    int shownFree = -1;
};

// The class is local to this file, so other code reaches the window by this name, as Go() does
// with the hunt itself.
const WindowTemplate<GoTreasureHuntWindow> Template("GoTreasureHuntWindow");

}
