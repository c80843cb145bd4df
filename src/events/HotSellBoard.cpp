#include "events/HotSellBoard.h"

#include "core/LocalizationMgr.h"
#include "kit/Motions.h"
#include "kit/Parts.h"
#include "ui/GameUI.h"

#include <array>

namespace {

constexpr size_t Digits = 9;                            // no payout is longer

}

Prop ShowHotSellBoard(BigNumber profit, float seconds)
{
    Node& place = Put(GameUI::instance->top, {320, 268}, {}, "hotSellBoard");
    place.takesTaps = false;
    FitToScreen(place, [&place, usual = place.position] {
        bool isShort = GameUI::IsShortScreen();         // between the buttons that stand there
        place.position.x = usual.x + (isShort ? 9 : 0);
        place.scale = isShort ? Vec2{.74f, .74f} : Vec2{1, 1};
    });
    Node& board = Put(place, {}, {536, 156});
    PutPlate(board, "well_dark", {0, 0}, board.size);
    Pop(board);
    Breathe(PutPicture(board, "coin", {46, 58}, 78));
    std::array<Text*, Digits> digits;
    for (size_t i = 0; i < Digits; i++) {
        Vec2 corner{92 + float(i) * 48, 24};
        PutPlate(board, "slot", corner, {44, 66});
        digits[i] = &PutText(board, "0", corner + Vec2{22, 32}, 0, Plain(38, Tone::Heading));
    }
    StartTween(board, seconds, {}, [digits, profit](float way) {
        std::string number = std::to_string((profit * way).GetIntValue());
        for (size_t i = 0; i < std::min(number.size(), Digits); i++)
            digits[Digits - 1 - i]->Set(number.substr(number.size() - 1 - i, 1));
    });
    PutPicture(board, "clock", {46, 122}, 44);
    PutBar(board, {76, 122}, 444, 1, {.text = GetText("UI_HotSellPage_Running"), .tone = "red"}).Fill(0, seconds);
    return Prop(place);
}
