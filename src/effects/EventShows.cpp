// What the park's events show: a boost that reaches every device, and the snow, garlands and coins of a hot sell.

#include "core/BigNumber.h"
#include "core/Layers.h"
#include "core/ParkIds.h"
#include "effects/EffectMgr.h"
#include "effects/ShowParts.h"
#include "engine/Camera.h"
#include "engine/Image.h"
#include "engine/Moves.h"
#include "kit/AudioMgr.h"
#include "kit/Flight.h"
#include "kit/Parts.h"
#include "park/ParkObject.h"

namespace {

// Styles with `loop` off die down by themselves. Those that leave `loop` out belong to shows that
// last as long as their Prop is kept.
const ParticleStyle Rise = {
    .pictures = {"effects/spark", "effects/star"}, .rate = 18, .burst = 6, .duration = .6f, .loop = false,
    .life = {.5f, .9f}, .speed = {.6f, 1.4f}, .angle = 90, .spread = 20, .area = {1, .5f}, .size = {.8f, 1.4f},
    .sizes = {0, 1, .8f, 0}, .spin = {-90, 90}, .colours = Gold};

// With 90 pointing up, 262 sends the flakes almost straight down, 8 degrees off the vertical. The
// burst puts many in the air at once, so the screen doesn't have to fill slowly.
const ParticleStyle Flurry = {
    .pictures = {"effects/flake", "effects/dot"}, .rate = 34, .burst = 60, .life = {2.5f, 4}, .speed = {1.6f, 3.6f},
    .angle = 262, .spread = 20, .area = {8.5f, 15}, .sway = .3f, .size = {.35f, .9f}, .sizes = {0, 1, 1, 0},
    .spin = {-60, 60}, .colours = {{1, 1, 1, .85f}}};
const ParticleStyle CoinRain = {
    .pictures = {"ui/icon_coin"}, .rate = 3, .life = {.6f, .9f}, .speed = {1.5f, 2.6f}, .angle = 90, .spread = 60,
    .area = {.8f, .3f}, .gravity = {0, -6}, .size = {.24f, .38f}, .sizes = {.4f, 1, 1, 0}, .spin = {-160, 160}};

const ParticleStyle CoinDrops = {                       // few coins, since there are many guests
    .pictures = {"ui/icon_coin"}, .rate = 1, .life = {.5f, .8f}, .speed = {1, 1.8f}, .angle = 90, .spread = 60,
    .gravity = {0, -5}, .size = {.18f, .28f}, .sizes = {.4f, 1, 1, 0}, .spin = {-160, 160}};

const ParticleStyle Glow = {
    .pictures = {"effects/spark"}, .rate = 7, .life = {.5f, 1}, .speed = {.1f, .4f}, .area = {1.3f, 1.4f},
    .size = {.6f, 1.1f}, .sizes = {0, 1, 0}, .spin = {-60, 60},
    .colours = Gold};

// Devices that can be used, so no locked ones.
std::vector<ParkObject*> FindDevices()
{
    std::vector<ParkObject*> devices;
    for (ParkObject* object : ParkObject::GetAll())
        if (IsDevice(parkObjIdEnum(object->GetThing().object)) && object->GetLook() > 0 && object->GetNode().IsActive())
            devices.push_back(object);
    return devices;
}

}

Routine EffectMgr::PlayAllDeviceAndBuildingUpgradeEffect()
{
    // Holds the flashes until Admire is over. A tap ends that early and so takes down all of them
    // together.
    std::vector<Prop> flashes;
    for (ParkObject* device : FindDevices()) {
        Vec2 place = device->GetNode().GetWorldPosition();
        if (!Camera::instance->IsStrictlyInside(place))
            continue;
        PlayBreathEffect(device->GetNode(), 1.1f);
        flashes.push_back(AddToPark("Upgrade", place + Vec2{0, .3f}, 500));
        flashes.back()->Add<Particles>(Rise);
    }
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UpgradeDevice);
    co_await Admire(1.2f);
}

void EffectMgr::GuestPlayHotSellCoinEffect(Node& guest)
{
    // The Prop goes to the shared list and not to the caller, so the coins go on until that list
    // is cleared. As a child of the guest, the node moves along.
    hotSellCoins.emplace_back(guest.AddChild("HotSellGuestCoinEffect"));
    hotSellCoins.back()->position = {0, 1};
    hotSellCoins.back()->Add<Particles>(CoinDrops);
}

void EffectMgr::PlayHotSellAllDeviceAndBuildingCoinEffect()
{
    // Takes the devices that are usable at this moment; one that is unlocked later gets no coins
    // from this call.
    for (ParkObject* device : FindDevices()) {
        hotSellCoins.push_back(AddToPark("HotSellCoins", device->GetNode().GetWorldPosition() + Vec2{0, .7f}, 500));
        hotSellCoins.back()->Add<Particles>(CoinRain);
    }
}

Prop EffectMgr::PlayHotSellFullScreenSnowEffect()
{
    Prop snow = AddToScreen("HotSellFullScreenSnowEffect");
    Throw(*snow, Flurry).GetNode().sorting = On(Layer::GameSceneTop1);          // over the park, but behind the interface
    return snow;
}

