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
    float GetPraiseRate() const;                        // of the most there can be
    int GetStar() const;
    float GetCurPraiseValueParkProfitTimes() const;     // 1.2 at 120 percent
    float GetMaxPraiseValueParkProfitPercent() const;

    void AddPraise(float value);
    void ReducePraiseByBadBehaviour(float value) { AddPraise(-value); }
    void AddPraiseByGuestBubble();
    float WatchAdToAddPraiseValueComplete();            // fills it; gives what was missing

    float GetAutoAddPraiseNumEachTime() const;
    float GetMailBoxFillRate() const;                   // up to 1
    float AddOnceMailBoxPraiseValueStorage();           // gives how full the mailbox is then
    float ReceiveMailBoxPraiseValueStorage();           // empties it into the praise; gives how much that was
    float GetMailBoxPraiseValueStorage() const;
    float GetMailBoxPraiseValue() const { return mailBoxPraiseValue; }          // what was received last
    void SetMailBoxPraiseValueStorageForTutorial();

    // None comes again before the others were read.
    std::vector<CongratulationGetPraiseValueWindowGuestWord> GetCongratulationGetPraiseValueGuestWords();

private:
    GamePlayStorageModel* storage = nullptr;
    float mailBoxPraiseValue = 0;
    bool isAdd100ForTutorial = false;
    std::vector<std::string> readWords;
};
