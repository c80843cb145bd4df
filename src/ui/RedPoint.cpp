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
    EventMgr::RedPointShowEvent.Add(*this, [this](RedPointPos shown) {
        if (shown != pos)
            return;
        Show(true);
        if (RedPointPos father = RedPointMgr::instance->GetFather(pos); father != RedPointPos::None)
            EventMgr::RedPointShowEvent.Raise(father);
    });
    EventMgr::RedPointClearEvent.Add(*this, [this](RedPointPos cleared) {
        if (cleared != pos)
            return;
        Show(false);
        RedPointPos father = RedPointMgr::instance->GetFather(pos);
        if (father != RedPointPos::None && !RedPointMgr::instance->HasSubRedPointShow(father))
            EventMgr::RedPointClearEvent.Raise(father);
    });
    RedPointMgr::instance->points.push_back(this);
    TimeMgr::instance->NextFrameDo(*this, [this] { TryShowRedPoint(); });
    if (interval > 0)
        Clock::instance->Every(*this, interval, [this] { TryShowRedPoint(); });
}

void RedPoint::TryShowRedPoint()
{
    Show(RedPointMgr::instance->CheckIsShowRedPoint(pos));
    RedPointMgr::instance->TryShowRedPoint(RedPointMgr::instance->GetFather(pos));
}

void RedPoint::Show(bool shows)
{
    Node& image = *GetNode().GetChildren().front();
    if (shows && !isShowNow)
        Pop(image);
    image.SetOn(shows);
    isShowNow = shows;
}

RedPoint& AddRedPoint(Node& button, RedPointPos pos, float interval)
{
    Node& node = Put(button, {button.size.x / 2 + 32, button.size.y / 2 - 32}, {}, "redPoint");
    PutImage(node, "redpoint", {}, 1.15f).GetNode().SetOn(false);
    return node.Add<RedPoint>(pos, interval);
}

// ---- all of them

RedPointMgr::RedPointMgr()
{
    instance = this;
    EveryDayStorageDataHandler::newDay.Add(*this, [this] {
        for (auto& point : std::vector(points))
            if (point)
                point->TryShowRedPoint();
    });
    SetRule(RedPointPos::MainPageBuilding, [] {
        return ZoneDataHandler::instance->GetCurCanUnlockZone() != parkObjIdEnum::None
            && TutorialDataHandler::instance->CheckHasNewerTutorialPass();
    });
    SetRule(RedPointPos::OrderComplete, [] {
        return OrderSystemDataHandler::instance->HaveCompleteStateOrderInCurOrders();
    });
}

bool RedPointMgr::CheckIsShowRedPoint(RedPointPos pos) const
{
    auto rule = rules.find(pos);
    return rule == rules.end() ? HasSubRedPointShow(pos) : rule->second();
}

bool RedPointMgr::HasSubRedPointShow(RedPointPos pos) const
{
    return pos != RedPointPos::None && std::ranges::any_of(points, [this, pos](auto& point) {
        return point && point->isShowNow && GetFather(point->pos) == pos;
    });
}

std::vector<Ref<RedPoint>> RedPointMgr::Find(RedPointPos pos) const
{
    std::vector<Ref<RedPoint>> found;
    for (auto& point : points)
        if (point && pos != RedPointPos::None && point->pos == pos)
            found.push_back(point);
    return found;
}

void RedPointMgr::TryShowRedPoint(RedPointPos pos)
{
    for (auto& point : Find(pos))
        point->TryShowRedPoint();
}

RedPointPos RedPointMgr::GetFather(RedPointPos pos) const
{
    auto father = fathers.find(pos);
    return father == fathers.end() ? RedPointPos::None : father->second;
}

void RedPointMgr::ChangeFatherOfRedPoint(RedPointPos pos, RedPointPos newFather)
{
    fathers[pos] = newFather;
    (CheckIsShowRedPoint(pos) ? EventMgr::RedPointShowEvent : EventMgr::RedPointClearEvent).Raise(pos);
}
