#pragma once

#include "core/Singleton.h"
#include "engine/Http.h"
#include "engine/Record.h"

#include <functional>
#include <optional>
#include <string>

// The answer of a cloud function. Callers that need its data treat missing data as a failure.
template <class T>
struct BaseResult
{
    int code = 0;
    std::string msg;
    std::optional<T> data;

    void Members(auto& record)
    {
        record("code", code);
        record("msg", msg);
        record("data", data);
    }
};

// For callers that need no data: accepts anything.
struct HttpNoResponseData
{
    void ReadJson(const JsonNode&) {}
};

class HttpMgr : public Singleton<HttpMgr>
{
public:
    // Calls exactly one of the two functions, unless the owner ends first. Any reply that can be read is a success,
    // whatever its code.
    template <class T>
    void Post(Owner& owner, const std::string& url, const HttpFields& fields,
        std::function<void(const BaseResult<T>&)> success,
        std::function<void(int code, const std::string& message)> fail = nullptr)
    {
        Http::Post(owner, url, fields, [success = std::move(success), fail = std::move(fail)](const HttpReply& reply) {
            std::optional<BaseResult<T>> result;
            if (reply.succeeded)
                result = FromJson<BaseResult<T>>(reply.body);
            if (result && success)
                success(*result);
            else if (!result && fail)
                fail(reply.succeeded ? -1 : reply.status, reply.succeeded ? "Request result is null" : reply.error);
        });
    }
};
