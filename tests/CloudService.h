#pragma once

#include "core/UrlConfig.h"

#include <arpa/inet.h>
#include <atomic>
#include <chrono>
#include <map>
#include <mutex>
#include <string>
#include <sys/socket.h>
#include <thread>
#include <unistd.h>
#include <vector>

// The game's cloud service on this machine: it takes part in every test that needs one. It keeps the saves that are
// uploaded, and gives them back; it knows of a code patch and of a configuration. For as long as it exists the game's
// addresses lead to it.
class CloudService
{
public:
    enum Mood { Helpful, Late, Failing, Babbling, Silent };

    struct Request
    {
        std::string name;                               // "login", "config/c1"
        std::map<std::string, std::string> fields;
    };

    CloudService()
    {
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof address;
        bind(listener, reinterpret_cast<sockaddr*>(&address), size);
        listen(listener, 8);
        getsockname(listener, reinterpret_cast<sockaddr*>(&address), &size);
        std::string url = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port)) + "/";
        for (auto [name, target] : Addresses())
            *target = url + name;
        thread = std::thread([this] { Serve(); });
    }
    CloudService(const CloudService&) = delete;
    ~CloudService()
    {
        for (auto [name, target] : Addresses())
            target->clear();
        shutdown(listener, SHUT_RDWR);
        thread.join();
        close(listener);
    }

    std::atomic<Mood> mood = Helpful;
    std::map<std::string, std::string> copy;            // the last upload; change it only while nobody asks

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
    static std::map<std::string, std::string*> Addresses()
    {
        return {{"login", &UrlConfig::LOGIN}, {"refresh_data", &UrlConfig::REFRESH_DATA},
                {"save_storage", &UrlConfig::SAVE_STORAGE}, {"get_storage", &UrlConfig::GET_STORAGE},
                {"get_patch", &UrlConfig::GET_PATCH_NAMD_URL}, {"patch/", &UrlConfig::LOAD_PATCH_URL},
                {"config/", &UrlConfig::LOAD_CONFIG_URL}};
    }

    static std::string Decoded(const std::string& text)
    {
        std::string plain;
        for (size_t i = 0; i < text.size(); i++) {
            if (text[i] == '%') {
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
        size_t name = text.find('/') + 1;
        Request request{text.substr(name, text.find(' ', name) - name), {}};
        std::string form = text.substr(text.find("\r\n\r\n") + 4) + "&";
        for (size_t start = 0, end; (end = form.find('&', start)) != form.npos; start = end + 1) {
            std::string pair = form.substr(start, end - start);
            request.fields[pair.substr(0, pair.find('='))] = Decoded(pair.substr(pair.find('=') + 1));
        }
        return request;
    }

    static bool IsWhole(const std::string& text)
    {
        size_t head = text.find("\r\n\r\n"), length = text.find("Content-Length: ");
        return head != text.npos && (length > head || text.size() >= head + 4 + std::stoul(text.substr(length + 16)));
    }

    std::string Answer(const Request& request)
    {
        if (request.name == "save_storage")
            copy = request.fields;
        if (request.name == "get_patch")
            return R"({"code":0,"msg":"","data":{"patchName":"p1","configName":"c1"}})";
        if (request.name == "patch/p1")
            return "bm9ib2R5\nno patch of ours";
        if (request.name == "config/c1")
            return R"({"InterstitialCD":"60"})";
        if (request.name != "get_storage")
            return R"({"code":0,"msg":"","data":null})";
        std::string data = R"({"result":)" + std::to_string(!copy.empty());
        for (auto& [name, text] : copy)
            data += ",\"" + name + "\":\"" + text + "\"";
        return R"({"code":0,"msg":"","data":)" + data + "}}";
    }

    void Serve()
    {
        for (int client; (client = accept(listener, nullptr, nullptr)) >= 0; close(client)) {
            std::string text;
            char buffer[1 << 14];
            while (!IsWhole(text)) {
                ssize_t count = recv(client, buffer, sizeof buffer, 0);
                if (count <= 0)
                    break;
                text.append(buffer, size_t(count));
            }
            if (!IsWhole(text))
                continue;
            Request request = Parse(text);
            {
                std::lock_guard lock(mutex);
                requests.push_back(request);
            }
            if (mood == Silent)
                recv(client, buffer, 1, 0);             // until the other side gives up
            if (mood == Late)
                std::this_thread::sleep_for(std::chrono::milliseconds(200));
            std::string body = mood == Babbling ? "<html>Please sign in to this network" : Answer(request);
            std::string answer = std::string("HTTP/1.1 ") + (mood == Failing ? "500 Oops" : "200 OK")
                + "\r\nContent-Length: " + std::to_string(body.size()) + "\r\nConnection: close\r\n\r\n" + body;
            send(client, answer.data(), answer.size(), MSG_NOSIGNAL);
        }
    }

    int listener = socket(AF_INET, SOCK_STREAM, 0);
    std::mutex mutex;
    std::vector<Request> requests;
    std::thread thread;
};
