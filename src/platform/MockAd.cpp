/*
 * Builds full-screen pages and a banner strip that advertise a random piece of the park. Both
 * pages get their picture and text from MakeAdvert() and end in Complete(), one by a timer and the
 * other by a button that appears after the countdown. The banner isn't a window: it hangs below
 * the GameUI node and is found again by its name.
 */
#include "platform/MockAd.h"

#include "engine/Random.h"
#include "kit/Beside.h"
#include "kit/Motions.h"
#include "ui/GameUI.h"
#include "ui/WindowBase.h"

namespace {

constexpr int Seconds = 3;

// What our mountain has to offer.
struct Goods { const char* picture; std::string text; };

Goods PickGoods()
{
    static const char* const Pictures[] = {
        "guest/mascot", "park/food_drink_3", "park/snowman_1", "park/vending_4", "park/sled", "park/igloo",
        "park/school_bus", "park/piggy_1", "park/rack_1", "guest/waiterGirl_front", "guest/postman_front", "park/bench"};
    // The index ties picture and text together: picture 0 goes with UI_MockAd_Desc1, picture 11
    // with UI_MockAd_Desc12. A new picture needs a text with the next number, and a changed order
    // needs the texts changed, too.
    int which = Random::Range(0, int(std::size(Pictures)));
    return {Pictures[which], GetText("UI_MockAd_Desc" + std::to_string(which + 1))};
}

class AdPage : public PageBase
{
protected:
    explicit AdPage(std::function<void()> complete) : complete(std::move(complete)) {}

    Node& MakeAdvert()
    {
        GetNode().sorting = On(Layer::Top, 2);              // over everything, as on a phone
        Node& page = MakePage(false, Colour::Hex(0x8fd0f8));
        Node& rays = PutImage(page, "rays", {375, 560}, 2.4f).GetNode();
        Goods goods = PickGoods();
        Node& picture = Stand(page, goods.picture, {375, 740}, {420, 430});
        // Pictures differ in shape, so this shifts the picture by the distance between the two
        // visible middles, which centres it on the rays.
        picture.position += GetSeen(rays).Middle() - GetSeen(picture).Middle();
        Settle(picture);
        PutRibbon(page, GetText("UI_MockAd_Title"), {375, 200});
        PutText(page, goods.text, {375, 930}, 600, OnColour(34, "blue", Align::Centre, 3));
        return page;
    }

    void Complete()
    {
        CloseWindow();
        // The constructors' default leaves this empty, and calling an empty std::function throws.
        if (complete)
            complete();
    }

private:
    std::function<void()> complete;
};

class MockAd final : public AdPage
{
public:
    explicit MockAd(std::function<void()> complete = nullptr) : AdPage(std::move(complete)) {}

private:
    void Build() override
    {
        PutBar(MakeAdvert(), {175, 1060}, 400, 0, {.tone = "yellow"}).Fill(1, Seconds);
        Clock::instance->After(*this, Seconds, [this] { Complete(); });
    }
};

class InterstitialAd final : public AdPage
{
public:
    explicit InterstitialAd(std::function<void()> complete = nullptr) : AdPage(std::move(complete)) {}

private:
    void Build() override
    {
        Node& corner = Put(MakeAdvert(), {686, 110}, {72, 72}, "closeBtn");
        Text& left = PutText(corner, std::to_string(Seconds), {36, 36}, 72, OnColour(44, "blue"));
        // The corner starts with 3. The calls then give 2 and 1, and a third would give 0, which
        // max() keeps at 1.
        auto countDown = [&left, rest = Seconds]() mutable { left.Set(std::to_string(std::max(--rest, 1))); };
        // The button is added here and not earlier, so a tap on the number can't close the page.
        Clock::instance->CountDown(left, Seconds, [this, &corner] {
            Empty(corner);
            PutImage(corner, "close", {36, 36}, 1.05f);
            corner.Add<Button>().click.Add(*this, [this] { Complete(); });
            Pop(corner);
        }, countDown);
    }
};

const WindowTemplate<MockAd> Rewarded("MockAd");
const WindowTemplate<InterstitialAd> Interstitial("InterstitialAd");

}

void ShowMockAd(std::function<void()> complete) { WindowMgr::instance->Show<MockAd>("MockAd", complete); }

void ShowInterstitialAd(std::function<void()> complete)
{
    WindowMgr::instance->Show<InterstitialAd>("InterstitialAd", complete);
}

void ShowBannerAd(std::function<void()> complete)
{
    constexpr Vec2 Size{750, 100};
    // Removes an earlier strip, so that two calls don't leave two of them under the same name.
    HideBannerAd();
    Node& strip = GameUI::instance->GetNode().AddChild("BannerAd");
    strip.anchorMin = strip.anchorMax = strip.pivot = {.5f, 0};
    strip.size = Size;
    strip.sorting = On(Layer::Top, 2);
    strip.Add<Image>("ui/row");
    strip.Add<Touchable>();
    Goods goods = PickGoods();
    PutPicture(strip, goods.picture, {70, Size.y / 2}, 84);
    PutText(strip, goods.text, {130, Size.y / 2}, 590, Plain(24, Tone::Body, Align::Left, 2));
    // Called without a check, so the caller must pass a real function here.
    complete();
}

void HideBannerAd()
{
    if (Node* strip = GameUI::instance->GetNode().Find("BannerAd"))
        strip->Destroy();
}
