/*
 * Describes the kinds of guests, what each of their levels brings, and the lines they speak, and
 * gives read access to these tables. The three tables are linked by the guest's id: level rows and
 * tips carry it in guestId. Init must run before the lookups, which otherwise find nothing.
 */
#pragma once

#include "core/ConfigTable.h"
#include "core/ParkIds.h"
#include "engine/Enum.h"

// In GuestIdEnum, names without a number continue from the one before: HighSchoolGirl is 60001,
// ScottishKiltMan 60008 and LittleGirl 60101. A name inserted in the middle would shift those
// after it up to the next explicit number.
NAMED_ENUM(GuestClassEnum, None, Normal, SchoolGuest)
NAMED_ENUM(GuestIdEnum, CollegeBoy = 60000, HighSchoolGirl, HipHopPoet, WhiteCollar, Programmer, Writer, Journalist,
    MuscleMan, ScottishKiltMan, LittleBoy = 60100, LittleGirl)

// The kinds of guests, their levels, and what they say when they wish for something.

struct GuestConfig
{
    int id = 0;
    std::string guestName;
    std::vector<std::string> propertyDesc;              // age, height, and a key
    std::string introduce;
    std::string unlockWord;
    std::string skin;                                   // names its template and pictures
    std::string attributeLabel;
    std::string attributeDesc;
    GuestClassEnum guestClass = {};

    void Members(auto& record)
    {
        record("id", id);
        record("guestName", guestName);
        record("propertyDesc", propertyDesc);
        record("introduce", introduce);
        record("unlockWord", unlockWord);
        record("skin", skin);
        record("attributeLabel", attributeLabel);
        record("attributeDesc", attributeDesc);
        record("guestClass", guestClass);
    }
};

// One guest has a row for each level, so only guestId and guestLevel together pick out a row.
struct GuestLevelConfig
{
    int guestId = 0;
    int guestLevel = 0;
    int upToNextLevelNeedExp = 0;
    float profit = 0;                                   // for display in the guest book
    // A value of 0.2 gives a factor of 1.2, and 0 leaves the profit unchanged.
    float attributeValue = 0;                           // bonus at its favourite places, added to a factor of 1

    void Members(auto& record)
    {
        record("guestId", guestId);
        record("guestLevel", guestLevel);
        record("upToNextLevelNeedExp", upToNextLevelNeedExp);
        record("profit", profit);
        record("attributeValue", attributeValue);
    }
};

// The id belongs to the tip and is unrelated to guestId, so a guest can have several tips.
struct GuestTipsConfig
{
    int id = 0;
    std::string notUnlockWord;
    std::string unlockedWord;
    int guestId = 0;                                    // who says it

    void Members(auto& record)
    {
        record("id", id);
        record("notUnlockWord", notUnlockWord);
        record("unlockedWord", unlockedWord);
        record("guestId", guestId);
    }
};

class GuestConfigMgr : public Singleton<GuestConfigMgr>
{
public:
    void Init();

    const std::vector<GuestConfig>& GetGuestConfigs() const { return guests; }
    // The pointers returned by these lookups lead into the vectors below. They may be null, and
    // they stop being valid if Init runs again.
    const GuestConfig* GetGuestConfigById(int id) const;
    const GuestLevelConfig* GetGuestLevelConfigByIdAndLevel(int guestId, int level) const;
    const GuestTipsConfig* GetGuestTipsConfigById(int id) const;

private:
    std::vector<GuestConfig> guests;
    std::vector<GuestTipsConfig> tips;
    std::vector<GuestLevelConfig> levels;
};
