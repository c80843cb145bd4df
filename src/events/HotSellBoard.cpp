/*
 * Builds the board as a tree of nodes under the top of the main page and hands it to the caller as
 * a Prop. After that nothing has to be called: a tween counts the digits up, the fuse burns down
 * in the same number of seconds, and a timer sends coins from guests to the counter. The tween and
 * the timer are bound to the board node. The number on the board is only a show of the profit
 * passed in; nothing is paid here.
 */
#include "events/HotSellBoard.h"

#include "core/LocalizationMgr.h"
#include "core/RandomUtil.h"
#include "effects/EffectMgr.h"
#include "effects/ShowParts.h"
#include "engine/Camera.h"
#include "guests/GuestGenMgr.h"
#include "kit/Flight.h"
#include "kit/Motions.h"
#include "kit/Parts.h"
#include "ui/GameUI.h"
#include "walkers/Guest.h"

#include <array>

namespace {

constexpr size_t Digits = 9;                            // no payout is longer

const ParticleStyle Sparks = {
    .pictures = {"effects/spark", "effects/star"}, .rate = 26, .life = {.25f, .55f}, .speed = {.6f, 1.8f}, .angle = 50,
    .spread = 130, .gravity = {0, -3}, .size = {.3f, .6f}, .sizes = {1, .8f, 0}, .spin = {-180, 180}};

// A coin flies from a guest in view to the counter.
Routine FlyCoin(Node& board, Node& counter)
{
    std::vector<Guest*> guests = GuestGenMgr::instance->GetAllGuestInScene();
    // A coin from a guest outside the view would start off the screen. With nobody in view, no
    // coin flies this time.
    std::erase_if(guests, [](const Guest* guest) {
        return !Camera::instance->IsStrictlyInside(guest->GetNode().GetWorldPosition());
    });
    if (guests.empty())
        co_return;
    Vec2 from = RandomUtil::RandomInList(guests)->GetNode().GetWorldPosition() + Vec2{0, 1};
    Prop coin(board.AddChild("coin"));
    coin->SetWorldPosition(from);
    PutPicture(*coin, "coin", {}, 56);
    Throw(*coin, Trail).SetSpace(&board);
    Pop(*coin);
    co_await Seconds(.2f);
    // Guest and counter are known by world position, but the coin moves in the board's own units,
    // and the board may be scaled down. Both ends are therefore converted before the difference is
    // taken.
    Vec2 way = board.ToLocal(counter.GetWorldPosition()) - board.ToLocal(coin->GetWorldPosition());
    co_await Fly(*coin, coin->position + way, .7f, Aside(way, way.x > 0 ? .14f : -.14f));
    EffectMgr::instance->PlayBreathEffect(counter, 1.2f);
}

// The time burns down like a fuse.
void PutFuse(Node& board, Vec2 leftMiddle, float width, float seconds)
{
    Bar& bar = PutBar(board, leftMiddle, width, 1, {.tone = "red"});
    bar.Fill(0, seconds);
    Node& end = Put(bar.GetNode(), {width - 6, 17}, {}, "sparks");
    end.scale = {100, 100};
    end.Add<Particles>(Sparks);
    // With a width of 444 the sparks go from 438 to 6, in the same seconds as the bar takes to
    // empty, so both arrive together.
    MoveXTo(end, 6, seconds, {.ease = Ease::Linear});
    PutText(bar.GetNode(), GetText("UI_HotSellPage_Running"), {width / 2, 16}, width - 20, OnColour(20));     // over the sparks
}

}

Prop ShowHotSellBoard(BigNumber profit, float seconds)
{
    Node& place = Put(GameUI::instance->top, {320, 268}, {}, "hotSellBoard");
    place.takesTaps = false;
    // The usual position is captured by value. Each call starts from it again, so the shift of 9
    // can't add up when the screen changes more than once.
    FitToScreen(place, [&place, usual = place.position] {
        bool isShort = GameUI::IsShortScreen();         // it has to fit between the buttons there
        place.position.x = usual.x + (isShort ? 9 : 0);
        place.scale = isShort ? Vec2{.74f, .74f} : Vec2{1, 1};
    });
    Node& board = Put(place, {}, {536, 156});
    PutPlate(board, "well_dark", {0, 0}, board.size);
    Pop(board);
    Node& counter = PutPicture(board, "coin", {46, 58}, 78);
    Breathe(counter);
    // A flight takes .2 + .7 seconds, longer than the .4 between two starts, so two or three coins
    // can be under way at once.
    Clock::instance->Every(board, .4f, [&board, &counter] { FlyCoin(board, counter); });
    std::array<Text*, Digits> digits;
    for (size_t i = 0; i < Digits; i++) {
        // Slots are 48 apart and 44 wide: the last begins at 92 + 8 × 48 = 476 and ends at 520,
        // just inside the board's 536.
        Vec2 corner{92 + float(i) * 48, 24};
        PutPlate(board, "slot", corner, {44, 66});
        digits[i] = &PutText(board, "0", corner + Vec2{22, 32}, 0, Plain(38, Tone::Heading));
    }
    // The digits array is copied into the tween, because the local one is gone long before the
    // count ends.
    StartTween(board, seconds, {}, [digits, profit](float way) {
        std::string number = std::to_string((profit * way).GetIntValue());
        // Filled from the right: for 1250, i = 0 puts the 0 into slot 8 and i = 3 puts the 1 into
        // slot 5, while slots 0 to 4 keep their first 0.
        for (size_t i = 0; i < std::min(number.size(), Digits); i++)
            digits[Digits - 1 - i]->Set(number.substr(number.size() - 1 - i, 1));
    });
    PutPicture(board, "clock", {46, 122}, 44);
    PutFuse(board, {76, 122}, 444, seconds);
    return Prop(place);
}
