/*
 * Live brings one joker after another and sends each off through Leave, which runs on its own. The
 * pause before the next joker therefore begins while the last one may still be laughing or
 * walking.
 */
#include "events/JokerMgr.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "engine/Random.h"
#include "events/Joker.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/JokerDataHandler.h"
#include "ui/WindowMgr.h"

void JokerMgr::Woken()
{
    gate.Watch(GameConfig::jokerNeedExp, [this](Gate::Opening) { life = Live(); });
}

void JokerMgr::CreateJoker()
{
    life.Stop();
    // Stopping life leaves its joker standing, so he is sent off here, without coins. Leave has
    // its own Ref, so the member is free for the next joker.
    if (joker)
        Leave(joker, {});
    life = Live(true);
}

Routine JokerMgr::Live(bool isCalled)
{
    for (;; isCalled = false) {
        while (!isCalled && !JokerDataHandler::instance->CanStartEvent())
            co_await Raised(EveryDayStorageDataHandler::newDay);
        joker = &Joker::Create(GetNode());
        joker->click.Add(*this, [] { WindowMgr::instance->ShowAsync("JokerWindow"); });
        std::optional<Delivery> coins;
        // True means that the player was paid. The delivery is made at that moment, but Leave
        // plays it only after the window has closed.
        if (co_await RaisedWith(EventMgr::jokerInteractiveEvent))
            coins.emplace(Purse::Coins);
        joker->SetCanClick(false);
        Leave(joker, std::move(coins));
        joker = nullptr;
        co_await Seconds(Random::Range(GameConfig::jokerCDLowerLimit, GameConfig::jokerCDUpperLimit));
    }
}

// After paying, the joker laughs with the player before he goes.
Routine JokerMgr::Leave(Ref<Joker> leaving, std::optional<Delivery> coins)
{
    if (coins) {
        co_await Closed("JokerWindow");
        EffectMgr::instance->PlayFlyManyCoinOrDiamondEffect(std::move(*coins));
    }
    // Checked after the wait, during which he may have gone.
    if (leaving)
        leaving->Leave();
}
