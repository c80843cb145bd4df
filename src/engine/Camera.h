#pragma once

#include "engine/Node.h"

#include <vector>

// What is seen of the world, and the interface in front of it.
//
// Canvas units: 750 across on every screen, the origin in the middle, y up. A canvas is a node that stays in front of the
// camera, so its widgets have places in the world like everything else.
class Camera
{
public:
    static inline Camera* instance = nullptr;

    explicit Camera(Vec2 pixels);
    ~Camera();

    static constexpr float CanvasWidth = 750;

    void SetPixels(Vec2 size);                          // of the window
    Vec2 GetPixels() const { return pixels; }
    float GetAspect() const { return pixels.x / pixels.y; }

    Vec2 GetPosition() const { return position; }
    void SetPosition(Vec2 middle);
    float GetHalfHeight() const { return halfHeight; }
    void SetHalfHeight(float units);
    float GetWidth() const { return 2 * halfHeight * GetAspect(); }

    Box GetViewed() const;                              // in the world
    bool IsStrictlyInside(Vec2 world) const;
    Transform GetView() const;                          // from the world to pixels, y down

    Vec2 GetCanvasSize() const { return {CanvasWidth, CanvasWidth / GetAspect()}; }
    Vec2 PixelsToCanvas(Vec2 screen) const;
    Vec2 CanvasToPixels(Vec2 canvas) const;
    Vec2 CanvasToWorld(Vec2 canvas) const;
    Vec2 WorldToCanvas(Vec2 world) const;

    void MakeCanvas(Node& node);                        // from now on it fills the view, wherever the camera goes

private:
    void Follow();

    Vec2 pixels, position;
    float halfHeight = 1;
    std::vector<Ref<Node>> canvases;
};
