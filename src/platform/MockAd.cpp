#include "platform/MockAd.h"

#include "engine/Random.h"
#include "kit/Beside.h"
#include "kit/Motions.h"
#include "ui/WindowBase.h"

namespace {

constexpr float Seconds = 3;

class MockAd final : public PageBase
{
public:
    explicit MockAd(std::function<void()> complete = nullptr) : complete(std::move(complete)) {}

private:
    void Build() override
    {
        GetNode().sorting = On(Layer::UI, UIOrder::Toasts);       // also over the top bar of a window
        Node& page = MakePage(false, Colour::Hex(0x8fd0f8));
        Node& rays = PutImage(page, "rays_gold", {375, 560}, 2.4f).GetNode();
        static const char* const Pictures[] = {
            "guest/mascot", "park/food_drink_3", "park/snowman_1", "park/vending_4", "park/sled", "park/igloo",
            "park/school_bus", "park/piggy_1", "park/rack_1", "guest/waiterGirl_front", "guest/postman_front", "park/bench"};
        int which = Random::Range(0, int(std::size(Pictures)));
        Node& picture = Stand(page, Pictures[which], {375, 740}, {420, 430});
        picture.position += GetSeen(rays).Middle() - GetSeen(picture).Middle();
        Settle(picture);
        PutRibbon(page, GetText("UI_MockAd_Title"), {375, 200});
        PutText(page, GetText("UI_MockAd_Desc" + std::to_string(which + 1)), {375, 930}, 600,
                OnColour(34, "blue", Align::Centre, 3));
        PutBar(page, {175, 1060}, 400, 0, {.tone = "yellow"}).Fill(1, Seconds);
        Clock::instance->After(*this, Seconds, [this] {
            CloseWindow();
            if (complete)
                complete();
        });
    }

    std::function<void()> complete;
};

const WindowTemplate<MockAd> Template("MockAd");

}

void ShowMockAd(std::function<void()> complete) { WindowMgr::instance->Show<MockAd>("MockAd", complete); }
