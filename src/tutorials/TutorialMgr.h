#pragma once

#include "engine/Component.h"
#include "engine/Routine.h"

#include <set>
#include <string>

struct Tutorial;

// Plays the tutorials: those of a newcomer's first minutes right after the start, the others as soon as their subject is
// within reach and the main page is free. One that is broken off before it is passed begins again at the next start, but
// not those of the first bus, whose cards are given only once, and the first balloon: both come again by themselves.
class TutorialMgr final : public Component
{
public:
    static inline TutorialMgr* instance = nullptr;

    TutorialMgr() { instance = this; }
    ~TutorialMgr() override { instance = nullptr; }
    void Woken() override;

    Routine PlayNewerTutorials();                       // those not passed yet, one after the other
    Routine PlayIfDue(std::string key);                 // at once, if it is due and not passed yet
    void PlayBrokenOff();                               // the others that were broken off, when the main page is free
    bool TryPlay(const std::string& key);               // at once, due or not; false when there is no such tutorial

private:
    void PlayWhenDue(const Tutorial& tutorial);
    void Queue(const Tutorial& tutorial);
    Routine Play(const Tutorial& tutorial);

    Node* veil = nullptr;
    double rested = 0;                                  // when the next lesson may begin
    std::set<const Tutorial*> waiting;                  // waiting for the main page, or played since the start
};
