#pragma once

#include "engine/Button.h"
#include "engine/Routine.h"
#include "engine/Text.h"

#include <memory>

class CountDownTimer;

// The present main task on the main page: what to do and how far it has got, with an arrow as soon as the player can
// pay for it, or a tick when its reward waits. While the player is new, a finger points at it after some quiet seconds.
class MainTaskButton final : public Component
{
public:
    static inline MainTaskButton* instance = nullptr;

    explicit MainTaskButton(Node& area);                // the bottom of the main page
    ~MainTaskButton() override { instance = nullptr; }

    void Started() override;

    void UpdateShow();
    void ShowBtn();                                     // once the first tutorials are over, while a task is left

    Button& GetBtnForTutorial() const;
    // The tutorial shows the picture of the task large in the park, then it flies into the button.
    void SetFlyTaskImgToCenter(Vec2 world);
    Routine SetFlyTaskToTargetPos();

private:
    void ShowReach();
    void StartCountDownToShowFinger();
    void StopFinger();

    Node &place, &body, &picture;
    Text &taskDesc, &taskProgress;
    Node &complete, &finger, &payable;
    Vec2 oldPos, bodyPos;
    std::shared_ptr<CountDownTimer> timer;
    bool isIntroduced = false;
};
