#pragma once

#include "engine/Enum.h"

// Seasons are called as their themes; ThemeSystem tells of them all.
NAMED_ENUM(RuleType, SnowSculpture, Guest, Christmas, ThemeSystem, WinterOlympics);

class Button;
class Node;
struct Vec2;

// Explains a feature in a few pictures.
void ShowRules(RuleType topic);
Button& PutHelp(Node& parent, Vec2 at);                 // a round one with a question mark
void AddHelp(Node& column, RuleType topic);             // the button for it, in the corner of a window
