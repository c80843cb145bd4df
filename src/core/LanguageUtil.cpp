#include "core/LanguageUtil.h"

#include "engine/Freed.h"

#include <SDL_locale.h>
#include <SDL_stdinc.h>

#include <memory>

LanguageEnum LanguageUtil::GetSystemLanguage()
{
    std::unique_ptr<SDL_Locale, Freed<SDL_free>> preferred(SDL_GetPreferredLocales());
    if (!preferred || !preferred->language || std::string(preferred->language) != "zh")
        return LanguageEnum::en;
    std::string country = preferred->country ? preferred->country : "";
    return country == "CN" || country == "SG" ? LanguageEnum::cn : LanguageEnum::tc;
}
