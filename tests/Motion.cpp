// Figures, motion clips and particles, on a clock driven by hand.

#include "DataFolder.h"

#include "engine/Art.h"
#include "engine/DrawList.h"
#include "engine/Figure.h"
#include "engine/MotionClip.h"
#include "engine/Particles.h"
#include "engine/Scene.h"

#include <gtest/gtest.h>
#include <nlohmann/json.hpp>

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <string>
#include <utility>

namespace {

class Motion : public testing::Test, protected DataFolder
{
protected:
    Motion()
    {
        // "jump" lasts a second and reports twice, "nod" half a second.
        std::filesystem::create_directories(folder);
        // Marks are numbered by their time, not by the order written here: at 24 frames a second
        // "leaves" comes at .25 as mark 0 and "lands" at 1 as mark 1. The members are built before
        // this body runs, so the file has to be there by the time a test adds its figure, not
        // earlier.
        std::ofstream(folder + "/toy.json") << R"({"art": [], "bones": {"body": ["", 0, 0]}, "slots": ["body"], "animations": {
            "jump": {"frames": 24, "marks": {"lands": 24, "leaves": 6}},
            "nod": {"frames": 12, "once": true}}})";
    }

    void Run(float seconds)
    {
        // Stops .001 short of the end so that rounding adds no extra frame: Run(.2f) makes 8
        // frames of .025.
        for (float end = float(clock.Now()) + seconds - .001f; float(clock.Now()) < end;)
            clock.Frame(.025);
    }

    Clock clock;
    Scene scene{clock};
    Art art{"assets/art"};
    Figures figures{clock, folder};
    Node& node = scene.GetRoot().AddChild("node");
    std::string told;
};

TEST_F(Motion, MarksAndEndsComeInOrderInEveryLoop)
{
    Figure& figure = node.Add<Figure>("toy");
    Figure::Events& events = figure.Play("jump");
    events.marked.Add(figure, [this](int mark) { told += std::to_string(mark); });
    events.ended.Add(figure, [this] { told += "."; });
    figure.phase = .9f;                                 // moves the pose, but not the marks
    Run(.2f);
    EXPECT_EQ(told, "");
    Run(.1f);
    EXPECT_EQ(told, "0");
    Run(.75f);
    EXPECT_EQ(told, "01.") << "a mark on the last frame comes before the end";
    // The second loop is .05 seconds old here. Half a second at double speed brings it to 1.05,
    // past both marks and the end.
    figure.speed = 2;
    Run(.5f);
    EXPECT_EQ(told, "01.01.");
    node.SetOn(false);
    Run(5);
    EXPECT_EQ(told, "01.01.") << "it stands still while off";
}

TEST_F(Motion, OnePoseFlowsIntoTheNextUnlessAFigureTurnsRound)
{
    std::ofstream(folder + "/sitter.json") << R"({"art": ["guest/60000_front.svg"], "bones": {"head": ["", 0, 0]},
        "slots": ["head"], "animations": {"stand": {"frames": 24}, "sit": {"frames": 24, "head.y": 50}}})";
    Figure& figure = node.Add<Figure>("sitter");
    std::const_pointer_cast<Picture>(art.Get("guest/60000_front#head"))->page = 0;     // as if its pixels were loaded
    auto draw = [&] {
        clock.Frame(1 / 60.);
        DrawList list;
        list.Begin({100, 0, 0, -100, 500, 500}, {1000, 1000});
        figure.Draw(list, node.GetWorld(), 1);
        list.Sort();
        return list.GetVertices().at(0).position.y;
    };
    figure.Play("stand");
    float standing = draw(), now = standing, longest = 0;
    figure.Play("sit");
    // Twelve frames are .2 seconds, by which time the head has gone the whole 50. A sudden change
    // would be a single step of 50; no step may reach half of that.
    for (int i = 0; i < 12; i++) {
        float before = std::exchange(now, draw());
        longest = std::max(longest, now - before);
    }
    EXPECT_NEAR(now, standing + 50, .01f);
    EXPECT_LT(longest, 25);
    figure.Play("stand");
    node.scale.x = -1;
    EXPECT_NEAR(draw(), standing, .01f) << "its next pose is made for the other side";
}

