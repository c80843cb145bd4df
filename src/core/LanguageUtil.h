#pragma once

#include "core/Kinds.h"

namespace LanguageUtil
{
    LanguageEnum GetSystemLanguage();                   // English unless the device speaks Chinese
}
