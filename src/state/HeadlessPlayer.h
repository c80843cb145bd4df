#pragma once

#include "core/BigNumber.h"
#include "core/ParkIds.h"

#include <map>
#include <string>
#include <vector>

// A player without hands, and without a park to look at. It plays by the rules of the state: earns what a park of that
// size earns, takes the rewards that are due, buys the cheapest thing it can, and comes and goes as people do. It shows
// whether prices hold before anybody has to wait for them. Needs a GameState and a wall clock that is set by hand.
class HeadlessPlayer
{
public:
    struct Habits
    {
        bool watchesAdverts = true;                     // or skips them with cards
        bool followsTasks = true;                       // else only what costs least counts
        bool isAlone = true;                            // else the real park leads through the first minutes, and its pupils pay
    };

    explicit HeadlessPlayer(Habits habits = {true, true, true});

    // An hour on the first evening, then every day twenty minutes in the morning, after lunch and in the evening.
    void LiveUntil(double hours);

    void Play(double minutes);
    void StayAway(double hours);                        // and come back to a new start of the game

    // Only what people are offered beside the guests: rush minutes, orders, the shop and so on. For somebody who plays
    // the real park meanwhile.
    void TakeOffers(double minutes);

    struct Opening
    {
        std::string what;
        double played, hours;                           // minutes at the screen, hours since the first start
    };

    std::vector<Opening> openings;                      // of gates and zones, in their order
    double played = 0, hours = 0;
    int purchases = 0;
    double longestWait = 0;                             // minutes at the screen between two purchases
    BigNumber largestPayout;
    bool hasEverything = false, isStuck = false;        // stuck: the experience allows nothing more

private:
    void PassFirstTutorials();
    double PupilsAMinute() const;
    void PleaseGuests();
    void TakeOffers();
    bool IsDue(const char* what, int needExp, float every);
    bool Hunt();                                        // it and the next ones: false if there is none to be had now
    bool CallSchoolBus();
    bool TickleDeer();
    bool PleaseJoker();
    bool SellHot();
    bool TendOrders();
    bool TakeGiftOfTree();
    void VisitShop();
    void WatchResidentAd();
    void LetStall();
    bool BuyWithAdvert();
    bool SeeAdvert(bool isCounted);
    void Pay(BigNumber coins);
    void NoteOpenings();

    const Habits habits;
    double busyUntil = 0, lastPurchase = 0, busCame = -100; // minutes at the screen
    double income = 0;                                  // a minute, from the guests
    std::map<std::string, double> lastReward;
};
