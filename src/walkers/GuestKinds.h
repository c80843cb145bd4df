#pragma once

#include "engine/Enum.h"

// Where a walker looks: always along a diagonal of the screen.
NAMED_ENUM(Direction, None, Up, Down, Left, Right)      // up right, down left, up left, down right

// How a guest walks and stands.
NAMED_ENUM(WalkAnimState, WalkIndoor, WalkOutsideUseFoot, SkiForWalking, WalkInDoorAndFlag)

// What a guest's body does right now.
NAMED_ENUM(GuestStateEnum, Idle, Walk, StandAndWait, Ski, SkiLow, CableCarSit, StandAndWaitForClick, SnowWalk, Fall)

// Moments of a visit that may show on a guest's face.
NAMED_ENUM(GuestEmojiMoment,
    ProgressBar = -1, None, Fall, Quarrel, SkiLowLineStart, SkiLowLineEnd, SkiLowStart, SkiLowFinish, SkiHighLineStart,
    SkiHighLineEnd, SkiHighStart, SkiHighFinish, EatFinish, GoingEating, PlayingMachine, GoingPlayMachine,
    ShoppingFinish, GoingShopping, SeeSnowSculpture, SeeSnowSculptureComplete, GoSeeSnowSculpture)
