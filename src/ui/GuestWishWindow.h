#pragma once

struct GameGuestGiveTipsUnlockData;

// What a guest wishes for, and the way there; or its thanks when the wish has come true.
void ShowGuestWish(const GameGuestGiveTipsUnlockData& wish);
