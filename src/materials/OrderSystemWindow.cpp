#include "core/GuestConfigMgr.h"
#include "core/ItemConfigMgr.h"
#include "core/MaterialConfigMgr.h"
#include "core/Names.h"
#include "core/RandomUtil.h"
#include "core/ShopConfigMgr.h"
#include "core/WaiterConfigMgr.h"
#include "effects/EffectMgr.h"
#include "engine/Moves.h"
#include "engine/Numbers.h"
#include "materials/MaterialGatherMgr.h"
#include "materials/OrderSystemZone.h"
#include "park/CameraFocusMgr.h"
#include "state/AnalysisMgr.h"
#include "state/ItemDataHandler.h"
#include "state/OrderSystemDataHandler.h"
#include "state/ShopDataHandler.h"
#include "ui/GameUI.h"
#include "ui/Offer.h"
#include "ui/WindowBase.h"

#include <cmath>

namespace {

constexpr Vec2 NoteSize{120, 130}, BoardMiddle{325, 312}, BoardRoom{590, 466};
constexpr Colour Enough = Colour::Hex(0x7ab921), Short = Colour::Hex(0xdb7451);

OrderSystemDataHandler& Orders() { return *OrderSystemDataHandler::instance; }

bool IsAdvert(const Order& order) { return order.orderType == OrderTypeEnum::Ad; }

std::string HeadOf(const Order& order)
{
    if (IsAdvert(order))
        return order.waiterId == 0 ? "waiterBoy" : "waiterGirl";
    return GuestConfigMgr::instance->GetGuestConfigById(order.guestId)->skin;
}

std::string LookOf(const Order& order, bool isChosen)
{
    const char* kind = IsAdvert(order) ? "ad" : Orders().IsAllMaterialEnoughInOrder(order) ? "ready" : "open";
    return std::string("ui/note_") + kind + (isChosen ? "_on" : "");
}

// A note keeps its place for as long as its order hangs there. New ones look for a free one.
Vec2 FindPlace(const Order& order)
{
    if (order.centerPoint != Vec2{})
        return order.centerPoint;
    constexpr int Tries = 1000;
    Vec2 room = (BoardRoom - NoteSize) / 2, place;
    auto covers = [&](const Order& other) {
        Vec2 way = other.centerPoint - place;
        return other.centerPoint != Vec2{} && std::abs(way.x) < NoteSize.x && std::abs(way.y) < NoteSize.y;
    };
    for (int i = 0; i < Tries; i++) {
        place = {Random::Range(-room.x, room.x), Random::Range(-room.y, room.y)};
        if (std::ranges::none_of(Orders().GetCurOrders(), covers))
            break;
    }
    Orders().SetOrderCenterPoint(order.id, place);
    return place;
}

Routine SendCourier(GameUI& ui, bool shows)
{
    if (shows) {
        ui.LockFullScreen();
        co_await CameraFocusMgr::instance->FocusByParkObjId(parkObjIdEnum::BuildingOrder, FocusLevelEnum::DoNotChange);
        ui.UnlockFullScreen();
    }
    Orders().CleanCourier();
    OrderSystemZone::instance->CreateCourierAndZoneState();
    EventMgr::courierStartEvent.Raise();
}

// The board with its notes, and below it what the chosen one asks for and pays.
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
        Refresh();
        for (Signal<>* change : {&EventMgr::rewardOrder, &EventMgr::watchRewardAdTotalNumberTodayArrive})
            change->Add(*this, [this] { Refresh(); });
    }

    void Refresh()
    {
        if (IsClosing())
            return;
        Orders().UpdateAdOrdersProfit();
        for (auto& [id, note] : notes)
            note->Destroy();
        notes.clear();
        std::vector<Order> orders = Orders().GetCurOrders();
        for (const Order& order : orders)
            PutNote(order);
        if (!notes.contains(chosen))
            chosen = GetDefault(orders);
        Choose(chosen);
    }

    static int GetDefault(const std::vector<Order>& orders)
    {
        for (const Order& order : orders)
            if (!IsAdvert(order) && Orders().IsAllMaterialEnoughInOrder(order))
                return order.id;
        return orders.empty() ? -1 : RandomUtil::RandomInList(orders).id;
    }

    void PutNote(const Order& order)
    {
        Vec2 place = FindPlace(order);
        Node& note = Put(*board, BoardMiddle + Vec2{place.x, -place.y}, NoteSize, "note");
        note.Add<Image>(LookOf(order, false));
        PutHead(note, HeadOf(order), {60, 56}, 68, "");
        if (IsAdvert(order)) {
            PutPicture(note, "ad", {60, 101}, 36);
        } else {
            Node& line = Put(note, {60, 102}, {110, 30});
            AddCaption(line, {.text = order.rewardCoinValue.num.GetShowString(), .icon = "coin",
                              .style = Plain(20, Tone::Heading), .iconSize = 26, .gap = 3, .side = 2});
            if (Orders().IsAllMaterialEnoughInOrder(order))
                PutPicture(note, "ok", {104, 22}, 44);
        }
        note.Add<Button>(false).click.Add(*this, [this, id = order.id] { Choose(id); });
        notes[order.id] = &note;
    }

    void Choose(int id)
    {
        chosen = id;
        for (auto& [other, note] : notes) {
            note->Get<Image>()->Set(LookOf(*Orders().GetOrderById(other), other == id));
            ScaleTo(*note, other == id ? 1.1f : 1, .2f, {.ease = Ease::OutBack});
        }
        Empty(*plate);
        if (const Order* order = Orders().GetOrderById(id))
            ShowOrder(*order);
    }

    void ShowOrder(const Order& order)
    {
        float width = plate->size.x;
        PutHead(*plate, HeadOf(order), {62, 58});
        PutAmount(*plate, order.rewardCoinValue.num.GetShowString(), {width - 118, 56}, "coin", 36);
        Vec2 answer{width - 112, 146};
        if (IsAdvert(order)) {
            PutText(*plate, GetText("UI_OrderWindow_WaiterOrder"), {120, 58}, 330,
                Plain(25, Colour::Hex(0xb3664d), Align::Left));
            PutText(*plate, GetText("UI_OrderSystem_AdOrder"), {22, 146}, 400, Plain(22, Tone::Body, Align::Left, 2));
            AnalysisMgr::LogEvent("Ad_WaiterOrderFreeButtonShow");
            AddOffer(PutButton(*plate, {}, answer, 196, 84),
                     {.position = AdBtnPosEnum::GainAdOrderFree, .text = GetText("Common_Free"),
                      .grant = [this, id = order.id] { return Reward(id); }});
            return;
        }
        std::string guest = GetText(GuestConfigMgr::instance->GetGuestConfigById(order.guestId)->guestName);
        bool isVip = ShopDataHandler::instance->IsVipPrivilege();
        PutText(*plate, GetText("UI_OrderWindow_GuestOrder", {guest}), {120, isVip ? 42.f : 58.f}, 330,
            Plain(25, Tone::Heading, Align::Left));
        if (isVip)
            PutPill(*plate, GetVipAddition(), {120, 78}, {.icon = "crown", .align = Align::Left});
        float x = 18;
        for (const BigNumItemData& need : order.needMaterials) {
            PutNeed(need, x);
            x += 136;
        }
        int missing = Orders().GetClosestMaterialIdOfOrderNeed(order);
        ButtonLook go{.text = GetText("UI_OrderSystem_Go"), .tone = "blue"}, deliver{.text = GetText("Common_Deliver")};
        PutButton(*plate, missing > 0 ? go : deliver, answer, 196, 84)
            .click.Add(*plate, [this, missing, id = order.id] { missing > 0 ? GoGathering(missing) : Deliver(id); });
    }

    static std::string GetVipAddition()
    {
        const ShopVipConfig* row =
            ShopConfigMgr::instance->GetShopVipConfigById(ShopVipItemIdEnum::PrivilegeDoubleOrderValue);
        return "+" + NumberText((row ? row->value : 2) * 100) + "%";
    }

    void PutNeed(const BigNumItemData& need, float x)
    {
        Node& well = PutPlate(*plate, "well_dark", {x, 112}, {126, 70}).GetNode();
        BigNumber owned = ItemDataHandler::instance->GetItemNum(need.itemId);
        const ItemConfig* item = ItemConfigMgr::instance->GetItemConfigById(need.itemId);
        AddCaption(well, {.text = owned.GetShowString() + "/" + need.num.GetShowString(),
                          .icon = item ? PictureFor(PathConfig::gatherMaterialImagePath + item->img) : "",
                          .style = Plain(21, owned >= need.num ? Enough : Short), .iconSize = 46, .gap = 3, .side = 6});
    }

    bool Reward(int id)
    {
        AnalysisMgr::LogEvent("Ad_WaiterOrderFreeButtonClicked");
        if (!Orders().TryRewardAdOrder(id))
            return false;
        EffectMgr::instance->PlayFlyCoinToCoinUIEffect(plate->GetWorldPosition());
        return true;
    }

    void Deliver(int id)
    {
        ShowGuestUpgrade(id);
        leaves = false;                                 // the board comes back afterwards
        CloseWindow();
    }

    void GoGathering(int material)
    {
        AnalysisMgr::LogEvent("GamePlay_OrderToMaterial");
        auto zone = MaterialConfigMgr::instance->GetMaterialConfigsById(material)->zoneId;
        MaterialGatherMgr::instance->GetGatherMaterialArchitectureByType(zone)->SelectCameraToTop();
        showsCourier = false;
        CloseWindow();
    }

    void Close() override
    {
        if (leaves && Orders().HaveCourier())
            SendCourier(*GameUI::instance, showsCourier);
        TransOut();
    }

    int chosen;
    bool leaves = true, showsCourier = true;
    Node *board = nullptr, *plate = nullptr;
    std::map<int, Node*> notes;
};

const WindowTemplate<OrderSystemWindow> Template("OrderSystemWindow", -1);

}

void ShowOrderSystem(int orderId)
{
    WindowMgr::instance->Show<OrderSystemWindow>("OrderSystemWindow", orderId);
}
