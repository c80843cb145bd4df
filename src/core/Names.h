#pragma once

// Names that several folders must spell alike.

// Function-card items whose `subType` marks them as coins
namespace FuncCardSubType
{
    constexpr int coinCard = 1;                         // pays its minutes of income
    constexpr int coinCardForShow = 21; // only shown as a reward. Cards from this number on raise no event when they are gained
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
