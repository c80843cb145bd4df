#pragma once

#include "engine/Component.h"

// Puts things into their places, and again in every frame, once all of it has moved. While its node is off they stay where
// they are.
class Arranger : public Component
{
public:
    void Woken() override;
    virtual void Arrange() = 0;                         // for whoever can't wait for the end of the frame
};
