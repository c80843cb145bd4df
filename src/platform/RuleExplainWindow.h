#pragma once

#include "engine/Enum.h"

NAMED_ENUM(RuleType, SnowSculpture, Guest, Christmas, ThemeSystem);

class Node;

// Explains a feature in a few pictures.
void ShowRules(RuleType topic);
void AddHelp(Node& column, RuleType topic);             // the button for it, in the corner of a window

