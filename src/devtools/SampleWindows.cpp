#include "devtools/SampleWindows.h"

#include "ui/Motions.h"

#include <algorithm>

std::string Say(const char* english, const char* simplified, const char* traditional)
{
    LanguageEnum language = LocalizationMgr::instance->GetLanguage();
    return language == LanguageEnum::en ? english : language == LanguageEnum::cn ? simplified : traditional;
}

namespace {

const struct { const char* key; void (*fill)(SampleWindow&); } Samples[] = {
    {"parts", FillParts},
};

}

void AddSampleWindows()
{
    for (auto& sample : Samples)
        WindowMgr::GetTemplates().try_emplace(
            sample.key, [&sample](Node& node) -> WindowBase& { return node.Add<SampleWindow>(sample.fill); });
}
