#pragma once

#include "engine/Component.h"
#include "park/ServiceLine.h"

// The ski rental: a long desk with a waiter for each open line.
class LeaseZoneMgr final : public Component
{
public:
    static inline LeaseZoneMgr* instance = nullptr;

    LeaseZoneMgr();
    ~LeaseZoneMgr() override { instance = nullptr; }

    std::vector<Owned<ServiceLine>> queueList;

private:
    void Refresh();
};
