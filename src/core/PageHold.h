#pragma once

#include "engine/Component.h"

#include <string>

// Holds the main page for as long as it exists: no tutorial, button effect or window from the queue starts meanwhile, and
// what the camera has turned to stays in view.
class PageHold
{
public:
    PageHold() = default;                               // holds nothing
    explicit PageHold(const Node& occupier);
    PageHold(PageHold&& other) noexcept;
    PageHold& operator=(PageHold&& other) noexcept;
    ~PageHold() { Release(); }

    void Release();

private:
    std::string key;                                    // outlives the node
};

// Holds the page for as long as its node exists.
class PageHolder final : public Component
{
    void Woken() override { hold = PageHold(GetNode()); }
    PageHold hold;
};
