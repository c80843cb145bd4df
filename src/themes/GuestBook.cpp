/*
 * Shows the guests as a three-column list under a bar of how many are unlocked, and a single guest
 * on a page with level, progress and earnings. The list asks GuestDataHandler for the guests and
 * hands an id to the page when a known entry is tapped; an unknown entry answers with a toast
 * naming the rating it waits for. The page looks its guest up in the constructor and keeps that
 * data in a member, so Build works on one fixed state.
 */
#include "core/GuestConfigMgr.h"
#include "engine/Numbers.h"
#include "platform/RuleExplainWindow.h"
#include "state/EvaluationSystemDataHandler.h"
#include "state/GuestDataHandler.h"
#include "themes/IllustratedBook.h"
#include "ui/WindowBase.h"

#include <algorithm>
#include <cmath>

namespace {

class GuestIllustratedBookContentWindow final : public WindowBase
{
public:
    explicit GuestIllustratedBookContentWindow(int id = 60001) : guest(GuestDataHandler::instance->GetGuestInfoDto(id)) {}

private:
    void Build() override
    {
        // Name, picture and texts come from this config, so without it the window closes at once;
        // the dereference below relies on the early return.
        if (!guest.guestConfig) {
            CloseWindow();
            return;
        }
        const GuestConfig& row = *guest.guestConfig;
        bool isMax = GuestDataHandler::instance->IsGuestMaxLevel(row.id);
        Node& column = MakeFrame({.title = GetText(row.guestName), .space = 14});
        AddStage(column, 280, BookPicture(row.skin), {.level = "Lv." + std::to_string(guest.level)});
        AddPara(column, GetText(row.introduce), 23, Tone::Ink);
        AddChips(column, {{"", GetText("UI_GuestIllustratedBookContent_Age") + " " + row.propertyDesc[0]},
                          {"", row.propertyDesc[1] + " cm"},
                          {"", GetText(row.propertyDesc[2])}});
        // At least 1, so that a need of 0 can't lead to a division by zero. With 30 points of 120
        // the share is 0.25. The text next to it shows the stored need, unclamped.
        float need = float(std::max(guest.upToNextLevelNeedExp, 1));
        std::string progress = GetText("UI_GuestIllustratedBookContent_Friendship",
                                       {std::to_string(guest.exp), std::to_string(guest.upToNextLevelNeedExp)});
        AddProgress(column, isMax, float(guest.exp) / need, progress);
        std::vector<Fact> facts{{"coin", GetText("UI_GuestIllustratedBookContent_Earnings"), Percent(guest.nowProfit)}};
        if (!isMax)
            facts.push_back({"upgrade", GetText("UI_GuestIllustratedBookContent_Next"), Percent(guest.nextLevelProfit)});
        AddFacts(column, facts);
        AddHeading(column, GetText(row.attributeLabel));
        // The value is a fraction and the text wants a percentage: 0.125 becomes 12.5 and is
        // rounded to 13.
        std::string percent = NumberText(std::round(guest.attributeValue * 100));
        AddPara(column, GetText(row.attributeDesc, {percent}), 22, Tone::Body, Align::Left);
    }

    const GuestInfoDto guest;
};

class GuestIllustratedBookWindow final : public WindowBase
{
    void Build() override
    {
        Node& column = MakeFrame({.title = GetText("UI_GuestIllustratedBook_Title"), .width = WideWindow});
        AddHelp(column, RuleType::Guest);
        const GuestDataHandler& data = *GuestDataHandler::instance;
        float known = float(data.GetGuestCurUnlockNum()), all = float(data.GetGuestTotalNum());
        std::string count = NumberText(known) + "/" + NumberText(all);
        // The counts are held as floats for this division: 6 of 24 fills a quarter, where whole
        // numbers would give 0.
        AddBar(column, known / all, {.text = count, .tone = "blue", .height = 44}, "people");
        Node& list = AddList(column, {.columns = 3}).content;
        for (const GuestInfoDto& guest : data.GetAllGuestInfoDtos()) {
            const GuestConfig& row = *guest.guestConfig;
            bool isKnown = data.IsUnlock(row.id);
            Button& slot = AddEntry(list, BookPicture(row.skin), isKnown ? GetText(row.guestName) : "", isKnown);
            // The id and isKnown are copied into the handler, so a tap goes by what was true when
            // the list was built.
            slot.click.Add(*this, [id = row.id, isKnown] {
                WindowMgr& windows = *WindowMgr::instance;
                if (isKnown) {
                    windows.Show<GuestIllustratedBookContentWindow>("GuestIllustratedBookContentWindow", id);
                    return;
                }
                std::string rating = EvaluationSystemDataHandler::instance->GetEvaluationLevelNameByGuestId(id);
                windows.ShowToast(GetText("UI_IllustratedBook_Guest_UnlockCondition", {GetText(rating)}));
            });
        }
    }
};

const WindowTemplate<GuestIllustratedBookWindow> Book("GuestIllustratedBookWindow");
const WindowTemplate<GuestIllustratedBookContentWindow> Page("GuestIllustratedBookContentWindow");

}
