#include "state/HuntRun.h"

#include "core/EventMgr.h"
#include "core/RandomUtil.h"
#include "state/AnalysisMgr.h"
#include "state/TutorialDataHandler.h"

#include <algorithm>
#include <numeric>

using Clearance = TreasureHuntClearanceRewardTypeEnum;
using Piece = TreasureHuntPieceTypeEnum;
using Reward = TreasureHuntRewardPieceTypeEnum;

namespace {

// No row and no column is all bombs: a line with one cell left keeps it.
std::vector<bool> DrawBombs(int size, int bombs)
{
    std::vector<bool> isBomb(size_t(size * size));
    std::vector<int> free(isBomb.size());
    std::iota(free.begin(), free.end(), 0);
    auto keepLast = [&](int first, int step) {
        std::vector<int> left;
        for (int i = 0; i < size; i++)
            if (int cell = first + i * step; !isBomb[size_t(cell)])
                left.push_back(cell);
        if (left.size() == 1)
            std::erase(free, left[0]);
    };
    for (; bombs > 0 && !free.empty(); bombs--) {
        int cell = RandomUtil::RandomInList(free);
        isBomb[size_t(cell)] = true;
        std::erase(free, cell);
        keepLast(cell % size, size);
        keepLast(cell / size * size, 1);
    }
    return isBomb;
}

}

HuntRun::HuntRun()
    : clearanceRewards(TreasureHuntDataHandler::instance->GenerateClearanceRewardList())
{
    LayOut();
}

int HuntRun::GetLevelNum() const
{
    return int(TreasureHuntConfigMgr::instance->GetAllTreasureHuntLevelConfigs().size());
}

const TreasureHuntLevelConfig& HuntRun::GetConfig() const
{
    return TreasureHuntConfigMgr::instance->GetAllTreasureHuntLevelConfigs().at(size_t(level) - 1);
}

void HuntRun::LayOut()
{
    std::vector<TreasureHuntPieceDto> bombs, others;
    for (TreasureHuntPieceDto& piece : TreasureHuntDataHandler::instance->GeneratePieceList(level))
        (piece.pieceType == Piece::BombPiece ? bombs : others).push_back(piece);
    others = RandomUtil::RandomMoreInList(others, int(others.size()), int(others.size()));

    tiles.clear();
    for (bool isBomb : DrawBombs(GetSize(), int(bombs.size()))) {
        auto& from = isBomb ? bombs : others;
        tiles.push_back({from.back()});
        from.pop_back();
    }
    board.resize(tiles.size());
    std::iota(board.begin(), board.end(), 0);
    steps = 0;
    needStep = GetConfig().stepsToWin;
}

std::vector<HuntRun::Shift> HuntRun::DrawShifts() const
{
    int size = GetSize(), all = GetConfig().movePieceTimes;
    int columns = std::clamp(Random::Range(all - size, size + 1), 0, size);
    std::vector<int> lines(static_cast<size_t>(size));
    std::iota(lines.begin(), lines.end(), 0);

    std::vector<Shift> shifts;
    for (bool isRow : {true, false}) {
        int num = isRow ? all - columns : columns;
        for (int line : RandomUtil::RandomMoreInList(lines, num, num))
            shifts.push_back({isRow, line, RandomUtil::FlipCoin() ? 1 : -1});
    }
    return shifts;
}

void HuntRun::Move(const Shift& shift)
{
    int size = GetSize();
    std::vector<int> old = board;
    for (int i = 0; i < size; i++) {
        int to = (i + shift.way + size) % size;
        auto cell = [&](int place) { return size_t(shift.isRow ? shift.line * size + place : place * size + shift.line); };
        board[cell(to)] = old[cell(i)];
    }
}

