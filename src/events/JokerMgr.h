#pragma once

#include "effects/EffectMgr.h"
#include "engine/Component.h"
#include "engine/Routine.h"
#include "state/Gate.h"

#include <optional>

class Joker;

// A joker walks in, juggles until the player talks to him, and leaves with an answer. The next one comes about a minute
// later, as long as today's rewards last.
class JokerMgr final : public Component
{
public:
    static inline JokerMgr* instance = nullptr;

    JokerMgr() { instance = this; }
    ~JokerMgr() override { instance = nullptr; }
    void Woken() override;

    void CreateJoker();                                 // at once, whatever the limit; a joker who is there goes
    Joker* GetJoker() const { return joker.Get(); }     // the one who waits to be talked to

private:
    Routine Live(bool isCalled = false);
    Routine Leave(Ref<Joker> joker, std::optional<Delivery> coins);

    Ref<Joker> joker;
    Routine life;
    Gate gate;
};
