#include "core/LocalizationMgr.h"

#include "engine/Log.h"
#include "engine/Random.h"
#include "engine/Record.h"
#include "engine/Text.h"

#include <fstream>
#include <iterator>

bool LocalizationMgr::Init(const std::string& path)
{
    std::ifstream file(path);
    std::string text(std::istreambuf_iterator<char>(file), {});
    auto table = FromJson<decltype(languageData)>(text);
    if (!table)
        Notice("The file of texts " + path + " is missing or damaged.");
    languageData = table ? std::move(*table) : decltype(languageData)();
    return table.has_value();
}

void LocalizationMgr::SetLanguage(LanguageEnum language)
{
    curLanguage = language;
    languageChange.Raise();
}

std::string LocalizationMgr::GetTextString(const std::string& key) const
{
    auto found = languageData.find(key);
    if (found == languageData.end()) {
        LogWarning("GetTextString fail, key:" + key);
        return "???";
    }
    switch (curLanguage) {
    case LanguageEnum::cn: return found->second.cn;
    case LanguageEnum::en: return found->second.en;
    case LanguageEnum::tc: return found->second.tc;
    }
    return "??";
}

std::string LocalizationMgr::GetTextStringInScript(const std::string& key) const
{
    std::string text = GetTextString(key);
    for (size_t at = 0; (at = text.find("\\n", at)) != text.npos; at++)
        text.replace(at, 2, 1, '\n');
    return text;
}

std::string LocalizationMgr::GetText(const std::string& key, const std::vector<std::string>& values)
{
    return FillPattern(GetText(key), values);
}

std::string GetAnyText(const std::string& key)
{
    const auto& texts = LocalizationMgr::instance->GetAll();
    int end = 1;
    while (texts.contains(key + std::to_string(end)))
        end++;
    int drawn = Random::Range(texts.contains(key) ? 0 : 1, end);
    return GetText(drawn ? key + std::to_string(drawn) : key);
}
