#pragma once

#include "core/LanguageUtil.h"
#include "core/Singleton.h"

#include <string>
#include <unordered_map>
#include <vector>

struct LocalizationJsonDataModel
{
    std::string cn, en, tc;

    void Members(auto& record)
    {
        record("cn", cn);
        record("en", en);
        record("tc", tc);
    }
};

// All that the player reads, by key and language. A missing text reads "???".
//
//     LocalizationMgr::GetText("Unit_HourAndMin", {"3", "10"})
class LocalizationMgr : public Singleton<LocalizationMgr>
{
public:
    bool Init(const std::string& file);                 // assets/language.json; false when it is missing or damaged

    LanguageEnum GetLanguage() const { return curLanguage; }
    void SetLanguage(LanguageEnum language) { curLanguage = language; }     // texts that are already shown stay as they are

    // The text as it stands in the table; and the same with each \n turned into a line feed.
    std::string GetTextString(const std::string& key) const;
    std::string GetTextStringInScript(const std::string& key) const;

    static std::string GetText(const std::string& key) { return instance->GetTextStringInScript(key); }
    static std::string GetText(const std::string& key, const std::vector<std::string>& values);       // for {0}, {1}...
    static std::string GetAdFailText() { return GetText("showToast_AdPlayFail"); }

    // The name of a picture that has words in it and is drawn for each language: "banner_tc".
    std::string GetSpriteNameByKey(const std::string& key) const { return key + "_" + NameOf(curLanguage); }

    const std::unordered_map<std::string, LocalizationJsonDataModel>& GetAll() const { return languageData; }

private:
    LanguageEnum curLanguage = LanguageEnum::en;
    std::unordered_map<std::string, LocalizationJsonDataModel> languageData;
};

// A text in the player's language, with its values.
inline std::string GetText(const std::string& key, const std::vector<std::string>& values = {})
{
    return LocalizationMgr::GetText(key, values);
}

// "{0} of {1}" with its values.
std::string FillPattern(std::string pattern, const std::vector<std::string>& values);

// One of the texts key, key1, key2 and so on, at random but never the same twice in a row: for texts that are read often.
std::string GetAnyText(const std::string& key);
