#pragma once

#include "engine/Routine.h"

#include <functional>
#include <string>
#include <utility>
#include <vector>

// Requests to web services. Each is sent with the next frame and answered exactly once, in a frame, unless its owner ends
// first: then it is called off. An empty address fails in the next frame, so nothing ever waits for a missing service.

struct HttpReply
{
    bool succeeded = false;                             // the server answered with a status below 400
    int status = 0;                                     // 0 when there was no answer
    std::string body, error;
};

using HttpFields = std::vector<std::pair<std::string, std::string>>;

namespace Http
{
    inline bool isAllowed = true;                       // false: nothing is sent, as if every address were empty

    const int DefaultTimeout = 5;                       // seconds for the whole request; 0 is no limit

    void Post(Owner& owner, const std::string& url, const HttpFields& form, std::function<void(HttpReply)> then,
              int timeout = DefaultTimeout);
    void Get(Owner& owner, const std::string& url, std::function<void(HttpReply)> then, int timeout = DefaultTimeout);

    // HttpReply reply = co_await Http::Post(url, form);
    Wait<HttpReply> Post(const std::string& url, const HttpFields& form, int timeout = DefaultTimeout);
    Wait<HttpReply> Get(const std::string& url, int timeout = DefaultTimeout);
}
