/*
 * Turns a button into an offer that is paid for with an advert, a card or nothing. The state is
 * worked out whenever cards, VIP or the day's adverts change, and it decides both the look and
 * what a tap does. Free offers and cards are settled within the tap; the rest goes to the advert
 * manager, whose answer comes through callbacks while a loading mask blocks the screen.
 */
#include "ui/Offer.h"

#include "core/EventMgr.h"
#include "core/LocalizationMgr.h"
#include "platform/AdMgr.h"
#include "state/AdDataHandler.h"
#include "state/AnalysisMgr.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/ItemDataHandler.h"
#include "state/ShopDataHandler.h"
#include "state/UserDataHandler.h"
#include "ui/WindowBase.h"

namespace {

// An advert takes a moment to come. Meanwhile nothing else can be tapped: a player who closed the window would watch it
// for nothing. A phone's game stands still while an advert runs, so this patience ends only on a platform that says
// nothing at all.
Routine Await(WindowMgr& windows, Wait<> advert)
{
    constexpr float Patience = 10;
    windows.ShowLoadingMask();
    // First gives the index of the wait that ended: 0 is the advert, 1 the patience.
    bool isSilent = co_await First(std::move(advert), Seconds(Patience)) > 0;
    windows.HideLoadingMask();
    if (isSilent)
        windows.ShowAdFailToast();
}

}

void AddOffer(Button& button, Offer offer)
{
    button.GetNode().Add<AdButtonFunction>(button, std::move(offer));
}

void AddPayout(Node& column, std::function<void()> take, bool hasOffer, Offer offer)
{
    std::vector<ButtonLook> looks{{.text = GetText("Common_Collect"), .tone = "yellow"}};
    // The look only reserves the place beside the first button; the offer sets the real one when
    // it is added.
    if (hasOffer)
        looks.push_back(OfferLook(""));
    std::vector<Button*> buttons = AddButtons(column, looks);
    buttons[0]->click.Add(column, std::move(take));
    if (!hasOffer)
        return;
    offer.text = GetText("Common_Double");
    AddOffer(*buttons[1], std::move(offer));
}

AdButtonFunction::AdButtonFunction(Button& button, Offer wanted)
    : button(button), offer(std::move(wanted))
{
    button.click.Add(*this, [this] { Claim(); });
    EventMgr::getFunctionCard.Add(*this, [this](int) { RefreshAdBtnState(); });
    for (Signal<>* change : {&EventMgr::deliverVipPrivilege, &EventMgr::watchRewardAdTotalNumberTodayArrive,
                             &EveryDayStorageDataHandler::newDay})
        change->Add(*this, [this] { RefreshAdBtnState(); });
    RefreshAdBtnState();
}

// The order matters. A VIP pays nothing while adverts are left today; after that a card goes
// first, if the offer takes cards and there is one, and without a card the state is Vip again.
// With needsCard it is Card even when the player has none.
OfferState AdButtonFunction::GetState() const
{
    if (offer.needsCard)
        return OfferState::Card;
    if (!offer.showsAdvert)
        return OfferState::Free;
    bool isVip = ShopDataHandler::instance->IsVipPrivilege();
    return isVip && AdDataHandler::CanWatchRewardAdToday() ? OfferState::Vip
           : offer.takesCards && IsHaveAdFuncCard()        ? OfferState::Card
           : isVip                                         ? OfferState::Vip
                                                           : OfferState::Advert;
}

// A tap acts on the stored state, so a change that is not followed by this call would leave the
// button with an outdated price.
void AdButtonFunction::RefreshAdBtnState()
{
    state = GetState();
    int cards = ItemDataHandler::instance->GetItemNum(ItemId::AdCard).GetIntValue();
    SetLook(button, OfferLook(offer.text, state, cards, offer.sticker));
}

void AdButtonFunction::Claim()
{
    // A second tap while an advert is awaited must not ask for another, nor be logged.
    if (advert.IsRunning())
        return;
    if (offer.clicked)
        AnalysisMgr::LogEvent(offer.clicked);
    if (state == OfferState::Card) {
        PayWithCard();
        return;
    }
    // A VIP's offer that does not count among the day's adverts is granted here; other VIP offers
    // take the same way as an advert.
    if (state == OfferState::Free || (state == OfferState::Vip && !offer.countsVip)) {
        if (Grant(offer, true))
            EventMgr::themeAdTaskEvent.Raise();
        return;
    }
    // Its window may show other buttons by the time the advert is over. The reward is due all the same.
    Wait<> over;
    // Wraps a callback so that it can outlive this button. It carries its own copy of the offer,
    // ends the wait only if that still exists, and goes on only while the holder does, since the
    // offer's functions may use the window.
    auto answer = [waiting = Ref<Owner>(&over.Keeper()), end = over.End(), holder = Ref(&GetHolder()),
                   offer = offer](auto next) {
        return [waiting, end, holder, offer, next] {
            if (waiting)
                end();
            if (holder)
                next(offer);
        };
    };
    AdMgr::instance->WatchRewardAd(offer.position, answer([](const Offer& offer) {
        Grant(offer, true);
        EventMgr::themeAdTaskEvent.Raise();
    }), answer([](const Offer& offer) {
        WindowMgr::instance->ShowAdFailToast();
        if (offer.failed)
            offer.failed();
    }));
    // An answer given within the call above has ended the wait already, and then no mask is
    // needed.
    if (!over.IsOver())                                 // a VIP sees no advert
        advert = Await(*WindowMgr::instance, std::move(over));
}

// The nearest window above the button, or this component if it stands in none, as on the main
// page.
Component& AdButtonFunction::GetHolder()
{
    for (Node* node = &GetNode(); node; node = node->GetParent())
        if (WindowBase* window = node->Get<WindowBase>())
            return *window;
    return *this;
}

void AdButtonFunction::PayWithCard()
{
    // The state can be Card without a card in hand, and the grant can refuse. Either way nothing
    // is spent.
    if (!IsHaveAdFuncCard() || !Grant(offer, offer.countsCards)) {
        RefreshAdBtnState();
        return;
    }
    UseAdCard();
    WindowMgr::instance->ShowToast(GetText("showToast_UseNoAdCard"));
    EventMgr::themeAdTaskEvent.Raise();
    // With the last card gone, an ordinary offer falls back from Card to Advert for a player who
    // is no VIP.
    RefreshAdBtnState();
}

// The grant must be set, as it is called unchecked; the counter may be left empty.
bool AdButtonFunction::Grant(const Offer& offer, bool counts)
{
    if (!offer.grant())
        return false;
    if (counts && offer.count)
        offer.count();
    return true;
}

bool AdButtonFunction::IsPossible() { return AdDataHandler::CanWatchRewardAdToday() || IsHaveAdFuncCard(); }
bool AdButtonFunction::IsHaveAdFuncCard() { return ItemDataHandler::instance->GetItemNum(ItemId::AdCard) >= 1; }

bool AdButtonFunction::UseAdCard()
{
    // Logged and counted only once the card has really been taken.
    if (!ItemDataHandler::instance->SpendItem(Items{{ItemId::AdCard, 1}}).result)
        return false;
    AnalysisMgr::LogEvent("UserNoAdTicket");
    UserDataHandler::instance->OnUserUseAdTicketSeeOnceAd();
    return true;
}
