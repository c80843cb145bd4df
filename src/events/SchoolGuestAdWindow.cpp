/*
 * Offers the waiting class of pupils and passes the player's answer on to SchoolGuestMgr. A
 * refusal goes out as schoolGuestRefuseEvent, which the manager's bus routine waits for; an
 * acceptance goes through Accept, either for free or as the grant of an advert offer. The VIP
 * banner closes the window without an answer, so it brings back the bubble from which the window
 * can be opened again.
 */
#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "events/SchoolGuestMgr.h"
#include "kit/AudioMgr.h"
#include "state/AnalysisMgr.h"
#include "state/DayCounter.h"
#include "state/SchoolGuestDataHandler.h"
#include "ui/GameUI.h"
#include "ui/Offer.h"
#include "ui/OfferBubble.h"
#include "ui/WindowBase.h"

namespace {

// Asks whether the pupils may come in. The bus waits for an answer.
class SchoolGuestAdWindow final : public WindowBase
{
    void Build() override
    {
        AnalysisMgr::LogEvent("Ad_SchoolGuestAdButtonShow");
        AudioMgr::instance->PlayEffectSound(EffectSoundEnum::BusSound);
        Node& column = MakeFrame({.title = GetText("UI_SchoolGuestAd_Title"), .closes = false});
        AddBlock(column, 320).Add<Image>("scenes/school_bus");
        AddPara(column, GetText("UI_SchoolGuestAd_Desc", {std::to_string(GameConfig::schoolGuestNum)}), 24, Tone::Ink);
        AddAnswers(column);
        ShowVipBanner([this] {
            CloseWindow();
            GameUI::instance->GetSchoolGuestBubble().ShowBubble();      // the bus still waits
        });
    }

    void AddAnswers(Node& column)
    {
        std::string accept = GetText("UI_SchoolGuestAd_Accept");
        auto buttons = AddButtons(column, {{.text = GetText("UI_SchoolGuestAd_Refuse"), .tone = "pale"},
                                           {.text = accept, .breathes = true}});
        buttons[1]->GetNode().name = "accept";
        buttons[0]->click.Add(*this, [this] {
            CloseWindow();
            EventMgr::schoolGuestRefuseEvent.Raise();
        });
        SchoolGuestDataHandler& buses = *SchoolGuestDataHandler::instance;
        // The free bus and the offer exclude each other; without the return, the button would get
        // both handlers.
        if (!buses.IsFreeSchoolGuestUsed()) {
            buttons[1]->click.Add(*this, [this, &buses] {
                buses.UseFreeSchoolGuest();
                Accept();
            });
            return;
        }
        AddOffer(*buttons[1], {.position = AdBtnPosEnum::SchoolGuest, .clicked = "Ad_SchoolGuestAdButtonClicked",
                               .text = accept,
                               .grant = [this] { return Accept(); },
                               .count = [] { EveryDayStorageKey::schoolGuestAdTimes.Add(); },
                               .countsCards = true});
    }

    // Returning false tells the offer that nothing was granted. A second call while the window
    // closes must not reach the manager, which would announce the pupils and raise the accept
    // event twice.
    bool Accept()
    {
        if (IsClosing())
            return false;
        CloseWindow();
        SchoolGuestMgr::instance->Accept();
        return true;
    }
};

const WindowTemplate<SchoolGuestAdWindow> Template("SchoolGuestAdWindow");

}
