#include "core/ConfigDownLoadUtil.h"

#include "engine/Clock.h"
#include "engine/Files.h"
#include "engine/Http.h"
#include "engine/Log.h"

#include <memory>

void ConfigDownLoadUtil::LoadConfig(Owner& owner, const std::string& localPath, const std::string& url,
                                    std::function<void(std::optional<std::string>)> complete)
{
    if (auto text = Files::ReadText(localPath); text && !text->empty())
        return complete(text);

    auto waiting = std::make_shared<decltype(complete)>(std::move(complete));
    auto answer = [waiting](std::optional<std::string> text) {          // the first answer counts
        if (auto call = std::exchange(*waiting, nullptr))
            call(std::move(text));
    };
    Clock::instance->After(owner, 3, [answer] { answer(std::nullopt); });
    Http::Get(owner, url, [answer, localPath](const HttpReply& reply) {
        if (!reply.succeeded)
            LogError("ConfigDownLoadUtil -> 请求配置失败, err:" + reply.error);
        else if (reply.body.empty())
            LogError("ConfigDownLoadUtil -> 请求配置失败 数据为null");
        else if (Files::Write(localPath, reply.body))
            return answer(Files::ReadText(localPath));
        answer(std::nullopt);
    }, 0);
}
