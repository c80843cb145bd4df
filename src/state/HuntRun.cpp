/*
 * Plays a treasure hunt as a small state machine over one HuntStorageModel. The constructor takes
 * up or creates the hunt, LayOut fills a level's board, Dig opens tiles until the steps are used
 * up or a bomb changes Digging to Buried, and FinishLevel moves on to the next level. Revive leads
 * back to Digging, while Pay and GiveUp end in Over. board maps each cell to a tile number and
 * tiles holds the piece under each number, so a shift reorders board alone.
 */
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

// Bombs never fill a whole row or column: the last free cell of a line stays free.
std::vector<bool> DrawBombs(int size, int bombs)
{
    std::vector<bool> isBomb(size_t(size * size));
    // The cells where a bomb may still go. A cell leaves the list when it gets a bomb or becomes
    // the last one without a bomb in its row or column.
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
        // On a board of 4, cell 6 lies in column 2, which starts at cell 2 and goes on in steps of
        // 4, and in row 1, which starts at cell 4 and goes on in steps of 1.
        keepLast(cell % size, size);
        keepLast(cell / size * size, 1);
    }
    return isBomb;
}

}

HuntRun::HuntRun(Life life)
    : life(life)
{
    if (life == Kept)
        hunt = TreasureHuntDataHandler::instance->GetOpenHunt().value_or(HuntStorageModel());
    if (int(hunt.clearanceRewards.size()) < GetLevelNum())              // a new hunt, or one of a version with fewer levels
        hunt.clearanceRewards = TreasureHuntDataHandler::instance->GenerateClearanceRewardList();
    // This has to come before FitsTables, because GetConfig looks up the level with at() and would
    // throw for one outside the table. With 5 levels, a saved 7 becomes 5.
    hunt.level = std::clamp(hunt.level, 1, GetLevelNum());
    if (!FitsTables())
        LayOut();
    Keep();
}

int HuntRun::GetLevelNum() const
{
    return int(TreasureHuntConfigMgr::instance->GetAllTreasureHuntLevelConfigs().size());
}

const TreasureHuntLevelConfig& HuntRun::GetConfig() const
{
    return TreasureHuntConfigMgr::instance->GetAllTreasureHuntLevelConfigs().at(size_t(hunt.level) - 1);
}

// A hunt of another version may have another board.
bool HuntRun::FitsTables() const
{
    // The board must hold each number from 0 to size * size - 1 exactly once. Sorting a copy shows
    // missing, doubled and foreign numbers in one comparison: 0, 1, 1, 3 fails on a board of 2. An
    // empty board fails too, so the constructor lays it out.
    std::vector<int> cells = hunt.board;
    std::ranges::sort(cells);
    std::vector<int> all(size_t(GetSize() * GetSize()));
    std::iota(all.begin(), all.end(), 0);
    return cells == all && hunt.tiles.size() == all.size();
}

void HuntRun::Keep() const
{
    // An ended hunt is handed over as nullopt instead of its record. A run that is OnlyNow hands
    // over nothing here.
    if (life == Kept)
        TreasureHuntDataHandler::instance->KeepOpenHunt(IsOver() ? std::nullopt : std::optional(hunt));
}

void HuntRun::LayOut()
{
    // Bombs are kept apart because DrawBombs decides their cells; the other pieces fill the rest
    // in drawn order.
    std::vector<TreasureHuntPieceDto> bombs, others;
    for (TreasureHuntPieceDto& piece : TreasureHuntDataHandler::instance->GeneratePieceList(hunt.level))
        (piece.pieceType == Piece::BombPiece ? bombs : others).push_back(piece);
    others = RandomUtil::RandomMoreInList(others, int(others.size()), int(others.size()));

    hunt.tiles.clear();
    for (bool isBomb : DrawBombs(GetSize(), int(bombs.size()))) {
        auto& from = isBomb ? bombs : others;
        // Each tile uses up one piece, so the generated pieces must match the board: 4 by 4 with 3
        // bombs needs 13 others.
        hunt.tiles.push_back({from.back()});
        from.pop_back();
    }
    hunt.board.resize(hunt.tiles.size());
    std::iota(hunt.board.begin(), hunt.board.end(), 0);
    hunt.steps = 0;
    hunt.needStep = GetConfig().stepsToWin;
}

std::vector<HuntRun::Shift> HuntRun::DrawShifts() const
{
    int size = GetSize(), all = GetConfig().movePieceTimes;
    // There are only size rows to shift, so the columns take at least what exceeds that: of 6
    // shifts on a board of 4, at least 2 go to columns and at most 4 to rows.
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
    // Tiles are read from a copy, since the loop overwrites cells that it has yet to read.
    std::vector<int> old = hunt.board;
    for (int i = 0; i < size; i++) {
        // Adding size keeps the remainder from going negative: on a board of 4, place 0 with way
        // -1 goes to 3, and place 3 with way 1 goes to 0.
        int to = (i + shift.way + size) % size;
        auto cell = [&](int place) { return size_t(shift.isRow ? shift.line * size + place : place * size + shift.line); };
        hunt.board[cell(to)] = old[cell(i)];
    }
}

