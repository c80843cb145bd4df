/*
 * Converts between window pixels, canvas units and the world, and keeps canvas nodes filling the
 * view. Position, half height and window size determine everything else; the setters end in
 * Follow, which passes changes on to the canvases.
 */
#include "engine/Camera.h"

Camera::Camera(Vec2 pixels)
    : pixels(pixels)
{
    instance = this;
    SetHalfHeight(CanvasWidth / 100 / GetAspect() / 2);
}

Camera::~Camera()
{
    instance = nullptr;
}

void Camera::SetPixels(Vec2 size)
{
    // Must be read before the size changes, since it depends on the aspect. The width is kept: a
    // half height of 10 at 1000 x 2000 becomes 5 at 1000 x 1000.
    float width = GetWidth();
    pixels = size;
    SetHalfHeight(width / GetAspect() / 2);
}

void Camera::SetPosition(Vec2 middle)
{
    position = middle;
    Follow();
}

void Camera::SetHalfHeight(float units)
{
    halfHeight = units;
    Follow();
}

void Camera::Follow()
{
    // Empty references go first, because the loop uses each one untested.
    std::erase_if(canvases, [](auto& canvas) { return !canvas; });
    for (auto& canvas : canvases) {
        canvas->position = position;
        canvas->size = GetCanvasSize();
        float scale = GetWidth() / CanvasWidth;
        canvas->scale = {scale, scale};
    }
}

void Camera::MakeCanvas(Node& node)
{
    canvases.push_back(&node);
    Follow();
}

Box Camera::GetViewed() const
{
    return Box::Around(position, {GetWidth(), 2 * halfHeight});
}

bool Camera::IsStrictlyInside(Vec2 p) const
{
    Box seen = GetViewed();
    return p.x > seen.min.x && p.x < seen.max.x && p.y > seen.min.y && p.y < seen.max.y;
}

Transform Camera::GetView() const
{
    // Pixels per world unit. With 1000 pixels and a half height of 5 it is 100, so a point one
    // unit above the camera lands at y 400.
    float k = pixels.y / (2 * halfHeight);
    return {k, 0, 0, -k, pixels.x / 2 - position.x * k, pixels.y / 2 + position.y * k};
}

Vec2 Camera::PixelsToCanvas(Vec2 p) const
{
    return Vec2{p.x - pixels.x / 2, pixels.y / 2 - p.y} * (CanvasWidth / pixels.x);
}

Vec2 Camera::CanvasToPixels(Vec2 p) const
{
    float k = pixels.x / CanvasWidth;
    return {pixels.x / 2 + p.x * k, pixels.y / 2 - p.y * k};
}

Vec2 Camera::CanvasToWorld(Vec2 p) const
{
    return position + p * (GetWidth() / CanvasWidth);
}

Vec2 Camera::WorldToCanvas(Vec2 p) const
{
    return (p - position) * (CanvasWidth / GetWidth());
}
