/*
 * Writes lines of text about what can be observed in a frame. Watched names and Follow pick the
 * nodes, a listener gathers sounds, and Frame writes times, camera, picked nodes, figures and
 * sounds, in this order. Sounds asked for between two calls of Frame appear under the later one.
 */
#include "engine/MotionLog.h"

#include "engine/Camera.h"
#include "engine/Figure.h"
#include "engine/Scene.h"
#include "engine/Sound.h"

#include <algorithm>
#include <iomanip>
#include <stdexcept>

MotionLog::MotionLog(const std::string& path, Sound& sound)
    : file(path)
{
    if (!file)
        throw std::runtime_error("The log " + path + " can't be written");
    file << std::fixed;
    sound.asked.Add(keeper, [this](const std::string& name) { sounds.push_back(name); });
}

void MotionLog::Follow(Vec2 pixels)
{
    Vec2 place = Camera::instance->CanvasToWorld(Camera::instance->PixelsToCanvas(pixels));
    std::vector<Figure*> figures = Scene::instance->GetRoot().GetAllBelow<Figure>();
    // Inactive figures are left out. The nearest one is remembered by its id, so it stays followed
    // when another comes closer; without active figures nothing is added.
    std::erase_if(figures, [](Figure* figure) { return !figure->GetNode().IsActive(); });
    auto distance = [&](Figure* figure) { return Distance(figure->GetNode().GetWorldPosition(), place); };
    if (auto nearest = std::ranges::min_element(figures, {}, distance); nearest != figures.end())
        ids.insert((*nearest)->GetNode().id);
}

void MotionLog::Frame(double now, double seconds, double work)
{
    const Camera& camera = *Camera::instance;
    auto line = [&](const std::string& what) -> std::ostream& {
        // Precision sticks to a stream, so each line sets it back to 3 after one that ended with
        // 1.
        return file << std::setprecision(3) << now << ' ' << what << ' ';
    };
    auto write = [&](auto& self, const Node& node) -> void {
        // The nodes below an inactive one are skipped with it.
        if (!node.IsActive())
            return;
        if (names.contains(node.name) || ids.contains(node.id)) {
            // WorldToCanvas counts from the middle. Half the size moves that to a corner, and the
            // subtraction below makes y count from the top: on a canvas 1334 high, a point 100
            // above the middle gets 1334 - 767 = 567.
            Vec2 world = node.GetWorldPosition(), screen = camera.WorldToCanvas(world) + camera.GetCanvasSize() / 2;
            line(node.name + "#" + std::to_string(node.id)) << world.x << ' ' << world.y << ' ' << std::setprecision(1)
                << screen.x << ' ' << camera.GetCanvasSize().y - screen.y << '\n';
        }
        for (auto& child : node.GetChildren())
            self(self, *child);
    };
    auto writeFigure = [&](const Figure& figure) {
        const Node &node = figure.GetNode(), &owner = *node.GetParent();
        Sorting sorting = node.GetSorting();
        float alpha = 1;
        // Alpha multiplies along the parents: .5 in the parent and .8 here are logged as .4.
        for (const Node* each = &node; each; each = each->GetParent())
            alpha *= each->alpha;
        line("figure " + owner.name + "#" + std::to_string(owner.id))
            << node.GetWorldPosition().x << ' ' << node.GetWorldPosition().y << ' ' << figure.GetName() << ' '
            << figure.GetAnimation() << (node.GetWorld().a > 0 ? " left " : " right ") << alpha << ' ' << sorting.layer
            << ' ' << sorting.order << '\n';
    };
    line("frame") << std::setprecision(1) << seconds * 1000 << ' ' << work * 1000 << '\n';
    line("camera") << camera.GetPosition().x << ' ' << camera.GetPosition().y << ' ' << camera.GetWidth() << '\n';
    if (!names.empty() || !ids.empty())
        write(write, Scene::instance->GetRoot());
    if (names.contains("figures"))
        for (Figure* figure : Scene::instance->GetRoot().GetAllBelow<Figure>())
            if (figure->shown && figure->GetNode().IsActive())
                writeFigure(*figure);
    for (const std::string& name : sounds)
        line("sound") << name << '\n';
    sounds.clear();
}
