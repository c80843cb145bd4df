#pragma once

#include "engine/Routine.h"

class Visit;

// Some guests show what they feel: they look forward to the slope, or have enjoyed their meal. Each of them does so at
// one kind of moment, drawn from those of the first behaviour in its itinerary that has any.
Routine ShowMood(Visit& visit);
