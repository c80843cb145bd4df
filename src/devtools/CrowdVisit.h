#pragma once

#include "devtools/CrowdParts.h"

class Crowd;

enum class VisitPart { Arriving, Inside, OnSnow, Leaving };

// A whole visit, or the rest of it from some part on. At the end the guest leaves the park.
Routine VisitResort(Guest& guest, Crowd& crowd, VisitPart from);

// One of the things to do there.
Routine DoInside(Guest& guest, Crowd& crowd);
Routine DoOnSnow(Guest& guest, Crowd& crowd);
Routine LookAround(Guest& guest, Names nodes);

Routine SeeSight(Guest& guest, Crowd& crowd, bool onSnow);
