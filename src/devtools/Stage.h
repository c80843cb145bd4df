#pragma once

#include <string>

class App;

// A lively scene that needs no save and no rules: a crowd on the slopes, the main page, and windows with sample contents
// popping open over it. For trying the engine, and for the benchmark.
void PlayStage(App& app, const std::string& language);
