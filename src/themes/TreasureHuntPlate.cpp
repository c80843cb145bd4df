/*
 * Draws the board of a hunt and animates what the run has decided. Tiles are stored under the
 * run's tile numbers, while run.At tells which number lies at a row and column, so a shift changes
 * places but never numbers. Begin slides in a board, counts down, freezes it and shifts it;
 * ShowAgain thaws and counts down without a shift, and Muddle only shifts. These three switch taps
 * off and leave it to the caller to switch them on. A tap on ice raises dig with the tile's
 * number, and the caller answers with Break and the routines that follow it.
 */
#include "themes/TreasureHuntPlate.h"

#include "core/Names.h"
#include "effects/ShowParts.h"
#include "engine/Image.h"
#include "engine/Text.h"
#include "kit/AudioMgr.h"
#include "kit/Motions.h"
#include "kit/Parts.h"

#include <algorithm>

using Piece = TreasureHuntPieceTypeEnum;

namespace {

// Tiles stand 105 apart and are 90 wide, which leaves gaps of 15. A new board waits at Aside on
// the right, and an old one leaves to the same distance on the left.
constexpr float TileStep = 105, TileSize = 90, Aside = 760;
constexpr float SlideSeconds = .33f, MoveSeconds = .833f;
constexpr int CountFrom = 3;

// With a rate of 0 and no loop, this style and the two below give a single burst for each throw.
const ParticleStyle Splinters = {
    .pictures = {"effects/shard"}, .rate = 0, .burst = 9, .loop = false, .life = {.35f, .6f}, .speed = {1.2f, 2.6f},
    .angle = 90, .spread = 220, .gravity = {0, -7}, .size = {.5f, 1.1f}, .sizes = {1, 1, .6f, 0}, .turn = {0, 360},
    .spin = {-300, 300}};
const ParticleStyle SnowBurst = {
    .pictures = {"effects/puff"}, .rate = 0, .burst = 34, .loop = false, .life = {.5f, 1.1f}, .speed = {1.5f, 6},
    .drag = 2.5f, .size = {1, 3.2f}, .sizes = {.3f, 1, 1, .8f, 0}, .turn = {0, 360}};
const ParticleStyle Frost = {
    .pictures = {"effects/flake"}, .rate = 0, .burst = 3, .loop = false, .life = {.4f, .7f}, .speed = {.2f, .6f},
    .area = {.7f, .7f}, .size = {.3f, .6f}, .sizes = {0, 1, 0}, .spin = {-90, 90}};

bool IsBlank(const TreasureHuntPieceDto& piece) { return piece.functionPieceId == TreasureHuntFunctionPieceIdEnum::Blank; }

}

Vec2 TreasureHuntPlate::PlaceOf(int row, int col) const
{
    // Rows count downward while y grows upward. On a board of 4 the middle is 1.5, so row 0,
    // column 0 lies at (-157.5, 157.5) and row 3, column 3 at (157.5, -157.5).
    float middle = float(run.GetSize() - 1) / 2;
    return Vec2{float(col) - middle, middle - float(row)} * TileStep;
}

// ---- building

TreasureHuntPlate::TileView TreasureHuntPlate::MakeTile(int number) const
{
    // The number names the tile in the run and says nothing about its place; the caller has to set
    // the position.
    const TreasureHuntPieceDto& piece = run.GetTiles()[size_t(number)].piece;
    Node& node = pit->AddChild("tile");
    node.size = {TileSize, TileSize};
    Vec2 middle = node.size / 2;
    bool isCoin = piece.rewardPieceType == TreasureHuntRewardPieceTypeEnum::Coin;
    const char* ground = piece.pieceType == Piece::BombPiece ? "tile_hunt_red" : isCoin ? "tile_hunt_coin"
                         : IsBlank(piece)                    ? "tile_hunt_blank" : "tile_hunt_up";
    Node& face = Put(node, middle, node.size, "face");
    PutPlate(face, ground, {}, node.size);
    // A blank tile has no node called "picture", so whoever looks for one must expect null.
    if (!IsBlank(piece)) {
        Node& picture = Put(face, middle - Vec2{0, 4}, {}, "picture");
        PutPicture(picture, PictureFor(PathConfig::treasureHuntAwardPath + piece.img), {}, 62);
        // An amount of one is not written, and coins show none at all.
        if (piece.rewardPieceItemNum > 1 && !isCoin)
            PutText(picture, "×" + std::to_string(piece.rewardPieceItemNum), {37, 27}, 0,
                    OnColour(20, "ink", Align::Right));
    }
    // Added after the face so that it covers it. Whether the ice is on also decides if a tap on
    // the tile counts.
    Node& ice = PutPlate(node, "tile_hunt_ice", {}, node.size).GetNode();
    ice.SetOn(false);
    return {&node, &face, &ice};
}

