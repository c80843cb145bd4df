#pragma once

#include "core/Layers.h"
#include "engine/Component.h"
#include "engine/Prop.h"
#include "engine/Routine.h"

#include <functional>
#include <string>
#include <utility>
#include <vector>

enum class parkObjIdEnum : int;
enum class PropertyIdEnum : int;
enum class ThemeTypeEnum : int;
class BigNumber;
class Sprite;

// What the top bar counts, and its badge: where flights end.
enum class Purse { Coins, Exp, Diamonds, Rating };

// What was earned just now, on its way to its purse. The number there waits for it and rises with each part that lands;
// what never lands is counted at the end.
//
//     items.Gain(coins);
//     Delivery load(Purse::Coins);
class Delivery
{
public:
    Delivery(Purse purse);
    Delivery(Delivery&& other) noexcept : purse(other.purse), rest(std::exchange(other.rest, -1)) {}
    ~Delivery();

    void Land(int left);                                // one part, of `left` that are still on their way

    const Purse purse;

private:
    double rest;                                        // below 0: another Delivery has taken over
};

// How a building takes part in the show of its unlocking. Any of these may be missing.
struct IZoneUnlockEffect
{
    std::function<void()> PlayGuardrailEffect;          // the rails of its locked look fly off
    std::function<void()> OnZoneUnlockEffectComplete;   // its locked look goes
    std::function<void()> OnViewZoneScene;              // what was locked is seen
};

// Everything that pops, flies, bursts and drops over the park and the screen. It is only for show: first give the
// player what was earned, then let it fly.
//
//     EffectMgr::instance->PlayGetCoinEffect(place);
//     co_await EffectMgr::instance->PlayFlyCoinToCoinUIEffect(place);
//
// Effects play whether they are awaited or not, and always end: what can't be shown ends at once. A routine that is
// stopped while it awaits an effect stops the effect, too. An effect that returns a Prop plays as long as the Prop is
// kept. Places are points of the world, even for what plays on the screen, unless a comment says otherwise. Functions
// that are given to an effect may outlive the giver: let them hold Refs.
class EffectMgr final : public Component
{
public:
    static inline EffectMgr* instance = nullptr;

    EffectMgr() { instance = this; }
    ~EffectMgr() override { instance = nullptr; }

    void Woken() override;

    // ---- coins, experience and diamonds

    Routine PlayGetCoinEffect(Vec2 position);           // a guest pays: coins jump, if in view
    Routine PlayGetCoinTextEffect(Vec2 position, BigNumber coins, float multiple = 1);      // "+120" or "+60×2", if in view
    Routine PlayGetCoinEffectForTutorial(Vec2 position, BigNumber coins);   // both, twice: first over a tutorial's mask
    Routine PlayAirplaneGetCoinEffect(Vec2 position);

    // Icons that fly one after the other into the top bar.
    Routine PlayFlyCoinToCoinUIEffect(Vec2 from) { return FlyRow("coin", ToScreen(from), Delivery(Purse::Coins)); }
    Routine PlayFlyCoinToCoinUIEffect(Delivery coins) { return FlyRow("coin", {}, std::move(coins)); }      // from the middle
    Routine PlayFlyExpToExpUIEffect(Delivery shields) { return FlyRow("exp", {}, std::move(shields)); }     // from the middle
    Routine PlayFlyFanToPurseEffect(Delivery load, float delay = 0);        // a fan that opens in the middle of the screen
    // A heap of coins or diamonds, for doubled and bought ones; `num` may say how many.
    Routine PlayFlyManyCoinOrDiamondEffect(Delivery load, std::string num = "");
    void PlayPayoutEffect(const Node& window, bool isMultiplied);           // a row of coins, or a heap if multiplied

    // ---- praise

    Routine PlayGetPraiseStarEffect1(Vec2 start, Vec2 end);                 // for more praise; points of the canvas
    Routine PlayGetPraiseStarEffect2(Vec2 start, Vec2 end);                 // for a new star; points of the canvas
    Routine PlayShowTextEffect(Vec2 position, std::string content);         // rises towards what it is about
    Routine PlayReducePraiseValueTextEffect(Vec2 position, float value);

    // Gives the player so many seconds to look: nothing else takes taps, and a tap ends it early. The second half of a
    // double tap doesn't, and quick taps don't reach the park afterwards.
    Routine Admire(float seconds);

    // ---- building and upgrading

    // Hammer, bar, fireworks. The page is held meanwhile.
    Routine PlayZoneUnlockEffect(Vec2 position, parkObjIdEnum zone, IZoneUnlockEffect target);
    Routine PlayCommonBuildEffect(Vec2 position, IZoneUnlockEffect target);     // material buildings and the order office

