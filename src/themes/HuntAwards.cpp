/*
 * Turns the finds of a hunt into tiles. TileOf chooses picture, label and colour for one award,
 * and AddAwardTiles uses it for a whole list. TreasureHuntAwardList keeps one slot for each kind
 * and stores no counts itself: Refresh finds or creates the slot and redraws it from the run. A
 * tap on a slot goes to ShowMore, which lists the single finds in a bubble.
 */
#include "themes/HuntAwards.h"

#include "core/ItemConfigMgr.h"
#include "core/LocalizationMgr.h"
#include "kit/Lists.h"
#include "kit/Motions.h"
#include "state/FunctionCardDataHandler.h"

#include <algorithm>
#include <iterator>

TileOptions TileOf(const AwardViewData& award)
{
    std::string picture = PictureOfItem(award.rewardPieceItemId);
    switch (award.awardType) {
    case AwardType::Coin: return {picture, HuntRun::GetCoins(award).GetShowString()};
    case AwardType::Material: return {picture, "×" + std::to_string(award.num), "green"};
    default: break;
    }
    const ItemConfig* item = ItemConfigMgr::instance->GetItemConfigById(award.rewardPieceItemId);
    const FunctionCardDataHandler& cards = *FunctionCardDataHandler::instance;
    int minutes = cards.GetFuncCardEffectiveTime(award.rewardPieceItemId);
    // A card is described by its minutes if it has some, otherwise by its multiple: 30 minutes put
    // "30" into the name, 0 minutes and a multiple of 2 put "2" there.
    int worth = minutes > 0 ? minutes : cards.GetFuncCardEffectiveMultiple(award.rewardPieceItemId);
    std::string name = item ? GetText(item->name, {std::to_string(worth)}) : "";
    return {picture, name, award.awardType == AwardType::SnowSculpture ? "green" : "gold"};
}

void AddAwardTiles(Node& column, const std::vector<AwardViewData>& awards, float delay)
{
    std::vector<TileOptions> looks;
    std::ranges::transform(awards, std::back_inserter(looks), TileOf);
    std::vector<Node*> tiles = AddTiles(column, looks, delay);
    // Relies on AddTiles returning one node for each look in the same order, so that tiles[i]
    // shows awards[i].
    for (size_t i = 0; i < awards.size(); i++) {
        bool hasName = awards[i].awardType == AwardType::FunctionCard || awards[i].awardType == AwardType::SnowSculpture;
        if (hasName)
            tiles[i]->GetBelow<Text>()->SetStyle(Plain(18, Tone::Heading, Align::Centre, 2));
        if (awards[i].awardType == AwardType::SnowSculpture && awards[i].num > 1)
            PutCount(*tiles[i], "×" + std::to_string(awards[i].num), {tiles[i]->size.x - 18, 14}, "green");
    }
}

// ---- the list on its page

namespace {

constexpr int Places = 4;
constexpr Vec2 TileSize{124, 126};

Vec2 PlaceOf(int place) { return {208 + 134 * float(place), 76}; }

}

void TreasureHuntAwardList::Woken()
{
    for (int i = 0; i < Places; i++)
        PutPlate(GetNode(), "tile_grey", PlaceOf(i) - TileSize / 2, TileSize).colour.a = .25f;
}

Node& TreasureHuntAwardList::GetSlot(AwardType type)
{
    auto slot = std::ranges::find(slots, type, &Slot::type);
    if (slot != slots.end())
        return *slot->node;
    // The new slot takes the next free place, so the size must be read before the push below. The
    // slot stays hidden until Refresh has something to put into it.
    Node& node = Put(GetNode(), PlaceOf(int(slots.size())), TileSize, "slot");
    slots.push_back({type, &node});
    node.SetOn(false);
    node.Add<Button>().click.Add(*this, [this, type, &node] { ShowMore(type, node); });
    return node;
}

void TreasureHuntAwardList::Refresh(AwardType type)
{
    Node& node = GetSlot(type);
    auto first = std::ranges::find(run.GetAwards(), type, &AwardViewData::awardType);
    if (first == run.GetAwards().end())
        return;
    TileOptions look = TileOf({type, run.CountOf(type), first->rewardPieceItemId});
    // The tile stands for the whole kind, so the label of the first find gives way to the count.
    // Coins keep the amount that TileOf made.
    if (type != AwardType::Coin)
        look.text = std::to_string(run.CountOf(type));
    Empty(node);
    PutTile(node, look, TileSize / 2, TileSize);
    // Asked before the node is switched on, so a kind pops up when it first appears and later
    // counts change quietly.
    if (!node.IsOn())
        Pop(node);
    node.SetOn(true);
}

void TreasureHuntAwardList::ShowMore(AwardType type, const Node& slot)
{
    std::vector<AwardViewData> awards;
    for (const AwardViewData& award : run.GetAwards())
        if (award.awardType == type && type != AwardType::Coin)
            awards.push_back(award);
    // Coins end here too, as the loop skips them. Going on with no awards would make columns 0 and
    // divide by it below.
    if (awards.empty())
        return;
    // Six finds give 4 columns and (6 + 3) / 4 = 2 rows, and so a bubble of 598 by 326.
    int columns = std::min(4, int(awards.size())), rows = (int(awards.size()) + columns - 1) / columns;
    Vec2 size{142 * float(columns) + 30, 150 * float(rows) + 26};
    // Keeps the bubble within 0 to 702: one 598 wide may have its centre from 299 to 403, so over
    // a slot at 208 it moves to 299. Four columns are the widest case, so the lower bound stays
    // below the upper one.
    float x = std::clamp(slot.position.x, size.x / 2, 702 - size.x / 2);
    Node& bubble = Put(GetNode(), {x, -size.y / 2 - 14}, size, "bubble");
    bubble.Add<Image>("ui/row");
    AddAwardTiles(Put(bubble, {size.x / 2, size.y / 2 + 3}, {size.x, size.y - 26}), awards, .1f);
    PopUntilTap(bubble);
}