TEST_F(Motion, WhatIsPlayedInsideAnEndFollowsWithoutAGap)
{
    Figure& figure = node.Add<Figure>("toy");
    figure.Play("nod", false).ended.Add(figure, [&] {
        told += "nod ";
        figure.Play("jump", false).ended.Add(figure, [this] { told += "jump "; });
    });
    // The third argument sets this beside the first "nod" instead of in its place, for both ends
    // are reported.
    figure.Play("nod", false, 1).ended.Add(figure, [this] { told += "over "; });
    clock.Frame(.24);
    clock.Frame(.24);
    clock.Frame(.24);                                   // ends "nod" .22 before the frame does
    EXPECT_EQ(told, "nod over ");
    // "nod" ended at .5, between two frames, and "jump" counts from there, so it is due at 1.5.
    // These three frames reach 1.44. Had it begun with the frame at .72, it would end at 1.72.
    for (int i = 0; i < 3; i++)
        clock.Frame(.24);
    EXPECT_EQ(told, "nod over ");
    clock.Frame(.061);                                  // 1.501 from the start
    EXPECT_EQ(told, "nod over jump ");
    Run(3);
    EXPECT_EQ(told, "nod over jump ") << "once is once";
}

Routine Watch(Figure& figure, std::string& told)
{
    figure.Play("jump", false);
    co_await figure.Mark();
    told += "leaves ";
    co_await figure.Mark();
    told += "lands ";
    figure.Play("no such thing", false);
    co_await figure.AnimationEnd();
    told += "goes on ";
    figure.Play("jump");
    // The test puts "nod" in the place of this "jump", and the end of another animation does not
    // answer this wait, so the last line is not reached.
    co_await figure.AnimationEnd();
    told += "never";
}

TEST_F(Motion, RoutinesWaitForMarksAndEndsButNotForWhatWasReplaced)
{
    // The missing animation is asked for on purpose, so the log is kept quiet until the end of the
    // test.
    SetLogEnabled(false);
    Figure& figure = node.Add<Figure>("toy");
    Watch(figure, told);
    Run(2.1f);
    EXPECT_EQ(told, "leaves lands goes on ") << "nobody is stuck with an animation that is missing";
    figure.Play("nod");
    Run(3);
    EXPECT_EQ(told, "leaves lands goes on ");
    SetLogEnabled(true);
}

// The skins of a skeleton are the drawings that fit "movers/bird_{skin}.svg".
std::vector<std::string> FindSkins(const std::string& drawing)
{
    // For the example above, before is "assets/art/movers/bird_" and after is ".svg", 6 being the
    // length of "{skin}"; a file bird_red.svg gives the skin "red".
    size_t mark = drawing.find("{skin}");
    std::string before = "assets/art/" + drawing.substr(0, mark), after = drawing.substr(mark + 6);
    std::vector<std::string> skins;
    for (auto& file : std::filesystem::directory_iterator(std::filesystem::path(before).parent_path()))
        if (std::string path = file.path(); path.starts_with(before) && path.ends_with(after))
            skins.push_back(path.substr(before.size(), path.size() - before.size() - after.size()));
    return skins;
}

// Every skeleton with every skin: unknown names, keys and links are found here and not in the park.
TEST_F(Motion, AllSkeletonsCanBeRead)
{
    std::string motion = "assets/motion";
    auto read = [&](const std::string& name) { return nlohmann::json::parse(std::ifstream(motion + "/" + name + ".json")); };
    for (auto& file : std::filesystem::directory_iterator(motion)) {
        if (file.path().extension() != ".json")
            continue;
        std::string name = file.path().stem();
        auto json = read(name);
        // A skeleton without drawings of its own names another by "like", and this goes along
        // until one has "art". Load still gets the first name, so it has to follow the same links
        // itself.
        while (!json.contains("art"))
            json = read(json.at("like"));
        for (const std::string& skin : FindSkins(json["art"][0]))
            EXPECT_NO_THROW(Skeleton::Load(motion, name, skin)) << name << " " << skin;
    }
}

