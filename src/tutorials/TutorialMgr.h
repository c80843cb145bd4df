#pragma once

#include "engine/Component.h"
#include "engine/Routine.h"

#include <set>
#include <string>

struct Tutorial;

// Plays the tutorials: those of a newcomer's first minutes right after the start, the others when the main page is free
// after what they are about has come into reach. Each is played until it was passed once; one that is broken off begins
// again at the next start, but for those of the first bus, whose cards are given once, and of the first balloon: both
// come again by themselves.
class TutorialMgr final : public Component
{
public:
    static inline TutorialMgr* instance = nullptr;

    TutorialMgr() { instance = this; }
    ~TutorialMgr() override { instance = nullptr; }
    void Woken() override;

    Routine PlayNewerTutorials();                       // those that were not passed, one after the other
    Routine PlayIfDue(std::string key);                 // one that was broken off, at once
    void PlayBrokenOff();                               // the others, when the main page is free
    bool TryPlay(const std::string& key);               // at once, due or not; false when there is none of that key

private:
    void PlayWhenDue(const Tutorial& tutorial);
    void Queue(const Tutorial& tutorial);
    Routine Play(const Tutorial& tutorial);

    Node* veil = nullptr;
    double rested = 0;                                  // from here on the next lesson may begin
    std::set<const Tutorial*> waiting;                  // for the main page, or played since the start
};
