#pragma once

#include "engine/Component.h"
#include "engine/Geometry.h"
#include "engine/Routine.h"

#include <map>
#include <string>
#include <vector>

class Node;

// Small life that goes on by itself: one bird at a time lands where the player can see it, looks about and flies off,
// and now and then snow slips from a fir or drifts over the ground. Birds land on whatever carries a perch's tag when
// the scene starts; snow falls from the trees that do.
class BirdAndSnowMgr final : public Component
{
public:
    static inline BirdAndSnowMgr* instance = nullptr;

    BirdAndSnowMgr() { instance = this; }
    ~BirdAndSnowMgr() override { instance = nullptr; }

    void Started() override;

private:
    Routine KeepBirds();
    Routine PlayBird(Ref<Node> perch, Vec2 offset, bool isTree);
    Routine KeepSnow();
    Routine KeepWind();
    Node* PickInView(const std::string& tag) const;     // picks one at random; none if that one is out of view

    std::map<std::string, std::vector<Ref<Node>>> perches;      // by tag
};
