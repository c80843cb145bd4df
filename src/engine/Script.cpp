/*
 * Reads a list of timed steps from a text file and plays them as touches, camera moves and other
 * calls to the app. The constructor parses and sorts everything, so mistakes show before the first
 * frame. Frame must then be called with a time that doesn't go back: it moves the drags under way,
 * then plays the steps that have become due, and Begin adds new drags for later frames to move.
 */
#include "engine/Script.h"

#include "engine/App.h"

#include <algorithm>
#include <fstream>
#include <sstream>
#include <stdexcept>

Script::Script(App& app, const std::string& file)
    : app(app)
{
    std::ifstream input(file);
    if (!input)
        throw std::runtime_error("the script " + file + " can't be read");
    std::string line;
    for (int number = 1; std::getline(input, line); number++) {
        // Without a # find gives npos, and substr keeps the whole line.
        std::string own = line.substr(0, line.find('#'));
        if (own.find_first_not_of(" \t\r") == std::string::npos)
            continue;
        std::istringstream words(own);
        Step step;
        words >> step.time >> step.what;
        if (step.what == "tap" || step.what == "follow")
            words >> step.from.x >> step.from.y;
        else if (step.what == "drag")
            words >> step.from.x >> step.from.y >> step.to.x >> step.to.y >> step.seconds;
        else if (step.what == "pinch")                  // "to" holds the two distances
            words >> step.from.x >> step.from.y >> step.to.x >> step.to.y >> step.seconds;
        else if (step.what == "look" || step.what == "wheel")
            words >> step.from.x >> step.from.y >> step.to.x;
        else if (step.what == "shot" || step.what == "open" || step.what == "watch")
            words >> step.text;
        else
            words.setstate(std::ios::failbit);
        // A failed read leaves the stream failed, so one test covers missing numbers, missing
        // words and unknown steps. Extra words at the end are ignored.
        if (!words)
            throw std::runtime_error(file + ", line " + std::to_string(number) + " can't be understood: " + line);
        steps.push_back(step);
    }
    // Lines may stand in any order; those with the same time play in file order.
    std::ranges::stable_sort(steps, {}, &Step::time);
}

void Script::Frame(double now)
{
    float k = app.camera.GetPixels().x / Camera::CanvasWidth;
    std::erase_if(drags, [&](const Drag& drag) {
        // Measured from the step's own time, not from the frame that played it. A drag from y 900
        // to 500 that begins at 2 and takes 0.4 seconds is at a quarter of its way at 2.1, so at
        // 800. The lower limit keeps a drag of 0 seconds from dividing by zero.
        float way = std::min(1.f, float(now - drag.begin) / std::max(drag.seconds, .001f));
        Vec2 at = Lerp(drag.from, drag.to, way) * k;
        app.input.Move(drag.finger, at);
        if (way == 1)
            app.input.Release(drag.finger, at);
        return way == 1;
    });
    while (next < steps.size() && steps[next].time <= now)
        Play(steps[next++]);
}

void Script::Begin(const Drag& drag)
{
    app.input.Press(drag.finger, drag.from * (app.camera.GetPixels().x / Camera::CanvasWidth));
    drags.push_back(drag);
}

void Script::Play(const Step& step)
{
    float k = app.camera.GetPixels().x / Camera::CanvasWidth;
    if (step.what == "shot") {
        app.Shoot(step.text);
    } else if (step.what == "open") {
        if (app.open)
            app.open(step.text);
    } else if (step.what == "look") {
        app.camera.SetPosition(step.from);
        app.camera.SetHalfHeight(step.to.x / app.camera.GetAspect() / 2);
    } else if (step.what == "wheel") {
        app.input.Wheel(step.to.x, step.from * k);
    } else if (step.what == "pinch") {
        // Half of the distance goes to either side: at x 375, from 100 to 300, finger 1 moves from
        // 325 to 225 and finger 2 from 425 to 525.
        Vec2 right{.5f, 0};
        Begin({step.time, 1, step.from - right * step.to.x, step.from - right * step.to.y, step.seconds});
        Begin({step.time, 2, step.from + right * step.to.x, step.from + right * step.to.y, step.seconds});
    } else if (step.what == "drag") {
        Begin({step.time, 0, step.from, step.to, step.seconds});
    } else if (step.what == "tap") {
        app.input.Press(0, step.from * k);
        app.input.Release(0, step.from * k);
    } else if (app.log) {
        if (step.what == "watch")
            app.log->Watch(step.text);
        else
            app.log->Follow(step.from * k);
    }
}
