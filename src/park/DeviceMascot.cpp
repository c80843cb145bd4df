/*
 * Keeps a count of taps that clicks spend and time gives back. A click runs through OnClick to
 * Wave, which lowers remainClickCount and may start a cooldown; a timer works these off through
 * OnOneSecPass, RestForASecond and Recover, while Rest refills everything at once. Outside the
 * tutorial, unless the count is above the limit, the taps left, the pending cooldowns and the
 * uncredited taps add up to maxClickCount. Whatever changes the count must call UpdateGuestNumText
 * afterwards, since that also saves it.
 */
#include "park/DeviceMascot.h"

#include "core/DateUtil.h"
#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/ItemData.h"
#include "core/LocalizationMgr.h"
#include "core/TimeMgr.h"
#include "engine/Figure.h"
#include "engine/Moves.h"
#include "engine/Text.h"
#include "engine/Touchable.h"
#include "kit/AudioMgr.h"
#include "kit/Beside.h"
#include "kit/Parts.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "park/SavedLooks.h"
#include "state/AnalysisMgr.h"
#include "state/Calendar.h"
#include "state/GamePropertyMgr.h"
#include "state/ItemDataHandler.h"
#include "state/MascotDataHandler.h"
#include "ui/WindowMgr.h"
#include "walkers/HeadSign.h"

#include <algorithm>
#include <numeric>
#include <utility>

namespace {

constexpr const char* Jump = "2";

// Small plates at its feet
Node& AddSigns(const ParkObject& mascot)
{
    Node& signs = PutInPark(mascot.GetNode(), {0, -.3f}, "signs");
    PutPlate(signs, "pill", {-46, -16}, {92, 32});
    return signs;
}

}

DeviceMascot::DeviceMascot()
    : object(*FindParkObject(parkObjIdEnum::Mascot))
    , signs(AddSigns(object))
    , guestNumText(PutText(signs, "", {0, 0}, 84, {.size = 22, .colour = {}}))
    , recoverTime(PutPill(signs, "", {-50, 0}, {.icon = "clock", .align = Align::Right}))   // on the left: a queue stands below
{
    instance = this;
    TapArea& area = object.GetNode().Add<TapArea>(Box{{-.9f, -.6f}, {.9f, 2.4f}});
    // The input handler then adds no click sound of its own: OnClick plays one for a tired mascot,
    // Wave plays another.
    area.hasSound = true;
    area.click.Add(*this, [this] { OnClick(); });
    UpdateMaxClickCount();
    // The limit has to be known by now. A saved strength counts only when it is higher: with a
    // limit of 10, 14 stays 14, but 3 becomes 10.
    remainClickCount = std::max(maxClickCount, MascotDataHandler::instance->GetStrength());
    UpdateGuestNumText();
    UpdateDisplayTime();
    restedAt = Calendar::instance->Now();
    Clock::instance->Every(*this, 1, [this] { OnOneSecPass(); });
    Clock::instance->Every(*this, .1f, [this] { signs.SetOn(!IsTalkedOver()); });
    EventMgr::watchAdToRecoverMascot.Add(*this, [this] { Rest(GameConfig::mascotProtectedAdRecoverClickTime); });
    EventMgr::deviceUpgradeEvent.Add(*this, [this](parkObjIdEnum device) {
        if (device == parkObjIdEnum::Mascot)
            TimeMgr::instance->NextFrameDo(*this, [this] {
                UpdateMaxClickCount();
                UpdateGuestNumText();
                UpdateDisplayTime();
            });
    });
    deviceShown.Add(*this, [this](parkObjIdEnum device) {
        if (device == parkObjIdEnum::Mascot)            // new clothes reset the figure to its rested pose
            PlayIdleAnim();
    });
}

void DeviceMascot::OnClick()
{
    if (!canClick)
        return;
    if (remainClickCount <= 0) {
        AudioMgr::instance->PlayCommonClickSound();
        bool canRest = MascotDataHandler::instance->HasRemainChanceToWatchAdRecover()
            || ItemDataHandler::instance->GetItemNum(ItemId::AdCard) >= 1;
        if (canRest)
            WindowMgr::instance->ShowAsync("DeviceMascotHandFlushWindow");
        else
            WindowMgr::instance->ShowToast(GetText("showToast_AdPlayTimesReachedMax_Mascot"));
        return;
    }
    Wave();
    AnalysisMgr::LogEvent("GamePlay_ManualUpdateGuestSuccess");
}

void DeviceMascot::Wave()
{
    // Taps above the limit cost no cooldown: from 12 with a limit of 10, the first two leave 11
    // and 10, and the third, leaving 9, starts one. The count falls before PlayClickAnim, which
    // picks the pose by it.
    if (--remainClickCount < maxClickCount)
        cdTimeRecorders.push_back(GameConfig::mascotClickCdSec);
    MascotDataHandler::instance->AddMascotTotalSuccGenerateGuestNum();
    PlayClickAnim();
    UpdateGuestNumText();
    UpdateDisplayTime();
    onClick.Raise();
    EventMgr::clickMascotToGenGuest.Raise();
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::ClickMascot);
}

