/*
 * Answers from the stored copy, or else lets a download race a three-second timer. Both sides
 * share one holder for the caller's callback, which is how complete is kept to a single call.
 */
#include "core/ConfigDownLoadUtil.h"

#include "engine/Clock.h"
#include "engine/Files.h"
#include "engine/Http.h"
#include "engine/Log.h"

#include <memory>

void ConfigDownLoadUtil::LoadConfig(Owner& owner, const std::string& localPath, const std::string& url,
                                    std::function<void(std::optional<RemoteConfig::Values>)> complete)
{
    // Here complete runs before LoadConfig returns, and no request is sent.
    if (auto stored = RemoteConfig::Read(Files::ReadText(localPath).value_or("")))
        return complete(std::move(stored));

    auto waiting = std::make_shared<decltype(complete)>(std::move(complete));
    auto answer = [waiting](std::optional<RemoteConfig::Values> values) {           // the first answer counts
        // The holder is emptied before the call, so a later answer finds nothing to call.
        if (auto call = std::exchange(*waiting, nullptr))
            call(std::move(values));
    };
    Clock::instance->After(owner, 3, [answer, waiting] {
        if (*waiting)
            Log("ConfigDownLoadUtil -> 请求配置 直接跳过");
        answer(std::nullopt);
    });
    Http::Get(owner, url, [answer, localPath](const HttpReply& reply) {
        auto values = RemoteConfig::Read(reply.body);
        // Only text that parsed is stored, because a readable copy keeps later calls from
        // downloading.
        if (values)
            Files::Write(localPath, reply.body);
        else
            LogError("ConfigDownLoadUtil -> 请求配置失败" + (reply.succeeded ? " 数据为null" : ", err:" + reply.error));
        answer(std::move(values));
    }, 0);
}
