#pragma once

#include <cstdint>

struct EveryDayStorageModel;

// The player's time. Clocks are set, time zones are crossed and machines sleep, so two rules hold for all of it:
//
// - Every hour and every date that a clock can show counts once, in whatever order it shows them.
// - While the park is open time runs on, whatever the clock is set to.
//
// So nobody is paid twice, and a player whose clock was wrong loses nothing. Code that measures time asks here, not the clock.
class Calendar
{
public:
    static inline Calendar* instance = nullptr;

    int64_t Now();                                      // seconds: those of the clock until it is set back; never decreases
    int64_t Since(int64_t& moment);                     // for a saved time: one in the future becomes now

    int64_t GetAway();                                  // seconds of all long absences that have not been paid yet
    void SettleAway(int64_t paid);

    // The number of the player's day, which begins at 07:00 local time. Consecutive days have consecutive numbers.
    static int64_t GetToday();
    // Whether a new day has begun since the day of this record. Each date counts once, and so does the first night of a year.
    bool IsNewDay(const EveryDayStorageModel& last);
};
