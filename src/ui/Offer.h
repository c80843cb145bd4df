#pragma once

#include "core/AdPositions.h"
#include "engine/Button.h"
#include "engine/Routine.h"
#include "kit/Parts.h"

#include <functional>
#include <string>

// A reward for an advert. Its button shows how it is paid for: free for a VIP, with an advert card if the player has one,
// else by watching. Once the day's adverts are used up, VIPs spend their cards as well.
//
//     AddOffer(*button, {.position = AdBtnPosEnum::JokerGainCoin, .text = GetText("UI_Joker_Accept"),
//                        .grant = [this] { return Pay(); }});
//
// The card is spent, and the day counts it, only when the reward was given. After a failed advert a toast says so, and
// the offer stays.
struct Offer
{
    AdBtnPosEnum position = AdBtnPosEnum::None;
    const char* clicked = nullptr;                      // what analytics hear when it is taken
    std::string text = "", sticker = "";
    std::function<bool()> grant;                        // gives it; false when there is nothing to give
    std::function<void()> count = {};                   // raises the day's counter: not for a card, unless...
    bool countsCards = false;
    bool countsVip = true;                              // among all adverts of the day
    std::function<void()> failed = {};                  // beside the toast
    bool showsAdvert = true;                            // else it is free, and costs no card either
    bool takesCards = true;                             // instead of an advert
    bool needsCard = false;                             // its own adverts of the day are used up
};

class AdButtonFunction final : public Component
{
public:
    AdButtonFunction(Button& button, Offer offer);

    static bool IsPossible();                           // there is an advert left today, or a card
    static bool IsHaveAdFuncCard();

private:
    OfferState GetState() const;
    void RefreshAdBtnState();                           // also with cards, VIP and a new day
    void Claim();
    static bool Grant(const Offer& offer, bool counts);
    Component& GetHolder();                             // the window that it is in
    void PayWithCard();
    static bool UseAdCard();                            // false when there is none

    Button& button;
    Offer offer;
    OfferState state = OfferState::Advert;
    Routine advert;                                     // is awaited
};

void AddOffer(Button& button, Offer offer);

// The answers to a payout: to take it, and beside it maybe an offer to double it.
void AddPayout(Node& column, std::function<void()> take, bool hasOffer, Offer offer);
