/*
 * Shows faces over the heads of guests at fitting moments. ShowMood draws one row of the table for
 * the whole visit, then listens to the guest's moments and repeats the face whenever the starting
 * moment comes. A count shared by the guests limits how many faces show together.
 */
#include "guests/Mood.h"

#include "core/GameConfig.h"
#include "core/RandomUtil.h"
#include "guests/Behaviours.h"
#include "guests/Visit.h"
#include "walkers/HeadSign.h"
#include "walkers/Headcount.h"

#include <algorithm>

using enum GuestEmojiMoment;

namespace {

struct Mood
{
    GuestEmojiMoment from;
    std::vector<std::string> faces;                     // one of these is drawn
    GuestEmojiMoment until = None;                      // None: for a short while
};

// A moment that a behaviour lists in its `moods` needs a row here as `from`, because DrawMood uses
// the row it finds without a test.
const Mood Moods[] = {
    {SkiLowLineStart, {"Scare", "Expect"}, SkiLowLineEnd},
    {SkiLowStart, {"Excite"}, SkiLowFinish},
    {SkiHighLineStart, {"Scare", "Expect"}, SkiHighLineEnd},
    {SkiHighStart, {"Excite"}, SkiHighFinish},
    {GoingEating, {"Expect", "Hungry"}, ProgressBar},
    {EatFinish, {"Happy"}},
    {GoingShopping, {"Expect", "Excite"}, ProgressBar},
    {ShoppingFinish, {"Happy", "Excite"}},
    {GoingPlayMachine, {"Expect", "Boring"}, ProgressBar},
    {PlayingMachine, {"Happy", "Excite"}},
};

const Mood* DrawMood(const Itinerary& itinerary)
{
    // Later behaviours are not looked at once one has moods. If none has, the null result ends
    // ShowMood at once.
    for (GuestBehaviorEnum entry : itinerary)
        if (const GuestBehaviour* behaviour = FindBehaviour(entry); behaviour && !behaviour->moods.empty())
            return std::ranges::find(Moods, RandomUtil::RandomInList(behaviour->moods), &Mood::from);
    return nullptr;
}

const Headcount Shown;                                  // the faces that show now

}

Routine ShowMood(Visit& visit)
{
    constexpr float ShortWhile = 3;
    Guest& guest = visit.guest;
    const Mood* mood = DrawMood(visit.data.guestEventList);
    while (mood) {
        co_await Raised(guest.guestMomentEvent, [mood](GuestEmojiMoment moment) { return moment == mood->from; });
        // At the limit this moment passes without a face, and the guest waits for the next one of
        // its kind.
        if (Shown.Get() >= GameConfig::maxEmojiNum)
            continue;
        // Holds a place in the count until this round ends, also when the routine is dropped
        // during the wait.
        std::shared_ptr<void> shown = Shown.Join();
        Prop face = PutFaceOverHead(guest, RandomUtil::RandomInList(mood->faces));
        if (mood->until == None)
            co_await Seconds(ShortWhile);
        else
            co_await Raised(guest.guestMomentEvent, [mood](GuestEmojiMoment moment) { return moment == mood->until; });
    }
}