    Routine PlayDeviceUnlockEffect(Vec2 position, Layer layer = Layer::GameSceneTop);
    Routine PlayAllDeviceAndBuildingUpgradeEffect();    // over every device in view
    Routine PlayUnlockDeviceDropEffect(std::vector<Ref<Node>> things, Vec2 smokePosition);
    Routine PlayDeviceUpgradeTransformEffect(Ref<Sprite> changed, std::string before);  // `changed` already has its new picture
    Routine PlayFlyPropertyImageEffect(PropertyIdEnum property, Vec2 position);
    Routine PlayBuildingFiveStarEffect(Vec2 position, int stars);
    Routine PlayEvaluationSystemUpgradeEffect(int level, std::string levelName);
    Routine PlayRightBottomButtonShowEffect(std::string icon, std::string name, Ref<Node> button);

    // ---- things that fly or appear

    Routine PlayCelebrationEffect();                    // for something that took weeks
    Routine PlayFlyObjEffect(std::string picture, Vec2 start, Vec2 end, float exTime = 0);
    Routine PlayGetPublicityAndAirplaneEffect(Vec2 start, Vec2 end);
    Routine PlayTutorialSchoolBusGetAdTicketEffect(int num);
    Routine PlayBiddingAgreementEffect(Vec2 end, BigNumber profit);
    Prop PlayBiddingWaiterLightEffect(Vec2 position);
    Routine PlayShopVipGainEffect();
    Routine PlayShopGainSkiManagerEffect(float multiple, std::function<void()> complete = nullptr);  // a tap skips `complete`

    // ---- on something that moves or stands; they go with it

    Routine PlayTreeSnowEffect(Ref<Node> tree, Vec2 tip);
    Routine PlayFishJump(Ref<Node> water, Vec2 offset, bool isMirrored);
    Prop GetSkiVfx(Node& skier);                        // its Particles stop for a jump
    Prop GetFallDownSnowVfx(Node& skier);
    void PlayBreathEffect(Node& node, float scale = 1.3f);

    // ---- hot sell

    void GuestPlayHotSellCoinEffect(Node& guest);       // this and the next one play until they are removed
    void PlayHotSellAllDeviceAndBuildingCoinEffect();
    void RemoveAllHotSellAllDeviceAndBuildingCoinEffect() { hotSellCoins.clear(); }
    Prop PlayHotSellFullScreenSnowEffect();
    Prop PlayHotSellTopBeltEffect();
    Prop PlayHotSellEdgeLightEffect();

    // ---- themes and the treasure hunt

    Routine PlayTreasureHuntAddMovesEffect(std::string picture, Vec2 start, Vec2 end);
    // A fan of pictures from the middle of the screen, opening upwards or downwards. `each` is called for every one
    // that lands, and told how many were still on their way.
    using Landed = std::function<void(int left)>;
    Routine PlayFlyHuntGameGainEffect(Vec2 end, std::string picture, bool isUp, Landed each = nullptr);
    Routine PlayFlyOneHuntGameGainEffect(Vec2 start, Vec2 end, std::string picture, int num, bool isUp,
                                         std::function<void()> first = nullptr, Landed each = nullptr);
    // The award of a level: shown before the level, or won after it, then off to its slot.
    Routine PlayTreasureHuntPassLevelViewCurAwardEffect(std::string picture, Ref<Node> slot, bool isWon,
                                                        std::string name = "");
    Routine PlayFlyPropToProEffect(ThemeTypeEnum type, Vec2 start, Vec2 end);     // what the season's tasks bring
    // A curtain; `closed` is called behind it.
    Routine CutToThemeEffect(ThemeTypeEnum type, std::function<void()> closed);
    Routine PlayThemeSystemMaxStageEffect(ThemeTypeEnum type);

private:
    // A node over the park, or over all windows.
    Prop AddToPark(const char* name, Vec2 position, int order = 0);
    Prop AddToScreen(const char* name, Vec2 position = {});
    Prop AddComet(const std::string& picture, Vec2 position, float size = 62);     // leaves sparks behind where it flies
    Prop AddVeil(float alpha, float seconds);
    Vec2 ToScreen(Vec2 world) const;
    Vec2 FindPurse(Purse purse) const;                  // on the screen

    Routine NewVipGreeted();                            // over at once if there is no greeting
    Routine FlyRow(std::string picture, Vec2 from, Delivery load);
    Routine PlayCoinText(Vec2 position, std::string text, Layer layer);
    Routine Sparkle(Vec2 place);                        // on the screen
    Routine Afterglow(Vec2 place);

    Node* screen = nullptr;
    std::vector<Prop> hotSellCoins;
};
