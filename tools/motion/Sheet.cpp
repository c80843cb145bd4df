// Contact sheets for judging movement, drawn by the game's own engine:
//   cmake --build build --target sheet
//   build/sheet OUT.png SKELETON/SKIN/ANIMATION[+SKELETON/SKIN/ANIMATION][@SCALE]...
// Each argument has a row: ten frames enlarged, then eight at the size of the game. Where an animation walks, the ground
// moves below it, and `slide` tells by how many units a standing foot drifts over it at worst.

#include "engine/App.h"
#include "engine/Image.h"
#include "engine/Text.h"

#include <cmath>
#include <cstdio>
#include <sstream>

namespace {

// All in pixels of the sheet. Width comes to 110 + 10 * 118 + 8 * 58 = 1754. Ground is how far the
// feet stand below the top of a row, which leaves 34 of its 184 pixels for what reaches lower.
constexpr float Labels = 110, BigWidth = 118, SmallWidth = 58, RowHeight = 184, Ground = 150;
constexpr int BigColumns = 10, SmallColumns = 8, Width = int(Labels + BigColumns * BigWidth + SmallColumns * SmallWidth);

// One unit of ground forward, in the drawing
Vec2 WayOf(const std::string& skeleton) { return {-.894f, skeleton.ends_with("back") ? -.447f : .447f}; }

// Follows each leg through the animation and measures, for every unbroken stretch on the ground,
// how far its place on that ground wanders. The result is the widest such range of any leg, or 0
// if no bone's name starts with "leg" or none touches the ground.
float Slide(const Skeleton& skeleton, const Animation& animation, Vec2 way)
{
    float worst = 0;
    for (size_t bone = 0; bone < skeleton.bones.size(); bone++) {
        if (!skeleton.bones[bone].name.starts_with("leg"))
            continue;
        float from = 0, to = 0;
        bool stood = false;
        // Two rounds in quarter frames, so that a step that spans the end of the loop is also seen
        // whole. The seconds run on into the second round, which keeps the ground from jumping
        // back at the seam.
        for (float frame = 0; frame < animation.frames * 2; frame += .25f) {
            Skeleton::Layer layer{&animation, frame / animation.rate};
            Skeleton::Pose pose;
            skeleton.SetPose(pose, {&layer, 1});
            float home = skeleton.bones[bone].joint.x;
            // The point at ground height under the joint, carried along by the bone. If the bone
            // hasn't moved, it comes out at home again and along is 0.
            Vec2 foot = pose.bones[bone] * Vec2{home, 0};
            // The ground covered so far is added to the foot's own way. With ground at .6, the
            // body gains 6 units in .1 s; a foot that went back by 6 meanwhile keeps its place and
            // doesn't slide.
            float along = (foot.x - home) / way.x, place = along + animation.ground * 100 * layer.seconds;
            // Here y counts downwards, so this is the height above the sloping ground. For a way
            // of {-.894, .447} and a foot 8.94 to the left, along is 10 and the ground lies at
            // 4.47: a foot at 4 stands, one at 2 is lifted.
            bool stands = along * way.y - foot.y < 1;
            // A new step starts its range afresh, or the distance between two footprints would
            // count as sliding.
            if (!stood)
                from = to = place;
            if (stands) {
                from = std::min(from, place), to = std::max(to, place);
                worst = std::max(worst, to - from);
            }
            stood = stands;
        }
    }
    return worst;
}

// The position is the middle of the text's box, not its left edge.
void Write(Node& sheet, Vec2 at, const std::string& text)
{
    Node& node = sheet.AddChild("text");
    node.position = at;
    node.size = {Labels, 18};
    node.Add<Text>(text, TextStyle{.size = 13, .colour = Colour::Hex(0x3d4275), .align = Align::Left, .least = 8});
}

void Fill(Node& sheet, Vec2 at, Vec2 size, uint32_t rgb)
{
    Node& node = sheet.AddChild("fill");
    node.position = at;
    node.size = size;
    node.Add<Image>("", Colour::Hex(rgb));
}

// What moves together stands in one row, back to front: a rocking horse, its rider, the horse's neck.
void AddRow(Node& sheet, float top, const std::string& row)
{
    size_t at = row.find('@');
    // Without an '@', the scale is 1 and the substr below takes the whole row. A scale that isn't
    // a number makes stof throw.
    float zoom = at == std::string::npos ? 1 : std::stof(row.substr(at + 1));
    std::vector<std::string> labels;
    for (int i = 0; i < BigColumns + SmallColumns; i++) {
        bool big = i < BigColumns;
        int column = big ? i : i - BigColumns, columns = big ? BigColumns : SmallColumns;
        float width = big ? BigWidth : SmallWidth, scale = zoom * (big ? 1.12f : .6f);
        // The middle of the column at ground height: x is 169 for the first big frame and 1319 for
        // the first small one. Heights on the sheet are negative, as y counts upwards from its top
        // edge.
        Vec2 feet{Labels + (big ? 0 : BigColumns * BigWidth) + (float(column) + .5f) * width, top - Ground};
        Fill(sheet, feet, {width, 1}, 0xb5d0f0);

        std::stringstream parts(row.substr(0, at));
        for (std::string part; std::getline(parts, part, '+');) {
            // The first and the last slash are the borders, so a skin may contain slashes itself:
            // a/b/c/d is skeleton a, skin b/c, animation d.
            size_t first = part.find('/'), last = part.rfind('/');
            std::string skeleton = part.substr(0, first), name = part.substr(last + 1);
            Node& node = sheet.AddChild(part);
            node.position = feet;
            // A figure is 100 times smaller than the units of its skeleton; the ground marks below
            // are in those units and take scale alone.
            node.scale = {100 * scale, 100 * scale};
            auto& figure = node.Add<Figure>(skeleton, part.substr(first + 1, last - first - 1));
            figure.Play(name);
            const Animation* animation = figure.GetSkeleton().Find(name);
            if (!animation)
                continue;
            // A loop stops one step short of its start, at .9 for ten columns, since the next
            // frame would equal the first. An animation that plays once shows its end instead: 9 /
            // 9.01, just below 1.
            figure.phase = float(column) / (animation->once ? float(columns) - .99f : float(columns));

            Vec2 way = WayOf(skeleton);
            if (animation->ground > 0)
                for (int k = -8; k < 12; k++) {
                    // Marks lie 15 units apart and move back as the body walks on: at phase .5 of
                    // a 1 s animation with ground .6, by 30 units, or two marks. There are more of
                    // them ahead than behind to make up for that.
                    float along = float(k) * 15 - animation->ground * 100 * figure.phase * animation->Seconds();
                    Vec2 place{along * way.x * scale, (-along * way.y - 5) * scale};
                    if (std::abs(place.x) < width / 2)
                        Fill(sheet, feet + place, {5, 2}, k % 2 ? 0x8db2e2 : 0xf4695c);
                }
            // The labels come from the first frame only, and there from the first part whose
            // animation was found.
            if (i > 0 || !labels.empty())
                continue;
            char text[64];
            snprintf(text, sizeof text, "%.2f s%s", animation->Seconds(), animation->once ? ", once" : "");
            labels = {name, text};
            for (const Animation::Mark& mark : animation->marks) {
                snprintf(text, sizeof text, "%s %.2f", mark.name.c_str(), mark.seconds);
                labels.push_back(text);
            }
            if (animation->ground > 0) {
                snprintf(text, sizeof text, "slide %.2f", Slide(figure.GetSkeleton(), *animation, way));
                labels.push_back(text);
            }
        }
    }
    // The lines go down in steps of 18 from 70 below the top. Six of them end at 169, within the
    // row; an eighth would stand in the next one.
    for (size_t i = 0; i < labels.size(); i++)
        Write(sheet, {6 + Labels / 2, top - 70 - float(i) * 18}, labels[i]);
}

}

int main(int count, char** arguments)
{
    if (count < 3) {
        fputs("usage: sheet OUT.png SKELETON/SKIN/ANIMATION[+...][@SCALE]...\n", stderr);
        return 2;
    }
    AppOptions options;
    options.assets = "assets";
    options.fonts = "build/fonts";
    options.offscreen = true;
    options.width = Width;
    options.height = int(RowHeight) * (count - 2);
    App app(options);
    app.scene.Build([&] {
        Node& canvas = app.scene.GetRoot().AddChild("Canvas");
        app.camera.MakeCanvas(canvas);
        Node& sheet = canvas.AddChild("Sheet");                 // in pixels, from the upper left corner
        sheet.anchorMin = sheet.anchorMax = {0, 1};
        // Scales the sheet so that its Width fills the canvas, which makes one unit of it one
        // pixel of the picture.
        sheet.scale = {Camera::CanvasWidth / Width, Camera::CanvasWidth / Width};
        for (int i = 2; i < count; i++)
            AddRow(sheet, -RowHeight * float(i - 2), arguments[i]);
    });
    return app.Shoot(arguments[1]) ? 0 : 1;
}
