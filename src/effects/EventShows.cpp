// What the park's events show: a boost that reaches every device, and the snow, garlands and coins of a hot sell.

#include "core/Layers.h"
#include "effects/EffectMgr.h"
#include "engine/Camera.h"
#include "engine/Particles.h"
#include "engine/Random.h"
#include "engine/Scene.h"
#include "park/ParkObject.h"
#include "ui/Place.h"

namespace {

const ParticleStyle Rise = {
    .pictures = {"effects/spark", "effects/star"}, .rate = 18, .burst = 6, .duration = .6f, .loop = false,
    .life = {.5f, .9f}, .speed = {.6f, 1.4f}, .angle = 90, .spread = 20, .area = {1, .5f}, .size = {.8f, 1.4f},
    .sizes = {0, 1, .8f, 0}, .spin = {-90, 90}, .colours = {Colour::Hex(0xfff3b0), Colour::Hex(0xffc531)}};

// Devices that can be used, so no locked ones.
std::vector<ParkObject*> FindDevices()
{
    std::vector<ParkObject*> devices;
    for (ParkObject* object : Scene::instance->GetRoot().GetAllBelow<ParkObject>())
        if (IsDevice(parkObjIdEnum(object->GetThing().object)) && object->GetLook() > 0 && object->GetNode().IsActive())
            devices.push_back(object);
    return devices;
}

}

Routine EffectMgr::PlayAllDeviceAndBuildingUpgradeEffect()
{
    std::vector<Prop> flashes;
    for (ParkObject* device : FindDevices()) {
        Vec2 place = device->GetNode().GetWorldPosition();
        if (!Camera::instance->IsStrictlyInside(place))
            continue;
        PlayBreathEffect(device->GetNode(), 1.1f);
        flashes.push_back(AddToPark("Upgrade", place + Vec2{0, .3f}, 500));
        flashes.back()->Add<Particles>(Rise);
    }
    co_await Seconds(1.2f);
}
