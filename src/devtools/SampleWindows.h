#pragma once

#include "ui/WindowBase.h"

#include <string>

// A window that only shows what it will look like.
class SampleWindow final : public WindowBase
{
public:
    explicit SampleWindow(void (*fill)(SampleWindow&)) : fill(fill) {}

    using WindowBase::GetFrame;
    using WindowBase::MakeFrame;
    using WindowBase::MakePage;
    using WindowBase::ShowTopBar;

private:
    void Build() override { fill(*this); }

    void (*fill)(SampleWindow&);
};

// From now on they open by their keys, like all others.
void AddSampleWindows();

void FillParts(SampleWindow& window);                   // all parts of windows with their states

// One of three texts, by the player's language.
std::string Say(const char* english, const char* simplified, const char* traditional);
