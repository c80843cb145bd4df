// Shows for the seasons: candy for the dial, the gift at the end, and the curtain behind which the park changes its look.

#include "core/EventMgr.h"
#include "core/LocalizationMgr.h"
#include "core/Names.h"
#include "core/Seasons.h"
#include "core/ThemeConfigMgr.h"
#include "effects/EffectMgr.h"
#include "effects/ShowParts.h"
#include "engine/Camera.h"
#include "engine/Image.h"
#include "engine/Touchable.h"
#include "kit/AudioMgr.h"
#include "kit/Blocks.h"
#include "kit/Flight.h"
#include "kit/Lights.h"
#include "kit/Motions.h"
#include "kit/QuickFingers.h"

Routine EffectMgr::PlayFlyPropToProEffect(ThemeTypeEnum type, Vec2 start, Vec2 end)
{
    // Start and end are turned into screen positions before the flight, so the candy keeps its
    // course even if the camera moves meanwhile.
    Prop candy = AddComet(GetSeason(type).candy, ToScreen(start));
    Pop(*candy);
    Vec2 way = ToScreen(end) - ToScreen(start);
    co_await Fly(*candy, ToScreen(end), .65f, Aside(way, .12f));
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::GetResWhenFly);
    Sparkle(candy->position);
}

// The curtain's stripes are slanted like those of a candy cane. They fall one after the other, then go on down.
Routine EffectMgr::CutToThemeEffect(ThemeTypeEnum type, std::function<void()> closed)
{
    constexpr int Count = 9;
    constexpr float Slant = -14, FallSeconds = .4f, Between = .025f;
    // lock isn't mentioned again: it is held just so that it lasts as long as the curtain.
    Prop lock = AddVeil(0, 0), curtain = AddToScreen("CutToTargetThemeStyleEffect");
    Vec2 all = Camera::instance->GetCanvasSize();
    // A slant of 14 degrees shifts a stripe sideways by about .25 of the height it spans, so .3 of
    // the canvas height is added to the width to keep the corners covered. A canvas of 750 x 1334
    // gives stripes about 128 wide and 2001 high.
    float wide = (all.x + all.y * .3f) / Count, high = all.y * 1.5f;
    std::vector<Node*> stripes;
    for (int i = 0; i < Count; i++) {
        Node& stripe = curtain->AddChild("stripe");
        // The 2 extra units let neighbours overlap, so that no gap shows between them.
        stripe.size = {wide + 2, high};
        stripe.turn = Slant;
        // Centred around 0: the nine stripes stand at -4 to 4 times their width, and wait above
        // the screen.
        stripe.position = {(float(i) - float(Count - 1) / 2) * wide, high * 1.2f};
        const Season::Stripe& look = GetSeason(type).stripes[i % 2];
        stripe.Add<Image>(look.picture, look.colour);
        MoveYTo(stripe, 0, FallSeconds, {.ease = Ease::OutCubic, .delay = Between * float(i)});
        stripes.push_back(&stripe);
    }
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::ThemeCurtain);
    // The last stripe starts after 8 x .025 = .2 seconds and lands at .6; the wait is .625. So
    // closed runs when the whole screen is covered, and what it changes isn't seen changing.
    co_await Seconds(FallSeconds + Between * Count);
    if (closed)
        closed();
    co_await Seconds(.1f);
    for (int i = 0; i < Count; i++)
        MoveYTo(*stripes[size_t(i)], -high * 1.2f, FallSeconds, {.ease = Ease::InQuad, .delay = Between * float(i)});
    co_await Seconds(FallSeconds + Between * Count);
    // Raised once the last stripe has left the screen, while lock and curtain are still held.
    EventMgr::switchStyleComplete.Raise();
}

// The first tap opens the box, the second one goes on.
Routine EffectMgr::PlayThemeSystemMaxStageEffect(ThemeTypeEnum type)
{
    Prop veil = AddVeil(.6f, .3f);
    Prop show = AddToScreen("ThemeSystemMaxStageEffect");
    show->takesTaps = true;
    Node& rays = PutRays(*show, {}, 1.5f);
    // The rays are made before the box so that they lie behind it, but stay off until it is
    // opened.
    rays.SetOn(false);
    // A node without a picture of its own: the gift inside is later exchanged for the hero, while
    // fall, rattling and Pop all work on this same node.
    Node& box = show->AddChild("box");
    PutPicture(box, "gift", {}, 260);
    box.position.y = 900;
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::ShakeTree);        // the snow in this sound lands when the box does
    co_await MoveYTo(box, 0, .5f, {.ease = Ease::InQuad});
    PunchScale(box, {.2f, -.2f}, .5f, 4);
    Node& catcher = show->AddChild("chickMask");
    // Larger than the screen, so a tap anywhere counts. Both taps, the opening and the closing
    // one, are awaited on it.
    catcher.size = {2000, 4000};
    Touchable& tap = catcher.Add<Touchable>();
    std::shared_ptr<IntervalTimer> rattling = Clock::instance->Every(box, 1.2f, [&box] { PunchTurn(box, 7, .6f, 5); });
    Node& hint = PutText(*show, GetText("Common_TapToGoOn"), {0, 346}, 0, OnColour(26)).GetNode();
    hint.alpha = 0;
    FadeTo(hint, 1, .3f, {.delay = 1});
    co_await Raised(tap.click);
    // Without this the rattling would go on, every 1.2 seconds, with the hero in the box.
    rattling->Stop();

    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UnlockZoneFireWorks);
    rays.SetOn(true);
    Pop(rays);
    Throw(*show, Confetti(90, {3, 8}));
    Empty(box);
    PutPicture(box, GetSeason(type).hero, {0, -20}, 410);
    // Three awards stand centred at -140, 0 and 140; the row starts at the same place for any
    // number.
    float x = -140;
    for (const std::string& award : ThemeConfigMgr::instance->GetThemeStageConfigByStageAndLevel(type, 1, 0)->finalRewardImg) {
        PutPicture(*show, PictureFor(PathConfig::themeSystemPath + award), {x, 244}, 104);
        x += 140;
    }
    Pop(box);
    Pop(PutRibbon(*show, GetText(GetSeason(type).sign), {0, -330}));
    // Listening for the second tap starts after this wait, so that hasty tapping on the box
    // doesn't close the show before the reward was seen.
    co_await QuickTapsOver(TapTime::FirstLook);
    co_await Raised(tap.click);
    FadeTo(*veil, 0, .2f);
    co_await FadeTo(*show, 0, .2f);
}
