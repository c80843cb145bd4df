#pragma once

#include "core/Singleton.h"
#include "engine/Owner.h"

#include <string>

// Tells us what goes wrong on players' devices: every exception is posted, with the id of the player.
class ApmAgentMgr : public Singleton<ApmAgentMgr>, public Owner
{
public:
    void Init();                                        // from here on, to the end of the run

private:
    void Report(const std::string& exception, const std::string& stack);

    bool isInitialized = false;
};
