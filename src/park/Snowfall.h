#pragma once

#include "engine/Visual.h"

struct Picture;

// Snow that always falls, everywhere: the flakes belong to the park, not to the camera, and only those in view are
// worked out. The snowfall grows a little stronger and weaker.
class Snowfall final : public Visual
{
public:
    void Woken() override;
    void Draw(DrawList& list, const Transform& world, float alpha) override;

private:
    PictureRef flake;
};
