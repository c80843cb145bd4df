#pragma once

#include "engine/Tween.h"
#include "events/SceneVisitor.h"

#include <vector>

class Particles;

// The bus of the pupils. It shakes and smokes for as long as it drives.
class SchoolBus final : public SceneVisitor
{
public:
    static SchoolBus& Create(Node& park);
    explicit SchoolBus(Node& node);

    void Tick(float seconds) override;

private:
    void SetMoving(bool moves) override;

    Node& body;
    Particles& fumes;
    TweenPtr shaking;
    std::vector<Node*> cars;
};
