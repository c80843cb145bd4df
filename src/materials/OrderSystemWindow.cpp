/*
 * Runs the order board: notes pinned to a board, and a plate below with the details and buttons of
 * the chosen one. Refresh rebuilds all notes from OrderSystemDataHandler and ends in Choose, which
 * marks a note and fills the plate through ShowWait or ShowOrder. Signals lead to Refresh, and a
 * clock does so once a second if the look of an order has changed by itself. The buttons deliver,
 * gather, tear off or watch an advert. On closing, a waiting courier is sent off, unless the board
 * is to come back.
 */
#include "core/DateUtil.h"
#include "core/EventMgr.h"
#include "core/GuestConfigMgr.h"
#include "core/MaterialConfigMgr.h"
#include "core/RandomUtil.h"
#include "core/WaiterConfigMgr.h"
#include "effects/EffectMgr.h"
#include "engine/Moves.h"
#include "engine/Numbers.h"
#include "kit/Motions.h"
#include "kit/QuickFingers.h"
#include "materials/MaterialGatherMgr.h"
#include "materials/OrderSystemZone.h"
#include "park/CameraFocusMgr.h"
#include "state/AdDataHandler.h"
#include "state/AnalysisMgr.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/ItemDataHandler.h"
#include "state/OrderSystemDataHandler.h"
#include "state/ShopDataHandler.h"
#include "ui/GameUI.h"
#include "ui/Offer.h"
#include "ui/WindowBase.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace {

constexpr Vec2 NoteSize{120, 130}, BoardMiddle{325, 312}, BoardRoom{590, 466};

OrderSystemDataHandler& Orders() { return *OrderSystemDataHandler::instance; }

bool IsVip() { return ShopDataHandler::instance->IsVipPrivilege(); }
bool IsAdvert(const Order& order) { return order.orderType == OrderTypeEnum::Ad; }
bool IsGone(const Order& order) { return order.orderState == OrderStateEnum::Delete; }
// Type and state are checked first, so the materials are counted only for orders that still hang
// there. An advert order is never ready.
bool IsReady(const Order& order)
{
    return !IsAdvert(order) && !IsGone(order) && Orders().IsAllMaterialEnoughInOrder(order);
}

std::string HeadOf(const Order& order)
{
    if (IsAdvert(order))
        return WaiterConfigMgr::instance->GetWaiterImg(order.waiterId);
    return GuestConfigMgr::instance->GetGuestConfigById(order.guestId)->skin;
}

// The first match decides: a stub stays "gone" whatever it was before. A chosen note that can be
// delivered gives "ui/note_ready_on". GetLooks also uses this name to notice changes.
std::string LookOf(const Order& order, bool isChosen)
{
    const char* kind = IsGone(order) ? "gone" : IsAdvert(order) ? "ad" : IsReady(order) ? "ready" : "open";
    return std::string("ui/note_") + kind + (isChosen ? "_on" : "");
}

// A note keeps its place for as long as its order hangs there. A new one takes a place with room around it, or the roomiest.
Vec2 FindPlace(const Order& order)
{
    // A zero point stands for "no place yet".
    if (order.centerPoint != Vec2{})
        return order.centerPoint;
    constexpr int Tries = 1000;
    constexpr float Apart = 16;                         // the chosen note grows, and its tick reaches over its edge
    // Offsets of a note's middle from the middle of the board that keep it within the edges: (590
    // - 120) / 2 = 235 across and (466 - 130) / 2 = 168 up and down.
    Vec2 room = (BoardRoom - NoteSize) / 2, place;
    // Lower than any gap can be, so the first try always yields a place.
    float widest = -1000;
    for (int i = 0; i < Tries && widest < Apart; i++) {
        Vec2 at{Random::Range(-room.x, room.x), Random::Range(-room.y, room.y)};
        // Starting at the wanted distance caps the gap. On an empty board it stays at 16, and the
        // first try ends the search.
        float gap = Apart;
        // Notes are apart if they clear each other in one direction, so the larger of the two
        // distances counts. At 140 across and 50 up it is max(20, -80) = 20, capped to 16: enough.
        // At 100 across it is max(-20, -80) = -20: they overlap. Orders without a place, such as
        // the new one itself, are passed over.
        for (const Order& other : Orders().GetCurOrders())
            if (Vec2 way = other.centerPoint - at; other.centerPoint != Vec2{})
                gap = std::min(gap, std::max(std::abs(way.x) - NoteSize.x, std::abs(way.y) - NoteSize.y));
        if (gap > widest) {
            widest = gap;
            place = at;
        }
    }
    // Stored with the order, so later redraws find the same place and the next new note keeps
    // clear of it.
    Orders().SetOrderCenterPoint(order.id, place);
    return place;
}

