#pragma once

class BigNumber;

// Builds the park that a player with this much experience is expected to have, and quits the game.
namespace RecoverDataHandler
{
    void TryRecoverData(BigNumber coin, int exp);
}
