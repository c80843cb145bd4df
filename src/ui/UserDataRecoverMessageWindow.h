#pragma once

#include "state/Outside.h"

void ShowMishap(Mishap mishap);
