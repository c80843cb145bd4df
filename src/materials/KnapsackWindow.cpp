/*
 * Shows the player's cards and materials as stacks in a bag, with a second window that explains a
 * card and uses it. A tap on a card's stack opens that second window by item id, while material
 * stacks get no action. Using a card goes through ItemDataHandler, and the bag fills itself again
 * when getFunctionCard is raised. Both windows share areGuestsCalled: using a guest card sets it,
 * and the bag clears it on its way out and sends the camera to the entrance.
 */
#include "core/EventMgr.h"
#include "core/FunctionCardConfigMgr.h"
#include "core/ItemConfigMgr.h"
#include "effects/EffectMgr.h"
#include "park/CameraFocusMgr.h"
#include "state/ItemDataHandler.h"
#include "state/MaterialDataHandler.h"
#include "ui/GameUI.h"
#include "ui/WindowBase.h"

#include <utility>

namespace {

// The name or description of a card, with its number of minutes or guests.
std::string Describe(const std::string& key, const FunctionCardConfig& card, bool isColoured = false)
{
    // Coin cards are described by their time, all other types by their multiple. A coin card with
    // an effectiveTime of 30 puts "30" into the text.
    std::string number =
        std::to_string(card.typeId == FunctionCardTypeId::CoinCard ? card.effectiveTime : card.effectiveMultiple);
    return GetText(key, {isColoured ? Tinted(number, Tone::Lack) : number});
}

Routine WelcomeGuests(GameUI& ui)
{
    const Vec2 Entrance{-10, -30};
    // Held by the routine itself, so the lock lasts while the camera travels. StayUntil is not
    // awaited, so its four seconds don't prolong the lock.
    Prop lock = ui.LockFullScreen();
    co_await CameraFocusMgr::instance->FocusByPos(Entrance, FocusLevelEnum::Level10);
    CameraFocusMgr::instance->StayUntil(Seconds(4));    // the first of them are there
}

bool areGuestsCalled = false;                           // by cards: the camera shows them when the bag is closed

// A card, and the button that uses it. The window stays open while there are more of them.
class KnapsackIntroduceWindow final : public WindowBase
{
public:
    // Both lookups are dereferenced at once, so the id must belong to an item that is also a
    // function card.
    explicit KnapsackIntroduceWindow(int itemId)
        : item(*ItemConfigMgr::instance->GetItemConfigById(itemId))
        , card(*FunctionCardConfigMgr::instance->GetItemConfigById(itemId))
    {
    }

private:
    void Build() override
    {
        Node& column = MakeFrame({.title = Describe(item.name, card)});
        AddStage(column, 250, PictureOfItem(item.id));
        AddPara(column, Describe(item.desc, card, true), 24);
        // Cards that aren't used by hand get no button, and use stays null. That is fine for
        // ShowNumber and Use, which are reached only when the button exists.
        if (!card.isActiveUse)
            return;
        // Use lets coins fly to the coin display for this type, so the top bar is brought up
        // beforehand.
        if (card.typeId == FunctionCardTypeId::CoinCard)
            ShowTopBar();
        // Created with an empty look; ShowNumber gives it its text and count.
        use = AddButtons(column, {{}})[0];
        use->click.Add(*this, [this] { Use(); });
        ShowNumber();
    }

    void ShowNumber()
    {
        BigNumber left = ItemDataHandler::instance->GetItemNum(item.id);
        // A count appears from two cards on: 3 left shows "3", a single card shows none.
        SetLook(*use, {.text = GetText("Common_Use"), .count = left > 1 ? left.GetShowString() : ""});
    }

    void Use()
    {
        // One card is used per tap. If that fails, the window closes without the message of
        // success.
        if (!ItemDataHandler::instance->UseItem({item.id, 1}).result)
            return CloseWindow();
        WindowMgr::instance->ShowToast(GetText("showToast_UseSuccess"));
        if (card.typeId == FunctionCardTypeId::CoinCard)
            EffectMgr::instance->PlayFlyCoinToCoinUIEffect(use->GetNode().GetWorldPosition());
        // Or-ed with the old value, so that using another card later doesn't forget guests who
        // were already called.
        areGuestsCalled = areGuestsCalled || card.typeId == FunctionCardTypeId::GetGuestCard;
        // Asked after the use: with 2 cards the first tap leaves 1 and updates the button, and the
        // second leaves 0 and closes the window.
        if (ItemDataHandler::instance->GetItemNum(item.id) < 1)
            return CloseWindow();
        ShowNumber();
    }

