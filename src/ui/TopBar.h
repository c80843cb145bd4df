#pragma once

#include "core/BigNumber.h"
#include "engine/Button.h"
#include "engine/Image.h"
#include "engine/Text.h"
#include "kit/Lift.h"

#include <functional>

// The strip at the top: what the player has, counting up whenever it changes, and the resort's rating. What is earned
// flies to its icons, which swell when something arrives.
class TopBar final : public Component
{
public:
    static inline TopBar* instance = nullptr;

    explicit TopBar(Node& page);
    ~TopBar() override { instance = nullptr; }

    void Init();

    Vec2 GetCoinImgPos() const { return coin.icon.GetWorldPosition(); }
    Vec2 GetExpImgPos() const { return exp.icon.GetWorldPosition(); }
    Vec2 GetDiamondImgPos() const { return diamond.icon.GetWorldPosition(); }
    void PlayCoinScaleEffect();
    void PlayExpScaleEffect();
    void PlayDiamondScaleEffect();

    // The badge. When a show is about to bring the new one, it is hidden until then.
    void SetEvaluationLevel(bool isUpgrade);
    void ShowBadge();
    Button& GetEvaluationBtn() const { return evaluationBtn; }
    Vec2 GetBadgePos() const { return badge.GetNode().GetWorldPosition(); }

    void SetIsViewShopSystemObj(bool isView);           // the two plus buttons

    Lift ShowOverWindows();                             // for as long as the Lift exists

private:
    struct Amount { Text& text; Node& icon; double last = 0; };

    explicit TopBar(struct TopBarParts parts);
    void WatchRating();
    void Count(Amount& amount, BigNumber now);

    Amount coin, exp, diamond;
    Image& badge;
    Button &coinAddBtn, &diamondAddBtn, &evaluationBtn;
    Node& canUpgradeBubble;
    Ref<Node> garland;                                  // of a season that is complete
};
