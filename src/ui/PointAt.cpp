/*
 * Hangs a finger in the button's own node; click and timer share one remover, registered under the
 * finger.
 */
#include "ui/PointAt.h"

#include "engine/Clock.h"
#include "ui/Parts.h"

void PointAt(Button& button, float seconds)
{
    Node& target = button.GetNode();
    Node& finger = PutFinger(target, target.size * .6f);
    finger.takesTaps = false;
    auto remove = [&finger] { finger.Destroy(); };
    button.click.Add(finger, remove);
    Clock::instance->After(finger, seconds, remove);
}
