// What pops, flies and bursts over the park.

#include "GameTest.h"

#include "effects/EffectMgr.h"
#include "engine/Image.h"
#include "engine/Scene.h"
#include "engine/Text.h"
#include "guests/GuestGenMgr.h"
#include "kit/Beside.h"
#include "park/PayAndShow.h"
#include "ui/MainPageOccupyMgr.h"

namespace {

// Plays the effects of the running game and checks that they end in time, clean up after
// themselves and show the right sums. An effect is a Routine that can be awaited, stopped, or left
// behind when its object is destroyed. What it creates is found below the node of the effect
// manager, so a list of the names there before and after tells whether something was left. The
// later tests read the texts and the purse while effects are under way.
class Effects : public GameTest
{
protected:
    // Guests would pay and start effects of their own, which would spoil the comparison of what is
    // left over.
    Effects() { GuestGenMgr::instance->SetCanAutoGenGuest(false); }

    // Something in the park that effects play on, or whose place they need.
    Node& AddThing()
    {
        // Hung below the scene and not below the effects, so it doesn't appear in the list of
        // their parts.
        Node& node = Scene::instance->GetRoot().AddChild("thing");
        node.position = middle;
        node.Add<Sprite>("park/tent_1");
        return node;
    }

    // Names everything below the node, depth first, each with a space after it. The node itself is
    // left out, and an empty one gives an empty string. Depth is not marked: a child and a sibling
    // read alike, which is enough to notice leftovers.
    static std::string ListParts(const Node& node)
    {
        std::string names;
        for (auto& child : node.GetChildren())
            names += child->name + " " + ListParts(*child);
        return names;
    }