Routine SendCourier(GameUI& ui, bool shows)
{
    // The lock belongs to this block and ends before the courier is created. Without the camera
    // trip the courier starts at once.
    if (shows) {
        Prop lock = ui.LockFullScreen();
        co_await CameraFocusMgr::instance->FocusByParkObjId(parkObjIdEnum::BuildingOrder, FocusLevelEnum::DoNotChange);
    }
    OrderSystemZone::instance->CreateCourierAndZoneState();
    EventMgr::courierStartEvent.Raise();
}

// The board with its notes, and below it what the chosen note asks for and pays. A note that is torn off leaves a stub,
// which shows when the next one comes and can bring a whole new board.
class OrderSystemWindow final : public WindowBase
{
public:
    explicit OrderSystemWindow(int chosen) : chosen(chosen) {}

private:
    void Build() override
    {
        Node& column = MakeFrame({.title = GetText("UI_OrderSystem_Title"), .width = WideWindow});
        board = &AddBlock(column, 572, "board");
        PutImage(*board, "board", {});
        plate = &AddBlock(column, 204, "order");
        plate->Add<Image>("ui/row");
        // Needs board and plate, so it comes after both were added.
        Refresh();
        for (Signal<>* change : {&EventMgr::rewardOrder, &EventMgr::watchRewardAdTotalNumberTodayArrive,
                                 &EveryDayStorageDataHandler::newDay})
            change->Add(*this, [this] { Refresh(); });
        // Orders can change without a signal, for example when a stub's time is over. The whole
        // board is redrawn only if a look differs; the remaining times are written every second.
        Clock::instance->Every(*this, 1, [this] {
            if (GetLooks() != looks)
                Refresh();
            ShowRestTimes();
        });
    }

    static std::map<int, std::string> GetLooks()
    {
        std::map<int, std::string> looks;
        // The looks are taken as if no note were chosen, so choosing one doesn't count as a
        // change. With the id as key, orders that come or go make a difference too.
        for (const Order& order : Orders().GetCurOrders())
            looks[order.id] = LookOf(order, false);
        return looks;
    }

    void Refresh()
    {
        // Signals and the clock can still call this while the window closes.
        if (IsClosing())
            return;
        // Before any note is drawn, since the notes show these amounts.
        Orders().UpdateAdOrdersProfit();
        for (auto& [id, note] : notes)
            note->Destroy();
        notes.clear();
        // The pills sat on the notes just destroyed, so these pointers must go with them.
        restTimes.clear();
        looks = GetLooks();
        // A copy, so storing places doesn't disturb the loop. FindPlace asks the handler again
        // instead of using this copy, and so it sees the places given to earlier notes in the same
        // pass.
        std::vector<Order> orders = Orders().GetCurOrders();
        for (const Order& order : orders)
            PutNote(order);
        // The choice survives a redraw for as long as its order has a note. Otherwise, as with the
        // id -1, a default is picked.
        if (!notes.contains(chosen))
            chosen = GetDefault(orders);
        Choose(chosen);
    }

    static int GetDefault(const std::vector<Order>& orders)
    {
        // An order that can be delivered comes first, then a random one that still hangs, then a
        // random stub. An empty board gives -1.
        if (auto ready = std::ranges::find_if(orders, IsReady); ready != orders.end())
            return ready->id;
        std::vector<Order> open = orders;
        std::erase_if(open, IsGone);
        if (open.empty())
            open = orders;
        return open.empty() ? -1 : RandomUtil::RandomInList(open).id;
    }

