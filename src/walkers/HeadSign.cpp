#include "walkers/HeadSign.h"

#include "engine/Camera.h"
#include "engine/Image.h"
#include "engine/Random.h"
#include "engine/Text.h"
#include "kit/Motions.h"
#include "kit/Place.h"
#include "walkers/Guest.h"

Prop PutOverHead(Guest& guest, const char* name)
{
    guest.GetNode().reach = 3.5f;                       // the guest counts as in view as long as its sign is
    int order = Random::Range(1, 10000);                // signs that overlap keep their order, and don't flicker
    Node& sign = PutInPark(guest.GetNode(), {0, 1.5f}, name, order);
    guest.showProgressBarEvent.Add(sign, [&sign](bool shows) { sign.SetOn(!shows); });
    return Prop(sign);
}

Prop PutFaceOverHead(Guest& guest, const std::string& face)
{
    constexpr float Height = 26, Size = 64;
    Prop sign = PutOverHead(guest);
    Node& place = Put(*sign, {0, -Height}, {}, "face");
    PutPicture(place, "emoji/" + face, {}, Size);
    Pop(place);
    return sign;
}

Routine ShowWordOverHead(Guest& guest, std::string word, float seconds)
{
    Prop bubble = PutOverHead(guest);
    Node& speech = bubble->AddChild("speech");
    Node& plate = PutPlate(speech, "speech", {}, {}).GetNode();
    Text& text = PutText(speech, word, {}, 230, Plain(26, Tone::Ink, Align::Centre, 2));
    plate.size = text.GetTextSize() + Vec2{52, 56};
    constexpr float Tail = 46;                          // its distance from the left end
    plate.position = plate.size / 2 - Vec2{Tail, 0};
    if (Camera::instance->WorldToCanvas(guest.GetPosition()).x > 0) {       // towards the middle of the screen
        plate.position.x *= -1;
        plate.scale.x = -1;
    }
    text.GetNode().position = plate.position + Vec2{0, 10};
    speech.Add<Speech>();
    Pop(speech);
    co_await First(Seconds(seconds), Raised(guest.showProgressBarEvent, [](bool shows) { return shows; }));
}
