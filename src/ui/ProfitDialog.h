#pragma once

#include "core/PageHold.h"
#include "engine/Component.h"
#include "engine/Text.h"
#include "engine/Tween.h"

#include <functional>
#include <vector>

// What multiplies the payments of guests, one line for each factor, and the product. It grows out of the praise strip.
class ProfitDialog final : public Component
{
public:
    static inline ProfitDialog* instance = nullptr;     // the open one

    static void Open();

    ProfitDialog() { instance = this; }
    ~ProfitDialog() override { instance = nullptr; }

    void Woken() override;
    void Close();
    void PlayManagerProfitScaleAnim();                  // points at what the resort's manager brings

private:
    struct Line { Text* value; std::function<float()> factor; };

    void UpdateShow();

    Node *body = nullptr, *arrow = nullptr;             // the arrow shows when the praise has all three stars
    Text *praise = nullptr, *manager = nullptr, *total = nullptr;
    std::vector<Line> lines;
    TweenPtr opening;
    bool isClosing = false;
    PageHold hold;
};
