/*
 * A small HTTP server for tests, which runs on a thread of its own from construction to
 * destruction. Serve takes one connection, collects bytes until IsWhole finds a complete request,
 * hands that to `answer` and sends the reply. Since `answer` is called on the server's thread,
 * whatever it shares with the test needs its own protection.
 */
#pragma once

#include <arpa/inet.h>
#include <atomic>
#include <cstdlib>
#include <functional>
#include <string>
#include <sys/socket.h>
#include <thread>
#include <unistd.h>
#include <utility>

// Answers one request after the other, on this machine. `answer` gets the whole request; with an empty status it says
// nothing, and waits until the other side gives up.
class WebServer
{
public:
    struct Reply { std::string status, body; };

    explicit WebServer(std::function<Reply(const std::string& request)> answer) : answer(std::move(answer))
    {
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof address;
        // The port is left at 0, so the system picks a free one; getsockname then tells which, for
        // the url.
        bind(listener, reinterpret_cast<sockaddr*>(&address), size);
        listen(listener, 8);
        getsockname(listener, reinterpret_cast<sockaddr*>(&address), &size);
        url = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port)) + "/";
        setenv("no_proxy", "127.0.0.1", 1);             // whoever runs the tests may have set a proxy
        thread = std::thread([this] { Serve(); });
    }
    WebServer(const WebServer&) = delete;
    ~WebServer()
    {
        // Shutting down wakes the thread from accept or recv, so join can return. The listener is
        // closed after that, while nobody uses it.
        shutdown(listener, SHUT_RDWR);
        shutdown(client, SHUT_RDWR);                    // the other side may have left it open
        thread.join();
        close(listener);
    }

    static std::string BodyOf(const std::string& request) { return request.substr(request.find("\r\n\r\n") + 4); }

    std::string url;

private:
    static bool IsWhole(const std::string& text)
    {
        // A missing length gives npos, which is greater than `head`, so the request ends with its
        // headers. With `head` at 60 and a length of 5, 69 bytes are needed.
        size_t head = text.find("\r\n\r\n"), length = text.find("Content-Length: ");
        return head != text.npos && (length > head || text.size() >= head + 4 + std::stoul(text.substr(length + 16)));
    }

    void Serve()
    {
        for (; client = accept(listener, nullptr, nullptr), client >= 0; close(client)) {
            std::string request;
            char buffer[1 << 14];
            for (ssize_t count; !IsWhole(request) && (count = recv(client, buffer, sizeof buffer, 0)) > 0;)
                request.append(buffer, size_t(count));
            if (!IsWhole(request))
                continue;
            Reply reply = answer(request);
            if (reply.status.empty()) {
                recv(client, buffer, 1, 0);
                continue;
            }
            std::string text = "HTTP/1.1 " + reply.status + "\r\nContent-Length: " + std::to_string(reply.body.size())
                + "\r\nConnection: close\r\n\r\n" + reply.body;
            send(client, text.data(), text.size(), MSG_NOSIGNAL);
        }
    }

    std::function<Reply(const std::string& request)> answer;
    int listener = socket(AF_INET, SOCK_STREAM, 0);
    std::atomic<int> client = -1;
    std::thread thread;
};
