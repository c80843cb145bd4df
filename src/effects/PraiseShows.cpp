// Shows for the resort's praise and rating: stars fly to the praise, the rating rises, and new buttons come with it.

#include "core/EvaluationSystemConfigMgr.h"
#include "core/Layers.h"
#include "core/LocalizationMgr.h"
#include "effects/EffectMgr.h"
#include "effects/ShowParts.h"
#include "engine/Camera.h"
#include "engine/Numbers.h"
#include "kit/AudioMgr.h"
#include "kit/Blocks.h"
#include "kit/Flight.h"
#include "kit/Lift.h"
#include "kit/Motions.h"
#include "state/TutorialDataHandler.h"

Routine EffectMgr::PlayGetPraiseStarEffect1(Vec2 start, Vec2 end)
{
    Prop star = AddComet("star", start);
    co_await Fly(*star, end, .65f, Aside(end - start, .15f));
    // Not awaited: the sparks have their own Prop and go on after this routine is over and its
    // star is gone.
    Sparkle(end);
}

// The star is as large as on the page that it may come from.
Routine EffectMgr::PlayGetPraiseStarEffect2(Vec2 start, Vec2 end)
{
    co_await NewVipGreeted();
    // From 190 it shrinks to 190 * .35, about 66, which is close to the 62 of the light that
    // Afterglow puts in its place.
    Prop star = AddComet("star", start, 190);
    Throw(*star, Burst);
    Swell(*star);
    co_await Seconds(.4f);
    ScaleTo(*star, .35f, .73f, {.ease = Ease::InQuad});
    co_await Fly(*star, end, .73f, Aside(end - start, .25f));
    Sparkle(end);
    Afterglow(end);
}

// Where a star lands, its light goes on growing for a moment.
Routine EffectMgr::Afterglow(Vec2 place)
{
    constexpr float Time = .45f;
    Prop light = AddToScreen("starThird", place);
    PutPicture(*light, "star", {}, 62);
    light->alpha = .7f;
    FadeTo(*light, 0, Time, {.ease = Ease::OutQuad});
    // Fade and growth take the same time, so awaiting one is enough: the light is gone when it
    // reaches 62 * 2.4, about 149 units.
    co_await ScaleTo(*light, 2.4f, Time, {.ease = Ease::OutCubic});
}

Routine EffectMgr::PlayShowTextEffect(Vec2 position, std::string content)
{
    Prop text = AddToScreen("ShowTextEffect", ToScreen(position) - Vec2{0, 150});
    text->sorting = On(Layer::UI);                      // behind a window that opens meanwhile
    PutText(*text, content, {}, 0, OnColour(30, "yellow"));
    FloatAway(*text, 100);
    co_await Seconds(1);
}

Routine EffectMgr::PlayReducePraiseValueTextEffect(Vec2 position, float value)
{
    if (!Camera::instance->IsStrictlyInside(position))
        co_return;
    Prop loss = AddToPark("ReducePraiseValueTextEffect", position + Vec2{0, 1.8f}, 1000);
    // Pictures and texts are measured in canvas units, but this node stands in the world: at this
    // scale a picture of 38 measures .38. FloatAway moves the node itself and so gets 1, not 100.
    loss->scale = {.01f, .01f};
    // Declared out here so that it holds until the routine ends. Coming after `loss`, it is let go
    // before the node is.
    Lift shown;
    const TutorialDataHandler& lessons = *TutorialDataHandler::instance;
    if (lessons.isInHardTutorial && !lessons.HasBadBehaviourTutorialPass())
        shown = Lift(*loss, UIOrder::Explained);        // that is what the lesson is about
    PutPicture(*loss, "praise", {-20, 0}, 38);
    PutText(*loss, "-" + DecimalText(value), {22, 0}, 0, OnColour(34, "red"));
    FloatAway(*loss, 1);
    co_await Seconds(1);
}

// The new badge is admired, then takes its place in the top bar.
Routine EffectMgr::PlayEvaluationSystemUpgradeEffect(int level, std::string levelName)
{
    // The sound starts with the show, and without a tap the badge lands after .3 + 2.23 + .79 =
    // 3.32 seconds. Whoever changes one of these has to make up for it in another.
    constexpr float Shown = 2.23f, Begin = .3f;         // so that the bell in the sound rings when the badge lands
    double begun = Clock::instance->Now();
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::EvaluationUpgrade);
    Prop veil = AddVeil(.7f, .3f), show = AddToScreen("EvaluationSystemUpgradeEffect_New");
    Node& light = PutLight(*show, 1.2f);
    Node& badge = show->AddChild("badge");
    badge.scale = {2.4f, 2.4f};
    badge.Add<Image>(EvaluationSystemConfigMgr::instance->GetBadge(level) + "~200");
    Node& ribbon = PutRibbon(*show, GetText(levelName), {0, 220});
    Pop(badge, .1f);
    Pop(ribbon, .3f);
    co_await Seconds(Begin);
    for (float side : {-1.f, 1.f})
        Throw(*show, Confetti(45, {5, 10}, 90 + side * 25, 40), Vec2{side * 380, -250});
    co_await Admire(Shown);
    // Without a tap Admire returns at about 2.53 seconds; anything before 2.43 counts as early.
    // The bell would then ring after the landing, so the sound is stopped and another one plays
    // when the badge arrives.
    bool isEarly = Clock::instance->Now() < begun + Begin + Shown - .1f;
    if (isEarly)
        AudioMgr::instance->StopEffectSound(EffectSoundEnum::EvaluationUpgrade);
    FadeTo(*veil, 0, .2f);
    FadeTo(light, 0, .2f);
    FadeTo(ribbon, 0, .2f);
    ScaleTo(badge, 1, .79f, {.ease = Ease::InQuad});
    Vec2 target = FindPurse(Purse::Rating);
    // The badge starts in the middle, at zero, so the target is also the whole way.
    co_await Fly(badge, target, .79f, Aside(target, .15f));
    if (isEarly)
        AudioMgr::instance->PlayEffectSound(EffectSoundEnum::GetPraiseValue);
    Sparkle(target);
}

Routine EffectMgr::PlayRightBottomButtonShowEffect(std::string icon, std::string name, Ref<Node> place)
{
    Prop veil = AddVeil(.7f, .3f), show = AddToScreen("RightBottomButtonShowEffect");
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UpgradeBuildingProperty);
    PutLight(*show, 1.1f);
    Throw(*show, Twinkle);
    Node& button = show->AddChild("button");
    button.scale = {2.2f, 2.2f};
    PutImage(button, "round", {});
    PutPicture(button, icon, {}, 58);
    Pop(button, .1f);
    PutRibbon(*show, GetText("UI_UnlockNewFunction_Title"), {0, -230});
    PutText(*show, name, {0, 190}, 0, OnColour(44, "yellow"));
    co_await Admire(2);
    FadeTo(*veil, 0, .3f);
    FadeAllBut(*show, &button);
    if (!place)
        co_return;
    // Looked up only now, as the button may have moved while the player was looking.
    Vec2 target = ToScreen(place->GetWorldPosition());
    ScaleTo(button, 1, .7f, {.ease = Ease::InQuad});
    co_await Fly(button, target, .7f, Aside(target, -.15f));
    Sparkle(target);
}

// Sparks where something has arrived.
Routine EffectMgr::Sparkle(Vec2 place)
{
    Prop burst = AddToScreen("sparkle", place);
    Throw(*burst, Burst);
    // Keeps the Prop for the sparks; without this wait they would vanish at once.
    co_await Seconds(.7f);
}
