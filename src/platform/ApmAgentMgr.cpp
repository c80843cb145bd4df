#include "platform/ApmAgentMgr.h"

#include "core/GameConfig.h"
#include "core/UrlConfig.h"
#include "engine/Device.h"
#include "engine/Http.h"
#include "engine/Log.h"
#include "state/UserDataHandler.h"

#include <algorithm>
#include <utility>

void ApmAgentMgr::Init()
{
    if (std::exchange(isInitialized, true))
        return;
    AddLogListener([this](const std::string& text, const std::string& stack, LogKind kind) {
        if (kind == LogKind::Exception && UserDataHandler::instance)
            Report(text, stack);
    });
}

// Splits "std::out_of_range: what happened (in a tween)": the type gets a line of its own, and so does each caller.
void ApmAgentMgr::Report(const std::string& exception, const std::string& stack)
{
    if (UrlConfig::REPORT_ERR.empty())
        return;
    size_t type = std::min(exception.find(": "), exception.size());
    std::string message = exception.substr(0, type) + "\n" + exception.substr(std::min(type + 2, exception.size()));
    message += "\n" + (stack.empty() ? "Empty" : stack);
    HttpFields form{{"userId", UserDataHandler::instance->GetUserId()}, {"channel", GameConfig::channel},
                    {"deviceMsg", Device::GetName()}, {"errMsg", message}};
    Http::Post(*this, UrlConfig::REPORT_ERR, form, [](const HttpReply& reply) {
        if (!reply.succeeded)
            LogWarning("An error could not be reported: " + reply.error);
    });
}
