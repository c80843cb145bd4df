#pragma once

#include "core/RedPointPos.h"
#include "engine/Component.h"

#include <functional>
#include <map>
#include <set>
#include <vector>

// Red points tell the player that something waits, and lead there, from the main page into its windows. Each position
// has a rule, or is lit by those below it:
//
//     RedPointMgr::instance->SetRule(RedPointPos::ShopFreeDiamond, [] { return IsGiftLeft(); });
//     AddRedPoint(shop.GetNode(), RedPointPos::ShopMainPageButton);
//     AddRedPoint(gift.GetNode(), RedPointPos::ShopFreeDiamond);
//
// A rule is checked when it is set, when a point appears at its position, on a new day, and at the interval of the
// point, if it has one. Code that knows that the answer has changed calls TryShowRedPoint. EventMgr::RedPointShowEvent
// and RedPointClearEvent switch a position at once.
class RedPoint final : public Component
{
public:
    RedPoint(RedPointPos pos, float intervalCheckDuration) : pos(pos), interval(intervalCheckDuration) {}

    void Started() override;

    bool IsShowNow() const { return isShowNow; }

private:
    friend class RedPointMgr;
    void Show(bool shows);

    const RedPointPos pos;
    const float interval;
    bool isShowNow = false;
};

// Puts a red point on the upper right edge of a round button, or into that corner of anything else
RedPoint& AddRedPoint(Node& button, RedPointPos pos, float interval = -1);

class RedPointMgr final : public Component
{
public:
    static inline RedPointMgr* instance = nullptr;

    RedPointMgr();
    ~RedPointMgr() override { instance = nullptr; }

    void SetRule(RedPointPos pos, std::function<bool()> rule);

    bool CheckIsShowRedPoint(RedPointPos pos) const;
    void TryShowRedPoint(RedPointPos pos);              // updates it and those above it
    void ChangeFatherOfRedPoint(RedPointPos pos, RedPointPos newFather);       // also updates the new one

private:
    friend class RedPoint;
    void Show(RedPointPos pos, bool shows);
    RedPointPos GetFather(RedPointPos pos) const;
    bool HasSubRedPointShow(RedPointPos pos) const;

    std::map<RedPointPos, std::function<bool()>> rules;
    std::map<RedPointPos, RedPointPos> fathers;
    std::set<RedPointPos> shown;
    std::vector<Ref<RedPoint>> points;
};
