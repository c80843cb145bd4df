#pragma once

#include "engine/Component.h"
#include "engine/Prop.h"

class OfferBubble;

// The interface of the game scene: the main page, windows above it, and toasts above them.
class GameUI final : public Component
{
public:
    static inline GameUI* instance = nullptr;

    explicit GameUI(Node& canvas);
    ~GameUI() override { instance = nullptr; }

    // Takes all taps and holds the main page for as long as the Prop exists: something plays that must not be
    // disturbed. It unlocks by itself after some seconds, so that no player stays locked out.
    [[nodiscard]] Prop LockFullScreen();

    static bool IsShortScreen();                        // too short for all that can stand at its sides

    void SwitchUI();                                    // hides both bars, or shows them again

    // The main page, and its areas, which keep to the bottom, the top and the middle of the screen. Points in them are
    // those of a usual screen, measured from its upper left corner.
    Node& page;
    Node &bottom, &top, &middle;

    void Init();                                        // puts the bars and buttons on the page

    // Offers of the park's events; their managers show them.
    OfferBubble& GetStarBubble() const { return *starBubble; }
    OfferBubble& GetSchoolGuestBubble() const { return *schoolGuestBubble; }
    OfferBubble& GetBiddingBtn() const { return *biddingBtn; }

private:
    void PlaceOffers();

    OfferBubble *starBubble = nullptr, *schoolGuestBubble = nullptr, *biddingBtn = nullptr;
    bool areBarsHidden = false;
};
