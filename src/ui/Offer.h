#pragma once

#include "core/AdPositions.h"
#include "engine/Button.h"
#include "engine/Routine.h"
#include "kit/Parts.h"

#include <functional>
#include <string>

// A reward for an advert. Its button shows how it is paid for: free for a VIP, with an advert card if the player has
// one, otherwise by watching. Once the day's adverts are used up, VIPs spend their cards as well.
//
//     AddOffer(*button, {.position = AdBtnPosEnum::JokerGainCoin, .text = GetText("UI_Joker_Accept"),
//                        .grant = [this] { return Pay(); }});
//
// The card is spent, and the day's counter raised, only when the reward has been given. After a failed advert a toast
// says so, and the offer stays.
struct Offer
{
    AdBtnPosEnum position = AdBtnPosEnum::None;
    const char* clicked = nullptr;                      // the event for analytics when it is tapped
    std::string text = "", sticker = "";
    std::function<bool()> grant;                        // gives the reward; false if there is nothing to give
    std::function<void()> count = {};                   // raises the day's counter of this offer
    bool countsCards = false;                           // raises it for a card, too
    bool countsVip = true;                              // a VIP's rewards count among all adverts of the day
    std::function<void()> failed = {};                  // called after a failed advert, besides the toast
    bool showsAdvert = true;                            // false: it is free, and costs no card either
    bool takesCards = true;                             // a card can be spent instead of an advert
    bool needsCard = false;                             // only a card will do: its own adverts of the day are used up
};

class AdButtonFunction final : public Component
{
public:
    AdButtonFunction(Button& button, Offer offer);

    static bool IsPossible();                           // there is an advert left today, or a card
    static bool IsHaveAdFuncCard();

private:
    OfferState GetState() const;
    void RefreshAdBtnState();                           // called again when cards, VIP or the day change
    void Claim();
    static bool Grant(const Offer& offer, bool counts);
    Component& GetHolder();                             // the window that it is in
    void PayWithCard();
    static bool UseAdCard();                            // false when there is none

    Button& button;
    Offer offer;
    OfferState state = OfferState::Advert;
    Routine advert;                                     // waits for the one that is playing
};

void AddOffer(Button& button, Offer offer);

// The buttons of a payout: one to take it, and maybe an offer beside it to double it.
void AddPayout(Node& column, std::function<void()> take, bool hasOffer, Offer offer);
