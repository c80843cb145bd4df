#include "core/LanguageUtil.h"

#include "engine/Freed.h"

#include <SDL_locale.h>
#include <SDL_stdinc.h>

#include <cstdlib>
#include <memory>
#include <string>

namespace {

// A desktop names the language of its texts in these variables; the platform's own answer may be the language of its dates.
std::string GetPreferredLanguage()
{
    for (const char* name : {"LANGUAGE", "LC_ALL", "LC_MESSAGES", "LANG"})
        if (const char* value = getenv(name); value && *value)
            return value;
    std::unique_ptr<SDL_Locale, Freed<SDL_free>> preferred(SDL_GetPreferredLocales());
    if (!preferred || !preferred->language)
        return "";
    return std::string(preferred->language) + "_" + (preferred->country ? preferred->country : "");
}

}

LanguageEnum LanguageUtil::GetSystemLanguage()
{
    std::string language = GetPreferredLanguage();
    if (!language.starts_with("zh"))
        return LanguageEnum::en;
    return language.starts_with("zh_CN") || language.starts_with("zh_SG") ? LanguageEnum::cn : LanguageEnum::tc;
}
