#pragma once

#include "engine/Visual.h"

struct Picture;

// Snow that always falls, everywhere: the flakes hang in the park, not before the camera, and only those in view are
// worked out. It comes and goes a little.
class Snowfall final : public Visual
{
public:
    void Woken() override;
    void Draw(DrawList& list, const Transform& world, float alpha) override;

private:
    PictureRef flake;
};