void TreasureHuntPlate::BuildBoard()
{
    int size = run.GetSize();
    float board = 150 * float(size), hole = TileStep * float(size) + 30;
    if (frame) {
        // The old node is captured by itself, because frame points to the new board long before
        // the old one has slid out.
        Node& old = *frame;
        MoveXTo(old, -Aside, SlideSeconds, {.ease = Ease::InOutSine})->then = [&old] { old.Destroy(); };
    }
    frame = &GetNode().AddChild("board");
    frame->position.x = Aside;
    PutPlate(*frame, "hunt_board", Vec2{board, board} / -2, {board, board});
    pit = &PutPlate(*frame, "hunt_pit", Vec2{hole, hole} / -2, {hole, hole}).GetNode();
    // Tiles that slide past the rim are cut off here, which makes a shifted line seem to leave the
    // board and come back.
    pit->clips = true;
    MoveXTo(*frame, 0, SlideSeconds, {.ease = Ease::InOutSine});

    tiles.clear();
    for (int number = 0; number < size * size; number++) {
        tiles.push_back(MakeTile(number));
        Touchable& tile = tiles.back().node->Add<Touchable>();
        tile.click.Add(*this, [this, number] {
            // While the board is open to view there is no ice, and a tap on a tile does nothing.
            if (tiles[size_t(number)].ice->IsOn())
                dig.Raise(number);
        });
        if (run.GetTiles()[size_t(number)].isOpen) {    // opened before the game was closed
            tile.takes = false;
            // This looks the tile up in the list, so it has to come after the push.
            HidePicture(number);
        }
    }
    for (int row = 0; row < size; row++)
        for (int col = 0; col < size; col++) {
            // Tiles are made by number but placed by what the run says, since a run taken up again
            // may have been shifted already.
            const TileView& tile = tiles[size_t(run.At(row, col))];
            tile.node->position = PlaceOf(row, col);
            // The tiles appear in a wave from the upper left. On a board of 4 the last one starts
            // after .33 + .05 * 6 = .63 seconds, just within the wait in Begin.
            Pop(*tile.face, SlideSeconds + .05f * float(row + col));
        }
}

// ---- seeing and freezing

Routine TreasureHuntPlate::Begin()
{
    SetTakesTaps(false);
    BuildBoard();
    co_await Seconds(.7f);
    // The caller has to deal with both cases; here only the board is put up, without a countdown
    // or a shift.
    if (run.IsBuried() || run.IsLevelOver())            // as it was when the game was closed
        co_return;
    co_await CountDown();
    co_await Shift();
}

Routine TreasureHuntPlate::ShowAgain()
{
    SetTakesTaps(false);
    co_await Seconds(.5f);
    // The countdown freezes the board again at its end. The tiles keep their places, so what the
    // player sees now stays true.
    SetFrozen(false);
    co_await CountDown();
}

Routine TreasureHuntPlate::Muddle()
{
    SetTakesTaps(false);
    co_await Shift();
}

// After the first second, a tap anywhere ends the countdown. Until then, quick fingers still mean what was there before.
Routine TreasureHuntPlate::CountDown()
{
    Node& badge = GetNode().AddChild("count");
    // The badge hangs below the board whatever its size: for 4 tiles at -(52.5 * 4) - 120 = -330.
    badge.position = {0, -TileStep / 2 * float(run.GetSize()) - 120};
    PutImage(badge, "round_grey", {}, 1.1f);
    Image& ring = PutImage(badge, "round_yellow", {}, 1.1f);
    ring.fill = Fill::Ring;
    PutImage(badge, "round", {}, .84f);
    Text& number = PutText(badge, std::to_string(CountFrom), {}, 0, Plain(38, Tone::Ink));
    Pop(badge);
    co_await Seconds(1);

    // The area for the tap hangs on the parent, because the board itself takes no taps during the
    // countdown.
    Node& skip = GetNode().GetParent()->AddChild("quickTimeMaskBtn");
    skip.size = {2000, 3000};
    skip.MoveToBack();                                  // a bubble on the page is closed first
    Touchable& tap = skip.Add<Touchable>();
    bool isEnough = false;
    // Four rounds of a second each, for 3, 2, 1 and 0. The ring runs from 1 to .75 in the first
    // and from .25 to 0 in the last. First gives 1 when the tap came before the second was over.
    for (int left = CountFrom; left >= 0 && !isEnough; left--) {
        number.Set(std::to_string(left));
        Swell(number.GetNode());
        ring.amount = float(left + 1) / (CountFrom + 1);
        FillTo(ring, float(left) / (CountFrom + 1), 1, {.ease = Ease::Linear});
        isEnough = co_await First(Seconds(1), Raised(tap.click)) == 1;
    }
    skip.Destroy();
    ScaleTo(badge, 0, .3f, {.ease = Ease::InBack})->then = [&badge] { badge.Destroy(); };
    SetFrozen(true);
    // Gives the frost time to spread: on a board of 4 the last tile is done after .3 + .25 = .55
    // seconds.
    co_await Seconds(.6f);
}

