#pragma once

#include "core/ConfigTable.h"
#include "core/ItemData.h"

// Shops that rent a place for some hours and pay for it.

struct BiddingConfig
{
    int id = 0;
    std::string name;
    float duration = 0;                                 // hours
    std::vector<BigNumItemData> rewards;                // the first amount is minutes of income
    std::string desc;
    float weight = 0;
    std::string img;

    int GetWeight() const { return int(weight); }

    void Members(auto& record)
    {
        record("id", id);
        record("name", name);
        record("duration", duration);
        record("rewards", rewards);
        record("desc", desc);
        record("weight", weight);
        record("img", img);
    }
};

class BiddingConfigMgr : public Singleton<BiddingConfigMgr>
{
public:
    static constexpr int FirstOffer = 16;               // what a new player is offered first

    void Init() { rows = ReadTable<BiddingConfig>("bidding_task_config"); }

    const std::vector<BiddingConfig>& GetAllBiddingConfigs() const { return rows; }
    const BiddingConfig* GetBiddingConfigById(int id) const { return First(rows, &BiddingConfig::id, id); }
    const BiddingConfig* GetTheFirst12HourBidding() const { return GetBiddingConfigById(FirstOffer); }

private:
    std::vector<BiddingConfig> rows;
};
