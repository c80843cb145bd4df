#include "platform/HotFixMgr.h"

#include "core/ConfigDownLoadUtil.h"
#include "core/GameConfig.h"
#include "core/HttpMgr.h"
#include "core/RemoteConfig.h"
#include "core/UrlConfig.h"
#include "engine/Clock.h"
#include "engine/Files.h"
#include "engine/Secrets.h"

namespace {

// A name that could lead out of its folder, or that no disk accepts, counts as empty.
std::string Checked(const std::string& name)
{
    bool isBad = name == "null" || name.size() > 200 || name.starts_with('.')
        || name.find_first_of("/\\") != std::string::npos || name.find("..") != std::string::npos;
    return isBad ? "" : name;
}

std::string At(const std::string& folder, const std::string& name)
{
    return folder.empty() ? "" : folder + name;
}

}

Routine HotFixMgr::Init(std::string userId)
{
    if (UrlConfig::GET_PATCH_NAME_URL.empty())
        co_return;
    HttpFields form{{"userId", userId}, {"version", GameConfig::version}, {"channel", GameConfig::channel}};
    HttpReply reply = co_await Http::Post(UrlConfig::GET_PATCH_NAME_URL, form);
    auto result = reply.succeeded ? FromJson<BaseResult<HttpGetPatchNameData>>(reply.body) : std::nullopt;
    names = result ? result->data : std::nullopt;
    if (!names) {
        Log("hotfix-> get patch name fail," + reply.error);
        co_return;
    }
    names->patchName = Checked(names->patchName);
    names->configName = Checked(names->configName);
    Log("hotfix-> 获取补丁信息成功，补丁名为:" + names->patchName + ", 广告配置名为:" + names->configName);

    if (!names->patchName.empty()) {
        constexpr float Patience = 3;
        Wait<> tried = Raised(patchTried);
        LoadCodePatch(names->patchName);                // goes on in the background when it takes longer
        co_await First(std::move(tried), Seconds(Patience));
    }
    if (!names->configName.empty())
        co_await LoadConfig(names->configName);
}

Routine HotFixMgr::LoadCodePatch(std::string name)
{
    if (!LoadLocalPatch(name)) {
        HttpReply reply = co_await Http::Get(At(UrlConfig::LOAD_PATCH_URL, name), 0);
        if (reply.succeeded && !reply.body.empty() && Files::Write("Patch/" + name, reply.body))
            LoadLocalPatch(name);
        else
            LogWarning("hotfix -> 请求补丁失败, err:" + reply.error);
    }
    patchTried.Raise();
}

// A patch file begins with its signature, in Base64 on a line of its own.
bool HotFixMgr::LoadLocalPatch(const std::string& name)
{
    std::optional<std::string> file = Files::Read("Patch/" + name);
    size_t line = file ? file->find('\n') : std::string::npos;
    if (line == std::string::npos)
        return false;
    std::string patch = file->substr(line + 1);
    bool isSigned = false;
    Guarded("a code patch", [&] {
        isSigned = Secrets::IsSigned(patch, Secrets::FromBase64(file->substr(0, line)), patchKey);
        if (!isSigned)
            throw std::runtime_error("the code patch " + name + " is not signed by us");
        isPatchLoaded = loadPatch(patch);
        Log(isPatchLoaded ? "hotfix -> 打补丁成功" : "hotfix -> 打补丁失败");
    });
    return isSigned;
}

Wait<> HotFixMgr::LoadConfig(const std::string& name)
{
    Wait<> wait;
    ConfigDownLoadUtil::LoadConfig(*this, "Config/" + name, At(UrlConfig::LOAD_CONFIG_URL, name),
        [this, keeper = Ref<Owner>(&wait.Keeper()), end = wait.End()](std::optional<RemoteConfig::Values> values) {
            if (values) {
                Log("热更配置读取成功");
                isConfigRead = true;
                RemoteConfig::Set(std::move(*values));
            }
            if (keeper)
                end();
        });
    return wait;
}

std::string HotFixMgr::GetPatchVersionForReport() const
{
    std::string text;
    if (names && !names->configName.empty())
        text += "conf:" + names->configName;
    if (names && !names->patchName.empty())
        text += "patch:" + names->patchName;
    return text;
}

std::string HotFixMgr::GetConfigPatchName() const
{
    return names ? names->configName + (isConfigRead ? "." : "") : "";
}

std::string HotFixMgr::GetCodePatchName() const
{
    return names ? names->patchName + (isPatchLoaded ? "." : "") : "";
}
