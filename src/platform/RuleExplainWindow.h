#pragma once

#include "engine/Enum.h"

// Seasons have the names of their themes; ThemeSystem explains them all.
NAMED_ENUM(RuleType, SnowSculpture, Guest, Christmas, ThemeSystem, WinterOlympics);

class Button;
class Node;
struct Vec2;

// Explains a feature in a few pictures.
void ShowRules(RuleType topic);
Button& PutHelp(Node& parent, Vec2 at);                 // a round button with a question mark
void AddHelp(Node& column, RuleType topic);             // puts such a button into the corner of a window
