#pragma once

#include "engine/Tween.h"
#include "events/SceneVisitor.h"

class Particles;

class SchoolBus final : public SceneVisitor
{
public:
    static SchoolBus& Create(Node& park);
    explicit SchoolBus(Node& node);

private:
    void SetMoving(bool moves) override;

    Node& body;
    Particles& fumes;
    TweenPtr shaking;
};
