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

void AddOffer(Button& button, Offer offer)
{
    button.GetNode().Add<AdButtonFunction>(button, std::move(offer));
}

void AddPayout(Node& column, std::function<void()> take, bool hasOffer, Offer offer)
{
    std::vector<ButtonLook> looks{{.text = GetText("Common_Collect"), .tone = "yellow"}};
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

void AdButtonFunction::RefreshAdBtnState()
{
    state = GetState();
    int cards = ItemDataHandler::instance->GetItemNum(ItemId::AdCard).GetIntValue();
    SetLook(button, OfferLook(offer.text, state, cards, offer.sticker));
}

void AdButtonFunction::Claim()
{
    if (isAsking)
        return;
    if (offer.clicked)
        AnalysisMgr::LogEvent(offer.clicked);
    if (state == OfferState::Card) {
        PayWithCard();
        return;
    }
    if (state == OfferState::Free || (state == OfferState::Vip && !offer.countsVip)) {
        if (Grant(offer, true))
            EventMgr::themeAdTaskEvent.Raise();
        return;
    }
    // Its window may show other buttons by the time the advert is over. The reward is due all the same.
    isAsking = true;
    auto answer = [self = Ref(this), holder = Ref(&GetHolder()), offer = offer](auto next) {
        return [self, holder, offer, next] {
            if (self)
                self->isAsking = false;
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
}

Component& AdButtonFunction::GetHolder()
{
    for (Node* node = &GetNode(); node; node = node->GetParent())
        if (WindowBase* window = node->Get<WindowBase>())
            return *window;
    return *this;
}

void AdButtonFunction::PayWithCard()
{
    if (!IsHaveAdFuncCard() || !Grant(offer, offer.countsCards)) {
        RefreshAdBtnState();
        return;
    }
    UseAdCard();
    WindowMgr::instance->ShowToast(GetText("showToast_UseNoAdCard"));
    EventMgr::themeAdTaskEvent.Raise();
    RefreshAdBtnState();
}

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
    if (!ItemDataHandler::instance->SpendItem(Items{{ItemId::AdCard, 1}}).result)
        return false;
    AnalysisMgr::LogEvent("UserNoAdTicket");
    UserDataHandler::instance->OnUserUseAdTicketSeeOnceAd();
    return true;
}
