#pragma once

#include "engine/Button.h"
#include "engine/Image.h"
#include "engine/Text.h"
#include "engine/Tween.h"
#include "kit/Lift.h"

enum class DisplayStyleEnum : int;
enum class Purse;

// The strip at the top: what the player has, counting up whenever it changes, and the resort's rating. What is earned
// flies to its icons, which swell when something arrives.
class TopBar final : public Component
{
public:
    static inline TopBar* instance = nullptr;

    explicit TopBar(Node& page);
    ~TopBar() override { instance = nullptr; }

    void Init();

    Vec2 GetPlaceOf(Purse purse) const;

    // For Delivery. Expect returns what was gained just now and is not counted yet; Receive counts one part of it,
    // EndDelivery all that is left.
    double Expect(Purse purse);
    void Receive(Purse purse, double part);
    void EndDelivery(Purse purse, double rest);
    bool IsExpecting() const;                           // something is on its way to the bar

    void ShowBadge(bool isShown);                       // of the rating
    Button& GetEvaluationBtn() const { return evaluationBtn; }

    void SetIsViewShopSystemObj(bool isView);           // the two plus buttons

    Lift ShowOverWindows(int order = UIOrder::TopBar);  // for as long as the Lift exists

private:
    struct Amount
    {
        Text& text;
        Node& icon;
        double owned = 0, coming = 0;                   // `coming` of it is still on its way to the bar
        int deliveries = 0;
        double counted = 0, seen = 0;                   // the text runs from `seen` to `counted`
        TweenPtr counting = nullptr;
        Text* rest = nullptr;
    };

    explicit TopBar(struct TopBarParts parts);
    Node& GetBar() const { return *canUpgradeBubble.GetParent(); }
    void FollowPurses();
    void WatchRating();
    void AnswerTaps();
    void Dress(DisplayStyleEnum style);
    void SetEvaluationLevel();
    void Change(Amount& amount, double owned);
    void Count(Amount& amount);
    static void Show(Amount& amount);

    Amount amounts[3];                                  // coins, experience, diamonds, as in Purse
    Image& badge;
    Button &coinAddBtn, &diamondAddBtn, &evaluationBtn;
    Node& canUpgradeBubble;
    Ref<Node> garland;                                  // of a season that is complete
};
