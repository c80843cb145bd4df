#pragma once

#include "engine/Component.h"
#include "park/ParkMap.h"

#include <string>
#include <vector>

class Figure;

// A building, a device or a piece of scenery as it stands in the park. Buildings and devices have several looks: 0 is
// the locked one, 1 the first of up to four. Staff stands inside while it is open.
class ParkObject final : public Component
{
public:
    explicit ParkObject(const MapThing& thing) : thing(thing) {}

    void Woken() override;

    void SetLook(int look);
    int GetLook() const { return look; }
    const MapThing& GetThing() const { return thing; }
    const std::vector<Figure*>& GetFigures() const { return figures; }

private:
    void Build();

    MapThing thing;
    int look = 1;
    std::vector<Figure*> figures;                       // staff, or the object itself when it is one
};

// Builds the whole resort below a node: ground, fences, scenery, buildings and devices.
void BuildPark(Node& park);
