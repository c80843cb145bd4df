#include "engine/Log.h"

#include "engine/Freed.h"

#include <cstdio>
#include <cstdlib>
#include <cxxabi.h>
#include <dlfcn.h>
#include <execinfo.h>
#include <filesystem>
#include <memory>
#include <utility>
#include <vector>

namespace {

bool enabled = true;

// Where this thread's latest exceptions were thrown. Those of routines are logged a frame later, when there may be several.
struct Throw { const void* what; void* places[32]; int count; };
thread_local Throw latest[32];
thread_local size_t thrown = 0;

const Throw* Find(const void* what)                     // the latest one: addresses are reused
{
    for (size_t i = 1; i <= std::size(latest); i++)
        if (const Throw& one = latest[(thrown - i) % std::size(latest)]; one.what == what)
            return &one;
    return nullptr;
}

// A line for each caller, such as "resort+0x1a2b3c": "addr2line -Cfe resort 0x1a2b3c" names its function and line.
std::string StackOf(const void* what)
{
    std::string stack;
    const Throw* from = Find(what);
    for (int i = 1; from && i < from->count; i++) {
        char* place = static_cast<char*>(from->places[i]) - 1;                 // a return address lies behind the call
        char line[160];
        if (Dl_info file; dladdr(place, &file) && file.dli_fname) {
            std::string name = std::filesystem::path(file.dli_fname).filename();
            snprintf(line, sizeof line, "%.99s+%#tx\n", name.c_str(), place - static_cast<char*>(file.dli_fbase));
            stack += line;
        }
    }
    return stack;
}

std::vector<LogListener>& Listeners()
{
    static std::vector<LogListener> listeners;
    return listeners;
}

// What a listener logs is printed, but not passed on to listeners: a reporter without a network would report that for ever.
void Tell(LogKind kind, const std::string& text, const std::string& stack)
{
    static thread_local bool telling = false;
    if (std::exchange(telling, true))
        return;
    for (const LogListener& listener : std::vector(Listeners()))        // a copy: a listener may add another
        Guarded("a listener of the log", [&] { listener(text, stack, kind); });
    telling = false;
}

}

#ifndef __SANITIZE_ADDRESS__                            // the sanitizer has a __cxa_throw of its own
// Every "throw" comes through here. The function has another name in C++, since compilers declare __cxa_throw differently.
[[noreturn]] void HearThrow(void* what, void* type, void (*destroy)(void*)) __asm__("__cxa_throw");
void HearThrow(void* what, void* type, void (*destroy)(void*))
{
    static const auto go = reinterpret_cast<decltype(&HearThrow)>(dlsym(RTLD_NEXT, "__cxa_throw"));
    Throw& now = latest[thrown++ % std::size(latest)];
    now.what = what;
    now.count = backtrace(now.places, std::size(now.places));
    go(what, type, destroy);
    std::abort();
}
#endif

std::string ReadableType(const std::type_info& type)
{
    int status = 0;
    std::unique_ptr<char, Freed<std::free>> name(abi::__cxa_demangle(type.name(), nullptr, nullptr, &status));
    return status == 0 ? name.get() : type.name();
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

void LogException(const std::string& place, std::exception_ptr error)
{
    std::string text, stack;
    try {
        std::rethrow_exception(error);
    } catch (const std::exception& e) {
        text = ReadableType(typeid(e)) + ": " + e.what();
        stack = StackOf(dynamic_cast<const void*>(&e));
    } catch (...) {
        text = "something that is no exception";
    }
    Log(LogKind::Exception, text + " (in " + place + ")", stack);
}
