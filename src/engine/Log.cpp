#include "engine/Log.h"

#include <cstdio>
#include <cstdlib>
#include <cxxabi.h>
#include <memory>
#include <typeinfo>
#include <utility>
#include <vector>

namespace {

bool enabled = true;

std::vector<LogListener>& Listeners()
{
    static std::vector<LogListener> listeners;
    return listeners;
}

std::string ReadableType(const std::type_info& type)
{
    int status = 0;
    std::unique_ptr<char, void (*)(void*)> name(abi::__cxa_demangle(type.name(), nullptr, nullptr, &status), std::free);
    return status == 0 ? name.get() : type.name();
}

// What a listener logs itself is printed, but not told again: a reporter without a network would report that for ever.
void Tell(LogKind kind, const std::string& text, const std::string& stack)
{
    static thread_local bool telling = false;
    if (std::exchange(telling, true))
        return;
    for (const LogListener& listener : std::vector(Listeners()))        // one may add another
        Guarded("a listener of the log", [&] { listener(text, stack, kind); });
    telling = false;
}

}

void Log(LogKind kind, const std::string& text, const std::string& stack)
{
    if (!enabled && kind != LogKind::Exception)
        return;
    static const char* const Names[] = {"error: ", "assert: ", "warning: ", "", "exception: "};
    fprintf(stderr, "%s%s\n", Names[int(kind)], text.c_str());
    Tell(kind, text, stack);
}

void Notice(const std::string& text)
{
    fprintf(stderr, "%s\n", text.c_str());
    if (enabled)
        Tell(LogKind::Warning, text, "");
}

void SetLogEnabled(bool on)
{
    enabled = on;
}

void AddLogListener(LogListener listener)
{
    Listeners().push_back(std::move(listener));
}

void LogException(const char* place, std::exception_ptr error)
{
    std::string text;
    try {
        std::rethrow_exception(error);
    } catch (const std::exception& e) {
        text = ReadableType(typeid(e)) + ": " + e.what();
    } catch (...) {
        text = "something that is no exception";
    }
    Log(LogKind::Exception, text + " (in " + place + ")");
}