// Pennants below the top bar; confetti flies from both sides when they come down.
Prop EffectMgr::PlayHotSellTopBeltEffect()
{
    Prop belt(Cover(*screen, "HotSellTopBeltEffect"));
    belt->takesTaps = false;
    Vec2 size = screen->GetSize();
    Node& pennants = belt->AddChild("pennants");
    pennants.sorting = On(Layer::UI);                   // behind windows
    // Hung from the top edge, so the height of the canvas doesn't matter. With a top gap of 40 the
    // pennants start at -40 and come to rest at -152, after swinging a little too far.
    pennants.anchorMin = pennants.anchorMax = {.5f, 1};
    pennants.position.y = -GetTopGap();
    pennants.Add<Image>("movers/bunting");
    MoveLocalBy(pennants, {0, -112}, .5f, {.ease = Ease::OutBack});
    // Both sources sit 10 units outside the screen. The left one shoots at 68 degrees and the
    // right one at 112, so both lean inwards.
    for (float side : {-1.f, 1.f})
        Throw(*belt, Confetti(90, {5, 12}, 90 + side * 22, 34), {side * (size.x / 2 + 10), -size.y / 5});
    return belt;
}

Routine EffectMgr::PlayCelebrationEffect()
{
    Prop show = AddToScreen("CelebrationEffect");
    // Four rounds of .7 seconds take 2.8 seconds; the 2 seconds after them let the last confetti
    // fall before the Prop goes. There is no veil, so nothing here takes taps meanwhile.
    for (int shot = 0; shot < 4; shot++) {
        AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UnlockZoneFireWorks);
        for (float side : {-1.f, 1.f})
            Throw(*show, Confetti(90, {5, 12}, 90 + side * 22, 50), {side * 360, -120});
        co_await Seconds(.7f);
    }
    co_await Seconds(2);
}

// The edge of the screen glows as long as there is reason to hurry.
Prop EffectMgr::PlayHotSellEdgeLightEffect()
{
    constexpr float Width = 110, Drawn = 64;
    Prop light(Cover(*screen, "HotSellEdgeLightEffect"));
    light->takesTaps = false;
    light->sorting = On(Layer::GameSceneTop1);          // over the park, but behind the interface
    // Sides 0 to 3 are right, top, left and bottom. On a canvas of 1280 by 720, side 0 is 720 long
    // and sits at x = 640 - 55 = 585, flush with the edge; side 1 is turned by 90 degrees, 1280
    // long, at y = 305. Sides 2 and 3 are the same with the sign changed.
    for (int side = 0; side < 4; side++) {
        Node& edge = light->AddChild("edge");
        edge.turn = 90 * float(side);
        edge.Add<Image>("effects/edge", Colour::Hex(0xff8a2e));
        // `side` is copied because the loop goes on changing it. The canvas size is read inside,
        // so each run uses the current one.
        FitToScreen(edge, [&edge, side] {
            Vec2 size = Camera::instance->GetCanvasSize();
            float along = side % 2 ? size.x : size.y, out = (side % 2 ? size.y : size.x) / 2 - Width / 2;
            edge.position = Vec2{side % 2 ? 0 : out, side % 2 ? out : 0} * (side < 2 ? 1.f : -1.f);
            edge.scale = Vec2{Width, along} / Drawn;
        });
    }
    // The fade starts from here, so the glow swings between .3 and 1 and never goes out.
    light->alpha = .3f;
    FadeTo(*light, 1, 1, {.ease = Ease::InOutSine, .repeat = Repeat::BackAndForth});
    return light;
}

// A collected bubble on its way to the button that counts it
Routine EffectMgr::PlayGetPublicityAndAirplaneEffect(Vec2 start, Vec2 end)
{
    Prop light = AddComet("effects/star", ToScreen(start));
    light->sorting = On(Layer::UI);                     // behind windows: helpers collect all the time
    co_await Fly(*light, ToScreen(end), .65f);
}

// The signed contract, seen for a moment, then put away into its button.
Routine EffectMgr::PlayBiddingAgreementEffect(Vec2 end, BigNumber profit)
{
    Prop veil = AddVeil(.7f, .4f);
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UpgradeBuildingProperty);
    Prop card = AddToScreen("AgreementEffect");
    PutImage(*card, "rays_gold", {}, 1.3f);
    PutPlate(*card, "row", {-190, -150}, {380, 300});
    PutPicture(*card, "deal", {0, -40}, 150);
    PutAmount(*card, profit.GetShowString(), {0, 90});
    card->scale = {};
    TweenOptions swing{.ease = Ease::OutBack}, glide{.ease = Ease::InQuad};
    co_await ScaleTo(*card, 1, .4f, swing);
    co_await Admire(1);
    // Even at alpha 0 the veil goes on taking taps and holding the page until the routine ends.
    // Fade, shrinking and flight start together, and only the flight is awaited; the plate, 380
    // wide, measures about 49 when it arrives.
    FadeTo(*veil, 0, .4f);
    ScaleTo(*card, .13f, .65f, glide);
    co_await Fly(*card, ToScreen(end), .65f);
    co_await FadeTo(*card, 0, .15f);
}

Prop EffectMgr::PlayBiddingWaiterLightEffect(Vec2 position)
{
    Prop light = AddToPark("BiddingWaiterLightEffect", position + Vec2{0, .6f}, 500);
    light->Add<Particles>(Glow);
    return light;
}
