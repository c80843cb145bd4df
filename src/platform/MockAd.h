#pragma once

#include <functional>

// A page of our own that stands in for an advert: three seconds, then it is gone and `complete` runs.
void ShowMockAd(std::function<void()> complete);