// The frost runs from the upper left corner to the lower right one.
void TreasureHuntPlate::SetFrozen(bool freezes)
{
    // Set before any animation starts, because the ends of the fades below read it.
    isFrozen = freezes;
    int size = run.GetSize();
    for (int cell = 0; cell < size * size; cell++) {
        int number = run.At(cell / size, cell % size);
        TileView& tile = tiles[size_t(number)];
        // An open tile stays without ice, so it can't be dug a second time.
        if (run.GetTiles()[size_t(number)].isOpen)
            continue;
        float delay = .05f * float(cell / size + cell % size);
        if (!isFrozen) {
            // The flag is read when the fade ends, not when it starts. If the board has been
            // frozen again by then, the ice stays on.
            FadeTo(*tile.ice, 0, .2f, {.delay = delay})->then = [this, &ice = *tile.ice] { ice.SetOn(isFrozen); };
            Pop(*tile.face, delay);
            continue;
        }
        tile.ice->SetOn(true);
        tile.ice->alpha = 0;
        tile.ice->scale = {1.25f, 1.25f};
        FadeTo(*tile.ice, 1, .2f, {.delay = delay});
        ScaleTo(*tile.ice, 1, .25f, {.delay = delay})->then = [&node = *tile.node] { Throw(node, Frost); };
    }
}

// ---- shifting

Routine TreasureHuntPlate::Shift()
{
    // Drawing only chooses the shifts; each is carried out in the run by MoveLine.
    std::vector<HuntRun::Shift> shifts = run.DrawShifts();
    // Rows go first and columns after them, since a tile that lies in both would otherwise get two
    // moves at once. A direction without shifts takes no time.
    for (bool isRow : {true, false}) {
        if (!std::ranges::count(shifts, isRow, &HuntRun::Shift::isRow))
            continue;
        for (const HuntRun::Shift& shift : shifts)
            if (shift.isRow == isRow)
                MoveLine(shift);
        // Longer than MoveSeconds, so the lines have come to rest before the next ones start.
        co_await Seconds(1);
    }
}

// A tile that leaves the board on one side comes in on the other. Meanwhile it is there twice.
void TreasureHuntPlate::MoveLine(const HuntRun::Shift& shift)
{
    ShowArrow(shift);
    int size = run.GetSize();
    // A way of 1 means right for a row and down for a column, where y gets smaller.
    Vec2 step = shift.isRow ? Vec2{TileStep * float(shift.way), 0} : Vec2{0, -TileStep * float(shift.way)};
    // The run moves first, so At gives the new places below while the nodes still stand at the old
    // ones. The comparison of the two depends on this order.
    run.Move(shift);
    for (int i = 0; i < size; i++) {
        int row = shift.isRow ? shift.line : i, col = shift.isRow ? i : shift.line, number = run.At(row, col);
        Node& node = *tiles[size_t(number)].node;
        Vec2 place = PlaceOf(row, col);
        // An ordinary move covers 105, below the limit of 157.5. A tile that goes round covers
        // more: 315 on a board of 4.
        if (Distance(node.position, place) > TileStep * 1.5f) {
            TileView ghost = MakeTile(number);
            // The ghost is freshly made with its picture showing and its ice off, so both are
            // copied from the real tile. Otherwise it would give away what is hidden, or bring
            // back a picture already taken.
            ghost.ice->SetOn(tiles[size_t(number)].ice->IsOn());
            if (!tiles[size_t(number)].face->Find("picture") || !tiles[size_t(number)].face->Find("picture")->IsOn())
                if (Node* picture = ghost.face->Find("picture"))
                    picture->SetOn(false);
            ghost.node->position = node.position;
            MoveLocalBy(*ghost.node, step, MoveSeconds, {.ease = Ease::InOutSine})->then =
                [node = ghost.node] { node->Destroy(); };
        }
        // For an ordinary tile this is where it already stands. One that goes round is put a step
        // outside the opposite edge and slides in from there.
        node.position = place - step;
        MoveLocalTo(node, place, MoveSeconds, {.ease = Ease::InOutSine});
    }
}

