#include "core/PraiseValueConfigMgr.h"

#include "core/RandomUtil.h"

void PraiseValueConfigMgr::Init()
{
    rows = ReadTable<PraiseValueConfig>("praise_value");
    words = ReadTable<AcceptPraiseValueGuestWordConfig>("accept_praise_value_guest_word");
}

const PraiseValueConfig* PraiseValueConfigMgr::GetConfigByPraiseValue(float praiseValue) const
{
    int value = int(praiseValue);
    for (const PraiseValueConfig& row : rows)
        if (row.rangeMin <= value && value <= row.rangeMax)
            return &row;
    return rows.empty() ? nullptr : &rows[0];
}

std::vector<const AcceptPraiseValueGuestWordConfig*> PraiseValueConfigMgr::GetThreeRandomAcceptPraiseValueGuestWord(
    const std::function<bool(int guestId)>& isUnlocked) const
{
    std::vector<const AcceptPraiseValueGuestWordConfig*> possible;
    for (const AcceptPraiseValueGuestWordConfig& word : words)
        if (isUnlocked(word.guestId))
            possible.push_back(&word);
    return RandomUtil::RandomMoreInList(possible, 3, 3);
}
