#include "core/LocalizationMgr.h"

#include "engine/Log.h"
#include "engine/Random.h"
#include "engine/Record.h"
#include "engine/Text.h"

#include <algorithm>
#include <cctype>
#include <fstream>
#include <iterator>

namespace {

const std::string& In(const LocalizationJsonDataModel& texts, LanguageEnum language)
{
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

namespace {

// The values that make the text out of the pattern "{0} of {1}", by their numbers; none when nothing does.
std::vector<std::string> ValuesIn(const std::string& text, const std::string& pattern)
{
    std::vector<std::string> values(10);
    std::string* value = nullptr;
    for (size_t read = 0, at = 0;;) {
        size_t open = std::min(pattern.find('{', read), pattern.size());
        std::string words = pattern.substr(read, open - read);
        bool isEnd = open == pattern.size();
        size_t found = !value ? 0 : isEnd ? text.size() - std::min(words.size(), text.size()) : text.find(words, at);
        if (found == text.npos || found < at || text.compare(found, words.size(), words) != 0)
            return {};
        if (value)
            *value = text.substr(at, found - at);
        at = found + words.size();
        if (isEnd)
            return at == text.size() ? values : std::vector<std::string>();
        value = &values[size_t(pattern[open + 1] - '0') % values.size()];
        read = pattern.find('}', open) + 1;
    }
}

}

std::string LocalizationMgr::Translate(const std::string& written) const
{
    auto isLetter = [](char letter) { return letter < 0 || std::isalpha(letter); };           // Chinese ones are below 0
    const LocalizationJsonDataModel* best = nullptr;
    std::vector<std::string> values;
    std::ptrdiff_t known = 0;                           // letters that the best pattern explains
    for (auto& [key, texts] : languageData)
        for (const std::string* text : {&texts.en, &texts.cn, &texts.tc}) {
            std::string pattern = WithLineFeeds(*text);
            auto letters = std::ranges::count_if(pattern, isLetter);
            if (letters <= known)
                continue;
            if (std::vector<std::string> found = ValuesIn(written, pattern); !found.empty()) {
                best = &texts;
                values = std::move(found);
                known = letters;
            }
        }
    if (!best) {                                        // maybe a label and its value
        size_t gap = written.find("  ");
        return gap == written.npos ? written : Translate(written.substr(0, gap)) + written.substr(gap);
    }
    for (std::string& value : values)
        if (!value.empty())
            value = Translate(value);
    return FillPattern(WithLineFeeds(In(*best, curLanguage)), values);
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
