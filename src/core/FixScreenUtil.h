#pragma once

#include "engine/Camera.h"

// Long screens have round corners, so what stands at the top or bottom moves inwards by this many canvas units.
namespace FixScreenUtil
{
    constexpr int FIX_LONG_SCREEN_TOP_DIFF_HEIGHT = 42, FIX_LONG_SCREEN_BOTTOM_DIFF_HEIGHT = 80;

    inline bool IsLongScreen() { return Camera::instance && Camera::instance->GetAspect() <= .49f; }
}
