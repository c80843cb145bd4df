#include "devtools/SampleWindows.h"

std::string Say(const char* english, const char* simplified, const char* traditional)
{
    LanguageEnum language = LocalizationMgr::instance->GetLanguage();
    return language == LanguageEnum::en ? english : language == LanguageEnum::cn ? simplified : traditional;
}

void AddSampleWindows()
{
    WindowMgr::GetTemplates()["parts"] = [](Node& node) -> WindowBase& { return node.Add<SampleWindow>(FillParts); };
}
