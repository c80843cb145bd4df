#include "themes/HuntAwards.h"

#include "core/ItemConfigMgr.h"
#include "core/LocalizationMgr.h"
#include "core/Names.h"
#include "kit/Lists.h"
#include "kit/Motions.h"
#include "state/FunctionCardDataHandler.h"

std::string PictureOfAward(int itemId)
{
    const ItemConfig* item = ItemConfigMgr::instance->GetItemConfigById(itemId);
    return item ? PictureFor(PathConfig::treasureHuntAwardPath + item->img) : "";
}

TileOptions TileOf(const AwardViewData& award)
{
    std::string picture = PictureOfAward(award.rewardPieceItemId);
    switch (award.awardType) {
    case AwardType::Coin: return {picture, TreasureHuntDataHandler::GetCoins(award.num).GetShowString()};
    case AwardType::Material: return {picture, "×" + std::to_string(award.num), "green"};
    default: break;
    }
    const ItemConfig* item = ItemConfigMgr::instance->GetItemConfigById(award.rewardPieceItemId);
    const FunctionCardDataHandler& cards = *FunctionCardDataHandler::instance;
    int minutes = cards.GetFuncCardEffectiveTime(award.rewardPieceItemId);
    int worth = minutes > 0 ? minutes : cards.GetFuncCardEffectiveMultiple(award.rewardPieceItemId);
    std::string name = item ? GetText(item->name, {std::to_string(worth)}) : "";
    return {picture, name, award.awardType == AwardType::SnowSculpture ? "green" : "gold"};
}

void AddAwardTiles(Node& column, const std::vector<AwardViewData>& awards, float delay)
{
    constexpr int Columns = 4;
    constexpr Vec2 Size{132, 140}, Step{142, 150};
    int rows = (int(awards.size()) + Columns - 1) / Columns;
    Node& block = AddBlock(column, float(rows) * Step.y - 10, "awards");
    for (int i = 0; i < int(awards.size()); i++) {
        int inRow = std::min(Columns, int(awards.size()) - i / Columns * Columns);
        float x = block.size.x / 2 + (float(i % Columns) - float(inRow - 1) / 2) * Step.x;
        const AwardViewData& award = awards[size_t(i)];
        Node& tile = PutTile(block, TileOf(award), {x, Size.y / 2 + float(i / Columns) * Step.y}, Size);
        if (award.awardType == AwardType::FunctionCard)
            tile.GetBelow<Text>()->SetStyle(Plain(18, Tone::Heading, Align::Centre, 2));
        if (award.awardType == AwardType::SnowSculpture && award.num > 1)
            PutCount(tile, "×" + std::to_string(award.num), {Size.x - 18, 14}, "green");
        Pop(tile, delay + .1f * float(i));
    }
}
