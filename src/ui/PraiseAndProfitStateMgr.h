#pragma once

#include "engine/Button.h"
#include "engine/Routine.h"

#include <deque>

class Image;
class Text;

// The strip of the main page that shows the resort's praise: a bar in three thirds, one for each star, with what guests
// pay at that star. A tap on it explains the profit.
//
// A fall shows at once. A rise shows when the star that announces it has flown to the strip: code that raises the
// praise calls ShowPraiseValueRiseEffect.
class PraiseAndProfitStateMgr final : public Component
{
public:
    static inline PraiseAndProfitStateMgr* instance = nullptr;

    explicit PraiseAndProfitStateMgr(Node& area);       // the top of the main page
    ~PraiseAndProfitStateMgr() override;

    // Announces the rise that just happened: the star flies from a point of the canvas or, with `isShowWindow`, from a
    // window of congratulations after it has closed.
    Routine ShowPraiseValueRiseEffect(bool isShowWindow, Vec2 start = {});

    void OpenProfitDialog();                            // first shows the rises that are still to come
    Button& GetButton() const { return openProfitDialogButton; }

    static float TransformPraiseToContinuous(float praise);     // how full the bar is: its thirds are equally long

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

    float shown = 0;                                    // praise that the strip shows, or is changing to
    std::deque<float> coming;                           // rises whose stars are still flying
    Routine change;
    TweenPtr filling;
    TweenPtr maxLevelEffect;
};
