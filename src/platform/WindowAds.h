#pragma once

#include "engine/Component.h"

// The adverts that come with windows, where the remote configuration switches them on: a banner below some, and a
// full-screen advert after others. A VIP sees none.
class WindowAds final : public Component
{
public:
    void Woken() override;

private:
    void ShowOrHideBanner();

    bool hasBanner = false;
};