    void PutNote(const Order& order)
    {
        Vec2 place = FindPlace(order);
        // Places count upwards and the board counts downwards, hence the minus: a place of {0,
        // 100} ends up at y = 312 - 100 = 212.
        Node& note = Put(*board, BoardMiddle + Vec2{place.x, -place.y}, NoteSize, "note");
        note.Add<Image>(LookOf(order, false));
        note.Add<Button>(false).click.Add(*this, [this, id = order.id] {
            // Set before Refresh, which then keeps the tapped note as the choice. Choose alone is
            // enough only while the notes still match the orders.
            chosen = id;
            GetLooks() == looks ? Choose(id) : Refresh();               // orders may have gone by themselves
        });
        notes[order.id] = &note;
        if (IsGone(order)) {
            // Left empty here; ShowRestTimes fills it at the end of Choose.
            restTimes[order.id] = &PutPill(note, "", {60, 86}, {.icon = "clock"});
            return;
        }
        PutHead(note, HeadOf(order), {60, 49}, 68, "");
        // Without VIP an advert order shows the advert sign in place of its amount. With VIP it
        // goes on to the amount like any other.
        if (IsAdvert(order) && !IsVip()) {
            PutPicture(note, "ad", {60, 101}, 36);
            return;
        }
        Node& line = Put(note, {60, 102}, {116, 30});
        AddCaption(line, {.text = order.rewardCoinValue.num.GetShowString(), .icon = "coin",
                          .style = Plain(20, Tone::Heading), .iconSize = 22, .gap = 3, .side = 9});
        if (IsReady(order))
            PutPicture(note, "ok", {104, 22}, 44);
    }

    void ShowRestTimes()
    {
        // Finds the shortest wait while writing the stubs: with 90 and 40 seconds left, the plate
        // shows 40. The start value never reaches the plate, since its clock is made only when a
        // stub is chosen, and then there is at least one time.
        int next = std::numeric_limits<int>::max();
        for (auto& [id, pill] : restTimes) {
            int left = int(Orders().GetRestTimeWaitForGenerateNewOrderById(id));
            pill->Set(DateUtil::SecToFormatMinStr(left));
            next = std::min(next, left);
        }
        // Empty unless the plate shows the wait for the next order.
        if (nextRestTime)
            nextRestTime->Set(DateUtil::SecToFormatMinStr(next));
    }

    void Choose(int id)
    {
        chosen = id;
        for (auto& [other, note] : notes) {
            // The order is dereferenced without a check, so every note must belong to an order the
            // handler still knows. That is why a tap compares the looks first.
            note->Get<Image>()->Set(LookOf(*Orders().GetOrderById(other), other == id));
            note->name = other == id ? "chosenNote" : "note";
            ScaleTo(*note, other == id ? 1.1f : 1, .2f, {.ease = Ease::OutBack});
        }
        Empty(*plate);
        plate->SetOn(!notes.empty());
        // Emptied so that ShowWait or ShowOrder can name an advert button again. Changing between
        // two advert orders gives the same name, and so no second event.
        std::string before = std::exchange(offer, "");
        // An id without an order, such as -1, leaves the plate empty.
        if (const Order* order = Orders().GetOrderById(id))
            IsGone(*order) ? ShowWait() : ShowOrder(*order);
        if (!offer.empty() && offer != before)          // not again when it is only redrawn
            AnalysisMgr::LogEvent(offer);
        ShowRestTimes();
    }

    void ShowWait()
    {
        float width = plate->size.x;
        // Without the offer, the line with the clock moves from y = 52 down to 100, as no button
        // needs the space below it.
        bool hasOffer = AdDataHandler::CanWatchRewardAdToday() && !Orders().HaveCompleteStateOrderInCurOrders();
        PutText(*plate, GetText("UI_OrderSystem_NextOrder"), {width / 2 - 14, hasOffer ? 52.f : 100.f}, 380,
                Plain(25, Tone::Heading, Align::Right));
        nextRestTime = &PutPill(*plate, "", {width / 2, hasOffer ? 52.f : 100.f},
                                  {.icon = "clock", .size = 24, .align = Align::Left});
        if (!hasOffer)
            return;
        offer = "Ad_OrderSystemRefreshOrderBtnShow";
        std::string text = GetText("UI_OrderWindow_GetOrdersDirectly", {std::to_string(Orders().GetCurMaxOrderNum())});
        AddOffer(PutButton(*plate, {}, {width / 2, 136}, 400, 84),
                 {.position = AdBtnPosEnum::SupplyOrder, .clicked = "Ad_OrderSystemRefreshOrderBtnClicked",
                  .text = text, .grant = [this] { return Renew(); }, .takesCards = false});
    }

