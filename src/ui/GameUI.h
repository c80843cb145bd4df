#pragma once

#include "engine/Clock.h"
#include "engine/Component.h"
#include "engine/Geometry.h"

class Node;
class OfferBubble;

// The interface of the game scene: the main page, windows above it, toasts above them, and a mask that takes all taps while
// something plays that must not be disturbed.
class GameUI final : public Component
{
public:
    static inline GameUI* instance = nullptr;

    explicit GameUI(Node& canvas);
    ~GameUI() override { instance = nullptr; }

    // Everybody passes 5 s; then it unlocks by itself, so that nobody stays locked out.
    void LockFullScreen(float comTime = 5);
    void UnlockFullScreen();

    Vec2 WorldToLocalPos(Vec2 world) const;             // of the park, on the canvas

    void SwitchUI();                                    // hides both bars, or shows them again

    // The main page, and its parts that keep their distance to the top, the middle or the bottom of the screen. Places
    // in them are those of a usual screen, from the upper left corner.
    Node& page;
    Node &middle, &bottom, &top;

    void Init();                                        // puts the bars and buttons on the page

    // Offers of the park's events; their managers show them.
    OfferBubble& GetStarBubble() const { return *starBubble; }
    OfferBubble& GetSchoolGuestBubble() const { return *schoolGuestBubble; }
    OfferBubble& GetBiddingBtn() const { return *biddingBtn; }

private:
    Node& fullScreenMask;
    DelayedCall unlocking;
    OfferBubble *starBubble = nullptr, *schoolGuestBubble = nullptr, *biddingBtn = nullptr;
    bool areBarsHidden = false;
};
