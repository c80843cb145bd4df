/*
 * Lists what guests can do and sorts it into overlapping groups. Fixed and random split all values
 * between them, while the snow group contains the ski group and more.
 */
#pragma once

#include "engine/Enum.h"

// What a guest can do in the resort.
NAMED_ENUM(GuestBehaviorEnum, None, TicketOffice, LeasingOffice, DressingEnter, DressingLeave, Play, Food, Shopping,
    SkiLow, SkiHigh, DoSkiingLow, LeavePark, VendingMachine, FinalLeaveAndComplete, SnowSculpture, EasyPlay, SnowRing,
    GiveTipsForUnlockAndUpgrade = 51, Fall = 100, ThrowRubbish = 101, Quarrel = 102, Tutorial1 = 501, Tutorial2,
    TutorialBadBehaviour, TutorialUpgrade, TutorialAirPlane)

constexpr bool IsFixedEvent(GuestBehaviorEnum behaviour)
{
    using enum GuestBehaviorEnum;
    return behaviour == TicketOffice || behaviour == LeasingOffice || behaviour == LeavePark
        || behaviour == FinalLeaveAndComplete;
}
// Whatever is not fixed counts as random, even None and the tutorial values, so a new enumerator
// lands here unless IsFixedEvent names it.
constexpr bool IsRandomEvent(GuestBehaviorEnum behaviour) { return !IsFixedEvent(behaviour); }
// DoSkiingLow is not included, although IsOnSnow does accept it.
constexpr bool IsSkiEvent(GuestBehaviorEnum behaviour)
{
    return behaviour == GuestBehaviorEnum::SkiLow || behaviour == GuestBehaviorEnum::SkiHigh;
}
constexpr bool IsOnSnow(GuestBehaviorEnum behaviour)
{
    using enum GuestBehaviorEnum;
    return IsSkiEvent(behaviour) || behaviour == DoSkiingLow || behaviour == SnowSculpture || behaviour == EasyPlay
        || behaviour == SnowRing || behaviour == Fall;
}
