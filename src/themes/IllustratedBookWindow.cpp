/*
 * Provides the parts that the books of sculptures and guests share, and the window in which the
 * player chooses between them. The parts make picture names, percentages, entries and progress
 * bars. The window builds a row for each book through AddBook, with the number found and a button
 * that opens the book by its window name, so it needs no knowledge of the book's class. The row of
 * sculptures also gets a red point and, while a chest can be opened, a bobbing chest.
 */
#include "core/EventMgr.h"
#include "core/Names.h"
#include "engine/Numbers.h"
#include "kit/Beside.h"
#include "kit/Motions.h"
#include "state/GamePlayDataHandler.h"
#include "state/GuestDataHandler.h"
#include "state/SnowSculptureDataHandler.h"
#include "state/TreasureChestDataHandler.h"
#include "themes/IllustratedBook.h"
#include "ui/RedPoint.h"
#include "ui/WindowBase.h"

#include <algorithm>
#include <cmath>

std::string BookPicture(const std::string& name) { return PictureFor(PathConfig::illustratedBookImgPath + name); }
// Rounds to whole percent: a share of 0.125 becomes "13%".
std::string Percent(float share) { return NumberText(std::round(share * 100)) + "%"; }

Button& AddEntry(Node& list, const std::string& picture, const std::string& name, bool isKnown, bool isNew, float above)
{
    Button& slot = AddSlot(list, {.picture = picture + (isKnown ? "" : "~flat"), .text = name, .colour = Tone::Heading,
                                  .isNew = isNew, .height = 214, .above = above});
    if (!isKnown) {
        Node& node = slot.GetNode();
        node.Get<Image>()->Set("ui/slot_locked");
        // The picture is looked up by the name it was given above, so both places must use the
        // same "~flat" ending; otherwise there is no node to tint.
        node.FindBelow(picture + "~flat")->Get<Image>()->colour = Tone::Locked;
        PutPicture(node, "lock", {node.size.x - 26, 30}, 44);
    }
    return slot;
}

void AddProgress(Node& column, bool isMax, float share, const std::string& text)
{
    // At the highest level the share and the text are ignored, so callers may pass what they have.
    AddBar(column, isMax ? 1 : share, {.text = isMax ? "Max" : text, .tone = "blue", .height = 44});
}

namespace {

// The choice between the two books
class IllustratedBookWindow final : public WindowBase
{
    void Build() override
    {
        GamePlayDataHandler::instance->file.record.openIllustratedBookWindowTimes++;
        Node& column = MakeFrame({.title = GetText("UI_IllustratedBook_Title"), .width = WideWindow});
        const SnowSculptureDataHandler& sculptures = *SnowSculptureDataHandler::instance;
        const GuestDataHandler& guests = *GuestDataHandler::instance;
        Row first = AddBook(column, "park/53101", "UI_SnowSculptureIllustratedBook_Title",
                            "SnowSculptureIllustratedBookWindow", sculptures.GetSnowSculptureCurNum(),
                            sculptures.GetSnowSculptureTotalNum());
        AddRedPoint(first.action->GetNode(), RedPointPos::IllustratedBookSnowSculpture);
        if (TreasureChestDataHandler::instance->CanOpenChest()) {
            Node& chest = PutPicture(first.node, "items/chest", {0, 70}, 84);
            // The chest has to stand in its place before the title is cut off in front of it.
            StandBeside(chest, Side::Left, first.action->GetNode(), 16);
            EndBefore(first.title, chest);
            Bob(chest);
            // Hides the chest once the red point of the main page button is cleared. The listener
            // is added with the chest as its owner, since it holds a reference to it.
            EventMgr::RedPointClearEvent.Add(chest, [&chest](RedPointPos position) {
                if (position == RedPointPos::IllustratedBookMainPageButton)
                    chest.SetOn(false);
            });
        }
        AddBook(column, "head/60004", "UI_GuestIllustratedBook_Title", "GuestIllustratedBookWindow",
                guests.GetGuestCurUnlockNum(), guests.GetGuestTotalNum());
    }

    Row AddBook(Node& column, const char* picture, const char* title, const char* window, int found, int all)
    {
        // 3 of 12 reads "3/12   25%" in the colour for a lack. The divisor is at least 1, so an
        // empty book reads "0/0   0%".
        Row row = AddRow(column, {.picture = picture, .title = GetText(title),
                                  .text = Tinted(std::to_string(found), found < all ? Tone::Lack : Tone::Good) + "/"
                                      + std::to_string(all) + "   " + Percent(float(found) / float(std::max(all, 1))),
                                  .action = ButtonLook{.text = GetText("Common_See"), .tone = "blue"}});
        // Keeps the bare pointer, so the name must outlive the window; the callers pass string
        // literals.
        row.action->click.Add(*this, [window] { WindowMgr::instance->ShowAsync(window); });
        WidenToRow(*row.action);
        return row;
    }
};

const WindowTemplate<IllustratedBookWindow> Template("IllustratedBookWindow");

}