    const ItemConfig& item;
    const FunctionCardConfig& card;
    Button* use = nullptr;
};

const WindowTemplate<KnapsackIntroduceWindow> Introduction("KnapsackIntroduceWindow", ItemId::AdCard);

// The bag: cards first, then materials, in stacks.
class KnapsackWindow final : public WindowBase
{
    void Build() override
    {
        Node& column = MakeFrame({.title = GetText("UI_Knapsack_Title"), .width = WideWindow});
        nothing = &AddEmpty(column, "bag", GetText("UI_Knapsack_Empty"));
        // The list can't exist before its column does, hence the optional that is filled here.
        // Fill needs both the list and the notice for an empty bag.
        list.emplace(AddList(column, {.columns = 4}));
        Fill();
        EventMgr::getFunctionCard.Add(*this, [this](int) { Fill(); });
    }

    static std::vector<BigNumItemData> GetCards()
    {
        std::vector<BigNumItemData> cards;
        // Cards keep the order of the config, and those the player has none of are left out.
        for (const FunctionCardConfig& card : FunctionCardConfigMgr::instance->GetAllFunctionCardConfigs())
            if (BigNumber num = ItemDataHandler::instance->GetItemNum(card.itemId); num > 0)
                cards.push_back({card.itemId, num});
        return cards;
    }

    void Fill()
    {
        std::vector<BigNumItemData> cards = GetCards(), materials = MaterialDataHandler::instance->GetAllOwnMaterial();
        nothing->SetOn(cards.empty() && materials.empty());
        // Exactly one of the two is visible: the notice or the list.
        list->block.SetOn(!nothing->IsOn());
        // Fill runs again while the window is open, so the old stacks must go first or they would
        // appear twice.
        Empty(list->content);
        for (const BigNumItemData& owned : cards) {
            const FunctionCardConfig& card = *FunctionCardConfigMgr::instance->GetItemConfigById(owned.itemId);
            // One kind of card can give several stacks, and each of them gets its own pill and
            // tap.
            for (Button* stack : AddStacks(list->content, PictureOfItem(owned.itemId), owned.num.GetIntValue()))
                ShowCard(*stack, card);
        }
        for (const BigNumItemData& material : materials)
            AddStacks(list->content, PictureOfItem(material.itemId), material.num.GetIntValue());
    }

    void RemoveEvent() override
    {
        // Reads and clears the flag in one step, so the next closing of the bag doesn't move the
        // camera again.
        if (std::exchange(areGuestsCalled, false))
            WelcomeGuests(*GameUI::instance);
    }

    void ShowCard(Button& stack, const FunctionCardConfig& card)
    {
        Node& slot = stack.GetNode();
        slot.Get<Image>()->Set("ui/tile_gold");
        // A time of 0 or more wins over the multiple, so a card without a time needs a negative
        // one. With a time of -1, a multiple of 5 gives "+5", and a multiple of 1 gives no pill.
        std::string worth = card.effectiveTime >= 0     ? GetText("Unit_MinNoAdd", {std::to_string(card.effectiveTime)})
                            : card.effectiveMultiple > 1 ? "+" + std::to_string(card.effectiveMultiple)
                                                         : "";
        if (!worth.empty())
            PutPill(slot, worth, {slot.size.x / 2, 20}, {.size = 18});
        stack.click.Add(*this, [id = card.itemId] {
            WindowMgr::instance->Show<KnapsackIntroduceWindow>("KnapsackIntroduceWindow", id);
        });
    }

    std::optional<List> list;
    Node* nothing = nullptr;                            // shown instead of the list when the bag is empty
};

const WindowTemplate<KnapsackWindow> Template("KnapsackWindow");

}
