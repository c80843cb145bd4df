#pragma once

// Names that several rooms must spell alike.

// Function-card items whose `subType` marks them as coins
namespace FuncCardSubType
{
    constexpr int coinCard = 1;                         // pays its minutes of income
    constexpr int coinCardForShow = 21; // only shown as a reward; from here on gaining one raises no event
}

// Folders of pictures: a picture is found under folder + name
namespace PathConfig
{
constexpr const char *deviceUIImageLoadPath = "Texture/Device/", *buildingUIImageLoadPath = "Texture/Building/",
                     *zoneUIImageLoadPath = "Texture/Zone/", *PropertyIconImageLoadPath = "Texture/PropertyIcon/",
                     *QuickUpdateBuildingPropertyIconImageLoadPath = "Texture/QuickUpdateBuildingPropertyIcon/",
                     *guestBodyImageLoadPath = "Texture/GuestBody/", *itemImageLoadPath = "Texture/Item/",
                     *biddingIconImage = "Texture/Bidding/", *gatherMaterialImagePath = "Texture/GatherMaterial/",
                     *illustratedBookImgPath = "Texture/IllustratedBook/",
                     *treasureHuntAwardPath = "Texture/TreasureHuntAward/",
                     *evaluationSystemPath = "Texture/EvaluationSystem/", *themeSystemPath = "Texture/ThemeSystem/",
                     *shopSystemPath = "Texture/ShopSystem/";
}
