#pragma once

#include <functional>

// Who starts a build that names a service is asked first whether the game may talk to it, once. Until then nothing is
// sent.
bool IsConsentDue();
void RememberConsent();

void ShowPrivacyPolicyWindow(std::function<void()> confirm);      // to refuse is to leave
