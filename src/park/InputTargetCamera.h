#pragma once

#include "engine/Camera.h"
#include "engine/Component.h"
#include "engine/Signal.h"
#include "engine/Slide.h"

// The player's view of the park: it pans, zooms and never shows what lies beyond the map.
//
// Sizes are half the visible height, as the camera counts them; t is how many screens of 7.5 units fit across. Places of
// fingers are canvas units.
class InputTargetCamera final : public Component
{
public:
    static inline InputTargetCamera* instance = nullptr;

    InputTargetCamera();
    ~InputTargetCamera() override { instance = nullptr; }

    static float CalculateOrthoSize(float t);
    static constexpr float MinT = 1, GlacierForestT = 1.3f, PlayerLevelT = 1.35f, MiddleT = 1.5f, ShoppingLevelT = 1.9f,
                           MaxT = 2;

    // The player's hand. The ground sticks to it, glides on when it is let go and gives way a little at the
    // map's edges and at the limits of the zoom.
    void Hold();
    void MoveCamera(Vec2 offset);                       // against the way of the finger
    void Pinch(float size, Vec2 round);                 // what lies there stays there
    void TurnWheel(float notches, Vec2 round);
    void Release();
    void Stop();                                        // what still glides or zooms
    bool IsGliding() const { return across.IsGliding() || up.IsGliding(); }
    bool IsInHand() const { return across.IsHeld() || IsGliding(); }
    void Settle(float seconds);                         // in every frame, after the fingers
    Signal<bool> taken;                                 // the player moves the view; zooms it, too

    void Show(Vec2 world, float size);                  // on the way from one view to another
    void SetPos(Vec2 world);
    void SetOrthoSize(float size);                      // zooms, from MinT to MaxT
    float ScaleCamera(float offset);                    // answers the new size
    float GetOrthoSize() const { return Camera::instance->GetHalfHeight(); }
    float GetT() const { return Camera::instance->GetWidth() / WidthOfT; }  // the same, whatever becomes of the window
    Vec2 GetPos() const { return Camera::instance->GetPosition(); }

    // Where the camera will stand to show a point at a size.
    static Vec2 GetCameraFinalPosByWorldPos(Vec2 world, float size);
    // From how far at most a point can be shown so high above the lower edge of the screen.
    static float GetSizeToLift(Vec2 world, float height);

private:
    static constexpr float WidthOfT = 7.5f;             // of the view, when T is 1
    static constexpr float LeftX = -18.75f, RightX = 22.55f, TopY = 32.35f, BottomY = -32.35f;

    static float ClampSize(float size);                 // to what may be seen at once
    void ZoomRound(float size, Vec2 canvas);
    Vec2 GetBeyond() const;                             // how far the view has given way past the edges
    void MeetEdges();                                   // of the present window and zoom

    Slide across, up;
    float owedZoom = 0;                                 // by the wheel, as a logarithm
    Vec2 zoomedAt;                                      // by the wheel or by two fingers
    bool isPinched = false;
    float aspect = 0;                                   // of the window, as last seen
};
