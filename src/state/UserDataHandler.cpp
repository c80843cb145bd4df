/*
 * Holds the player's language, display style and music, and reports the login to the server. Init
 * repairs the loaded settings, and the setters store and save a choice before they apply it. The
 * user id belongs to AccountDataHandler, which must exist before Init or Login runs.
 */
#include "state/UserDataHandler.h"

#include "core/GameConfig.h"
#include "core/HttpMgr.h"
#include "core/LanguageUtil.h"
#include "core/LocalizationMgr.h"
#include "core/Seasons.h"
#include "core/UrlConfig.h"
#include "state/AccountDataHandler.h"
#include "state/MainDataHandler.h"
#include "state/Outside.h"
#include "state/TutorialDataHandler.h"

#include <algorithm>

void UserDataHandler::Init()
{
    // A saved number that matches no enumerator would be passed on as a setting, so each one is
    // checked and replaced by a default. A new file takes the system language as well.
    if (file.isNew || !std::ranges::count(AllOf<LanguageEnum>(), file.record.curLanguage))
        file.record.curLanguage = LanguageUtil::GetSystemLanguage();
    if (!std::ranges::count(AllOf<DisplayStyleEnum>(), file.record.curDisplayStyle))
        file.record.curDisplayStyle = DisplayStyleEnum::Ordinary;
    if (!std::ranges::count(AllOf<BgmEnum>(), file.record.curPlayingBgm))
        file.record.curPlayingBgm = BgmEnum::Origin;
    if (GetUserId().empty())
        LogError("get userId error");
}

void UserDataHandler::Login(std::function<void()> complete)
{
    // Without a login address the game goes on at once. A failed request calls complete too, so
    // being offline does not stop the start. Complete must not be empty, and the callbacks hold
    // copies of it because they may run after this method has returned.
    if (UrlConfig::LOGIN.empty())
        return complete();
    HttpFields fields = {{"userId", GetUserId()},
                         {"channel", GameConfig::channel},
                         {"version", GameConfig::version},
                         {"openId", AccountDataHandler::instance->GetOpenId()}};
    auto succeed = [complete](auto&) {
        Log("user -> 登录成功");
        complete();
    };
    auto fail = [complete](int code, const std::string& message) {
        Log("fail, code is " + std::to_string(code) + ", msg is " + message);
        complete();
    };
    HttpMgr::instance->Post<HttpNoResponseData>(*this, UrlConfig::LOGIN, fields, succeed, fail);
}

const std::string& UserDataHandler::GetUserId() const
{
    return AccountDataHandler::instance->GetUserId();
}

bool UserDataHandler::IsFirstLogin() const
{
    // Stays true over several logins until the first beginner lesson is recorded as passed.
    return !TutorialDataHandler::instance->CheckHasTutorialPass("Newer1");
}

void UserDataHandler::SetCurLanguage(LanguageEnum language)
{
    file.record.curLanguage = language;
    Log("3333设置语言=" + NameOf(language));
    MainDataHandler::SaveLocalData();
    LocalizationMgr::instance->SetLanguage(language);
}

void UserDataHandler::SetCurDisplayStyle(DisplayStyleEnum style)
{
    file.record.curDisplayStyle = style;
    MainDataHandler::SaveLocalData();
    // Comes after the record is set, so code that reads the saved style during the change finds
    // the new one.
    Outside::restylePark(style);
}
