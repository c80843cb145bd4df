/*
 * Turns the tables of ParkMap into the park's tree of nodes and finds single things again.
 * BuildPark adds ground, scenery, objects and sky, then the components that act on the finished
 * tree, such as ParkSeason for seasonal drawings and SavedLooks for the looks the player has
 * reached. The searches do not walk that tree but go through ParkObject::GetAll, so a thing can be
 * found as soon as its ParkObject exists.
 */
#include "park/ParkScene.h"

#include "core/Layers.h"
#include "core/Seasons.h"
#include "effects/EffectMgr.h"
#include "engine/Image.h"
#include "engine/Scene.h"
#include "kit/DisplayStyleMgr.h"
#include "park/ParkObject.h"
#include "park/SavedLooks.h"
#include "park/SceneBuildEffectMgr.h"
#include "park/Snowfall.h"
#include "state/DeviceDataHandler.h"
#include "walkers/SkiAniMgr.h"

#include <cmath>

namespace {

// A row of pieces one step long, from the lower to the higher end.
void AddFence(Node& park, const MapFence& fence)
{
    // A fence runs along u if its u range grows, otherwise along v. With u from 3 to 7 and v at 5,
    // four pieces stand at u = 3, 4, 5 and 6. The length is rounded, since a difference of 3.9999
    // would otherwise lose a piece.
    bool alongU = fence.u.y > fence.u.x;
    Vec2 range = alongU ? fence.u : fence.v;
    for (int i = 0; i < int(std::lround(range.y - range.x)); i++) {
        float u = fence.u.x + (alongU ? float(i) : 0), v = fence.v.x + (alongU ? 0 : float(i));
        MapThing piece;
        piece.drawing = fence.drawing + (alongU ? "_u" : "_v");
        piece.x = FromSteps(u, v).x;
        piece.y = FromSteps(u, v).y;
        park.AddChild(piece.drawing).Add<ParkObject>(piece);
    }
}

// Everything that has a drawing for the season shows it as soon as the player has chosen the season; of the firs, only
// every third does.
class ParkSeason final : public Component
{
public:
    void Started() override
    {
        DisplayStyleMgr::instance->AddObjToListAndSetCurStyle(*this, StyleRule::NeverWaits,
                                                              [this](DisplayStyleEnum style) { Dress(style); });
    }

private:
    void Dress(DisplayStyleEnum style)
    {
        const char* season = GetSeason(GetThemeOfStyle(style)).ending;
        int firs = 0;
        // The counter moves only for trees, so the 3rd, 6th and 9th fir change. It starts at 0 for
        // each style, which picks the same firs again as long as the nodes keep their order, and
        // so leaves none in an earlier season's drawing.
        for (ParkObject* object : GetNode().GetAllBelow<ParkObject>())
            if (!object->GetThing().drawing.starts_with("tree_") || ++firs % 3 == 0)
                object->SetSeason(season);
    }
};

Node& FindContainer(Node& objects, const std::string& zone)
{
    if (zone.empty())
        return objects;
    // SavedLooks switches a closed zone off through this container, so things without a zone are
    // not hidden with it.
    Node* container = objects.Find(zone);
    return container ? *container : objects.AddChild(zone);
}

}

void BuildPark(Node& park)
{
    const ParkMap& map = ParkMap::Get();
    SkiAniMgr::RegisterRuns(map.runs);
    Node& ground = park.AddChild("Ground");
    ground.sorting = On(Layer::GameSceneBottom, -100000);
    for (const std::string& piece : map.ground)         // their drawings know their places
        ground.AddChild(piece).Add<Sprite>("ground/" + piece);
    Node& scenery = park.AddChild("Scenery");
    for (const MapThing& thing : map.scenery)
        scenery.AddChild(thing.drawing).Add<ParkObject>(thing);
    Node& objects = park.AddChild("Objects");
    for (const MapFence& fence : map.fences)
        AddFence(fence.zone.empty() ? scenery : FindContainer(objects, fence.zone), fence);
    for (const MapThing& thing : map.objects)
        FindContainer(objects, thing.zone).AddChild(thing.drawing).Add<ParkObject>(thing);

    Node& sky = park.AddChild("Sky");
    sky.sorting = On(Layer::GameSceneTop1, 100000);
    sky.Add<Snowfall>();
    park.AddChild("Effects").Add<EffectMgr>();
    park.Add<DisplayStyleMgr>();
    park.Add<ParkSeason>();
    park.Add<SceneBuildEffectMgr>();
    // Init collects the ParkObjects that are already below the park, so it has to come after the
    // loops above.
    if (DeviceDataHandler::instance)                    // without the player's records, everything is open
        park.Add<SavedLooks>().Init();
}

namespace {

template <class F>
ParkObject* FindThing(F fits)
{
    // The oldest match wins when several fit.
    for (ParkObject* object : ParkObject::GetAll())
        if (fits(object->GetThing()))
            return object;
    return nullptr;
}

}

ParkObject* FindParkObject(parkObjIdEnum id, int part)
{
    return FindThing([&](const MapThing& thing) { return thing.object == int(id) && thing.part == part; });
}

ParkObject* FindParkObject(const std::string& drawing, int part)
{
    return FindThing([&](const MapThing& thing) { return thing.drawing == drawing && thing.part == part; });
}
