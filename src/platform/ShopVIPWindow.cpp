/*
 * Builds the VIP page from top to bottom, largely out of the shop's config rows: a fixed no-advert
 * block, a two-column grid of privileges, tiles for the daily gifts, and last the answer button.
 * Build adds the parts in that order, as they are appended to the same column. AddAnswer alone
 * looks at the player's state and decides between an owned mark and a button that grants the
 * privilege and closes the window.
 */
#include "core/Names.h"
#include "effects/EffectMgr.h"
#include "engine/Numbers.h"
#include "kit/Motions.h"
#include "state/ShopDataHandler.h"
#include "ui/WindowBase.h"

namespace {

using enum ShopVipItemIdEnum;

std::string PictureOf(const ShopVipConfig& row) { return PictureFor(PathConfig::shopSystemPath + row.img); }

// All that a VIP has, and the button to become one.
class ShopVIPWindow final : public WindowBase
{
    void Build() override
    {
        Node& column = MakeFrame({.title = GetText("UI_ShopVIP_Title"), .width = WideWindow, .space = 14});
        AddHeading(column, GetText("UI_ShopVIP_Direct"));
        Node& noAdverts = AddBlock(column, 104, "noAdverts");
        noAdverts.Add<Image>("ui/vip_box");
        Caption& label = AddCaption(noAdverts, {.text = GetText("UI_ShopVIP_NoAd"), .icon = "card",
                                                .style = OnColour(30, "violet"), .iconSize = 62, .gap = 18, .lift = 4});
        Breathe(label.GetText().GetNode());

        Node& perks = AddGrid(column, 2, {10, 10});
        // The range test relies on the order of ShopVipItemIdEnum: a row whose id lies between
        // these two bounds shows up here as a perk without further code.
        for (const ShopVipConfig& row : ShopConfigMgr::instance->GetShopVipConfigs())
            if (row.id >= PrivilegeDoubleCoinValue && row.id <= GetDiamondDirectly)
                AddPerk(perks, (column.size.x - 82) / 2, row);

        AddHeading(column, GetText("UI_ShopVIP_EveryDay"));
        const ShopConfigMgr& shop = *ShopConfigMgr::instance;
        std::vector<TileOptions> gifts;
        // A gift without a config row is left out, so there may be two tiles, one or none.
        if (const ShopVipConfig* diamonds = shop.GetShopVipConfigById(GetDiamondEveryDay))
            gifts.push_back({.picture = PictureOf(*diamonds), .text = NumberText(diamonds->value), .tone = "green"});
        if (const ShopVipConfig* coins = shop.GetShopVipConfigById(GetCoinEveryDay))
            gifts.push_back({.picture = PictureOf(*coins), .text = GetText("Unit_MinNoAdd", {NumberText(coins->value)})});
        AddTiles(column, gifts);
        AddAnswer(column);
    }

    static void AddPerk(Node& grid, float width, const ShopVipConfig& row)
    {
        Node& perk = grid.AddChild("perk");
        perk.size = {width, 100};
        perk.Add<Image>("ui/row");
        PutPicture(perk, PictureOf(row), {54, 47}, 78);
        PutText(perk, GetText(row.name, {NumberText(row.value)}), {102, 47}, width - 118,
                {.size = 22, .colour = Tone::Heading, .align = Align::Left, .lines = 2});
    }

    void AddAnswer(Node& column)
    {
        if (ShopDataHandler::instance->IsVipPrivilege()) {
            // The owned mark is an ordinary button made unclickable, and returning here keeps a
            // second grant from being offered.
            AddButtons(column, {{.text = GetText("UI_ShopVIP_Owned"), .tone = "green", .icon = "done"}})[0]->clickable = false;
            return;
        }
        ButtonLook get{.text = GetText("UI_ShopVIP_Get"), .tone = "violet", .icon = "crown", .breathes = true};
        AddButtons(column, {get})[0]->click.Add(*this, [this] {
            EffectMgr::instance->PlayShopVipGainEffect();
            ShopDataHandler::instance->DeliverVipPrivilege();
            CloseWindow();
        });
    }
};

const WindowTemplate<ShopVIPWindow> Template("ShopVIPWindow");

}
