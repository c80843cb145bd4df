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
        std::string own = line.substr(0, line.find('#'));
        if (own.find_first_not_of(" \t\r") == std::string::npos)
            continue;
        std::istringstream words(own);
        Step step;
        words >> step.time >> step.what;
        if (step.what == "tap")
            words >> step.from.x >> step.from.y;
        else if (step.what == "drag")
            words >> step.from.x >> step.from.y >> step.to.x >> step.to.y >> step.seconds;
        else if (step.what == "look")
            words >> step.from.x >> step.from.y >> step.to.x;
        else if (step.what == "shot" || step.what == "open")
            words >> step.text;
        else
            words.setstate(std::ios::failbit);
        if (!words)
            throw std::runtime_error(file + ", line " + std::to_string(number) + " can't be understood: " + line);
        steps.push_back(step);
    }
    std::ranges::stable_sort(steps, {}, &Step::time);
}

void Script::Frame(double now)
{
    float k = app.camera.GetPixels().x / Camera::CanvasWidth;
    std::erase_if(drags, [&](const Step& drag) {
        float way = std::min(1.f, float(now - drag.time) / std::max(drag.seconds, .001f));
        Vec2 at = Lerp(drag.from, drag.to, way) * k;
        app.input.Move(0, at);
        if (way == 1)
            app.input.Release(0, at);
        return way == 1;
    });

    while (next < steps.size() && steps[next].time <= now) {
        const Step& step = steps[next++];
        if (step.what == "shot") {
            app.Shoot(step.text);
        } else if (step.what == "open") {
            if (app.open)
                app.open(step.text);
        } else if (step.what == "look") {
            app.camera.SetPosition(step.from);
            app.camera.SetHalfHeight(step.to.x / app.camera.GetAspect() / 2);
        } else {
            app.input.Press(0, step.from * k);
            if (step.what == "tap")
                app.input.Release(0, step.from * k);
            else
                drags.push_back(step);
        }
    }
}
