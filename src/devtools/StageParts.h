#pragma once

#include "ui/Parts.h"

#include <functional>
#include <string>

// The pieces of the stage. Its sample texts stand beside their use.

// One of three texts, by the language that the stage was started in.
std::string Say(const char* english, const char* simplified, const char* traditional);

using TopBar = TopBarParts;
TopBar AddStageMainPage(Node& canvas, const std::function<void(const std::string&)>& open);
TopBar AddStageTopBar(Node& page);                      // with what the player has
void AddStagePark(Node& root);

// Over the park: a tap sends what is in them to the bar, which counts up.
void AddStageBubbles(Node& root, Node& canvas, const TopBar& bar);

// What the player has of "coin", "exp" or "diamond".
double& StageAmount(const std::string& icon);
std::string WriteAmount(double amount);

void OpenStageWindow(Node& canvas, const std::string& name);

// A tap on the button buys: the entry flashes and has a tick instead.
void LetBuy(Node& entry, Button& button);

// A window is a function that fills its node. What it answers grows open and shrinks away; without a closing button
// every button closes it.
struct StageWindow { Node& body; Button* close = nullptr; };

StageWindow MakeDevice(Node& window);
StageWindow MakeBuilding(Node& window);
StageWindow MakeUpgrade(Node& window);
StageWindow MakeAreas(Node& window);
StageWindow MakeRating(Node& window);

StageWindow MakeOffline(Node& window);
StageWindow MakeBonus(Node& window);
StageWindow MakeWish(Node& window);
StageWindow MakeCelebrate(Node& window);

StageWindow MakeShop(Node& window);
StageWindow MakeBidding(Node& window);
StageWindow MakeBook(Node& window);
StageWindow MakeSettings(Node& window);

StageWindow MakeOrders(Node& window);
StageWindow MakeHunt(Node& window);

StageWindow MakeParts(Node& window);                    // all parts with their states