// Whether a guest's speech bubble needs the room of the plates
bool DeviceMascot::IsTalkedOver() const
{
    auto place = [](const Node& node) {
        Box seen = GetSeen(node);
        return Box{node.GetParent()->ToWorld(seen.min), node.GetParent()->ToWorld(seen.max)};
    };
    return std::ranges::any_of(
        Speech::all, [&](const Speech* words) { return place(words->GetNode()).Touches(place(signs)); });
}

// The game stays open while the computer sleeps. The yeti rests meanwhile, as if the game had been closed.
void DeviceMascot::OnOneSecPass()
{
    constexpr int64_t Nap = 5;                          // seconds; a shorter gap is only a slow frame
    // restedAt moves on even when nothing is pending, so idle time is not credited to a later
    // cooldown.
    int64_t now = Calendar::instance->Now(), passed = now - std::exchange(restedAt, now);
    if (cdTimeRecorders.empty())
        return;
    // After a gap of 65 seconds with two cooldowns of 30, the loop ends after 60 rounds, when the
    // list is empty. Gaps up to Nap, or a clock set back, count as one second.
    for (int64_t seconds = passed > Nap ? passed : 1; seconds > 0 && !cdTimeRecorders.empty(); seconds--)
        RestForASecond();
    UpdateDisplayTime();
}

void DeviceMascot::RestForASecond()
{
    if (--cdTimeRecorders.front() > 0)
        return;
    cdTimeRecorders.erase(cdTimeRecorders.begin());
    tempRemainClickChance++;
    // With a node length of 5, 3 taps left and 2 back make 5, remainder 0, so both are credited.
    // With 4 left and 3 back, one more makes 8: the remainder 3 goes on waiting and 1 is credited,
    // which gives 5.
    int toNode = (remainClickCount + tempRemainClickChance) % GameConfig::mascotNodeLength;
    if (int times = tempRemainClickChance - toNode; times > 0) {
        tempRemainClickChance = toNode;
        Recover(times);
    }
}

void DeviceMascot::Recover(int times)
{
    remainClickCount += times;
    PlayIdleAnim();
    UpdateGuestNumText();
}

void DeviceMascot::Rest(int clicks)
{
    // Pending cooldowns must go, or they would later add taps on top of full strength.
    cdTimeRecorders.clear();
    tempRemainClickChance = 0;
    remainClickCount = std::max(maxClickCount, clicks);
    UpdateGuestNumText();
    UpdateDisplayTime();
    PlayIdleAnim();
}

void DeviceMascot::UpdateMaxClickCount()
{
    int most = GamePropertyMgr::instance->TryGetPropertyValue(
        parkObjIdEnum::Mascot, PropertyIdEnum::MascotMaxClickCount, 10);
    // The count moves with the limit, so taps spent before an upgrade stay spent: 7 of 10 becomes
    // 9 of 12, and three cooldowns remain.
    remainClickCount += most - maxClickCount;
    maxClickCount = most;
}

void DeviceMascot::SetRemainClickChanceForTutorial(int count)
{
    remainClickCount = count;
    UpdateGuestNumText();
}

void DeviceMascot::UpdateGuestNumText()
{
    MascotDataHandler::instance->SetStrength(remainClickCount);
    std::string most = remainClickCount > maxClickCount ? "" : "/" + std::to_string(maxClickCount);       // above the limit
    guestNumText.Set(std::to_string(remainClickCount) + most);
}

std::string DeviceMascot::GetRecoverTime() const
{
    // Only the oldest cooldown runs while the others wait, so the time left is their sum: 12, 30
    // and 30 make 72 seconds.
    return DateUtil::SecToFormatMinStr(std::accumulate(cdTimeRecorders.begin(), cdTimeRecorders.end(), 0));
}

void DeviceMascot::UpdateDisplayTime()
{
    recoverTime.Set(GetRecoverTime());
    recoverTimeChange.Raise();
}

// The rested or the tired pose, but never in the middle of a jump
void DeviceMascot::PlayIdleAnim()
{
    Figure& yeti = *object.GetFigures().front();
    if (!yeti.IsPlaying(Jump))
        yeti.Play(remainClickCount > 0 ? "1" : "3");
}

void DeviceMascot::PlayClickAnim()
{
    Figure& yeti = *object.GetFigures().front();
    // A tap during the jump only squeezes the figure, and the pose follows when the jump ends.
    // Outside a jump, the last tap goes straight to the tired pose.
    if (yeti.IsPlaying(Jump))
        PunchScale(yeti.GetNode(), {.11f, -.13f}, .3f, 2, 0);       // without a swing back: over after half the time
    else if (remainClickCount == 0)
        PlayIdleAnim();
    else
        yeti.Play(Jump, false).ended.Add(*this, [this] { PlayIdleAnim(); });
}