std::vector<int> HuntRun::Dig(int number)
{
    Tile& tile = tiles.at(size_t(number));
    if (state != State::Digging || tile.isOpen || steps >= needStep)
        return {};
    steps++;
    tile.isOpen = true;
    std::vector<int> opened{number};
    const TreasureHuntPieceDto& piece = tile.piece;
    if (piece.pieceType == Piece::BombPiece)
        state = State::Buried;
    if (piece.pieceType == Piece::RewardPiece)
        Gain(TypeOf(piece.rewardPieceType), piece.rewardPieceItemNum, piece.rewardPieceItemId);
    if (piece.functionPieceId == TreasureHuntFunctionPieceIdEnum::AddOneStep)
        needStep++;
    if (piece.functionPieceId == TreasureHuntFunctionPieceIdEnum::RemoveOneBomb) {
        std::vector<int> bombs;
        for (int i = 0; i < int(tiles.size()); i++)
            if (const Tile& other = tiles[size_t(i)]; !other.isOpen && other.piece.pieceType == Piece::BombPiece)
                bombs.push_back(i);
        if (!bombs.empty()) {
            opened.push_back(RandomUtil::RandomInList(bombs));
            tiles[size_t(opened[1])].isOpen = true;
        }
    }
    return opened;
}

bool HuntRun::Revive()
{
    if (!CanRevive())
        return false;
    wasRevived = true;
    state = State::Digging;
    return true;
}

// ---- what it brings

AwardType HuntRun::TypeOf(Clearance type)
{
    return type == Clearance::HighStarSnowSculpture ? AwardType::SnowSculpture
           : type == Clearance::FunctionCard        ? AwardType::FunctionCard
                                                    : AwardType::Coin;
}

AwardType HuntRun::TypeOf(Reward type)
{
    return type == Reward::SnowSculpture ? AwardType::SnowSculpture
           : type == Reward::Material    ? AwardType::Material
                                         : AwardType::Coin;
}

void HuntRun::Gain(AwardType type, int num, int itemId)
{
    auto award = std::ranges::find(awards, itemId, &AwardViewData::rewardPieceItemId);
    if (award == awards.end())
        awards.push_back({type, num, itemId});
    else
        award->num += num;
}

int HuntRun::CountOf(AwardType type) const
{
    int count = 0;
    for (const AwardViewData& award : awards)
        count += award.awardType == type ? award.num : 0;
    return count;
}

bool HuntRun::FinishLevel()
{
    if (state != State::Digging || !IsLevelOver() || isWon)
        return false;
    const TreasureHuntClearanceRewardDto& reward = GetClearanceReward();
    Gain(TypeOf(reward.rewardType), reward.itemNum, reward.itemId);
    isWon = level == GetLevelNum();
    if (isWon)
        return false;
    level++;
    LayOut();
    return true;
}

bool HuntRun::Pay()
{
    if (state != State::Digging)
        return false;
    state = State::Over;
    if (isWon)
        EventMgr::treasureHuntFinalWin.Raise();
    std::vector<BigNumItemData> rewards;
    for (const AwardViewData& award : awards) {
        bool isCoin = award.awardType == AwardType::Coin;
        rewards.push_back(isCoin ? BigNumItemData::GetCoin(TreasureHuntDataHandler::GetCoins(award.num))
                                 : BigNumItemData{award.rewardPieceItemId, award.num});
    }
    spill = TreasureHuntDataHandler::instance->RewardTreasure(rewards);
    LogEnd(isWon ? "HuntStageWin" : "HuntStage" + std::to_string(level) + "Leave");
    EventMgr::treasureHuntWin.Raise();
    return true;
}

void HuntRun::GiveUp()
{
    if (state == State::Over)
        return;
    state = State::Over;
    awards.clear();
    LogEnd("HuntStage" + std::to_string(level) + "Lose");
}

void HuntRun::LogEnd(const std::string& result) const
{
    if (TutorialDataHandler::instance->HasTreasureHuntTutorialPass())
        AnalysisMgr::LogEvent("GamePlay_" + result);
}
