#pragma once

#include "engine/Button.h"
#include "engine/Routine.h"

#include <deque>

class Image;
class Text;

// The strip of the main page that shows the resort's praise: a bar in three thirds, one for each star, with what guests
// pay at that star. A tap on it explains the profit.
//
// Falls show at once. A rise shows when the star that announces it has flown to the strip: whoever raises the praise
// calls ShowPraiseValueRiseEffect.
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
    float GetLandedPraise() const;
    void ReceiveStar();
    Routine ShowChange();
    void ShowPresent();
    void ShowStage(bool isAnimated);
    void SetMaxLevelEffect(bool isOn);
    TweenPtr FillBar(float amount);

    Node& strip;
    Button& openProfitDialogButton;
    Image &progressBarImage, &proEffect;                // the bar, and a glow over it
    Node &starImage, &starWhite;                        // the star and its flash
    Text& stateText;

    float shown = 0;                                    // praise that the strip has, or is changing to
    std::deque<float> coming;                           // rises whose stars are still flying
    Routine change;
    TweenPtr filling;
    TweenPtr maxLevelEffect;
};
