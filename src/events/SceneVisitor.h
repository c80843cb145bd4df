#pragma once

#include "engine/Component.h"
#include "engine/Ease.h"
#include "engine/Routine.h"
#include "engine/Touchable.h"

// Something that comes to its place in the park, can be tapped there, and goes again.
class SceneVisitor : public Component
{
public:
    struct Way { Vec2 from, stop, leave; float speed; };    // speed: units a second

    Routine Come(bool isAtOnce = false);
    Routine Leave();                                    // destroys itself in the end
    void SetCanClick(bool can) { area.takes = can; }
    bool GetCanClick() const { return area.takes; }

    Signal<>& click;

protected:
    SceneVisitor(Node& node, const Way& way, const Box& tapped);
    virtual void SetMoving(bool moves) { (void)moves; }

private:
    Routine Move(Vec2 to, Ease ease);
    void Sort();

    TapArea& area;
    Way way;
};
