#pragma once

#include "engine/Button.h"
#include "engine/Routine.h"

#include <deque>
#include <optional>

class Image;
class Text;

// The strip of the main page that shows the resort's praise: a bar in three thirds, one for each star, with what guests
// pay at that star. A tap on it explains the profit.
//
// Falls show at once. A rise shows when the star that announces it has flown to the strip: whoever raises the praise
// calls ShowPraiseValueRiseEffect. A fall in between waits until a new star has been shown.
class PraiseAndProfitStateMgr final : public Component
{
public:
    static inline PraiseAndProfitStateMgr* instance = nullptr;

    explicit PraiseAndProfitStateMgr(Node& area);       // the top of the main page
    ~PraiseAndProfitStateMgr() override;

    // For the rise that just happened: the star flies from a point of the canvas, if wanted after a window of
    // congratulations.
    Routine ShowPraiseValueRiseEffect(bool isShowWindow, Vec2 start = {});

    void OpenProfitDialog();                            // with all rises shown
    Button& GetButton() const { return openProfitDialogButton; }

    static float TransformPraiseToContinuous(float praise);     // how full the bar is: the thirds are alike

private:
    struct TransitionQueueData { float lastPraiseValue, nowPraiseValue; int lastStarNum, nowStarNum; };

    void UpdatePraiseValue(float lastPraiseValue, float nowPraiseValue);
    void GetQueueDataPlayEffect();
    Routine ChangePraiseBarValue(TransitionQueueData change);
    void ShowPresent();
    void ShowStage(int star, bool isAnimated);
    void SetMaxLevelEffect(bool isOn);

    Node& strip;
    Button& openProfitDialogButton;
    Image& progressBarImage;
    Node &proEffect, &starImage, &starWhite;            // a glow over the bar, the star and its flash
    Text& stateText;

    TransitionQueueData shown{};
    int lastStarNum_real = 0, nowStarNum_real = 0;      // as they are, whatever is shown
    int isUpState = 0;                                  // rises not yet shown to their end
    std::deque<TransitionQueueData> effectQueue;
    std::optional<TransitionQueueData> endDownStarData; // a fall that waits
    Routine tw;
    TweenPtr maxLevelEffect;
};
