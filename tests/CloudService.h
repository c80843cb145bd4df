/*
 * Answers the game's requests from memory through a local WebServer. The constructor writes that
 * server's URL into the UrlConfig addresses and the destructor empties them. Each request text
 * passes through Serve, which parses it, records it and then replies as the current mood says;
 * Answer makes the ordinary replies. Tests steer it through mood and copy, and read what was sent
 * through Asked. The mutex guards the recorded requests alone: mood is atomic, and copy has no
 * lock.
 */
#pragma once

#include "WebServer.h"
#include "core/UrlConfig.h"
#include "platform/HotFixMgr.h"

#include <atomic>
#include <chrono>
#include <map>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

// Stands in for the game's cloud service on this machine. It keeps the saves that are uploaded and gives them back, and has
// a code patch and a configuration to offer. As long as it exists, the game's addresses lead to it.
class CloudService
{
public:
    // Refusing reports its error in the body under status 200, whereas Failing keeps the ordinary
    // body under status 500. Late differs from Helpful only by its delay of 200 ms.
    enum Mood { Helpful, Late, Failing, Refusing, Babbling, Nesting, Silent };

    struct Request
    {
        std::string name;                               // "login", "config/c1"
        std::map<std::string, std::string> fields;
    };

    CloudService()
    {
        // Addresses holds pointers, so this changes UrlConfig itself. Names are joined on
        // directly, which needs a URL that ends in a slash.
        for (auto [name, target] : Addresses())
            *target = server.url + name;
        HotFixMgr::instance->patchKey = "-----BEGIN PUBLIC KEY-----\n"
                                        "MCowBQYDK2VwAyEApp351g9fayAUQn/yoHwagQVcQa/WxeOWtUkaexriaSg=\n"
                                        "-----END PUBLIC KEY-----\n";
    }
    ~CloudService()
    {
        for (auto [name, target] : Addresses())
            target->clear();
        HotFixMgr::instance->patchKey.clear();
    }

    std::atomic<Mood> mood = Helpful;
    std::map<std::string, std::string> copy;            // the last upload; change it only between requests

    // Gives copies in order of arrival, so the result stays valid while more requests come in.
    std::vector<Request> Asked(const std::string& name = "")
    {
        std::lock_guard lock(mutex);
        std::vector<Request> found;
        for (const Request& request : requests)
            if (name.empty() || request.name == name)
                found.push_back(request);
        return found;
    }

private:
    // The names that end in a slash are beginnings: "patch/" followed by "p1" arrives as the
    // request "patch/p1".
    static std::map<std::string, std::string*> Addresses()
    {
        return {{"login", &UrlConfig::LOGIN}, {"refresh_data", &UrlConfig::REFRESH_DATA},
                {"save_storage", &UrlConfig::SAVE_STORAGE}, {"get_storage", &UrlConfig::GET_STORAGE},
                {"get_patch", &UrlConfig::GET_PATCH_NAME_URL}, {"patch/", &UrlConfig::LOAD_PATCH_URL},
                {"config/", &UrlConfig::LOAD_CONFIG_URL}, {"report_err", &UrlConfig::REPORT_ERR}};
    }

    static std::string Decoded(const std::string& text)
    {
        std::string plain;
        for (size_t i = 0; i < text.size(); i++) {
            if (text[i] == '%') {
                // Expects hexadecimal digits after the percent sign, as stoi throws without them.
                // "a%20b+c" becomes "a b c".
                plain += char(std::stoi(text.substr(i + 1, 2), nullptr, 16));
                i += 2;
            } else {
                plain += text[i] == '+' ? ' ' : text[i];
            }
        }
        return plain;
    }

    static Request Parse(const std::string& text)
    {
        // In "GET /config/c1 HTTP/1.1" the name begins after the first slash and ends at the next
        // space, which leaves "config/c1".
        size_t name = text.find('/') + 1;
        Request request{text.substr(name, text.find(' ', name) - name), {}};
        // The added "&" ends the last pair, so that the loop finds it like the others.
        std::string form = WebServer::BodyOf(text) + "&";
        for (size_t start = 0, end; (end = form.find('&', start)) != form.npos; start = end + 1) {
            std::string pair = form.substr(start, end - start);
            // A pair without "=" becomes its own value, because npos + 1 is 0.
            request.fields[pair.substr(0, pair.find('='))] = Decoded(pair.substr(pair.find('=') + 1));
        }
        return request;
    }

    std::string Answer(const Request& request)
    {
        if (request.name == "save_storage")
            copy = request.fields;
        if (request.name == "get_patch")
            return R"({"code":0,"msg":"","data":{"patchName":"p1","configName":"c1"}})";
        if (request.name == "patch/p1")
            return "zPlxXNMvP2D1DWDZxeRPTPgIk+xNDlnY7xvskXawpggj8cjAdo9hIt4ZLZN2Ydmfrl5U2vxH/acs/7ncxktHBw==\nmore snow";
        if (request.name == "config/c1")
            return R"({"InterstitialCD":"60"})";
        if (request.name != "get_storage")
            return R"({"code":0,"msg":"","data":"thanks"})";
        std::string data = R"({"result":)" + std::to_string(!copy.empty());
        // Texts go in unescaped, so they must hold no quotes or backslashes. A copy with id 7
        // gives {"result":1,"id":"7"}.
        for (auto& [name, text] : copy)
            data += ",\"" + name + "\":\"" + text + "\"";
        return R"({"code":0,"msg":"","data":)" + data + "}}";
    }

    WebServer::Reply Serve(const std::string& text)
    {
        Request request = Parse(text);
        {
            // Recording comes before the mood is looked at, so Asked also shows requests that fail
            // or stay unanswered. The lock ends before the sleep and does not hold up Asked.
            std::lock_guard lock(mutex);
            requests.push_back(request);
        }
        if (mood == Silent)
            return {};
        if (mood == Late)
            std::this_thread::sleep_for(std::chrono::milliseconds(200));
        // Answer runs for Failing too, so an upload changes copy despite the 500; a refused one
        // leaves it alone.
        return {mood == Failing ? "500 Oops" : "200 OK",
                mood == Refusing  ? R"({"code":1,"msg":"full","data":null})"
                : mood == Babbling ? "<html>Please sign in to this network"
                : mood == Nesting ? std::string(200000, '[') + std::string(200000, ']')
                                  : Answer(request)};
    }

    std::mutex mutex;
    std::vector<Request> requests;
    // Declared last, so it is built after the mutex and the list that its handler uses, and
    // destroyed before them.
    WebServer server{[this](const std::string& request) { return Serve(request); }};
};
