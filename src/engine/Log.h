#pragma once

#include <exception>
#include <functional>
#include <string>
#include <typeinfo>

// Messages for people who work on the game, and for the error reporter.
//
// All but exceptions can be silenced; what a player must know at a terminal (a missing file, a full disk) goes
// through Notice, which always prints.

enum class LogKind { Error = 0, Assert = 1, Warning = 2, Plain = 3, Exception = 4 };

void Log(LogKind kind, const std::string& text, const std::string& stack = "");
inline void Log(const std::string& text) { Log(LogKind::Plain, text); }
inline void LogWarning(const std::string& text) { Log(LogKind::Warning, text); }
inline void LogError(const std::string& text) { Log(LogKind::Error, text); }

// One clear line on the terminal, also while the log is silent: what is missing and what happens now. To listeners it
// is a warning.
void Notice(const std::string& text);

void SetLogEnabled(bool enabled);

// Called for every message that is not silenced, with text, stack (may be empty) and kind, until the program ends.
using LogListener = std::function<void(const std::string& text, const std::string& stack, LogKind kind)>;
void AddLogListener(LogListener listener);

void LogException(const std::string& place, std::exception_ptr error);
std::string ReadableType(const std::type_info& type);

// Runs a piece of game code; what it throws is logged with its place, and the frame goes on.
template <class F>
bool Guarded(const char* place, F&& call)
{
    try {
        call();
        return true;
    } catch (...) {
        LogException(place, std::current_exception());
        return false;
    }
}

// The same for one of many objects: its type is logged, too.
template <class F>
void Guarded(const char* place, const std::type_info& who, F&& call)
{
    try {
        call();
    } catch (...) {
        LogException(std::string(place) + ", " + ReadableType(who), std::current_exception());
    }
}
