#pragma once

#include <cstdint>

struct EveryDayStorageModel;

// The player's time. Clocks are set, time zones are crossed and machines sleep, so two rules hold for all of it:
//
// - Every hour and every date that a clock can show counts once, in whatever order it shows them.
// - While the park is open time runs, whatever the clock was set to.
//
// So nobody is paid twice, and who had a wrong clock loses nothing. Whatever takes time asks here and not the clock.
class Calendar
{
public:
    static inline Calendar* instance = nullptr;

    int64_t Now();                                      // seconds, those of the clock until it is set back; never go back
    int64_t Since(int64_t& moment);                     // a saved one; if it lies ahead it becomes now

    int64_t GetAway();                                  // seconds of all long absences that were not paid yet
    void SettleAway(int64_t paid);

    // A day begins at 07:00 where the player is. Days follow each other by one.
    static int64_t GetToday();
    // Since that for which these numbers hold. Each date is one once, and so is the first night of a year.
    bool IsNewDay(const EveryDayStorageModel& last);
};
