// Nodes and components: when they wake, tick and go, and what is drawn in front of what.

#include "engine/Assets.h"
#include "engine/Atlas.h"
#include "engine/Camera.h"
#include "engine/Input.h"
#include "engine/Painter.h"
#include "engine/Scene.h"
#include "engine/Visual.h"
#include "kit/Lift.h"

#include <gtest/gtest.h>

#include <string>

namespace {

// Tellers write into it even from their destructors, and the scene of a test goes after its last
// line. It therefore lives outside the fixture, whose constructor clears what the test before has
// left.
std::string told;

// Writes a letter for what happens to it, then its name: w woken, s started, t ticked, r removed,
// and a minus when destroyed. A whole frame can so be compared as one string.
struct Teller : Component
{
    explicit Teller(std::string name) : name(std::move(name)) {}
    ~Teller() override { told += "-" + name; }
    void Woken() override { told += "w" + name; }
    void Started() override { told += "s" + name; }
    void Tick(float) override { told += "t" + name; }
    void Removed() override { told += "r" + name; }

    std::string name;
};

class SceneTest : public testing::Test
{
protected:
    SceneTest() { told.clear(); }
    std::string Tell() { return std::exchange(told, ""); }

    Clock clock;
    Camera camera{{750, 1334}};
    Scene scene{clock};
    Input input{clock, camera};
};

TEST_F(SceneTest, ATemplateWakesWhenItIsFinished)
{
    Assets::Register("Box", [](Node& parent) -> Node& {
        Node& box = parent.AddChild("box");
        box.Add<Teller>("a");
        box.AddChild("lid").Add<Teller>("b");
        box.AddChild("hidden").SetOn(false);
        box.Find("hidden")->Add<Teller>("c");
        EXPECT_EQ(told, "");
        return box;
    });
    Node& box = *Assets::Make("Box", scene.GetRoot());
    EXPECT_EQ(Tell(), "wbwa");                          // children first, inside the same call
    clock.Frame();
    // First everything starts in the order in which it woke, b before a; then it ticks in the
    // order in which it was added, a before b. The hidden c is missing, as it hasn't woken.
    EXPECT_EQ(Tell(), "sbsatatb");
    box.Find("hidden")->SetOn(true);
    EXPECT_EQ(Tell(), "wc");
    box.SetOn(false);
    clock.Frame();
    EXPECT_EQ(Tell(), "");
    box.SetOn(true);
    clock.Frame();
    // c woke while its box was on, but the box was off again before the frame, so c starts only
    // now. a and b neither wake nor start a second time.
    EXPECT_EQ(Tell(), "sctatbtc");
}

TEST_F(SceneTest, DestroyingWaitsForTheEndOfTheFrame)
{
    Node& node = scene.GetRoot().AddChild("node");
    Ref<Teller> child = &node.AddChild("child").Add<Teller>("c");
    Ref<Teller> own = &node.Add<Teller>("n");
    Signal<> click;
    click.Add(*own, [&] { node.Destroy(); node.Destroy(); told += "1"; });
    click.Add(*child, [&] { told += "2"; });
    Tell();
    click.Raise();
    EXPECT_EQ(Tell(), "12");                            // the other listener still hears of it
    EXPECT_TRUE(own);
    clock.Frame();
    // The destroyed node still starts and ticks in this frame. Then all are told to leave,
    // children first, before the first destructor runs; the second Destroy adds nothing.
    EXPECT_EQ(Tell(), "scsntctn" "rcrn" "-n-c");
    EXPECT_FALSE(own);
    click.Raise();
    EXPECT_EQ(Tell(), "");
    EXPECT_EQ(scene.GetRoot().GetChildren().size(), 0u);
}

TEST_F(SceneTest, ComponentsCanBeTakenOffOneByOne)
{
    struct Plate final : Visual
    {
        ~Plate() override { told += "-p"; }
        void Draw(DrawList&, const Transform&, float) override { told += "d"; }
        void Removed() override { told += "rp"; }
    };
    Node& node = scene.GetRoot().AddChild("node");
    Plate& plate = node.Add<Plate>();
    Teller& first = node.Add<Teller>("a");
    node.Add<Teller>("b");
    clock.Frame();
    Tell();
    plate.Remove();
    first.Remove();
    first.Remove();
    EXPECT_EQ(node.Get<Plate>(), nullptr);
    clock.Frame();
    // Remove hides a component from Get at once, but a still ticks until the frame ends. Here each
    // is told and destroyed before the next one's turn, and removing a twice counts once.
    EXPECT_EQ(Tell(), "tatb" "rp-p" "ra-a");
    DrawList list;
    list.Begin(camera.GetView(), camera.GetPixels());
    Painter::Paint(scene.GetRoot(), list);
    clock.Frame();
    EXPECT_EQ(Tell(), "tb");
}

TEST_F(SceneTest, AChangeOfSceneLeavesNothing)
{
    Scene::Register("Next", [](Node& root) { root.AddChild("new").Add<Teller>("n"); });
    scene.GetRoot().AddChild("old").Add<Teller>("o");
    clock.Frame();
    Tell();
    scene.Load("Next");
    EXPECT_TRUE(scene.GetRoot().FindBelow("old"));
    clock.Frame();
    // The old scene has its last tick, then goes; the new one wakes in the same frame but starts
    // only in a later one.
    EXPECT_EQ(Tell(), "to" "-o" "wn");                // nobody is told to leave when the whole scene goes
    EXPECT_FALSE(scene.GetRoot().FindBelow("old"));
}

TEST_F(SceneTest, PlacesFollowAnchorsParentsAndTheCamera)
{
    Node& canvas = scene.GetRoot().AddChild("canvas");
    camera.MakeCanvas(canvas);
    Node& button = canvas.AddChild("button");
    button.anchorMin = button.anchorMax = {1, 1};
    button.position = {-75, -67};
    camera.SetPosition({10, 20});
    Vec2 world = button.GetWorldPosition();
    // The upper right corner of the canvas is (375, 667) from its middle, so the button is at
    // (300, 600). At 0.01 world units each and with the camera at (10, 20), that gives (13, 26).
    EXPECT_NEAR(world.x, 13, .001);
    EXPECT_NEAR(world.y, 26, .001);
    EXPECT_NEAR(camera.WorldToCanvas(world).x, 300, .01);

    Node& bar = canvas.AddChild("bar");
    bar.anchorMin = {0, .5f};
    bar.anchorMax = {1, .5f};
    bar.size = {-50, 40};
    // Between anchors that lie apart, size is added to the distance: 750 - 50 = 700.
    EXPECT_FLOAT_EQ(bar.GetSize().x, 700);

    Node& park = scene.GetRoot().AddChild("park");
    button.SetParent(park);
    EXPECT_NEAR(button.GetWorldPosition().x, 13, .001);
    EXPECT_NEAR(button.scale.x, .01, .0001);
    EXPECT_EQ(canvas.Find("button"), nullptr);
}

struct Mark final : Visual
{
    explicit Mark(std::string name) : name(std::move(name)) {}
    void Draw(DrawList& list, const Transform& world, float) override
    {
        // The colour carries the name, so that it can be read from the sorted list.
        Colour colour = Colour::Hex(uint32_t(name[0]));
        auto corner = [&](float x, float y) { return DrawList::Corner{world * Vec2{x, y}, {}, colour}; };
        list.AddQuad(0, {corner(0, 0), corner(1, 0), corner(1, 1), corner(0, 1)});
    }
    std::string name;
};

TEST_F(SceneTest, LayersThenOrdersThenTheTreeDecideWhatIsInFront)
{
    Node& root = scene.GetRoot();
    auto add = [](Node& parent, const char* name, std::optional<Sorting> sorting = {}) -> Node& {
        Node& node = parent.AddChild(name);
        node.Add<Mark>(name);
        node.sorting = sorting;
        return node;
    };
    auto order = [&] {
        DrawList list;
        list.Begin(camera.GetView(), camera.GetPixels());
        Painter::Paint(root, list);
        list.Sort();
        std::string names;
        // Each Mark gives four vertices, so every fourth one names the next. Hex puts the letter
        // in the lowest byte, which is blue: a is 97.
        for (size_t i = 0; i < list.GetVertices().size(); i += 4)
            names += char(list.GetVertices()[i].color.b);
        return names;
    };
    add(root, "a", Sorting{1, 5});
    Node& b = add(root, "b", Sorting{1, -5});
    add(b, "c");
    Node& d = add(b, "d", Sorting{1, 9});
    add(root, "e", Sorting{0, 30000});
    // Back to front: layer 0 is behind whatever its order, then come -5, 5 and 9 in layer 1. c has
    // no sorting of its own and follows its parent b.
    EXPECT_EQ(order(), "ebcad");
    b.lift = Sorting{2, 0};
    EXPECT_EQ(order(), "eabcd");                        // all below it comes along, in its own order
    b.lift.reset();
    d.SetOn(false);
    EXPECT_EQ(order(), "ebca");

    Node& near = add(root, "g", On(Layer::Game, 25010));
    Node& far = add(root, "f", On(Layer::Game, 24990));
    Lift first(near, UIOrder::Explained), second(far, UIOrder::Explained);
    EXPECT_EQ(order(), "ebcafg");                       // both are lifted: their order stays that of the park
}

TEST(WithoutAGraphicsCard, LargePicturesAreWholeAndWhatLiesBehindShowsThrough)
{
    constexpr int Size = 900;
    // The renderer draws into this surface and the atlas uses the renderer, so they are declared
    // in this order and go in the reverse one.
    Surface screen(SDL_CreateRGBSurfaceWithFormat(0, Size, Size, 32, SDL_PIXELFORMAT_RGBA32));
    std::unique_ptr<SDL_Renderer, Freed<SDL_DestroyRenderer>> renderer(SDL_CreateSoftwareRenderer(screen.get()));
    ASSERT_TRUE(renderer);
    Atlas atlas(renderer.get());
    Pixels pixels(Size, Size);                          // the left half is clear, the right half white
    for (int y = 0; y < Size; y++)
        std::fill_n(&pixels.At(Size / 2, y), Size / 2, 0xffffffff);
    Picture pictures[4];                                // side by side: the last one lies far to the right on its page
    for (Picture& picture : pictures) {
        picture.area = {{0, 0}, {Size, Size}};
        ASSERT_TRUE(atlas.Add(picture, pixels));
    }

    // Half of 255 over half of the red 10 is 132.5, and the check allows 2 either way.
    struct { float degrees, alpha; int white; } cases[] = {{0, 1, 255}, {10, 1, 255}, {0, .5f, 132}};
    for (auto [degrees, alpha, white] : cases) {
        DrawList list;
        list.Begin({}, {Size, Size});
        list.Add(pictures[3], Transform::Place({.3f, .3f}, degrees, {1, 1}), {1, 1, 1, alpha});
        list.Sort();
        SDL_SetRenderDrawColor(renderer.get(), 10, 20, 30, 255);
        SDL_RenderClear(renderer.get());
        list.Render(renderer.get(), atlas.GetPages(), atlas.IsPlain());
        SDL_RenderFlush(renderer.get());
        auto at = [&](int x) { return int(static_cast<uint8_t*>(screen->pixels)[500 * screen->pitch + x * 4]); };
        // Columns 300 to 499 are left out: the edge between the halves lies at about 450, and
        // turning by 10 degrees shifts it by some 9 pixels in this row.
        for (int x = 50; x < 300; x++)
            ASSERT_EQ(at(x), 10) << x << " at " << degrees;
        for (int x = 500; x < 800; x++)
            ASSERT_NEAR(at(x), white, 2) << x << " at " << degrees;
    }
}

}
