#pragma once

// What guests are going to pay, reckoned from the prices of the park and the way visits are drawn. The income a minute
// that players see is a yardstick for rewards; this is what comes into the purse.
namespace VisitIncome {
double OfAVisit();  // on average, with praise, adverts and VIP of the moment
double OfAMinute(); // as far as gates and rental keep up
}
