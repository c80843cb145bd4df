#pragma once

#include <functional>

// A build that names a service first asks the player, once, whether the game may talk to it. Until then nothing is sent.
bool IsConsentDue();
void RememberConsent();

void ShowPrivacyPolicyWindow(std::function<void()> confirm);      // refusing quits the game
