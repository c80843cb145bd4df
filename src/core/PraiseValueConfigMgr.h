#pragma once

#include "core/ConfigTable.h"
#include "core/ParkIds.h"

#include <functional>

// How praise becomes stars and income, and what guests say about it.

struct PraiseValueConfig
{
    int starNum = 0;
    int rangeMin = 0;
    int rangeMax = 0;                                   // included
    float profitPercent = 0;
    std::string name;
    float coefficient = 0;                              // factor for the praise that the mailbox gathers

    void Members(auto& record)
    {
        record("starNum", starNum);
        record("rangeMin", rangeMin);
        record("rangeMax", rangeMax);
        record("profitPercent", profitPercent);
        record("name", name);
        record("coefficient", coefficient);
    }
};

struct AcceptPraiseValueGuestWordConfig
{
    int guestId = 0;
    std::string word;
    parkObjIdEnum about = parkObjIdEnum::None;          // only used once this is open

    void Members(auto& record)
    {
        record("guestId", guestId);
        record("word", word);
        record("about", about);
    }
};

class PraiseValueConfigMgr : public Singleton<PraiseValueConfigMgr>
{
public:
    void Init();

    const std::vector<PraiseValueConfig>& GetAllPraiseValueConfigs() const { return rows; }
    const PraiseValueConfig* GetConfigByPraiseValue(float praiseValue) const;  // the first row when none fits

    // Up to three random texts out of those that can be written, each by a different guest.
    std::vector<const AcceptPraiseValueGuestWordConfig*> GetThreeRandomAcceptPraiseValueGuestWord(
        const std::function<bool(const AcceptPraiseValueGuestWordConfig&)>& canBeWritten) const;

private:
    std::vector<PraiseValueConfig> rows;
    std::vector<AcceptPraiseValueGuestWordConfig> words;
};
