/*
 * Builds a plate with one line for each factor of the guests' payments and multiplies them into a
 * total. Woken collects the lines, each with a function that fetches its factor, and UpdateShow
 * asks these functions again on opening, when the praise changes and when a resident's ad ends.
 * Opening and closing scale the body, and the node is destroyed only after the closing tween.
 */
#include "ui/ProfitDialog.h"

#include "core/EventMgr.h"
#include "core/LocalizationMgr.h"
#include "engine/Scene.h"
#include "kit/AudioMgr.h"
#include "kit/Beside.h"
#include "kit/Blocks.h"
#include "kit/Motions.h"
#include "kit/QuickFingers.h"
#include "state/PraiseDataHandler.h"
#include "state/ResidentAdDataHandler.h"
#include "state/ShopDataHandler.h"
#include "ui/GameUI.h"

#include <cmath>

namespace {

constexpr float Width = 560, LineHeight = 55, Above = 96;
constexpr Vec2 Strip{292, 172};                         // lower edge of the praise strip

Colour ColourOf(int stars) { return stars == 3 ? Tone::Good : stars == 2 ? Colour::Hex(0x805210) : Tone::Lack; }

}

void ProfitDialog::Open()
{
    // The constructor sets `instance` and the destructor clears it, so a dialog that is still
    // shrinking also blocks a new one.
    if (instance)
        return;
    IgnoreQuickTaps();
    Scene::instance->Build([] {
        Cover(GameUI::instance->page, "ProfitDialog").Add<ProfitDialog>();
    });
}

void ProfitDialog::Woken()
{
    hold = PageHold(GetNode());
    AddVeil(GetNode(), Tone::Veil.WithAlpha(.35f)).Get<Touchable>()->click.Add(*this, [this] { Close(); });
    body = &GetNode().AddChild("body");
    body->anchorMin = body->anchorMax = {.5f, 1};
    // Relative to the top middle of the page: x is 292 - 375 = -83, and y goes down by the strip
    // and the top gap.
    body->position = {Strip.x - 375, -Strip.y - GetTopGap()};
    Node& plate = Put(*body, {30, 12}, {Width, 0}, "plate");
    plate.pivot = {.5f, 1};
    plate.Add<Image>("ui/window_Ordinary");
    PutText(plate, GetText("UI_ProfitDialog_Title"), {Width / 2, 64}, Width - 90, Plain(27, Tone::Heading));

    // A row's place follows from the number of lines so far, so the order of the calls is the
    // order on the plate: the first stands at 96 + 55 * .5 = 123.5, the second at 178.5.
    auto add = [&](const char* icon, const std::string& label, std::function<float()> factor) -> Text& {
        float y = Above + LineHeight * (float(lines.size()) + .5f);
        PutPicture(plate, icon, {62, y}, 40);
        Text& value = PutText(plate, "", {Width - 44, y}, 0, Plain(24, Tone::Heading, Align::Right));
        Text& text = PutText(plate, label, {94, y}, 300, {.size = 22, .align = Align::Left});
        EndBefore(text, value.GetNode());
        lines.push_back({&value, std::move(factor)});
        return text;
    };
    ShopDataHandler& shop = *ShopDataHandler::instance;
    praise = &add("star", "", [] { return PraiseDataHandler::instance->GetCurPraiseValueParkProfitTimes(); });
    add("coin", GetText("UI_ProfitDialog_ResidentAdName"), [] { return ResidentAdDataHandler::instance->GetProfitTimes(); });
    // Decided once, on opening; later updates only ask the factors of the lines that are there.
    if (shop.IsVipPrivilege())
        add("crown", GetText("UI_Shop_Vip"), [&shop] { return shop.GetVipProfitTimes(); });
    if (shop.IsResortManager())
        manager = &add("people", GetText("UI_Shop_Manager"), [&shop] { return shop.GetManagerProfitTimes(); });

    float y = Above + LineHeight * float(lines.size());
    PutPlate(plate, "line", {44, y + 4}, {Width - 88, 4});
    PutText(plate, GetText("UI_ProfitDialog_TotalName"), {44, y + 44}, 300, Plain(25, Tone::Heading, Align::Left));
    total = &PutText(plate, "", {Width - 44, y + 44}, 0, Plain(40, Tone::Good, Align::Right));
    arrow = &PutPicture(plate, "rose", {Width / 2, y + 42}, 44);
    StandBeside(*arrow, Side::Left, total->GetNode());
    // The height is known only after the last line: two lines give y = 206 and a plate of 320,
    // four give 316 and 430.
    plate.size.y = y + 114;
    UpdateShow();
    EventMgr::praiseChange.Add(*this, [this](float, float) { UpdateShow(); });
    EventMgr::residentAdProfitEnd.Add(*this, [this] { UpdateShow(); });
    body->scale = {};
    opening = ScaleTo(*body, 1, .15f, {.ease = Ease::OutBack});
}

void ProfitDialog::PlayManagerProfitScaleAnim()
{
    // Null if the player had no resort manager when the dialog opened; then there is no line to
    // point at.
    if (manager)
        PunchScale(manager->GetNode(), {.3f, .3f}, .6f, 1, 0, {.delay = .3f});
}

void ProfitDialog::UpdateShow()
{
    PraiseDataHandler& data = *PraiseDataHandler::instance;
    praise->Set(GetText("UI_ProfitDialog_Praise", {std::to_string(int(std::nearbyint(data.GetPraiseValue())))}));
    auto percent = [](double factor) { return std::to_string(std::lround(factor * 100)); };
    // Multiplies the unrounded factors, so the total can differ from the product of the
    // percentages shown: two factors of 1.254 show as 125 each, but give 157 and not 156.
    double product = 1;
    for (const Line& line : lines) {
        double factor = line.factor();
        product *= factor;
        line.value->Set(GetText("UI_ProfitDialog_PraisePercent", {percent(factor)}));
    }
    total->Set(GetText("UI_ProfitDialog_Total", {percent(product)}));
    // The praise line is in front because Woken adds it first.
    lines.front().value->SetColour(ColourOf(data.GetStar()));
    total->SetColour(ColourOf(data.GetStar()));
    arrow->SetOn(data.GetStar() == 3);
}

void ProfitDialog::Close()
{
    if (isClosing || opening->IsRunning())              // the second half of a double tap doesn't close it
        return;
    // Stays set while the body shrinks, so that a further tap in those .15 seconds doesn't start
    // the closing again.
    isClosing = true;
    IgnoreQuickTaps();
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::Close);
    FadeTo(*GetNode().Find("veil"), 0, .15f);
    ScaleTo(*body, 0, .15f, {.ease = Ease::InBack})->then = [this] { GetNode().Destroy(); };
}
