#pragma once

#include "core/BigNumber.h"
#include "core/ParkIds.h"

#include <map>
#include <string>
#include <vector>

// A simulated player that needs no screen. It plays by the rules of the state: it earns what a park of that size earns,
// takes the rewards that are due, buys the cheapest thing it can, and comes and goes as people do. It shows whether
// prices are right before anybody has to wait for them. Needs a GameState and a wall clock that is set by hand.
class HeadlessPlayer
{
public:
    struct Habits
    {
        bool watchesAdverts = true;                     // or skips them with cards, if it has any
        bool followsTasks = true;                       // otherwise buys whatever costs least
        bool isAlone = true;                            // otherwise the real park plays the first tutorials
    };

    explicit HeadlessPlayer(Habits habits = {true, true, true});

    // An hour on the first evening, then every day twenty minutes in the morning, after lunch and in the evening.
    void LiveUntil(double hours);

    void Play(double minutes);
    void StayAway(double hours);                        // then comes back and starts the game again

    // Takes only what players are offered besides the guests: rush minutes, orders, the shop and so on. For code that
    // plays the real park at the same time.
    void TakeOffers(double minutes);

    struct Opening
    {
        std::string what;
        double played, hours;                           // minutes at the screen, hours since the first start
    };

    std::vector<Opening> openings;                      // of gates and zones, in order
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
    bool Hunt();                                        // this and the next six: false if there is nothing to be had now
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
    double income = 0;                                  // coins a minute from the guests
    std::map<std::string, double> lastReward;
};
