#pragma once

#include "core/Layers.h"
#include "engine/Component.h"
#include "engine/Moves.h"
#include "engine/Signal.h"

// Carries its node along a line again and again, as the belts and the cable car do with their seats. At the end it
// begins anew at the first point.
class LoopMover final : public Component
{
public:
    LoopMover(Path path, float start) : path(std::move(path)), way(start) {}

    float speed = 1;                                    // units a second, may change at any time
    bool hurries = true;                                // three times as fast in a hot sell
    Layer layer = Layer::Game;
    Ref<Node> mat;                                      // if set, fades in at the first point and out at the last
    Signal<int> reached;                                // the number of a point; after the last one comes the first

    void Tick(float seconds) override;

private:
    void Pass(float before);                            // shows where it is, reports the points since then

    Path path;
    float way;                                          // from the first point
};