std::vector<int> HuntRun::Dig(int number)
{
    HuntTile& tile = hunt.tiles.at(size_t(number));
    // A refused dig costs no step and saves nothing.
    if (hunt.state != HuntState::Digging || tile.isOpen || hunt.steps >= hunt.needStep)
        return {};
    hunt.steps++;
    tile.isOpen = true;
    std::vector<int> opened{number};
    const TreasureHuntPieceDto& piece = tile.piece;
    if (piece.pieceType == Piece::BombPiece)
        hunt.state = HuntState::Buried;
    if (piece.pieceType == Piece::RewardPiece)
        Gain(TypeOf(piece.rewardPieceType), piece.rewardPieceItemNum, piece.rewardPieceItemId);
    // This makes up for the dig itself: the last of 5 steps becomes step 5 of 6, and one dig is
    // left.
    if (piece.functionPieceId == TreasureHuntFunctionPieceIdEnum::AddOneStep)
        hunt.needStep++;
    if (piece.functionPieceId == TreasureHuntFunctionPieceIdEnum::RemoveOneBomb) {
        std::vector<int> bombs;
        for (int i = 0; i < int(hunt.tiles.size()); i++)
            if (const HuntTile& other = hunt.tiles[size_t(i)]; !other.isOpen && other.piece.pieceType == Piece::BombPiece)
                bombs.push_back(i);
        // The bomb is marked as open without being dug, so it neither buries the hunter nor uses a
        // step. It comes second in the result, after the dug tile.
        if (!bombs.empty()) {
            opened.push_back(RandomUtil::RandomInList(bombs));
            hunt.tiles[size_t(opened[1])].isOpen = true;
        }
    }
    Keep();
    return opened;
}

bool HuntRun::Revive()
{
    if (!CanRevive())
        return false;
    // The step that hit the bomb stays used and its tile stays open. After a rescue on the last
    // step the level is therefore over, and FinishLevel can follow.
    hunt.wasRevived = true;
    hunt.state = HuntState::Digging;
    Keep();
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
    // Finds are merged by item id alone, so an entry keeps the type of its first find. For coins,
    // num isn't the sum to pay: GetCoins converts it.
    if (AwardViewData* award = First(hunt.awards, &AwardViewData::rewardPieceItemId, itemId))
        award->num += num;
    else
        hunt.awards.push_back({type, num, itemId});
}

int HuntRun::CountOf(AwardType type) const
{
    int count = 0;
    for (const AwardViewData& award : hunt.awards)
        count += award.awardType == type ? award.num : 0;
    return count;
}

BigNumber HuntRun::GetCoins(const AwardViewData& award)
{
    return award.paid > 0 ? award.paid : TreasureHuntDataHandler::GetCoins(award.num);
}

bool HuntRun::FinishLevel()
{
    // After the last level the state is still Digging and the steps are still used up, so only
    // isWon prevents its reward from being given again.
    if (hunt.state != HuntState::Digging || !IsLevelOver() || hunt.isWon)
        return false;
    // Looked up before the level goes up, because GetClearanceReward goes by the current level.
    const TreasureHuntClearanceRewardDto& reward = GetClearanceReward();
    Gain(TypeOf(reward.rewardType), reward.itemNum, reward.itemId);
    hunt.isWon = hunt.level == GetLevelNum();
    if (!hunt.isWon) {
        hunt.level++;
        LayOut();
    }
    Keep();
    return !hunt.isWon;
}

bool HuntRun::Pay()
{
    if (hunt.state != HuntState::Digging)
        return false;
    // The run is over and kept as such before anything is paid, so a listener that calls Pay again
    // gets false. A buried hunter has to be revived before this point can be reached.
    hunt.state = HuntState::Over;
    Keep();
    if (hunt.isWon)
        EventMgr::treasureHuntFinalWin.Raise();
    std::vector<BigNumItemData> rewards;
    for (AwardViewData& award : hunt.awards) {
        bool isCoin = award.awardType == AwardType::Coin;
        // Pay fixes the sum here, and later calls of GetCoins return it instead of converting num
        // again.
        award.paid = isCoin ? GetCoins(award) : BigNumber::ZERO;
        rewards.push_back(isCoin ? BigNumItemData::GetCoin(award.paid)
                                 : BigNumItemData{award.rewardPieceItemId, award.num});
    }
    spill = TreasureHuntDataHandler::instance->RewardTreasure(rewards);
    LogEnd(hunt.isWon ? "HuntStageWin" : "HuntStage" + std::to_string(hunt.level) + "Leave");
    EventMgr::treasureHuntWin.Raise();
    return true;
}

void HuntRun::GiveUp()
{
    if (hunt.state == HuntState::Over)
        return;
    hunt.state = HuntState::Over;
    Keep();
    // Keep has already handed over nullopt, so the awards only need clearing in memory, for
    // GetAwards and CountOf.
    hunt.awards.clear();
    LogEnd("HuntStage" + std::to_string(hunt.level) + "Lose");
}

void HuntRun::LogEnd(const std::string& result) const
{
    if (TutorialDataHandler::instance->HasTreasureHuntTutorialPass())
        AnalysisMgr::LogEvent("GamePlay_" + result);
}
