/*
 * Builds a page of help from a small table, in which each row gives a text, three grounds and
 * three things that lie on them.
 */
#include "core/LocalizationMgr.h"
#include "kit/Motions.h"
#include "ui/WindowBase.h"

namespace {

// How to dig, in three pictures: look, follow, and leave the bombs alone.
class TreasureHuntTipsPage final : public PageBase
{
    void Build() override
    {
        Node& page = MakePage();
        PutRibbon(page, GetText("UI_TreasureHuntTipsPage_Title"), {375, 202});
        // A ground is the end of an image name: "up" becomes "tile_hunt_up".
        const struct { const char *text, *tiles[3], *things[3]; } Tips[] = {
            {"UI_TreasureHuntTipsPage_Desc1", {"up", "coin", "red"}, {"items/amethyst", "coin", "bomb"}},
            {"UI_TreasureHuntTipsPage_Desc2", {"ice", "ice", "ice"}, {"right", "right", "right"}},
            {"UI_TreasureHuntTipsPage_Desc3", {"ice", "coin", "ice"}, {"", "coin", ""}}};
        float y = 300;
        for (auto& tip : Tips) {
            Node& plate = PutPlate(page, "row", {75, y}, {600, 250}).GetNode();
            for (int i = 0; i < 3; i++) {
                std::string ground = std::string("tile_hunt_") + tip.tiles[i];
                // The tiles start at 150, 255 and 360 and are 90 wide, so together they sit in the
                // middle of the 600 of the row.
                Node& tile = PutPlate(plate, ground, {150 + 105 * float(i), 34}, {90, 90}).GetNode();
                // An empty name leaves the tile bare.
                if (*tip.things[i])
                    PutPicture(tile, tip.things[i], {45, 41}, 60);
            }
            PutText(plate, GetText(tip.text), {300, 188}, 530, Plain(24, Tone::Ink, Align::Centre, 2));
            // The distance in the table is the index, so the rows pop up after 0, .15 and .3
            // seconds.
            Pop(plate, .15f * float(&tip - Tips));
            y += 276;
        }
        PutPill(page, GetText("Common_TapToGoOn"), {375, 1200}, {.size = 24});
    }
};

const WindowTemplate<TreasureHuntTipsPage> Template("TreasureHuntTipsPage");

}
