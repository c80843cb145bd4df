/*
 * Walks the joker to his place, lets him perform there in a loop, and walks him back. Woken starts
 * Come, which passes on to Entertain; Leave stops that and starts GoAway. All of this is held in
 * act, so one routine at a time moves him. He removes his own node at the end.
 */
#include "events/Joker.h"

#include "engine/Image.h"
#include "engine/Moves.h"
#include "engine/Particles.h"
#include "walkers/ParkMap.h"

namespace {

const ParticleStyle Glints = {
    .pictures = {"effects/spark", "effects/star"}, .rate = 5, .life = {.5f, .9f}, .speed = {.1f, .4f},
    .area = {1, 1.5f}, .size = {.5f, .9f}, .sizes = {0, 1, 0}, .spin = {-90, 90},
    .colours = {Colour::Hex(0xfff3b0), Colour::Hex(0xffc531)}};

Vec2 At(const char* place) { return ParkMap::Get().Place<MapPoint>("Events", place); }

}

Joker& Joker::Create(Node& park)
{
    Node& node = park.AddChild("Joker");
    // Set before the component is added, because his walk begins where the node stands.
    node.position = At("jokerCreateAndEndPos");
    return node.Add<Joker>(node);
}

Joker::Joker(Node& node)
    : Walker(node, "joker", "guest_back", "joker", "walk1")
    , click(node.Add<TapArea>(Box{{-.6f, -.2f}, {.6f, 1.5f}}).click)
    , area(*node.Get<TapArea>())
    , light(node.AddChild("light"))
{
    // He can't be tapped on the way; Come allows it once he has arrived.
    area.takes = false;
    node.scale = {1.2f, 1.2f};                          // so that he stands out among the guests
    light.MoveToBack();
    light.Add<Sprite>("effects/glow", Colour::Hex(0xffe27a, .8f));
    light.scale = {3, 1.6f};
    Node& sparkle = light.AddChild("sparkle");
    sparkle.position.y = .5f;
    // Undoes the stretch of the light around it, as 3 × 1/3 and 1.6 × 1/1.6 both give 1, so the
    // sparks aren't distorted.
    sparkle.scale = {1 / 3.f, 1 / 1.6f};
    sparkle.Add<Particles>(Glints);
    light.SetOn(false);
}

Routine Joker::Come()
{
    std::vector<Vec2> way{At("jokerStandPos")};
    co_await Move(way);
    light.SetOn(true);
    area.takes = true;
    co_await Entertain();
}

Routine Joker::Entertain()
{
    constexpr int Rests = 3, Throws = 4;
    FaceByDirection(Direction::Down);
    // Has no end of its own: it goes on until Leave stops act.
    for (;;) {
        PlayAnim("stand2");
        for (int i = 0; i < Rests; i++)
            co_await GetActiveSke().AnimationEnd();
        PlayAnim("juggle");
        for (int i = 0; i < Throws; i++)
            co_await GetActiveSke().AnimationEnd();
    }
}

void Joker::Leave()
{
    act.Stop();
    act = GoAway();
}

Routine Joker::GoAway()
{
    area.takes = false;
    light.SetOn(false);
    std::vector<Vec2> way{At("jokerCreateAndEndPos")};
    co_await Move(way);
    GetNode().Destroy();
}
