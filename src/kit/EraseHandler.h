#pragma once

#include "engine/PixelImage.h"
#include "engine/Touchable.h"

// A picture that a finger rubs away, with ragged edges. It is done when enough of it has gone, or when the finger has
// been lifted often enough. Goes onto a node with a PixelImage and a Touchable.
class EraseHandler final : public Component
{
public:
    EraseHandler(PixelImage& image, int targetTouchTime, float finishPercent);

    void Woken() override;

    Signal<> complete;                                  // raised once

private:
    void EraseAt(Vec2 canvas);
    void EraseDisc(int x, int y, int radius);
    void Finish();

    PixelImage& image;
    int targetTouchTime, curTouchTime = 0;
    float finishPercent;
    long eraseLength = 0;                               // pixels that have gone
    Vec2 lastPoint;
    bool isFinish = false;
};
