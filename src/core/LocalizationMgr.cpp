/*
 * Finds texts by key in a table that Init fills, picks the current language and puts values into
 * numbered marks. Until Init has succeeded the table is empty and each lookup ends in the
 * placeholder.
 */
#include "core/LocalizationMgr.h"

#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Random.h"
#include "engine/Record.h"

#include <map>

namespace {

const std::string& In(const LocalizationJsonDataModel& texts, LanguageEnum language)
{
    // English also serves any value that is neither cn nor tc.
    return language == LanguageEnum::cn ? texts.cn : language == LanguageEnum::tc ? texts.tc : texts.en;
}

std::string WithLineFeeds(std::string text)
{
    for (size_t at = 0; (at = text.find("\\n", at)) != text.npos; at++)
        text.replace(at, 2, 1, '\n');
    return text;
}

}

bool LocalizationMgr::Init(const std::string& path)
{
    auto table = FromJson<decltype(languageData)>(Files::ReadAsset(path));
    if (!table)
        Notice("The file of texts " + path + " is missing or damaged.");
    // A failed read empties the table instead of keeping earlier texts.
    languageData = table ? std::move(*table) : decltype(languageData)();
    return table.has_value();
}

std::string LocalizationMgr::GetTextString(const std::string& key) const
{
    auto found = languageData.find(key);
    if (found == languageData.end()) {
        LogWarning("GetTextString fail, key:" + key);
        return "???";
    }
    return In(found->second, curLanguage);
}

std::string LocalizationMgr::GetTextStringInScript(const std::string& key) const
{
    return WithLineFeeds(GetTextString(key));
}

std::string LocalizationMgr::GetText(const std::string& key, const std::vector<std::string>& values)
{
    return FillPattern(GetText(key), values);
}

std::string FillPattern(std::string pattern, const std::vector<std::string>& values)
{
    for (size_t i = 0; i < values.size(); i++) {
        std::string mark = "{" + std::to_string(i) + "}";
        // Stepping over the inserted value keeps a value that itself contains "{0}" from being
        // replaced without end. A later round still fills a "{1}" that came in with value 0.
        for (size_t at = 0; (at = pattern.find(mark, at)) != std::string::npos; at += values[i].size())
            pattern.replace(at, mark.size(), values[i]);
    }
    return pattern;
}

std::string GetAnyText(const std::string& key)
{
    const auto& texts = LocalizationMgr::instance->GetAll();
    int end = 1;
    while (texts.contains(key + std::to_string(end)))
        end++;
    int first = texts.contains(key) ? 0 : 1, drawn = Random::Range(first, end);
    static std::map<std::string, int> last;
    int& before = last.try_emplace(key, -1).first->second;
    // A repeat moves on to the next text and wraps at the end: with key, key1 and key2, a second 2
    // becomes 0. A single text has to repeat.
    if (drawn == before)
        drawn = drawn + 1 < end ? drawn + 1 : first;
    before = drawn;
    return GetText(drawn ? key + std::to_string(drawn) : key);
}
