#pragma once

#include "core/Layers.h"
#include "engine/Figure.h"
#include "engine/Signal.h"
#include "walkers/GuestKinds.h"

#include <memory>
#include <string>
#include <vector>

// Somebody who walks through the park: a guest, the postman, the penguin. A walker is drawn by two figures, one seen
// from the front and one from the back, which are mirrored to look to the right; it shows the one that fits its way.
// Lower walkers stand in front of higher ones. The node that holds the walkers must lie at the origin of the park.
class Walker : public Component
{
public:
    // The figures are built below `node`, which the component is added to.
    Walker(Node& node, const std::string& front, const std::string& back, const std::string& skin,
           std::string walkAnimation);

    Vec2 GetPosition() const { return rides ? GetNode().GetWorldPosition() : GetNode().position; }

    // Walks through the points. The wait ends on arrival, and never if another walk or Stop comes first. It can be
    // dropped if nothing depends on it.
    Wait<> Move(std::vector<Vec2> points);
    void Stop();
    void SetMoveSpeed(float unitsPerSecond);
    Vec2 GetWay() const;                                // direction of its walk, one unit long; zero when it doesn't walk
    void StepAside(Vec2 unitsPerSecond) { aside = unitsPerSecond; }     // while it walks on

    // FaceToPos returns whether the walker had to turn. A looping animation goes on in the other view without a break.
    bool FaceToPos(Vec2 target);
    bool FaceByDirection(Direction direction);
    void FaceToRight() { body.scale.x = -1; }           // keeps the front or back view
    void FaceToLeft() { body.scale.x = 1; }
    bool GetIsFacingLeft() const { return body.scale.x > 0; }
    Direction GetFacingDirection() const { return facingDirection; }

    // Each walker starts looping animations at a point of its own, so that no two nod or march in step.
    Figure::Events& PlayAnim(const std::string& name, bool loop = true);
    Figure& GetActiveSke() const { return *activeSke; }

    void Lean(float degrees) { body.turn = degrees; }   // to the left, round its feet
    float GetLean() const { return body.turn; }
    void Jump(float height, float seconds);             // on the spot

    // Rides on something: a child of it, drawn with it. The walker hops to its place there. SetParentToOrigin ends the
    // ride where the walker is.
    void SetParent(Node& carrier, Vec2 place, float seconds = 0);       // 0: depends on the distance
    void SetParentToOrigin();

    void SetSortingOrderLayer(Layer newLayer) { layer = newLayer; }
    void ResumeSortOrderLayer() { layer = Layer::Game; }

    void Tick(float seconds) override;

protected:
    virtual void PlayWalkAnim() { PlayAnim(walkAnimation); }
    virtual void Arrived() { }                          // called before the wait for the arrival ends
    virtual float GetWalkTimeScale() const { return 1; }
    Wait<> SetOut();                                    // ends with the next Arrive, never if Stop comes first
    void Arrive();
    void UpdatePace();                                  // of the feet, when the speed has changed

    Node& body;
    Figure &frontSke, &backSke;

private:
    void Advance(float way);
    void UpdateSortingOrder();
    void FaceNextPoint();
    void Show(Figure& figure, bool facesLeft);
    void ComeRound(float seconds);

    Node& origin;
    Figure* activeSke;
    std::string walkAnimation, animation;
    bool loops = false, strides = false, rides = false;
    float turning = 0;                                  // how much of its turn is left, 1 to 0
    float phase, stride = 0;                            // where standing and walking animations begin
    Direction facingDirection = Direction::None;
    Layer layer = Layer::Game;
    float moveSpeed;
    Vec2 aside;

    std::vector<Vec2> path;
    size_t next = 0;                                    // point of the path
    std::unique_ptr<Signal<>> arrival;                  // of this walk
};
