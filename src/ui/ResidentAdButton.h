#pragma once

#include "engine/Button.h"
#include "engine/Text.h"
#include "kit/Caption.h"

// The income boost on the main page: its factor, and how long it still runs; without a boost, what one offers, with a
// nudge now and then. Its manager decides when it shows.
class ResidentAdButton final : public Component
{
public:
    static inline ResidentAdButton* instance = nullptr;

    explicit ResidentAdButton(Node& area);
    ~ResidentAdButton() override { instance = nullptr; }

    void Init();                                        // shows it
    void Hide() { node.SetOn(false); }

private:
    void UpdateShow();

    Node &node, &light;
    Text& multiple;
    Caption& restTime;
    Node& redPoint;                                     // for the first boost, which is free
};
