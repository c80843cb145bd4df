#pragma once

#include "engine/Camera.h"
#include "engine/Component.h"
#include "engine/Signal.h"
#include "engine/Slide.h"

// The player's view of the park: it pans, zooms and never shows what lies beyond the map.
//
// Sizes are half the visible height, as for the camera; t is the visible width in screens of 7.5 units. Positions of
// fingers are in canvas units.
class InputTargetCamera final : public Component
{
public:
    static inline InputTargetCamera* instance = nullptr;

    InputTargetCamera();
    ~InputTargetCamera() override { instance = nullptr; }

    static float CalculateOrthoSize(float t);
    static constexpr float MinT = 1, GlacierForestT = 1.3f, PlayerLevelT = 1.35f, MiddleT = 1.5f, ShoppingLevelT = 1.9f,
                           MaxT = 2;

    // The player's hand. The ground sticks to the finger, glides on when it is let go, and gives way a little at the
    // map's edges and at the limits of the zoom.
    void Hold();
    void MoveCamera(Vec2 offset);                       // opposite to the finger's movement
    void Pinch(float size, Vec2 round);                 // the ground at `round` stays where it is
    void TurnWheel(float notches, Vec2 round);
    void Release();
    void Stop();                                        // ends all gliding and zooming
    bool IsGliding() const { return across.IsGliding() || up.IsGliding(); }
    bool IsInHand() const { return across.IsHeld() || IsGliding(); }
    void Settle(float seconds);                         // called in every frame, after the fingers were handled
    Signal<bool> taken;                                 // the player moves the view; true: also zooms it

    void Show(Vec2 world, float size);                  // sets both directly, on the way from one view to another
    void SetPos(Vec2 world);
    void SetOrthoSize(float size);                      // zooms, from MinT to MaxT
    float ScaleCamera(float offset);                    // returns the new size
    float GetOrthoSize() const { return Camera::instance->GetHalfHeight(); }
    float GetT() const { return Camera::instance->GetWidth() / WidthOfT; }  // stays the same when the window is resized
    Vec2 GetPos() const { return Camera::instance->GetPosition(); }

    // Where the camera stands to show a point at a given size, without looking past the map.
    static Vec2 GetCameraFinalPosByWorldPos(Vec2 world, float size);
    // The largest size at which a point can be shown `height` canvas units above the lower edge of the screen.
    static float GetSizeToLift(Vec2 world, float height);

private:
    static constexpr float WidthOfT = 7.5f;             // of the view, when T is 1
    static constexpr float LeftX = -18.75f, RightX = 22.55f, TopY = 32.35f, BottomY = -32.35f;

    static float ClampSize(float size);                 // to the limits of the zoom
    void ZoomRound(float size, Vec2 canvas);
    Vec2 GetBeyond() const;                             // how far the view has given way past the edges
    void MeetEdges();                                   // sets how far the view can move, for the present window and zoom

    Slide across, up;
    float owedZoom = 0;                                 // what the wheel still has to zoom, as a logarithm
    Vec2 zoomedAt;                                      // the point under the wheel, or between two fingers
    bool isPinched = false;
    float aspect = 0;                                   // of the window, as last seen
};
