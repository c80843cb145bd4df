#pragma once

#include "engine/Button.h"
#include "ui/Place.h"

#include <functional>
#include <string>

// The small parts of which windows and the main page consist, put at a point of their parent (see Place.h). What code
// changes later is what they answer; texts inside are found with GetBelow<Text>().

Button& PutButton(Node& parent, const std::string& text, const std::string& tone, Vec2 at, float width,
                  const std::string& icon = "", float height = 88, float size = 28);
Button& PutLack(Node& parent, const std::string& icon, const std::string& text, Vec2 at, float width = 164);

enum class OfferState { Advert, Card, Vip };
Button& PutOffer(Node& parent, const std::string& text, OfferState state, Vec2 at, float width, int cards = 0, const std::string& tag = "");

Image& PutBar(Node& parent, Vec2 leftMiddle, float width, float amount, const std::string& tone = "green", const std::string& text = "", float height = 34);
Node& PutPill(Node& parent, const std::string& text, Vec2 at, const std::string& icon = "", float size = 20);
Node& PutLabel(Node& parent, const std::string& text, Vec2 at);
void PutStars(Node& parent, int count, int of, Vec2 at, float scale = .62f);
Node& PutRedPoint(Node& parent, Vec2 at);
Node& PutCount(Node& parent, const std::string& text, Vec2 at, const std::string& tone = "red");
Node& PutSticker(Node& parent, const std::string& text, Vec2 at, float size = 26);
Node& PutAmount(Node& parent, const std::string& value, Vec2 at, const std::string& icon = "coin", float size = 60);
Node& PutTile(Node& parent, const std::string& icon, const std::string& text, Vec2 at, const std::string& tone = "gold", Vec2 size = {132, 140});
Node& PutHead(Node& parent, const std::string& skin, Vec2 at, float size = 84, const std::string& plate = "well");
Node& PutSpeech(Node& parent, const std::string& text, Vec2 corner, float width, const std::string& name = "", float size = 24);
Button& PutSwitch(Node& parent, Vec2 at, bool on, std::function<void(bool)> changed);
struct Stepper { Text& value; Button &back, &next; };
Stepper PutStepper(Node& parent, const std::string& value, Vec2 at, float width = 360);
Node& PutBubble(Node& parent, const std::string& icon, Vec2 at, float scale = 1);
Node& PutFinger(Node& parent, Vec2 at, float scale = 1);

// Round button of the main page; a countdown or count on its lower edge.
struct RoundOptions { std::string plate = "round", text = ""; bool point = false; float scale = 1, icon = 58; };
Button& PutRound(Node& parent, const std::string& icon, Vec2 at, const RoundOptions& options = {});

// A button that is still to be put somewhere: in a block, side by side with others, or on a row.
using Maker = std::function<Button&(Node& parent, Vec2 at, float width)>;
Maker MakeButton(const std::string& text, const std::string& tone, const std::string& icon = "", float height = 88, float size = 28);

// ---- over everything

Node& AddVipStrip(Node& parent, const std::string& text, const std::string& action, Vec2 corner, float width);
Node& ShowToast(Node& canvas, const std::string& text);          // for a second
Node& PutWords(Node& parent, const std::string& text, Vec2 at, float width = 640);      // the mascot explains
