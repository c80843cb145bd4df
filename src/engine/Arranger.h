#pragma once

#include "engine/Component.h"

// Puts things in their places when it wakes, and again in every frame, once everything has moved. While its node is off,
// they stay where they are.
class Arranger : public Component
{
public:
    void Woken() override;
    virtual void Arrange() = 0;                         // call it when the end of the frame is too late
};
