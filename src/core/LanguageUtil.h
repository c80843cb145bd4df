#pragma once

#include "engine/Enum.h"

NAMED_ENUM(LanguageEnum, cn, en, tc)

namespace LanguageUtil
{
    LanguageEnum GetSystemLanguage();                   // English unless the device speaks Chinese
}
