#include "ui/Offer.h"

#include "core/EventMgr.h"
#include "core/LocalizationMgr.h"
#include "platform/AdMgr.h"
#include "state/AnalysisMgr.h"
#include "state/ItemDataHandler.h"
#include "state/ShopDataHandler.h"
#include "state/UserDataHandler.h"
#include "ui/WindowMgr.h"

AdButtonFunction& AddOffer(Button& button, Offer offer)
{
    return button.GetNode().Add<AdButtonFunction>(button, std::move(offer));
}

AdButtonFunction::AdButtonFunction(Button& button, Offer wanted)
    : button(button), offer(std::move(wanted))
{
    button.click.Add(*this, [this] { Claim(); });
    EventMgr::getFunctionCard.Add(*this, [this](int) { RefreshAdBtnState(); });
    EventMgr::deliverVipPrivilege.Add(*this, [this] { RefreshAdBtnState(); });
    RefreshAdBtnState();
}

OfferState AdButtonFunction::GetState()
{
    return IsHaveAdFuncCard()                              ? OfferState::Card
           : ShopDataHandler::instance->IsVipPrivilege() ? OfferState::Vip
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
    if (state == OfferState::Card) {
        PayWithCard();
        return;
    }
    if (!offer.showsAdvert) {
        Grant(true);
        return;
    }
    if (state == OfferState::Vip && !offer.countsVip) {
        if (Grant(true))
            EventMgr::themeAdTaskEvent.Raise();
        return;
    }
    isAsking = true;
    auto answer = [self = Ref(this)](auto next) {
        return [self, next] {
            if (!self)
                return;
            self->isAsking = false;
            next(*self);
        };
    };
    AdMgr::instance->WatchRewardAd(offer.position, answer([](AdButtonFunction& self) {
        self.Grant(true);
        EventMgr::themeAdTaskEvent.Raise();
    }), answer([](AdButtonFunction& self) {
        WindowMgr::instance->ShowAdFailToast();
        if (self.offer.failed)
            self.offer.failed();
    }));
}

void AdButtonFunction::PayWithCard()
{
    if (!IsHaveAdFuncCard() || !Grant(offer.countsCards)) {
        RefreshAdBtnState();
        return;
    }
    UseAdCard();
    WindowMgr::instance->ShowToast(GetText("showToast_UseNoAdCard"));
    EventMgr::themeAdTaskEvent.Raise();
    RefreshAdBtnState();
}

bool AdButtonFunction::Grant(bool counts)
{
    if (!offer.grant())
        return false;
    if (counts && offer.count)
        offer.count();
    return true;
}

bool AdButtonFunction::IsHaveAdFuncCard() { return ItemDataHandler::instance->GetItemNum(ItemId::AdCard) >= 1; }

bool AdButtonFunction::UseAdCard()
{
    if (!ItemDataHandler::instance->SpendItem(Items{{ItemId::AdCard, 1}}).result)
        return false;
    AnalysisMgr::LogEvent("UserNoAdTicket");
    UserDataHandler::instance->OnUserUseAdTicketSeeOnceAd();
    return true;
}
