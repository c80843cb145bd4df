/*
 * Builds a speech bubble as a child of the guest, so that it moves along, and sizes the plate to
 * fit the words.
 */
#include "guests/HeadSign.h"

#include "core/Layers.h"
#include "engine/Clock.h"
#include "engine/Image.h"
#include "engine/Text.h"
#include "guests/Guest.h"
#include "ui/Motions.h"
#include "ui/Place.h"

void ShowWordOverHead(Guest& guest, const std::string& word, float seconds)
{
    Node& bubble = guest.GetNode().AddChild("words");
    bubble.position = {0, 1.5f};
    bubble.scale = {.01f, .01f};
    bubble.sorting = On(Layer::GameSceneTop, 1);
    Node& speech = bubble.AddChild("speech");
    Node& plate = PutPlate(speech, "speech", {}, {}).GetNode();
    Text& text = PutText(speech, word, {}, 230, Plain(26, Tone::Ink, Align::Centre, 2));
    // The size is known only once the text exists. A text of 148 by 44 gives a plate of 200 by
    // 100, placed at (54, 50).
    plate.size = text.GetTextSize() + Vec2{52, 56};
    constexpr float Tail = 46;                          // its way from the left, and the room it takes below
    plate.position = plate.size / 2 - Vec2{Tail, 0};
    text.GetNode().position = plate.position + Vec2{0, 10};
    Pop(speech);

    // Timer and listener both belong to the bubble, so whichever fires first takes the other with
    // it.
    Clock::instance->After(bubble, seconds, [&bubble] { bubble.Destroy(); });
    guest.showProgressBarEvent.Add(bubble, [&bubble](bool) { bubble.Destroy(); });
}
