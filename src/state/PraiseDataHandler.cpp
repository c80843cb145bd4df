/*
 * Keeps the park's praise, the stage it stands for and the mailbox that stores more of it. Changes
 * of praise pass through AddPraise, which keeps the limits and tells the listeners. The mailbox
 * grows by an amount that depends on the current stage and is emptied by
 * ReceiveMailBoxPraiseValueStorage. Praise and mailbox lie in the saved state, so Init must come
 * first; the guest words already read are held only in this object.
 */
#include "state/PraiseDataHandler.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/GamePlayStorageModel.h"
#include "core/PraiseValueConfigMgr.h"
#include "core/RandomUtil.h"
#include "state/GamePlayDataHandler.h"
#include "state/GamePropertyMgr.h"
#include "state/GuestDataHandler.h"
#include "state/MainDataHandler.h"
#include "state/Outside.h"

#include <algorithm>
#include <utility>

namespace {

// None only when the table is empty.
const PraiseValueConfig* Stage(float praise)
{
    return PraiseValueConfigMgr::instance->GetConfigByPraiseValue(praise);
}

float Percent(const PraiseValueConfig* stage)
{
    return stage ? stage->profitPercent : 100;
}

float GetMailBoxSize()
{
    return GamePropertyMgr::instance->TryGetPropertyValue(parkObjIdEnum::MailBox, PropertyIdEnum::MaxStorePraiseValue, 0.f);
}

}

float PraiseDataHandler::GetPraiseValue() const
{
    return storage->praiseValue;
}

float PraiseDataHandler::GetPraiseRate() const
{
    return storage->praiseValue / GameConfig::maxPraise;
}

int PraiseDataHandler::GetStar() const
{
    const PraiseValueConfig* stage = Stage(storage->praiseValue);
    return stage ? stage->starNum : 0;
}

float PraiseDataHandler::GetCurPraiseValueParkProfitTimes() const
{
    return Percent(Stage(storage->praiseValue)) / 100;
}

float PraiseDataHandler::GetMaxPraiseValueParkProfitPercent() const
{
    return Percent(Stage(GameConfig::maxPraise));
}

void PraiseDataHandler::AddPraise(float value)
{
    float before = storage->praiseValue;
    // The event carries the value after clamping and is raised even when a limit left the praise
    // unchanged.
    storage->praiseValue = std::clamp(before + value, GameConfig::minPraise, GameConfig::maxPraise);
    EventMgr::praiseChange.Raise(before, storage->praiseValue);
}

void PraiseDataHandler::AddPraiseByGuestBubble()
{
    AddPraise(GameConfig::guestBubbleFixedAddPraiseValue);
}

float PraiseDataHandler::WatchAdToAddPraiseValueComplete()
{
    float missing = GameConfig::maxPraise - storage->praiseValue;
    AddPraise(missing);
    MainDataHandler::SaveLocalData();
    Outside::playPraiseRise();
    return missing;
}

float PraiseDataHandler::GetAutoAddPraiseNumEachTime() const
{
    const PraiseValueConfig* stage = Stage(storage->praiseValue);
    return stage ? GameConfig::autoAddPraiseNum * stage->coefficient : 0;
}

float PraiseDataHandler::AddOnceMailBoxPraiseValueStorage()
{
    float& store = storage->storageOfMailBoxPraiseValue;
    // Without a mailbox size the limit is 0 and nothing gathers. A store above the size is cut
    // down to it.
    store = std::min(store + GetAutoAddPraiseNumEachTime(), GetMailBoxSize());
    return GetMailBoxFillRate();
}

float PraiseDataHandler::GetMailBoxFillRate() const
{
    float most = GetMailBoxSize();
    return most == 0 ? 0 : storage->storageOfMailBoxPraiseValue / most;
}

float PraiseDataHandler::ReceiveMailBoxPraiseValueStorage()
{
    // The tutorial flag works once and pays 100 even if the store has been cut to the mailbox size
    // since.
    mailBoxPraiseValue = std::exchange(isAdd100ForTutorial, false) ? 100 : storage->storageOfMailBoxPraiseValue;
    // Emptied before AddPraise raises its event, so listeners see an empty mailbox. The result is
    // what the mailbox paid out, not what the praise gained: at 90 of 100, a store of 30 lifts the
    // praise by 10 but returns 30.
    storage->storageOfMailBoxPraiseValue = 0;
    AddPraise(mailBoxPraiseValue);
    MainDataHandler::SaveLocalData();
    EventMgr::receivePraise.Raise(mailBoxPraiseValue);
    return mailBoxPraiseValue;
}

float PraiseDataHandler::GetMailBoxPraiseValueStorage() const
{
    return storage->storageOfMailBoxPraiseValue;
}

void PraiseDataHandler::SetMailBoxPraiseValueStorageForTutorial()
{
    isAdd100ForTutorial = true;
    storage->storageOfMailBoxPraiseValue = 100;
}

std::vector<CongratulationGetPraiseValueWindowGuestWord>
PraiseDataHandler::GetCongratulationGetPraiseValueGuestWords()
{
    constexpr size_t APage = 3;
    auto draw = [this] {
        return PraiseValueConfigMgr::instance->GetThreeRandomAcceptPraiseValueGuestWord([this](auto& word) {
            return GuestDataHandler::instance->IsUnlock(word.guestId)
                && (word.about == parkObjIdEnum::None || GamePlayDataHandler::instance->CheckIsParkObjUnlock(word.about))
                && !std::ranges::count(readWords, word.word);
        });
    };
    auto drawn = draw();
    for (size_t resting : {APage, size_t(0)})           // too few are unread: forget all but the last page, then that too
        if (drawn.size() < APage) {
            // The first round keeps the last three texts, the second none. With eight read, the
            // first five are forgotten, and the three shown last still cannot come straight back.
            // std::min keeps the end of the range from lying before its beginning when fewer have
            // been read.
            readWords.erase(readWords.begin(), readWords.end() - std::ptrdiff_t(std::min(resting, readWords.size())));
            drawn = draw();
        }
    std::vector<CongratulationGetPraiseValueWindowGuestWord> words;
    // The first side is random, then the sides alternate.
    bool isLeft = RandomUtil::FlipCoin();
    for (auto* word : drawn) {
        words.push_back({word->guestId, word->word, isLeft});
        readWords.push_back(word->word);
        isLeft = !isLeft;
    }
    return words;
}
