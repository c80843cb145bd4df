#pragma once

#include "engine/Routine.h"

class Visit;

// Some guests show once what they feel: they look forward to the slope, or have enjoyed their meal. What, when and for
// how long stands in a table; each of them has one such moment, in the first part of its visit that has any.
Routine ShowMood(Visit& visit);
