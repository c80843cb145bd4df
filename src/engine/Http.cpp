/*
 * Runs each web request as a heap object that deletes itself. The constructor ties it to its
 * owner, has the clock call Poll and hands the transfer to curl; Poll drives it without waiting
 * while the write callback gathers the body. Once nothing is running, Poll builds the reply,
 * deletes the request and calls back. If the owner ends earlier, the request goes without an
 * answer. The awaitable forms use the same path.
 */
#include "engine/Http.h"

#include "engine/Clock.h"
#include "engine/Freed.h"
#include "engine/Log.h"

#include <curl/curl.h>

#include <algorithm>
#include <memory>

namespace Http {

namespace {

const size_t LargestBody = 8 << 20;                     // reading more would hold up a frame

// For the log: long words with digits are ids, saves or keys, and are masked.
std::string WithoutSecrets(const std::string& text)
{
    constexpr size_t LongestWord = 15, Most = 1000;
    std::string shown;
    // Copies word by word and keeps the separators: "user=ab12cd34ef56gh78 ok" becomes "user=***
    // ok", as the middle word has 16 characters and digits. The limit is checked between words, so
    // the last one may run past it.
    for (size_t start = 0, end; start < text.size() && shown.size() < Most; start = end + 1) {
        end = std::min(text.find_first_of(" \n\"',:;=&|{}[]<>", start), text.size());
        bool isSecret = end - start > LongestWord && text.find_first_of("0123456789", start) < end;
        shown += isSecret ? "***" : text.substr(start, end - start);
        if (end < text.size())
            shown += text[end];
    }
    return shown;
}

// Lives until it is answered or its owner ends. The clock polls it: it never blocks a frame.
class Request final : public Owner, public Bond
{
public:
    Request(
        Owner& owner, const std::string& url, const HttpFields* form, std::function<void(HttpReply)> then, int timeout)
        : url(url)
        , then(std::move(then))
    {
        Tie(owner);
        // Comes before the check for an empty address, so that such a request is also answered
        // from Poll and not inside the constructor.
        Clock::instance->arrivals.Add(*this, [this](float) { Poll(); });
        if (url.empty())
            return;

        std::string asked = (form ? "Post url=" : "Get url=") + url;
        for (auto& [name, value] : form ? *form : HttpFields())
            asked += " " + name + "=" + WithoutSecrets(value);
        Log(asked);
        Set(CURLOPT_URL, url.c_str());
        Set(CURLOPT_PROTOCOLS_STR, "http,https");
        Set(CURLOPT_TIMEOUT, long(timeout));
        Set(CURLOPT_NOSIGNAL, 1L);
        // Makes curl report a status of 400 or more as an error, on which reply.succeeded relies.
        Set(CURLOPT_FAILONERROR, 1L);
        Set(CURLOPT_QUICK_EXIT, 1L);
        Set(CURLOPT_ERRORBUFFER, error);
        Set(CURLOPT_WRITEDATA, this);
        // The plus turns the lambda into a plain function pointer, which curl's variadic setter
        // needs. The byte count is the third argument; the second is 1.
        Set(CURLOPT_WRITEFUNCTION, +[](char* data, size_t, size_t size, Request* request) {
            request->reply.body.append(data, size);
            // Taking 0 of the bytes offered makes curl break off the transfer, so a body that is
            // too large ends as a failure.
            return request->reply.body.size() > LargestBody ? 0 : size;
        });
        // Curl must copy the text, because the encoded string is gone after this statement.
        // Setting it also turns the request into a POST, even for an empty form.
        if (form)
            Set(CURLOPT_COPYPOSTFIELDS, Encoded(*form).c_str());
        curl_multi_add_handle(multi.get(), easy.get());
    }

private:
    ~Request()
    {
        End();
        curl_multi_remove_handle(multi.get(), easy.get());
    }

    void OwnerEnds() override { delete this; }

    void Set(CURLoption option, auto value) { curl_easy_setopt(easy.get(), option, value); }

    std::string Encoded(const HttpFields& form)
    {
        auto encode = [&](const std::string& text) {
            std::unique_ptr<char, Freed<curl_free>> encoded(
                curl_easy_escape(easy.get(), text.c_str(), int(text.size())));
            return std::string(encoded.get());
        };
        std::string result;
        // The fields "a" = "x y" and "b" = "1" become "a=x%20y&b=1".
        for (auto& [name, value] : form)
            result += (result.empty() ? "" : "&") + encode(name) + "=" + encode(value);
        return result;
    }

    void Poll()
    {
        int running = 0;
        curl_multi_perform(multi.get(), &running);
        if (running)
            return;

        // Stands when curl has no message, as with an empty address, for which no transfer was
        // added.
        CURLcode result = CURLE_URL_MALFORMAT;
        int rest = 0;
        if (CURLMsg* message = curl_multi_info_read(multi.get(), &rest))
            result = message->data.result;
        long status = 0;
        curl_easy_getinfo(easy.get(), CURLINFO_RESPONSE_CODE, &status);
        reply.status = int(status);
        reply.succeeded = result == CURLE_OK;
        if (reply.succeeded) {
            Log("Request success, url=" + url + ", Response=" + WithoutSecrets(reply.body));
        } else {
            // Curl's own text for this transfer is preferred to the general one for the code. A
            // body received in part is dropped.
            reply.error = url.empty() ? "no address" : error[0] ? error : curl_easy_strerror(result);
            reply.body.clear();
            if (!url.empty())
                LogWarning("Request fail, url=" + url + ", error=" + reply.error);
        }

        // The callback and the reply move into a local, since the members go with the delete.
        // Nothing after it may use a member.
        auto answer = [then = std::move(then), reply = std::move(reply)]() mutable { then(std::move(reply)); };
        delete this;                                    // first: the answer may end the owner
        Guarded("a request's answer", answer);
    }

    std::string url;
    std::function<void(HttpReply)> then;
    HttpReply reply;
    // Curl writes into this buffer, so it stands before the handle: members are destroyed in
    // reverse order.
    char error[CURL_ERROR_SIZE] = "";
    std::unique_ptr<CURL, Freed<curl_easy_cleanup>> easy{curl_easy_init()};
    std::unique_ptr<CURLM, Freed<curl_multi_cleanup>> multi{curl_multi_init()};
};

}

void Post(
    Owner& owner, const std::string& url, const HttpFields& form, std::function<void(HttpReply)> then, int timeout)
{
    new Request(owner, isAllowed ? url : "", &form, std::move(then), timeout);
}

void Get(Owner& owner, const std::string& url, std::function<void(HttpReply)> then, int timeout)
{
    new Request(owner, isAllowed ? url : "", nullptr, std::move(then), timeout);
}

Wait<HttpReply> Post(const std::string& url, const HttpFields& form, int timeout)
{
    Wait<HttpReply> wait;
    Post(wait.Keeper(), url, form, wait.End(), timeout);
    return wait;
}

Wait<HttpReply> Get(const std::string& url, int timeout)
{
    Wait<HttpReply> wait;
    Get(wait.Keeper(), url, wait.End(), timeout);
    return wait;
}

}