    // The corner is computed from the middle, so the two must stay declared in this order.
    const Vec2 middle = app->camera.GetPosition(), corner = middle + Vec2{2, 2};
    EffectMgr& effects = *EffectMgr::instance;
};

// All effects at once, as in a lively park; then again while their object is destroyed, and while nobody waits for them
TEST_F(Effects, EndByThemselvesAndLeaveNothing)
{
    // For each effect its name in failure messages, the seconds after which it must have ended,
    // and a call that starts it. Those that need an object take the one handed in; the others
    // ignore it.
    const struct { const char* name; float longest; std::function<Routine(Node&)> play; } All[] = {
        {"coins", 3, [&](Node&) { return effects.PlayGetCoinEffect(middle); }},
        {"coin text", 1, [&](Node&) { return effects.PlayGetCoinTextEffect(middle, 120, 2); }},
        {"tutorial's coins", 4, [&](Node&) { return effects.PlayGetCoinEffectForTutorial(middle, 120); }},
        {"airplane", 1, [&](Node&) { return effects.PlayAirplaneGetCoinEffect(middle); }},
        {"coin row", 2.1f, [&](Node&) { return effects.PlayFlyCoinToCoinUIEffect(middle); }},
        {"experience row", 2.1f, [&](Node&) { return effects.PlayFlyExpToExpUIEffect(Delivery(Purse::Exp)); }},
        {"coin heap", 2.8f, [&](Node&) { return effects.PlayFlyManyCoinOrDiamondEffect(Purse::Coins); }},
        {"diamond heap", 2.8f, [&](Node&) { return effects.PlayFlyManyCoinOrDiamondEffect(Purse::Diamonds, "30"); }},
        {"praise", 1, [&](Node&) { return effects.PlayGetPraiseStarEffect1({}, {-100, 500}); }},
        {"star", 1.6f, [&](Node&) { return effects.PlayGetPraiseStarEffect2({}, {-100, 500}); }},
        {"text", 1, [&](Node&) { return effects.PlayShowTextEffect(middle, "Up!"); }},
        {"praise lost", 1, [&](Node&) { return effects.PlayReducePraiseValueTextEffect(middle, .5f); }},
        {"zone", 4.7f, [&](Node&) { return effects.PlayZoneUnlockEffect(middle, parkObjIdEnum::PlayZone, {}); }},
        {"building", 4.7f, [&](Node&) { return effects.PlayCommonBuildEffect(middle, {}); }},
        {"device", 3, [&](Node&) { return effects.PlayDeviceUnlockEffect(middle); }},
        {"all devices", 1.2f, [&](Node&) { return effects.PlayAllDeviceAndBuildingUpgradeEffect(); }},
        {"drop", 1.8f, [&](Node& thing) { return effects.PlayUnlockDeviceDropEffect({&thing}, middle); }},
        {"new picture", .7f, [&](Node& thing) {
            return effects.PlayDeviceUpgradeTransformEffect(thing.Get<Sprite>(), "park/tent_2");
        }},
        {"property", 1.2f, [&](Node&) { return effects.PlayFlyPropertyImageEffect(PropertyIdEnum::LineNum, middle); }},
        {"five stars", 1.2f, [&](Node&) { return effects.PlayBuildingFiveStarEffect(middle, 0); }},
        {"rating", 3.3f, [&](Node&) { return effects.PlayEvaluationSystemUpgradeEffect(2, "Common_Ok"); }},
        {"button", 3.5f, [&](Node& thing) { return effects.PlayRightBottomButtonShowEffect("order", "Orders", &thing); }},
        {"flight", .6f, [&](Node&) { return effects.PlayFlyObjEffect("log", middle, corner); }},
        {"bubble", 1, [&](Node&) { return effects.PlayGetPublicityAndAirplaneEffect(middle, corner); }},
        {"advert card", 2.8f, [&](Node&) { return effects.PlayTutorialSchoolBusGetAdTicketEffect(3); }},
        {"contract", 2.5f, [&](Node&) { return effects.PlayBiddingAgreementEffect(corner, 1000); }},
        {"VIP", 4.6f, [&](Node&) { return effects.PlayShopVipGainEffect(); }},
        {"manager", 3.7f, [&](Node&) { return effects.PlayShopGainSkiManagerEffect(1.5f); }},
        {"snow", .6f, [&](Node& thing) { return effects.PlayTreeSnowEffect(&thing, {}); }},
        {"fish", 1, [&](Node& thing) { return effects.PlayFishJump(&thing, {}, true); }},
        {"moves", 1.3f, [&](Node&) { return effects.PlayTreasureHuntAddMovesEffect("bomb", middle, corner); }},
        {"hunt's gain", 3, [&](Node&) { return effects.PlayFlyHuntGameGainEffect(corner, "coin", true); }},
        {"candy", 1, [&](Node&) { return effects.PlayFlyPropToProEffect(ThemeTypeEnum::Christmas, middle, corner); }},
        {"curtain", 2, [&](Node&) { return effects.CutToThemeEffect(ThemeTypeEnum::Christmas, nullptr); }},
        {"hunt's award", 2.3f, [&](Node& thing) {
            return effects.PlayTreasureHuntPassLevelViewCurAwardEffect("coinbag", &thing, true);
        }}};

    const std::string before = ListParts(effects.GetNode());
    // The same effects are let run to their end, then lose their object on the way, and are then
    // stopped from outside.
    for (const char* way : {"played", "its thing goes", "nobody waits"}) {
        SCOPED_TRACE(way);
        bool goes = way == std::string("its thing goes"), stops = way == std::string("nobody waits");
        // A new one for each round, as each round destroys its own.
        Node& thing = AddThing();
        const std::string thingBefore = ListParts(thing);
        double start = app->clock.Now();
        // A list for each effect rather than one number, so that an end reported twice is noticed,
        // too.
        std::vector<double> ends[std::size(All)];
        std::vector<Routine> played;
        std::vector<Wait<>> waits;
        for (size_t i = 0; i < std::size(All); i++) {
            played.push_back(All[i].play(thing));
            if (stops)
                continue;
            // Left out in the round of stopping, where nobody is to wait for the effects.
            waits.push_back(Arm(played.back()));
            waits.back().Then([&, i] { ends[i].push_back(app->clock.Now() - start); });
        }
        // Shorter than any limit in the table, so that the object goes, or the stop comes, while
        // effects are under way.
        Run(.3);
        if (goes)
            thing.Destroy();
        for (Routine& each : played)
            if (stops)
                each.Stop();
        Run(stops ? 1.1 : 6);                           // texts and sparks that are on their way end by themselves
        for (size_t i = 0; i < std::size(All) && !stops; i++) {
            // Stops the test unless there was exactly one end, because the next line reads the
            // first entry.
            ASSERT_EQ(ends[i].size(), 1u) << All[i].name;
            EXPECT_LE(ends[i][0], All[i].longest + .1) << All[i].name;
        }
        EXPECT_EQ(ListParts(effects.GetNode()), before);
        // Effects that held the main page must have given it back, also when they were cut short.
        EXPECT_FALSE(MainPageOccupyMgr::instance->IsMainPageOccupy());
        // In the round in which it was destroyed, the thing is gone and must not be touched any
        // more.
        if (!goes) {
            EXPECT_EQ(ListParts(thing), thingBefore);
            thing.Destroy();
        }
    }
}

// The second half of a double tap must not end the show that the first half has started.
TEST_F(Effects, ATapEndsAShowThatWasSeen)
{
    // The same tap comes after a tenth of a second, when it is ignored, and after half a second,
    // when it ends the show.
    for (bool isSeen : {false, true}) {
        Routine show = effects.Admire(2);
        Run(isSeen ? .5 : .1);
        TapAt(middle);
        EXPECT_EQ(show.IsRunning(), !isSeen);
        // The unseen show is still running here, and would otherwise reach into the next round.
        show.Stop();
    }
}

TEST_F(Effects, SumsAndTheirMultiplesMakeWhatIsPaid)
{
    // The text splits the sum into base and factor: 120 paid at 2.5 reads 48 and ×2.5, since 48 *
    // 2.5 = 120. A factor of 1 is not written.
    for (auto& [multiple, written] : {std::pair{1.f, "+120"}, {2.5f, "+48<color=#80f66c><size=36>×2.5</size></color>"}}) {
        effects.PlayGetCoinTextEffect(middle, 120, multiple);
        Run(.1);
        EXPECT_EQ(effects.GetNode().GetBelow<Text>()->Get(), written);
        // Lets the text disappear, so that the next round finds its own text first.
        Run(2);
    }
}

TEST_F(Effects, TheBoxOfTheLiftPaysWhatStoodOverItsGuests)
{
    constexpr parkObjIdEnum Lift = parkObjIdEnum::BuildingSkiHigh;
    // Experience and coins are what the zone needs to open; without the zone the lift would not be
    // there to pay.
    Give(ItemId::Exp, 98);
    Give(ItemId::Coin, 1e5);
    ASSERT_TRUE(ZoneDataHandler::instance->TryUnlockZone(parkObjIdEnum::SkiHighZone).result);
    PayAndShow(Lift, GuestGenMgr::instance->CommonGenOneGuest(), middle);
    Run(.1);
    std::string sum = effects.GetNode().GetBelow<Text>()->Get();
    // The box is emptied after its text has been read, and what it yields must be the sum that was
    // announced.
    EXPECT_EQ(sum, "+" + GamePlayDataHandler::instance->CollectStoreCoin(Lift).GetShowString());
}

// Guests pay at two lifts side by side, one after the other.
TEST_F(Effects, SumsThatGuestsPayDontCoverEachOther)
{
    size_t most = 0;
    for (int i = 0; i < 60; i++) {
        // A payment every third step, .15 seconds apart. As the multiples of 3 are even and odd in
        // turn, the payments alternate between the two lifts: step 0 at the first, step 3 at the
        // second.
        if (i % 3 == 0)
            effects.PlayGetCoinTextEffect(middle + Vec2{i % 2 ? 1.3f : 0, i % 2 ? -.2f : 0}, 2304, 2);
        Run(.05);
        std::vector<Box> sums;
        for (auto& node : effects.GetNode().GetChildren())
            if (node->Get<Text>())
                sums.push_back(GetSeen(*node));
        // Remembers the largest number of sums seen at once, since a run with single sums would
        // prove nothing about covering.
        most = std::max(most, sums.size());
        // With b below a, each pair is compared once and no sum with itself.
        for (size_t a = 0; a < sums.size(); a++)
            for (size_t b = 0; b < a; b++)
                ASSERT_FALSE(sums[a].Touches(sums[b])) << "after " << i << " steps";
    }
    EXPECT_GE(most, 2u);
}

// When the last coin lands, the purse has counted most of the sum; the rest follows within a second.
TEST_F(Effects, CoinsAreCountedAsTheyLand)
{
    // Lets the start of the game settle, so that the purse stands still before it is read.
    Run(5);
    const Text& purse = *GameUI::instance->page.FindBelow("topBar")->GetAllBelow<Text>().front();
    const std::function<Routine()> flights[] = {
        [&] { return effects.PlayFlyCoinToCoinUIEffect(middle); },
        [&] { return effects.PlayFlyManyCoinOrDiamondEffect(Purse::Coins); },
        [&] { return effects.PlayFlyFanToPurseEffect(Purse::Coins); }};
    for (auto& fly : flights) {
        double before = Coins();
        // The coins are owned at once; only the number in the purse waits for the flight.
        Give(ItemId::Coin, 1000);
        Routine flight = fly();
        while (flight.IsRunning())
            Run(.02);
        // More than 600 of the 1000 must be counted when the flight ends. std::stod reads just the
        // leading number, so this works as long as the purse is written in full and not shortened.
        EXPECT_GT(std::stod(purse.Get()), before + 600);
        Run(1);
        EXPECT_EQ(std::stod(purse.Get()), before + 1000);
    }
}

}