    bool Renew()
    {
        IgnoreQuickTaps();
        // Must come before Refresh, which draws whatever orders the handler holds.
        Orders().UpdateAllOrder();
        Refresh();
        // The delay grows before each use, so the notes pop up one after another at 0.06, 0.12,
        // 0.18 seconds and so on.
        for (float delay = 0; auto& [id, note] : notes)
            Pop(*note, delay += .06f);
        return true;
    }

    // The note falls off the board.
    void TearOff(int id)
    {
        // Held separately, because the note leaves the map below but has to live until its fall is
        // over.
        Ref<Node> note = notes.at(id);
        // If the handler refuses, the board stays as it was.
        if (DataHandlerCallResult result = Orders().TryDeleteOrder(id); !result) {
            WindowMgr::instance->ShowToast(result.GetText());
            return;
        }
        IgnoreQuickTaps();                              // the offer of new orders appears under the finger
        // Before Refresh, which destroys every note still in the map and would leave nothing to
        // fall.
        notes.erase(id);
        // The falling note would otherwise catch taps meant for what lies beneath it.
        note->takesTaps = false;
        Refresh();
        // Refresh has just added new notes on top, so the falling one is brought in front of them
        // again.
        note->MoveToFront();
        TurnBy(*note, 24, .5f, {.ease = Ease::InQuad});
        MoveLocalBy(*note, {20, -190}, .5f, {.ease = Ease::InQuad});
        // Starts at 0.3 and takes 0.2 seconds, so it ends together with the fall at 0.5. The node
        // is then destroyed here, as Refresh no longer knows it.
        FadeTo(*note, 0, .2f, {.delay = .3f})->then = [note] { note->Destroy(); };
    }

    void PutTearOff(int id)
    {
        Caption& label = PutLabel(*plate, GetText("UI_OrderSystem_Delete"), {120, 84});
        label.GetNode().pivot.x = 0;
        Button& button = label.GetNode().Add<Button>();
        button.margin = 14;
        button.click.Add(*this, [this, id] { TearOff(id); });
    }

    void ShowOrder(const Order& order)
    {
        float width = plate->size.x;
        // Only an order that can be delivered lacks the button for tearing off. Advert orders are
        // never ready, so they always have it.
        bool hasTearOff = !IsReady(order), isAdvert = IsAdvert(order);
        bool showsVip = !isAdvert && IsVip();
        PutHead(*plate, HeadOf(order), {62, 58});
        // Moves up for VIPs to make room for the pill with their addition.
        PutAmount(*plate, order.rewardCoinValue.num.GetShowString(), {width - 118, showsVip ? 34.f : 56.f}, "coin", 36);
        if (showsVip)
            PutPill(*plate, GetVipAddition(), {width - 112, 76}, {.icon = "crown"});
        std::string guest = GetText(GuestConfigMgr::instance->GetGuestConfigById(order.guestId)->guestName);
        PutText(*plate, isAdvert ? GetText("UI_OrderWindow_WaiterOrder") : GetText("UI_OrderWindow_GuestOrder", {guest}),
                {120, hasTearOff ? 38.f : 58.f}, 330,
                Plain(25, isAdvert ? Colour::Hex(0xb3664d) : Tone::Heading, Align::Left));
        if (hasTearOff)
            PutTearOff(order.id);
        Vec2 answer{width - 112, 146};
        if (isAdvert) {
            PutText(*plate, GetText(IsVip() ? "UI_OrderSystem_VipOrder" : "UI_OrderSystem_AdOrder"), {22, 146}, 400,
                    Plain(22, Tone::Body, Align::Left, 2));
            // Tells Choose which event to log for the button that follows.
            offer = "Ad_WaiterOrderFreeButtonShow";
            AddOffer(PutButton(*plate, {}, answer, 196, 84),
                     {.position = AdBtnPosEnum::GainAdOrderFree, .clicked = "Ad_WaiterOrderFreeButtonClicked",
                      .text = GetText("Common_Free"), .grant = [this, id = order.id] { return Reward(id); }});
            return;
        }
        // Each well is 126 wide and the next starts 136 further on, which leaves a gap of 10: 18,
        // 154, 290.
        float x = 18;
        for (const BigNumItemData& need : order.needMaterials) {
            PutNeed(need, x);
            x += 136;
        }
        // A positive id names a material that is still short, and the button then leads to its
        // zone. Otherwise everything is there, and the same button delivers.
        int missing = Orders().GetClosestMaterialIdOfOrderNeed(order);
        ButtonLook go{.text = GetText("UI_OrderSystem_Go"), .tone = "blue"}, deliver{.text = GetText("Common_Deliver")};
        PutButton(*plate, missing > 0 ? go : deliver, answer, 196, 84)
            .click.Add(*plate, [this, missing, id = order.id] { missing > 0 ? GoGathering(missing) : Deliver(id); });
    }

