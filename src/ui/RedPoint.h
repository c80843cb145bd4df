#pragma once

#include "core/RedPointPos.h"
#include "engine/Component.h"

#include <functional>
#include <map>
#include <vector>

// Red points tell that something waits. Each position has a rule, or is lit by the points below it:
//
//     AddRedPoint(button.GetNode(), RedPointPos::OrderComplete);
//     RedPointMgr::instance->SetRule(RedPointPos::OrderComplete, [] { return HasCompleteOrder(); });
//     RedPointMgr::instance->ChangeFatherOfRedPoint(RedPointPos::OrderComplete, RedPointPos::MainPageMoreButton);
//
// A rule is asked when its point appears, when a point below it changes, on a new day, and every so many seconds if the
// point says so.
// EventMgr::RedPointShowEvent and RedPointClearEvent switch a point at once.
class RedPoint final : public Component
{
public:
    RedPoint(RedPointPos pos, float intervalCheckDuration) : pos(pos), interval(intervalCheckDuration) {}

    void Started() override;

    void TryShowRedPoint();
    bool IsShowNow() const { return isShowNow; }

private:
    friend class RedPointMgr;
    void Show(bool shows);

    const RedPointPos pos;
    const float interval;
    bool isShowNow = false;
};

// On the upper right edge of a round button.
RedPoint& AddRedPoint(Node& button, RedPointPos pos, float interval = -1);

class RedPointMgr final : public Component
{
public:
    static inline RedPointMgr* instance = nullptr;

    RedPointMgr();
    ~RedPointMgr() override { instance = nullptr; }

    void SetRule(RedPointPos pos, std::function<bool()> rule) { rules[pos] = std::move(rule); }

    bool CheckIsShowRedPoint(RedPointPos pos) const;
    void TryShowRedPoint(RedPointPos pos);
    void ChangeFatherOfRedPoint(RedPointPos pos, RedPointPos newFather);       // at any time; None at first

private:
    friend class RedPoint;
    std::vector<Ref<RedPoint>> Find(RedPointPos pos) const;
    RedPointPos GetFather(RedPointPos pos) const;
    bool HasSubRedPointShow(RedPointPos pos) const;

    std::map<RedPointPos, std::function<bool()>> rules;
    std::map<RedPointPos, RedPointPos> fathers;
    std::vector<Ref<RedPoint>> points;
};
