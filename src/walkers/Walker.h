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
// Lower walkers stand in front of higher ones. Whoever holds them lies at the origin of the park.
class Walker : public Component
{
public:
    // The figures are built below `node`, which the component is added to.
    Walker(Node& node, const std::string& front, const std::string& back, const std::string& skin,
           std::string walkAnimation);

    Vec2 GetPosition() const { return rides ? GetNode().GetWorldPosition() : GetNode().position; }

    // Walks through the points. The wait is over on arrival, and never when another walk or Stop comes first; whoever
    // does not wait for it can drop it.
    Wait<> Move(std::vector<Vec2> points);
    void Stop();
    void SetMoveSpeed(float unitsPerSecond);
    Vec2 GetWay() const;                                // its direction while it walks, one unit long; else zero
    void StepAside(Vec2 unitsPerSecond) { aside = unitsPerSecond; }     // while it walks on

    // Answers whether it had to turn. A looping animation goes on in the other view without a break.
    bool FaceToPos(Vec2 target);
    bool FaceByDirection(Direction direction);
    void FaceToRight() { body.scale.x = -1; }           // without changing the view
    void FaceToLeft() { body.scale.x = 1; }
    bool GetIsFacingLeft() const { return body.scale.x > 0; }
    Direction GetFacingDirection() const { return facingDirection; }

    // Looping animations begin at a point of the walker's own, so that no two nod or march in step.
    Figure::Events& PlayAnim(const std::string& name, bool loop = true);
    Figure& GetActiveSke() const { return *activeSke; }

    void Lean(float degrees) { body.turn = degrees; }   // to the left, round its feet
    float GetLean() const { return body.turn; }
    void Jump(float height, float seconds);             // on the spot

    // Rides on something: a child of it, drawn with it. It hops to its place there, and stays where it is afterwards.
    void SetParent(Node& carrier, Vec2 place, float seconds = 0);       // 0: longer, the farther it is
    void SetParentToOrigin();

    void SetSortingOrderLayer(Layer newLayer) { layer = newLayer; }
    void ResumeSortOrderLayer() { layer = Layer::Game; }

    void Tick(float seconds) override;

protected:
    virtual void PlayWalkAnim() { PlayAnim(walkAnimation); }
    virtual void Arrived() { }                          // before whoever waits for it is told
    virtual float GetWalkTimeScale() const { return 1; }
    Wait<> SetOut();                                    // over with the next Arrive, and never when Stop comes first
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