    static std::string GetVipAddition()
    {
        float times = ShopDataHandler::instance->GetVipTimes(ShopVipItemIdEnum::PrivilegeDoubleOrderValue);
        // The factor includes the normal pay, so 1 is taken off: 1.5 times becomes "+50%".
        return "+" + NumberText((times - 1) * 100) + "%";
    }

    void PutNeed(const BigNumItemData& need, float x)
    {
        Node& well = PutPlate(*plate, "well", {x, 112}, {126, 70}).GetNode();
        BigNumber owned = ItemDataHandler::instance->GetItemNum(need.itemId);
        constexpr int Digits = 2;                       // of numbers from 10,000 on: there is no room for more
        // Having exactly as much as needed counts as enough: 5/5 is shown in the good tone.
        AddCaption(well, {.text = owned.GetShowString(Digits) + "/" + need.num.GetShowString(),
                          .icon = PictureOfItem(need.itemId),
                          .style = Plain(21, owned >= need.num ? Tone::Good : Tone::Lack), .iconSize = 46, .gap = 3, .side = 6});
    }

    bool Reward(int id)
    {
        // False tells the offer that nothing was granted. The board isn't redrawn here; that is
        // left to the signals and the clock.
        if (!Orders().TryRewardAdOrder(id))
            return false;
        IgnoreQuickTaps();                              // the next order's button may lead away from the board
        EffectMgr::instance->PlayFlyManyCoinOrDiamondEffect(Purse::Coins);
        return true;
    }

    void Deliver(int id)
    {
        ShowGuestUpgrade(id);
        // Keeps Close from sending the courier now. GuestUpgradeWindow opens a new board after
        // paying, and the courier goes when that one is left.
        leaves = false;                                 // the board comes back afterwards
        CloseWindow();
    }

    void GoGathering(int material)
    {
        AnalysisMgr::LogEvent("GamePlay_OrderToMaterial");
        auto zone = MaterialConfigMgr::instance->GetMaterialConfigsById(material)->zoneId;
        // Relies on the zone's building being in the park, as the result isn't checked for null.
        MaterialGatherMgr::instance->GetGatherMaterialArchitectureByType(zone)->Visit();
        // The visit has its own view, so the courier sets off without drawing the camera to the
        // order office.
        showsCourier = false;
        CloseWindow();
    }

    void Close() override
    {
        // leaves decides whether the courier goes at all, showsCourier only whether the camera
        // follows. The window itself fades out in every case.
        if (leaves && Orders().HaveCourier())
            SendCourier(*GameUI::instance, showsCourier);
        TransOut();
    }

    int chosen;
    bool leaves = true, showsCourier = true;
    Node *board = nullptr, *plate = nullptr;
    std::map<int, Node*> notes;
    std::map<int, std::string> looks;                   // of the notes
    std::map<int, Caption*> restTimes;                  // on the stubs
    // A Ref rather than a pointer, since emptying the plate removes the pill while ShowRestTimes
    // goes on asking for it every second.
    Ref<Caption> nextRestTime;
    std::string offer;                                  // event to log for the advert button that is shown
};

const WindowTemplate<OrderSystemWindow> Template("OrderSystemWindow", -1);

}

void ShowOrderSystem(int orderId)
{
    // The id is only a wish: if it has no note on the board, Refresh picks a default.
    WindowMgr::instance->Show<OrderSystemWindow>("OrderSystemWindow", orderId);
}
