#pragma once

#include "engine/Routine.h"

class Crowd;
class Guest;

enum class VisitPart { Arriving, Inside, OnSnow, Leaving };

// A whole visit, or the rest of it from some part on. At the end the guest leaves the park.
Routine VisitResort(Guest& guest, Crowd& crowd, VisitPart from);
