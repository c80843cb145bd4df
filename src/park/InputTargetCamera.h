#pragma once

#include "engine/Camera.h"
#include "engine/Component.h"

// The player's view of the park: it pans, zooms and never shows what lies beyond the map.
//
// Sizes are half the visible height, as the camera counts them; t is how many screens of 7.5 units fit across.
class InputTargetCamera final : public Component
{
public:
    static inline InputTargetCamera* instance = nullptr;

    InputTargetCamera() { instance = this; }
    ~InputTargetCamera() override { instance = nullptr; }

    static float CalculateOrzSize(float t);
    static constexpr float MinT = 1, GlacierForestT = 1.3f, PlayerLevelT = 1.35f, MiddleT = 1.5f, ShoppingLevelT = 1.9f,
                           MaxT = 2;

    void MoveCamera(Vec2 offset);                       // by a way of the finger, in canvas units
    void SetPos(Vec2 world);
    void SetOrzSize(float size);                        // zooms, from MinT to MaxT
    float ScaleCamera(float offset);                    // answers the new size
    float GetOrzSize() const { return Camera::instance->GetHalfHeight(); }
    Vec2 GetPos() const { return Camera::instance->GetPosition(); }

    // Where the camera will stand to show a point at a size.
    static Vec2 GetCameraFinalPosByWorldPos(Vec2 world, float size);

    void Tick(float seconds) override;                  // stays on the map when the window takes another shape

private:
    static constexpr float LeftX = -18.75f, RightX = 22.55f, TopY = 32.35f, BottomY = -32.35f;

    float aspect = 0;                                   // of the window, as last seen
};
