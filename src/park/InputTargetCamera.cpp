#include "park/InputTargetCamera.h"

#include <algorithm>

float InputTargetCamera::CalculateOrzSize(float t)
{
    return t * Camera::CanvasWidth / Camera::instance->GetAspect() / 200;
}

// A step that would cross an edge is dropped for its axis.
void InputTargetCamera::MoveCamera(Vec2 offset)
{
    constexpr float UnitsPerPixel = .013f;              // at every zoom
    Vec2 step = offset * UnitsPerPixel;
    Box seen = Camera::instance->GetViewed();
    if (seen.min.x + step.x < LeftX || seen.max.x + step.x > RightX)
        step.x = 0;
    if (seen.min.y + step.y < BottomY || seen.max.y + step.y > TopY)
        step.y = 0;
    Camera::instance->SetPosition(GetPos() + step);
}

void InputTargetCamera::SetPos(Vec2 world)
{
    Camera::instance->SetPosition(GetCameraFinalPosByWorldPos(world, GetOrzSize()));
}

float InputTargetCamera::ScaleCamera(float offset)
{
    SetOrzSize(GetOrzSize() + offset);
    return GetOrzSize();
}

void InputTargetCamera::SetOrzSize(float size)
{
    Camera::instance->SetHalfHeight(std::clamp(size, CalculateOrzSize(MinT), CalculateOrzSize(MaxT)));
    SetPos(GetPos());
}

// Where both edges are too near, the right and the upper one win.
Vec2 InputTargetCamera::GetCameraFinalPosByWorldPos(Vec2 world, float size)
{
    float halfWidth = size * Camera::instance->GetAspect();
    return {std::min(std::max(world.x, LeftX + halfWidth), RightX - halfWidth),
            std::min(std::max(world.y, BottomY + size), TopY - size)};
}

void InputTargetCamera::Tick(float)
{
    if (aspect == Camera::instance->GetAspect())
        return;
    aspect = Camera::instance->GetAspect();
    SetPos(GetPos());
}
