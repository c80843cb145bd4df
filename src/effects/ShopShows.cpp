// What the shop celebrates: becoming a VIP, a manager for the resort, advert cards.

#include "core/LocalizationMgr.h"
#include "effects/EffectMgr.h"
#include "effects/ShowParts.h"
#include "engine/Numbers.h"
#include "engine/Touchable.h"
#include "kit/AudioMgr.h"
#include "kit/Blocks.h"
#include "kit/Flight.h"
#include "kit/Motions.h"
#include "kit/QuickFingers.h"

namespace {

// The node goes unseen at once, even when the fade waits for its delay, so it doesn't flash up
// before its turn. The fade isn't awaited: the caller goes on while it runs.
void Appear(Node& node, float delay = 0)
{
    node.alpha = 0;
    FadeTo(node, 1, .3f, {.delay = delay});
}

// Runs beside its caller, which doesn't await it. Its steps add up to .45 + .08 + .15 + .2 + .5 =
// 1.38 seconds, the pause the caller makes before it destroys the gift. Change one together with
// the other.
Routine DropAndTremble(Node& gift)
{
    // The scale the picture came with is kept, so that the gift returns to it after landing 15%
    // wider and 18% lower.
    Vec2 size = gift.scale, flat{size.x * 1.15f, size.y * .82f};
    gift.position.y = 900;
    TweenOptions falling{.ease = Ease::InQuad};
    co_await MoveYTo(gift, 20, .45f, falling);
    co_await ScaleTo(gift, flat, .08f);
    co_await ScaleTo(gift, size, .15f);
    co_await Seconds(.2f);
    co_await PunchTurn(gift, 14, .5f, 12);
}

}

// A gift bursts; what was in it flies to the resort's rating.
Routine EffectMgr::PlayShopVipGainEffect()
{
    constexpr int Bubbles = 7;
    // NewVipGreeted searches the screen for this very name. If it changed here alone, that wait
    // would end at once.
    Prop veil = AddVeil(.7f, .3f), show = AddToScreen("ShopVIPGainEffect");
    Node& gift = PutPicture(*show, "gift", {0, -40}, 250);
    DropAndTremble(gift);
    co_await Admire(1.38f);
    gift.Destroy();
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::GetResWhenFly1);
    PutLight(*show);
    Throw(*show, Confetti(90, {3, 8}));
    Throw(*show, Twinkle);
    Node& crown = PutPicture(*show, "crown", {0, -40}, 270);
    Pop(crown);
    Appear(PutRibbon(*show, GetText("UI_ShopVIP_Owned"), {0, 170}), .26f);
    co_await Admire(2);

    Vec2 target = FindPurse(Purse::Rating);
    // Has to come before the bubbles are added: with nullptr it fades every child the show has at
    // this moment, and later ones are spared.
    FadeAllBut(*show, nullptr);
    FadeTo(*veil, 0, .3f);
    // With 7 bubbles, i - 3 runs from -3 to 3, so they start in a row from x = -186 to 186, at
    // heights 40, 70 and 100 in turn. Crowns and stars bend to opposite sides.
    for (int i = 0; i < Bubbles; i++) {
        Node& bubble = PutPicture(*show, i % 2 ? "star" : "crown", {}, 60);
        bubble.position = {float(i - Bubbles / 2) * 62, 40 + 30 * float(i % 3)};
        Fly(bubble, target, .8f, Aside(target - bubble.position, i % 2 ? .12f : -.12f));
        ScaleTo(bubble, .15f, .8f, {.ease = Ease::InQuad});
    }
    // Nobody awaits the single flights. This pause is as long as they are, so that show isn't let
    // go before they land.
    co_await Seconds(.8f);
}

// When the player becomes a VIP in a window, what that window gives comes after the greeting.
Routine EffectMgr::NewVipGreeted()
{
    // Looks once per frame. Without such a show on the screen it returns at once, so the greeting
    // has to be started before this is called.
    while (screen->Find("ShopVIPGainEffect"))
        co_await NextFrame();
}

// The player can tap it away.
Routine EffectMgr::PlayShopGainSkiManagerEffect(float multiple, std::function<void()> complete)
{
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UnlockZoneFireWorks);
    {
        // Both handles belong to this inner block, so they are let go before the half-second pause
        // and the callback at the end.
        Prop veil = AddVeil(.7f, .1f), show = AddToScreen("ShopGainSkiManagerEffect");
        co_await Seconds(.1f);
        PutLight(*show);
        Throw(*show, Confetti(90, {3, 8}));
        Throw(*show, Twinkle);
        Pop(PutPicture(*show, "guest/waiterBoy_front", {0, -44}, 390));
        Node& title = PutRibbon(*show, GetText("UI_Shop_Manager"), {0, -270});
        title.scale.x = 0;
        ScaleXTo(title, 1, .5f, {.ease = Ease::OutBack});
        Appear(PutText(*show, GetText("UI_Shop_ManagerDesc"), {0, 170}, 640, OnColour(32)).GetNode());
        Appear(PutText(*show, "×" + NumberText(multiple), {0, 240}, 0, OnColour(76, "yellow")).GetNode());
        co_await Seconds(TapTime::Double);              // the second half of a double tap doesn't count
        Wait<> tapped = Raised(veil->Get<Touchable>()->click);
        // The result is the index of what came first: 0 for the tap, 1 for the 2.4 seconds running
        // out. Both ways go through the same fade.
        int end = co_await First(std::move(tapped), Seconds(2.4f));
        if (end == 0)
            IgnoreQuickTaps();
        // Before the fade, not after it, so that the veil doesn't hold back taps while it
        // vanishes.
        veil->takesTaps = false;
        FadeTo(*veil, 0, .2f);
        co_await FadeTo(*show, 0, .2f);
        if (end == 0)
            co_return;
    }
    co_await Seconds(.5f);
    if (complete)
        complete();
}

Routine EffectMgr::PlayTutorialSchoolBusGetAdTicketEffect(int num)
{
    Prop veil = AddVeil(.7f, .2f), show = AddToScreen("GetAdTicketEffect");
    PutLight(*show);
    Throw(*show, Twinkle);
    Node& card = PutPicture(*show, "card", {}, 230);
    Pop(card);
    Pop(PutRibbon(*show, GetText("UI_Shop_NoAdCard"), {0, 170}), .1f);
    Appear(PutText(*show, "×" + std::to_string(num), {0, 270}, 0, OnColour(64, "yellow")).GetNode(), .2f);
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::GetResWhenFly1);
    co_await Admire(1.1f);
    FadeTo(*veil, 0, .2f);
    // The card is a direct child of the show, as FadeAllBut requires of what it keeps. It shrinks
    // in the same .65 seconds as it flies, and the second sound marks its arrival.
    FadeAllBut(*show, &card);
    ScaleTo(card, .6f, .65f);
    co_await Fly(card, FindPurse(Purse::Coins), .65f);
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::GetResWhenFly);
}
