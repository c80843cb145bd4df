/*
 * Loads the two praise tables and picks rows from them. Init must run first; the pointers handed
 * out lead into its lists and are no longer valid after another Init.
 */
#include "core/PraiseValueConfigMgr.h"

#include "core/RandomUtil.h"

#include <algorithm>

void PraiseValueConfigMgr::Init()
{
    rows = ReadTable<PraiseValueConfig>("praise_value");
    words = ReadTable<AcceptPraiseValueGuestWordConfig>("accept_praise_value_guest_word");
}

const PraiseValueConfig* PraiseValueConfigMgr::GetConfigByPraiseValue(float praiseValue) const
{
    // Cuts off the fraction, so with ranges 0 to 99 and 100 to 199 a value of 99.5 becomes 99 and
    // does not fall between them.
    int value = int(praiseValue);
    for (const PraiseValueConfig& row : rows)
        if (row.rangeMin <= value && value <= row.rangeMax)
            return &row;
    return rows.empty() ? nullptr : &rows[0];
}

std::vector<const AcceptPraiseValueGuestWordConfig*> PraiseValueConfigMgr::GetThreeRandomAcceptPraiseValueGuestWord(
    const std::function<bool(const AcceptPraiseValueGuestWordConfig&)>& canBeWritten) const
{
    std::vector<const AcceptPraiseValueGuestWordConfig*> possible;
    for (const AcceptPraiseValueGuestWordConfig& word : words)
        if (canBeWritten(word))
            possible.push_back(&word);
    int all = int(possible.size());
    std::vector<const AcceptPraiseValueGuestWordConfig*> drawn;
    // Asking for all entries shuffles the whole list, so further texts by a guest already drawn
    // can be passed over: texts by guests 7, 7 and 8 yield two.
    for (auto* word : RandomUtil::RandomMoreInList(possible, all, all))
        if (drawn.size() < 3 && !std::ranges::count(drawn, word->guestId, &AcceptPraiseValueGuestWordConfig::guestId))
            drawn.push_back(word);
    return drawn;
}
