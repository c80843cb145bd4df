#pragma once

#include "core/BigNumber.h"
#include "core/ParkIds.h"
#include "engine/Owner.h"

#include <optional>

struct ZoneConfig;

// Everything that an upgrade changes (seconds, prices, seats, stores) is a property of a zone, building or device.
// Values are computed from the levels and tables whenever they are asked for, so none is ever out of date.
//
// Three values belong to the whole park (the object None): the ticket price, its capacity and the price of the rental.
class GamePropertyMgr : public Owner
{
public:
    static inline GamePropertyMgr* instance = nullptr;

    void Init();                                        // from now on, every change raises propertyChangeEvent

    // The default is returned for what does not exist and, except for BigNumber, in place of 0.
    float TryGetPropertyValue(parkObjIdEnum object, PropertyIdEnum property, float defaultValue) const;
    int TryGetPropertyValue(parkObjIdEnum object, PropertyIdEnum property, int defaultValue) const;
    BigNumber TryGetPropertyValue(parkObjIdEnum object, PropertyIdEnum property, BigNumber defaultValue) const;

    int GetEveryMinuteGuestNum() const;
    int GetParkMaxGuestNum() const;                     // for the whole park
    int GetTicketPrice() const;
    BigNumber GetTicketPriceIncrease(const ZoneConfig& zone) const;     // what the zone adds, or will add once it is open
    static PropertyIdEnum PublicPropertyOf(PropertyIdEnum property);    // which value of the whole park it feeds, if any

protected:
    virtual std::optional<double> Find(parkObjIdEnum object, PropertyIdEnum property) const;   // tests override it
};
