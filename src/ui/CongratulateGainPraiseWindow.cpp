/*
 * Celebrates the praise taken from the mailbox with a star, a number that counts up and a few
 * guests' letters. Each moving part leaves its tween in show, which serves twice: its length sets
 * the delay of the next letter, and OnTap asks it whether all has arrived.
 */
#include "core/GuestConfigMgr.h"
#include "kit/AudioMgr.h"
#include "kit/Lights.h"
#include "kit/Motions.h"
#include "kit/QuickFingers.h"
#include "state/PraiseDataHandler.h"
#include "ui/WindowBase.h"

#include <algorithm>
#include <cmath>

namespace {

// The mailbox was emptied: how much praise was in it, and what three guests wrote.
class CongratulateGainPraiseWindow final : public PageBase
{
    void Build() override
    {
        PraiseDataHandler& praise = *PraiseDataHandler::instance;
        Node& page = MakePage(false);
        AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UpgradeBuildingProperty);
        PutRays(page, {375, 380}, 1.7f);
        show = {Pop(PutPicture(page, "star", {375, 380}, 190))};
        PutRibbon(page, GetText("UI_CongratulateGainPraise_Title"), {375, 202});
        // Rounds to the nearest whole number, where a plain cast would cut: 11.99 counts up to 12,
        // not 11.
        int gained = int(std::nearbyint(praise.GetMailBoxPraiseValue()));
        Text& gain = PutText(page, "", {375, 540}, 600, {.size = 44, .colour = Tone::Gold, .outline = Tone::GoldEdge});
        show.push_back(CountUp(gain, 0, gained, [](double praise) {
            return GetText("UI_CongratulateGainPraise_Gain", {std::to_string(int(praise))});
        }));
        // Letters stack by their real height: one with a speech 120 high at 610 puts the next at
        // 610 + 120 + 30 = 760.
        float y = 610;
        for (const auto& word : praise.GetCongratulationGetPraiseValueGuestWords())
            y += AddWord(page, word, y) + 30;
        PutPill(page, GetText("Common_TapToGoOn"), {375, 1230}, {.size = 24});
        GetNode().Find("veil")->Get<Touchable>()->click.Add(*this, [this] { OnTap(); });
    }

    // A tap while anything still moves brings all of it to its end; with everything at rest, a tap
    // closes the window.
    void OnTap()
    {
        if (std::ranges::all_of(show, &Tween::IsOver))
            return CloseWindow();
        IgnoreSecondTap();
        for (TweenPtr& part : show)
            part->Finish();
    }

    // Puts the head and its speech into one node, so they pop up together, and answers the height
    // used. A guest without a config is left out and answers 0.
    float AddWord(Node& page, const CongratulationGetPraiseValueWindowGuestWord& word, float y)
    {
        const GuestConfig* guest = GuestConfigMgr::instance->GetGuestConfigById(word.guestId);
        if (!guest)
            return 0;
        // The speech is a child of the letter, so its place is the difference: 176 - 110 = 66 on
        // the left, 94 - 640 = -546 on the right. At 480 wide the right one ends at 574, again 66
        // from its head.
        float head = word.isLeft ? 110 : 640, plate = word.isLeft ? 176 : 94;
        Node& letter = Put(page, {head, y + 56});
        PutHead(letter, guest->skin, {});
        Node& speech = PutSpeech(letter, GetText(word.word), {plate - head, -56}, 480,
                                 {.name = GetText(guest->guestName), .right = !word.isLeft});
        // The star and the number are already in show, so the letters start at .24, .36 and .48.
        show.push_back(Pop(letter, .12f * float(show.size())));
        return speech.size.y;
    }

    std::vector<TweenPtr> show;                         // what is still appearing
};

const WindowTemplate<CongratulateGainPraiseWindow> Template("CongratulateGainPraiseWindow");

}