void TreasureHuntPlate::ShowArrow(const HuntRun::Shift& shift)
{
    Vec2 way = shift.isRow ? Vec2{float(shift.way), 0} : Vec2{0, -float(shift.way)};
    float half = TileStep / 2 * float(run.GetSize()) + 45;
    // The line number is used for both row and column, and only the coordinate across the line is
    // kept.
    Vec2 line = PlaceOf(shift.line, shift.line);
    // It hangs on the frame and not on the pit, which would cut it off: on a board of 4 it stands
    // 255 from the middle, outside the tiles.
    Node& arrow = frame->AddChild("arrow");
    arrow.position = (shift.isRow ? Vec2{0, line.y} : Vec2{line.x, 0}) + way * half;
    arrow.turn = shift.isRow ? (shift.way > 0 ? 0.f : 180.f) : (shift.way > 0 ? -90.f : 90.f);
    PutImage(arrow, "round_blue", {}, .62f);            // blue, since both the arrow and the rim below it are white
    PutPicture(arrow, "right", {}, 46);
    Pop(arrow);
    MoveLocalBy(arrow, way * 10, .3f, {.ease = Ease::InOutSine, .repeat = Repeat::BackAndForth});
    FadeTo(arrow, 0, .2f, {.delay = MoveSeconds})->then = [&arrow] { arrow.Destroy(); };
}

// ---- what the taps do

void TreasureHuntPlate::Break(int number)
{
    TileView& tile = tiles[size_t(number)];
    tile.ice->SetOn(false);
    tile.node->Get<Touchable>()->takes = false;
    Throw(*tile.node, Splinters);
    // What is put on the tile next may stick out, such as the pliers in Defuse, and would
    // otherwise lie under its neighbours.
    tile.node->MoveToFront();
    Pop(*tile.face);
}

void TreasureHuntPlate::HidePicture(int number) const
{
    // The node is switched off and not destroyed, so MoveLine can tell that the picture has been
    // taken.
    if (Node* picture = tiles[size_t(number)].face->Find("picture"))
        picture->SetOn(false);
}

Routine TreasureHuntPlate::Explode(int number)
{
    co_await Seconds(.4f);
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::TreasureHuntBomb);
    HidePicture(number);
    Throw(*frame, SnowBurst, GetTile(number).position);
    PunchTurn(*frame, 3, .6f, 6);
    co_await Seconds(1);
}

Routine TreasureHuntPlate::Whirl(int number)
{
    co_await Seconds(.7f);
    // The turn is not waited for, so the shift that follows starts while the piece is still
    // spinning.
    if (Node* picture = GetTile(number).FindBelow("picture"))
        TurnBy(*picture, 360, .6f);
}

Routine TreasureHuntPlate::SnipAtNothing(int number)
{
    co_await Seconds(.5f);
    Node* pliers = GetTile(number).FindBelow("picture");
    if (!pliers)
        co_return;
    // The frost comes only when the pliers have stopped shaking.
    co_await PunchTurn(*pliers, 26, .8f, 6);
    Throw(*pliers->GetParent(), Frost);
}

Routine TreasureHuntPlate::Defuse(int number)
{
    co_await Seconds(.5f);
    TileView& tile = tiles[size_t(number)];
    // The number is that of the bomb, not of the pliers, so this tile still has its ice and is
    // opened here.
    Break(number);
    Node& pliers = Put(*tile.node, {TileSize, 0}, {}, "pliers");
    PutPicture(pliers, "items/pliers", {}, 70);
    Pop(pliers);
    co_await Seconds(.3f);
    TurnBy(pliers, -24, .12f, {.ease = Ease::InOutSine, .repeat = Repeat::BackAndForth});
    co_await Seconds(.5f);
    HidePicture(number);
    // The picture of the bomb gives way to a separate one, which can shrink away by itself while
    // the tile stays.
    Node& bomb = PutPicture(*tile.face, "items/bomb1", tile.face->size / 2 - Vec2{0, 4}, 62);
    Pop(bomb);
    FadeTo(pliers, 0, .2f)->then = [&pliers] { pliers.Destroy(); };
    ScaleTo(bomb, 0, .5f, {.ease = Ease::InExpo, .delay = .5f});
}
