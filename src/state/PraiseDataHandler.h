#pragma once

#include <string>
#include <vector>

struct GamePlayStorageModel;

struct CongratulationGetPraiseValueWindowGuestWord
{
    int guestId = 0;
    std::string word;                                   // its key
    bool isLeft = false;
};

// The resort's reputation, from 0 to 100. Its stage gives the stars and the percentage that guests pay. It falls while
// guests misbehave; the mailbox gathers praise that the player collects.
class PraiseDataHandler
{
public:
    static inline PraiseDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage) { this->storage = &storage; }

    float GetPraiseValue() const;
    float GetPraiseRate() const;                        // share of the maximum
    int GetStar() const;
    float GetCurPraiseValueParkProfitTimes() const;     // 1.2 at 120 percent
    float GetMaxPraiseValueParkProfitPercent() const;

    void AddPraise(float value);
    void ReducePraiseByBadBehaviour(float value) { AddPraise(-value); }
    void AddPraiseByGuestBubble();
    float WatchAdToAddPraiseValueComplete();            // fills it up; returns what was missing

    float GetAutoAddPraiseNumEachTime() const;
    float GetMailBoxFillRate() const;                   // up to 1
    float AddOnceMailBoxPraiseValueStorage();           // returns how full the mailbox is then
    float ReceiveMailBoxPraiseValueStorage();           // empties it into the praise; returns how much that was
    float GetMailBoxPraiseValueStorage() const;
    float GetMailBoxPraiseValue() const { return mailBoxPraiseValue; }          // what was received last
    void SetMailBoxPraiseValueStorageForTutorial();

    // No text comes again before the others have been read.
    std::vector<CongratulationGetPraiseValueWindowGuestWord> GetCongratulationGetPraiseValueGuestWords();

private:
    GamePlayStorageModel* storage = nullptr;
    float mailBoxPraiseValue = 0;
    bool isAdd100ForTutorial = false;
    std::vector<std::string> readWords;
};
