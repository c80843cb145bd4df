#include "state/Calendar.h"

#include "core/GameConfig.h"
#include "core/PlayerStorageModels.h"
#include "engine/Clock.h"
#include "state/GamePlayDataHandler.h"

#include <algorithm>
#include <chrono>
#include <utility>

namespace {

CalendarStorageModel& Saved() { return GamePlayDataHandler::instance->file.record.calendar; }

// Adds a moment to what is known, and returns how far it is from the last known moment before it, or 0 when it was known
// already. The gap becomes known, too, but no more than `most` of it: when a clock was years ahead, those years still come.
int64_t GoTo(std::vector<Stretch>& known, int64_t moment, int64_t most)
{
    const size_t MostStretches = 30;
    auto next = std::ranges::lower_bound(known, moment, {}, &Stretch::to);
    if (next != known.end() && next->from < moment)
        return 0;
    if (next == known.begin()) {
        known.insert(next, {moment - 1, moment});
        return 0;
    }
    int64_t& end = std::prev(next)->to;
    int64_t way = moment - end;
    if (way <= most)
        end = moment;
    else
        known.insert(next, {moment - most, moment});
    if (known.size() > MostStretches) {                 // the oldest gap closes
        known[1].from = known[0].from;
        known.erase(known.begin());
    }
    return way;
}

// In days since 1970
int64_t DateOf(int year, int dayOfYear, int hour)
{
    const int FirstHour = 7;
    using namespace std::chrono;
    return sys_days(std::chrono::year(year) / 1 / 1).time_since_epoch().count() + dayOfYear - 1 - (hour < FirstHour);
}

}

int64_t Calendar::Now()
{
    const int64_t Day = 24 * 3600, Step = 60;           // an open park looks at the clock more often than that
    CalendarStorageModel& saved = Saved();
    int64_t clock = WallClock::UtcSeconds(), &last = GamePlayDataHandler::instance->file.record.lastOnlineTimeStamp;
    if (saved.hours.empty()) {                          // a new game, or a save that is older than this calendar
        last = GamePlayDataHandler::instance->file.isNew ? clock : std::clamp<int64_t>(last, 0, clock);
        saved.hours = {{last - 1, last}};
    }
    int64_t way = clock - std::exchange(last, clock), fresh = GoTo(saved.hours, clock, Day);
    bool runs = way >= 0 && way <= Step;
    int64_t passed = runs ? way : way > 0 ? fresh : 0;
    saved.lead += passed - way;
    if (!runs && passed >= GameConfig::offlineStartShowWindowTime)
        saved.away += passed;
    return clock + saved.lead;
}

int64_t Calendar::Since(int64_t& moment)
{
    int64_t now = Now();
    moment = std::min(moment, now);
    return now - moment;
}

int64_t Calendar::GetAway()
{
    Now();
    return Saved().away;
}

void Calendar::SettleAway(int64_t paid)
{
    Saved().away = std::max<int64_t>(Saved().away - paid, 0);
}

int64_t Calendar::GetToday()
{
    WallClock::Local now = WallClock::Now();
    return DateOf(now.year, now.dayOfYear, now.hour);
}

bool Calendar::IsNewDay(const EveryDayStorageModel& last)
{
    int64_t today = GetToday();
    int64_t before = DateOf(last.lastSaveYear, last.lastSaveDayOfYear, last.lastHour);
    if (today == before)
        return WallClock::Now().year > last.lastSaveYear;       // New Year's night is a day of its own
    std::vector<Stretch>& over = Saved().dates;
    GoTo(over, before, 1);
    std::vector<Stretch> then = over;
    if (GoTo(then, today, 1) > 0)
        return true;                                    // today is not over yet, so it is not added to `over`
    over = std::move(then);
    return false;
}
