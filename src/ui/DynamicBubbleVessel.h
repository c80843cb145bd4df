#pragma once

#include "engine/Button.h"
#include "engine/Enum.h"
#include "engine/Image.h"
#include "engine/Node.h"
#include "kit/Caption.h"

#include <array>
#include <memory>

NAMED_ENUM(DynamicBubbleType, PublicityBubble, AirplaneBubble, AirplaneButton, ExclamationMarks, None);

// A button that slides out of the left edge while it is needed. Its plate fills from below.
struct BubbleButton
{
    BubbleButton(Node& area, const char* icon, const char* tone);

    // Collected things: the plate fills, and once it is full the button pulses and says so.
    void SetProAndNeedNum(int proNum, int needNum);
    static constexpr float FillTime = .5f;
    bool IsFull() const { return isFull; }

    void SetProgress(float amount) { water.amount = amount; }
    void SetText(const std::string& text);              // white on dark, for times; an empty text hides it
    Vec2 GetOutPlace() const;                           // in the world: where it stands when it is out

    Node &place, &body;
    Button& btn;

private:
    Image& water;
    Caption &count, &time;
    bool isFull = false;
};

// The column of these buttons. One that is shown takes the first free slot and keeps it until it is no longer in use,
// whatever comes and goes around it.
class DynamicBubbleVessel final : public Component
{
public:
    static inline DynamicBubbleVessel* instance = nullptr;

    explicit DynamicBubbleVessel(Node& area);           // the middle of the main page
    ~DynamicBubbleVessel() override { instance = nullptr; }

    BubbleButton& Get(DynamicBubbleType type) { return *buttons[size_t(type)]; }

    // With isHide it goes back by itself after HideTime, unless it was shown again meanwhile.
    void SetBubbleOutView(DynamicBubbleType type, bool isAnimation, bool isHide);
    void ManuallyHideBubbleByType(DynamicBubbleType type, bool isAnimation);
    bool IsView(DynamicBubbleType type) const { return eventCount[size_t(type)] > 0; }

    static constexpr float HideTime = 2;
    static constexpr float FirstY = 457, SlotHeight = 132;         // four of them end above the task, even on a short screen

private:
    static constexpr size_t Kinds = 4;

    void TakeSlot(DynamicBubbleType type);
    void GoBack(DynamicBubbleType type, bool isAnimation);
    void TryClearPlaceOccupy(DynamicBubbleType type);

    std::array<std::unique_ptr<BubbleButton>, Kinds> buttons;
    std::array<DynamicBubbleType, Kinds> bubblePlaces;
    std::array<int, Kinds> eventCount{};
    std::array<int, Kinds> turns{};                     // counts hidings by hand: each calls off the timed ones before it
};
