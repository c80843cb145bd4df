#pragma once

// A new kind of guest introduces itself: the first tap makes it speak, the second one lets it in.
void ShowUnlockNewGuest(int guestId);
