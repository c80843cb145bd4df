#pragma once

class Node;

// For those who work on the game: a note on the main page says what occupies the page, how many guests there are and when
// the next advert may come. A tap on the note opens the panel, whose tools are one table.
void AddDebugButton(Node& canvas);

void ShowPlatformWindow();                              // to try the publisher's platform, and what the game does with it
