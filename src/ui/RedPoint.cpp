/*
 * Keeps the set of lit positions and passes each change to the points that stand there. Positions
 * form a tree: a position with a rule asks it, one without is lit as long as one of its children
 * is. News arrives as show and clear events, or through TryShowRedPoint, which asks again; both
 * climb from a position to its fathers. Points register themselves when they start and ask for
 * their state a frame later.
 */
#include "ui/RedPoint.h"

#include "core/EventMgr.h"
#include "core/TimeMgr.h"
#include "kit/Motions.h"
#include "kit/Parts.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/OrderSystemDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "state/ZoneDataHandler.h"

#include <algorithm>

// ---- a point

void RedPoint::Started()
{
    RedPointMgr::instance->points.push_back(this);
    auto ask = [this] { RedPointMgr::instance->TryShowRedPoint(pos); };
    TimeMgr::instance->NextFrameDo(*this, ask);
    // With an interval of 0 the point asks once and then depends on events, rules and the new day.
    if (interval > 0)
        Clock::instance->Every(*this, interval, ask);
}

void RedPoint::Show(bool shows)
{
    // The image has to stay the first child; AddRedPoint puts it there.
    Node& image = *GetNode().GetChildren().front();
    // Pops only when it goes from dark to lit, so repeated questions don't replay the motion.
    if (shows && !isShowNow)
        Pop(image);
    image.SetOn(shows);
    isShowNow = shows;
}

RedPoint& AddRedPoint(Node& button, RedPointPos pos, float interval)
{
    // 13 percent of the shorter side: on a button of 200 by 100 the point sits at {187, 13}.
    float inset = .13f * std::min(button.size.x, button.size.y);
    Node& node = Put(button, {button.size.x - inset, inset}, {}, "redPoint");
    PutImage(node, "redpoint", {}, 1.15f).GetNode().SetOn(false);
    return node.Add<RedPoint>(pos, interval);
}

// ---- all of them

RedPointMgr::RedPointMgr()
    : fathers{{RedPointPos::IllustratedBookCanOpenSnowSculptureChest, RedPointPos::IllustratedBookSnowSculpture}}
{
    instance = this;
    EventMgr::RedPointShowEvent.Add(*this, [this](RedPointPos pos) {
        Show(pos, true);
        // Raising the event for the father runs this handler again, which climbs until a position
        // has no father.
        if (RedPointPos father = GetFather(pos); father != RedPointPos::None)
            EventMgr::RedPointShowEvent.Raise(father);
    });
    EventMgr::RedPointClearEvent.Add(*this, [this](RedPointPos pos) {
        Show(pos, false);
        // Show has already taken `pos` out of the set, so only its lit siblings can keep the
        // father on.
        if (RedPointPos father = GetFather(pos); father != RedPointPos::None && !HasSubRedPointShow(father))
            EventMgr::RedPointClearEvent.Raise(father);
    });
    EveryDayStorageDataHandler::newDay.Add(*this, [this] {
        for (auto& [pos, rule] : rules)
            TryShowRedPoint(pos);
    });
    SetRule(RedPointPos::MainPageBuilding, [] {
        return ZoneDataHandler::instance->GetCurCanUnlockZone() != parkObjIdEnum::None
            && TutorialDataHandler::instance->CheckHasNewerTutorialPass();
    });
    SetRule(RedPointPos::OrderComplete, [] {
        return OrderSystemDataHandler::instance->HaveCompleteStateOrderInCurOrders();
    });
}

void RedPointMgr::SetRule(RedPointPos pos, std::function<bool()> rule)
{
    rules[pos] = std::move(rule);
    // Asked a frame later and not here, so the constructor can set rules without calling the
    // handlers they use.
    TimeMgr::instance->NextFrameDo(*this, [this, pos] { TryShowRedPoint(pos); });
}

bool RedPointMgr::CheckIsShowRedPoint(RedPointPos pos) const
{
    auto rule = rules.find(pos);
    return rule == rules.end() ? HasSubRedPointShow(pos) : rule->second();
}

bool RedPointMgr::HasSubRedPointShow(RedPointPos pos) const
{
    return std::ranges::any_of(shown, [this, pos](RedPointPos lit) { return GetFather(lit) == pos; });
}

// Goes from child to father because a father without a rule reads `shown`, which the child's turn
// has just updated.
void RedPointMgr::TryShowRedPoint(RedPointPos pos)
{
    for (; pos != RedPointPos::None; pos = GetFather(pos))
        Show(pos, CheckIsShowRedPoint(pos));
}

void RedPointMgr::Show(RedPointPos pos, bool shows)
{
    if (shows)
        shown.insert(pos);
    else
        shown.erase(pos);
    // Entries whose point is gone test as false and are dropped before the loop uses them. `shown`
    // also keeps positions that have no point at the moment.
    std::erase_if(points, [](auto& point) { return !point; });
    for (auto& point : points)
        if (point->pos == pos)
            point->Show(shows);
}

// A position belongs to the main-page button that begins its hundred: 601 to 600.
RedPointPos RedPointMgr::GetFather(RedPointPos pos) const
{
    // An entry here goes before the rule of the hundreds and may lead to a father in another
    // hundred.
    if (auto father = fathers.find(pos); father != fathers.end())
        return father->second;
    auto button = RedPointPos(int(pos) / 100 * 100);
    // A position that is itself a full hundred, such as 600, has no father, which ends each climb.
    return pos == button ? RedPointPos::None : button;
}

void RedPointMgr::ChangeFatherOfRedPoint(RedPointPos pos, RedPointPos newFather)
{
    // Entered before the event, whose handlers look up the father and so light or clear the new
    // one.
    fathers[pos] = newFather;
    (CheckIsShowRedPoint(pos) ? EventMgr::RedPointShowEvent : EventMgr::RedPointClearEvent).Raise(pos);
}
