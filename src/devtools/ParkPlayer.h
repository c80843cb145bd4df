#pragma once

#include "engine/Owner.h"
#include "state/HeadlessPlayer.h"

#include <string>
#include <vector>

// Plays the real park as people do: follows the lessons, takes what lies about, and buys something whenever there are
// enough coins. It writes down how long a person would have waited, and for what.
class ParkPlayer : public Owner
{
public:
    enum class Kind { Patient, Hasty, Spectator };      // the last one buys nothing, and only takes the coins

    explicit ParkPlayer(Kind kind, bool watchesAdverts = false);
    ~ParkPlayer() override { End(); }

    struct Bought
    {
        double minute;
        double gap, poor, blocked;                      // seconds since the one before, those without enough coins, and
                                                        // those with a task that can't be done yet
        std::string what;
        double price, incomeBefore, incomeAfter;
        int exp, task;
    };
    std::vector<Bought> purchases;
    double earned = 0;                                  // coins that came in

private:
    void Act();
    bool TakeSomething();
    bool Buy();
    void Note(const std::string& what, BigNumber price, double incomeBefore);

    const Kind kind;
    HeadlessPlayer extras;
    double busyUntil = 0, lastPurchase = 0, poor = 0, blocked = 0, nextMascotTap = 0;
    double purse;
};
