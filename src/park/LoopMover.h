#pragma once

#include "core/Layers.h"
#include "engine/Component.h"
#include "engine/Moves.h"
#include "engine/Signal.h"

// Carries its node along a line again and again, as the belts and the cable car do with their seats. At the end it
// starts again from the first point.
class LoopMover final : public Component
{
public:
    LoopMover(Path path, float start) : path(std::move(path)), way(start) {}

    float speed = 1;                                    // units per second; may change at any time
    bool hurries = true;                                // three times as fast in a hot sell
    Layer layer = Layer::Game;
    Ref<Node> mat;                                      // if set, fades in at the first point and out at the last
    Signal<int> reached;                                // the index of each point that it passes; after the last comes the first

    void Tick(float seconds) override;

private:
    void Pass(float before);                            // places the node, and reports the points passed since `before`

    Path path;
    float way;                                          // distance from the first point
};
