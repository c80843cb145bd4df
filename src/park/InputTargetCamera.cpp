/*
 * Moves and zooms the park's camera within the map. Fingers act through Hold, MoveCamera, Pinch
 * and Release, the wheel only adds to owedZoom, and Settle, called each frame after the input,
 * plays out what is left: wheel zoom, the return from beyond a zoom limit, gliding. Sizes are half
 * the view's height. The limits of across and up depend on zoom and aspect, so MeetEdges must run
 * before their Move or Tick.
 */
#include "park/InputTargetCamera.h"

#include <algorithm>
#include <cmath>

InputTargetCamera::InputTargetCamera()
{
    instance = this;
    across.give = up.give = .9f;                        // the ground is drawn one unit beyond the map's edges
}

// However narrow the window is, the view is never higher than the map.
float InputTargetCamera::CalculateOrthoSize(float t)
{
    return std::min(t * Camera::CanvasWidth / Camera::instance->GetAspect() / 200, (TopY - BottomY) / 2);
}

void InputTargetCamera::Hold()
{
    owedZoom = 0;
    across.Hold();
    up.Hold();
}

void InputTargetCamera::MoveCamera(Vec2 offset)
{
    MeetEdges();
    Vec2 way = offset * (Camera::instance->GetWidth() / Camera::CanvasWidth);
    Camera::instance->SetPosition({across.Move(GetPos().x, way.x), up.Move(GetPos().y, way.y)});
}

// Past its limits the zoom follows the fingers less and less.
void InputTargetCamera::Pinch(float size, Vec2 round)
{
    constexpr float Softness = .4f, Give = .1f;
    float end = ClampSize(size), past = std::log(size / end);
    isPinched = true;
    zoomedAt = round;
    // The overshoot nears Give but doesn't pass it: at twice the limit, past is .69, the exponent
    // .094 and the size about 9.8% beyond. Within the limits past is 0 and the size stays as
    // asked.
    ZoomRound(end * std::exp(std::copysign(Give * (1 - std::exp(-Softness * std::abs(past) / Give)), past)), round);
}

void InputTargetCamera::TurnWheel(float notches, Vec2 round)
{
    // Logarithms add up, so two notches come to .88 * .88, or .77 of the size.
    owedZoom += notches * std::log(.88f);
    zoomedAt = round;
}

void InputTargetCamera::Release()
{
    isPinched = false;
    across.Release();
    up.Release();
}

void InputTargetCamera::Stop()
{
    owedZoom = 0;
    across.Stop();
    up.Stop();
}

void InputTargetCamera::Settle(float seconds)
{
    if (aspect != Camera::instance->GetAspect()) {
        aspect = Camera::instance->GetAspect();
        SetOrthoSize(GetOrthoSize());
        SetPos(GetPos());
    }
    if (owedZoom != 0) {
        constexpr float Fade = 20;                      // per second
        // The share depends on the time passed, about 28% in 1/60 second, so the zoom is as fast
        // at any frame rate. A tiny rest is taken whole, so that it ends.
        float step = std::abs(owedZoom) < .001f ? owedZoom : owedZoom * (1 - std::exp(-Fade * seconds));
        owedZoom -= step;
        float size = GetOrthoSize() * std::exp(step);
        ZoomRound(ClampSize(size), zoomedAt);
        if (GetOrthoSize() != size)                     // a limit of the zoom is reached
            owedZoom = 0;
    }
    if (float size = GetOrthoSize(), end = ClampSize(size); size != end && !isPinched) {
        constexpr float Return = 15;                    // per second
        float past = std::log(size / end) * std::exp(-Return * seconds);
        ZoomRound(std::abs(past) < .001f ? end : end * std::exp(past), zoomedAt);
    }
    MeetEdges();
    Vec2 place{across.Tick(GetPos().x, seconds), up.Tick(GetPos().y, seconds)};
    if (place != GetPos())
        Camera::instance->SetPosition(place);
}

void InputTargetCamera::Show(Vec2 world, float size)
{
    // No limits apply here; Settle later draws back a size beyond them, unless a pinch is going
    // on.
    Camera::instance->SetHalfHeight(size);
    Camera::instance->SetPosition(world);
}

void InputTargetCamera::SetPos(Vec2 world)
{
    Stop();
    Camera::instance->SetPosition(GetCameraFinalPosByWorldPos(world, GetOrthoSize()));
}

float InputTargetCamera::ScaleCamera(float offset)
{
    SetOrthoSize(GetOrthoSize() + offset);
    return GetOrthoSize();
}

void InputTargetCamera::SetOrthoSize(float size)
{
    ZoomRound(ClampSize(size), {});
}

float InputTargetCamera::ClampSize(float size)
{
    return std::clamp(size, CalculateOrthoSize(MinT), CalculateOrthoSize(MaxT));
}

// Zooming brings nothing into view that lies beyond the map.
void InputTargetCamera::ZoomRound(float size, Vec2 canvas)
{
    // Both are read at the old size. The overhang is taken off before the limits apply and put
    // back afterwards, so a view pulled past an edge doesn't snap back while zooming.
    Vec2 beyond = GetBeyond(), kept = Camera::instance->CanvasToWorld(canvas);
    Camera::instance->SetHalfHeight(size);
    Vec2 place = GetPos() + kept - Camera::instance->CanvasToWorld(canvas) - beyond;
    Camera::instance->SetPosition(GetCameraFinalPosByWorldPos(place, GetOrthoSize()) + beyond);
}

Vec2 InputTargetCamera::GetBeyond() const
{
    return GetPos() - GetCameraFinalPosByWorldPos(GetPos(), GetOrthoSize());
}

// A view that is larger than the map keeps to the right and upper edges.
Vec2 InputTargetCamera::GetCameraFinalPosByWorldPos(Vec2 world, float size)
{
    float halfWidth = size * Camera::instance->GetAspect();
    // std::clamp won't do, since the bounds may cross: on a map from 0 to 10 with a half width of
    // 6, max gives at least 6 and min then 4, which fits the right edge.
    return {std::min(std::max(world.x, LeftX + halfWidth), RightX - halfWidth),
            std::min(std::max(world.y, BottomY + size), TopY - size)};
}

float InputTargetCamera::GetSizeToLift(Vec2 world, float height)
{
    // A greater height gives a smaller t and so a closer view, as far as the zoom limits allow.
    return ClampSize(CalculateOrthoSize((world.y - BottomY) / WidthOfT * Camera::CanvasWidth / height));
}

void InputTargetCamera::MeetEdges()
{
    // The map's corners, put through the limits, give the camera's range. For a view larger than
    // the map both ends are the same, so min never exceeds max.
    Vec2 least = GetCameraFinalPosByWorldPos({LeftX, BottomY}, GetOrthoSize());
    Vec2 most = GetCameraFinalPosByWorldPos({RightX, TopY}, GetOrthoSize());
    across.min = least.x, across.max = most.x;
    up.min = least.y, up.max = most.y;
    across.unit = up.unit = Camera::instance->GetWidth() / Camera::CanvasWidth;
}
