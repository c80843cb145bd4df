/*
 * Rubs round holes into an image under the finger and raises `complete` once. Down, drag and up
 * all lead to EraseAt, which finishes when enough is gone; lifting the finger also finishes after
 * enough touches. The node needs its Touchable before Woken runs.
 */
#include "kit/EraseHandler.h"

#include "engine/Camera.h"
#include "engine/Node.h"
#include "engine/Random.h"

#include <cmath>
#include <utility>

namespace {

constexpr int BrushRadius = 50, EdgeWidth = 10, DotRadius = 3;
constexpr float DotOdds = .01f, DrawOffset = 10;

}

EraseHandler::EraseHandler(PixelImage& image, int targetTouchTime, float finishPercent)
    : image(image), targetTouchTime(targetTouchTime), finishPercent(finishPercent)
{
}

void EraseHandler::Woken()
{
    Touchable& area = *GetNode().Get<Touchable>();
    area.down.Add(*this, [this](Vec2 at) {
        curTouchTime++;
        EraseAt(at);
    });
    area.drag.Add(*this, [this](Vec2 at) {
        // Skips moves shorter than 10 since the last point, which saves rewriting the image for
        // each tiny step.
        if (Distance(at, lastPoint) >= DrawOffset)
            EraseAt(at);
    });
    area.up.Add(*this, [this](Vec2 at) {
        EraseAt(at);
        if (curTouchTime >= targetTouchTime)
            Finish();
    });
}

void EraseHandler::EraseAt(Vec2 canvas)
{
    if (isFinish)
        return;
    lastPoint = canvas;
    Vec2 pixel = image.ToPixel(GetNode().ToLocal(Camera::instance->CanvasToWorld(canvas)));
    int x = int(pixel.x), y = int(pixel.y);
    const Pixels& pixels = image.GetPixels();
    if (x < 0 || y < 0 || x >= pixels.width || y >= pixels.height)
        return;
    EraseDisc(x, y, BrushRadius);
    // Crumbs fall in a ring between 45 and 55 from the centre, about one in a hundred of its
    // pixels, which makes the rim ragged.
    constexpr int Inner = BrushRadius - EdgeWidth / 2, Outer = BrushRadius + EdgeWidth / 2;
    for (int i = -Outer; i <= Outer; i++)
        for (int j = -Outer; j <= Outer; j++) {
            int distance = i * i + j * j;
            if (distance > Inner * Inner && distance < Outer * Outer && Random::Range(0.f, 1.f) < DotOdds)
                EraseDisc(x + i, y + j, DotRadius);
        }
    image.Apply();
    // Rounds to whole hundredths, so a share of .896 already meets a goal of .9.
    float share = std::round(float(eraseLength) / float(pixels.data.size()) * 100) / 100;
    if (share >= finishPercent)
        Finish();
}

void EraseHandler::EraseDisc(int x, int y, int radius)
{
    Pixels& pixels = image.GetPixels();
    for (int j = std::max(0, y - radius); j <= std::min(pixels.height - 1, y + radius); j++)
        for (int i = std::max(0, x - radius); i <= std::min(pixels.width - 1, x + radius); i++)
            if ((i - x) * (i - x) + (j - y) * (j - y) <= radius * radius && std::exchange(pixels.At(i, j), 0) != 0)
                eraseLength++;
}

void EraseHandler::Finish()
{
    if (!std::exchange(isFinish, true))
        complete.Raise();
}