TEST_F(Motion, AClipReportsItsMarksOnceAndCanBeStartedFromOne)
{
    MotionClip run(Path::Straight({{0, 0}, {4, 0}, {8, 0}}), {.down = 2, .gain = 2, .brake = 2});
    run.marks = {{"turn", run.path.GetMarks()[1]}, {"brake", 7}, {"end", run.path.GetLength()}};
    EXPECT_NEAR(run.Seconds(), 5, .001f);               // 3 at full speed, 1 each for the first and last unit
    MotionClip::Register("run", run);

    ClipPlayer& player = node.Add<ClipPlayer>();
    player.marked.Add(player, [&](const std::string& mark) {
        told += mark + " ";
        // 15 characters are told at the first end and 30 would be at a second, so the limit of 20
        // lets the clip start again just once.
        if (mark == "end" && told.size() < 20)
            player.Play("run");
    });
    player.Play("run");
    Run(2.6f);
    EXPECT_EQ(told, "turn ");
    // One unit in the first second, then 1.6 seconds at speed 2: 1 + 3.2 = 4.2, just past the turn
    // at 4.
    EXPECT_NEAR(node.position.x, 4.2f, .01f);
    Run(2.5f);
    EXPECT_EQ(told, "turn brake end ");
    EXPECT_LT(node.position.x, 1) << "started again inside its own mark";
    player.speed = 2;
    // The new run is .1 seconds old; 1.4 at double speed make it 2.9, after the turn at 2.5 and
    // before the brake mark at 4.
    Run(1.4f);
    player.Stop();
    Vec2 place = node.position;
    Run(9);
    EXPECT_EQ(node.position, place);
    EXPECT_EQ(told, "turn brake end turn ");
}

TEST_F(Motion, AClipIsFasterWhereItFallsAndStandsAtBothEnds)
{
    MotionClip run(Path::Straight({{0, 0}, {8, 0}, {8, -8}}), {.down = 3, .across = 1.5f});
    auto speed = [&](float seconds) { return (run.WayAfter(seconds + .05f) - run.WayAfter(seconds - .05f)) / .1f; };
    float across = 0, down = 0;
    // Ways 4 and 12 are the middles of the two stretches of 8, far from the corner and from both
    // ends, where the speed still changes.
    while (run.WayAfter(across) < 4)
        across += .1f;
    while (run.WayAfter(down) < 12)
        down += .1f;
    EXPECT_NEAR(speed(across), 1.5f, .05f);
    EXPECT_NEAR(speed(down), 3, .05f);
    EXPECT_LT(speed(.1f), .3f);
    EXPECT_LT(speed(run.Seconds() - .1f), .4f);
}

TEST_F(Motion, ParticlesFinishWhenStoppedAndGoWhenCleared)
{
    std::const_pointer_cast<Picture>(art.Get("effects/star"))->page = 0;   // as if its pixels were loaded
    ParticleStyle style{.pictures = {"effects/star"}, .rate = 10, .burst = 5, .duration = .5f, .loop = false};
    Particles& stars = node.Add<Particles>(style, false);
    auto count = [&] {
        DrawList list;
        list.Begin({50, 0, 0, -50, 500, 500}, {1000, 1000});
        stars.Draw(list, node.GetWorld(), 1);
        return int(list.CountQuads());
    };
    Run(1);
    EXPECT_EQ(count(), 0);
    stars.Play();
    EXPECT_EQ(count(), 5);
    Run(.2f);
    EXPECT_EQ(count(), 7);
    stars.Stop();
    // The burst was born at 0, the two others by .2. After .9 seconds all 7 are there; after 1.025
    // the burst is over and the 2 younger ones remain.
    Run(.7f);
    EXPECT_EQ(count(), 7);
    Run(.125f);
    EXPECT_EQ(count(), 2);
    stars.Play();
    EXPECT_EQ(count(), 7) << "a new start leaves the old ones their time";
    stars.Clear();
    EXPECT_EQ(count(), 0);
    stars.Play();
    Run(5);
    EXPECT_EQ(count(), 0) << "those thrown out of view are over too";
}

TEST_F(Motion, AStoppedEmitterCanLeaveItsTrailBehind)
{
    std::const_pointer_cast<Picture>(art.Get("effects/star"))->page = 0;
    Particles& trail = node.Add<Particles>(ParticleStyle{.pictures = {"effects/star"}, .rate = 20, .speed = 0});
    // Particles kept in the root's space stay where they were born, as their speed is 0, instead
    // of moving on with the node; otherwise all ten would lie in one place.
    trail.SetSpace(&scene.GetRoot());
    trail.Play();
    MoveTo(node, {10, 0}, .5f, {.ease = Ease::Linear});
    Run(.5f);
    trail.Stop();
    DrawList list;
    list.Begin({50, 0, 0, -50, 500, 500}, {1000, 1000});
    trail.Draw(list, node.GetWorld(), 1);
    ASSERT_EQ(list.CountQuads(), 10u);
    list.Sort();
    // At 50 pixels a unit the node went from 500 to 1000. With 4 vertices a quad, 36 begins the
    // tenth, so the first quad must lie near the start and the last near the end.
    EXPECT_LT(list.GetVertices()[0].position.x, 560);
    EXPECT_GT(list.GetVertices()[36].position.x, 900);
}

}
