#pragma once

#include "engine/Button.h"
#include "engine/Tween.h"
#include "kit/Caption.h"

#include <functional>
#include <string>
#include <vector>

// The small parts that windows and the main page are made of, put at a point of their parent (see Place.h). The
// functions return what code changes later. `picture` and `icon` take whatever PutPicture takes.

// ---- buttons

// What a button looks like. Its tones: green to do or buy, yellow to claim, blue to go and look, violet for VIP, red to
// give up, pale for "not now", grey for what isn't possible, white for a price that can't be paid: it shakes when
// tapped. Without a tone there is no plate.
struct ButtonLook
{
    std::string text, tone = "green", icon = "";
    std::string count = "", sticker = "";               // on its corner
    bool breathes = false;
};

enum class OfferState { Advert, Card, Vip, Free };
ButtonLook OfferLook(const std::string& text, OfferState state = OfferState::Advert, int cards = 0,
                     const std::string& sticker = "");
ButtonLook Price(const std::string& price, const std::string& lacks = "");      // `lacks`: "coin", "exp", "diamond" or nothing
ButtonLook Done();                                      // only a tick

Button& PutButton(Node& parent, const ButtonLook& look, Vec2 at, float width, float height = 88);
void SetLook(Button& button, const ButtonLook& look);

// A round button of the main page; `text` is a countdown or count on its lower edge.
struct RoundOptions { std::string plate = "round", text = ""; bool point = false; float scale = 1, icon = 58; };
Button& PutRound(Node& parent, const std::string& icon, Vec2 at, const RoundOptions& options = {});

Button& PutSwitch(Node& parent, Vec2 at, bool on, std::function<void(bool)> changed);
struct Stepper { Text& value; Button &back, &next; };
Stepper PutStepper(Node& parent, const std::string& value, Vec2 at, float width = 360);

// ---- bars

class Bar final : public Component
{
public:
    Bar(Image& fill, Text& text) : fill(fill), text(text) {}
    void Set(float amount, const std::string& newText = "");       // the fill glides there; once full, the bar swells
    void Fill(float amount, float seconds);             // evenly: for time that passes
    Text& GetText() { return text; }

private:
    Image& fill;
    Text& text;
};

// Only the bar, empty at first, for code that adds its own words and movements. Returns the fill.
Image& PutGauge(Node& parent, Vec2 leftMiddle, Vec2 size, const std::string& tone = "green");

struct BarOptions { std::string text = "", tone = "green"; float height = 34; };
Bar& PutBar(Node& parent, Vec2 leftMiddle, float width, float amount, const BarOptions& options = {});

// A bar with marks along it, named "step0" and so on: reached ones yellow, the present one larger, the others grey.
struct Mark { std::string text, icon = "", below = ""; };
struct StepsOptions
{
    int present;
    bool callsNext = false;                             // the next one is yellow, too, and the larger one: it is for sale
    TextStyle below = OnColour(20);
};
Node& PutSteps(Node& parent, Vec2 leftMiddle, float width, const std::vector<Mark>& marks, const StepsOptions& options);
TweenPtr RunToStep(Node& steps, int step, float seconds);               // moves only the fill; the caller then puts new marks

// ---- plates with something on them

struct PillOptions { std::string icon = ""; float size = 20; Align align = Align::Centre; float least = 0; };
Caption& PutPill(Node& parent, const std::string& text, Vec2 at, const PillOptions& options = {});     // dark
Caption& PutLabel(Node& parent, const std::string& text, Vec2 at);      // cream, for coloured text
Caption& PutCount(Node& parent, const std::string& text, Vec2 at, const std::string& tone = "red");
Caption& PutAmount(Node& parent, const std::string& value, Vec2 at, const std::string& icon = "coin", float size = 60);
Node& PutSticker(Node& parent, const std::string& text, Vec2 at, float scale = 1);
Node& PutRedPoint(Node& parent, Vec2 at);
void PutStars(Node& parent, int count, int of, Vec2 at, float scale = .62f);

struct TileOptions { std::string picture, text, tone = "gold"; };
Node& PutTile(Node& parent, const TileOptions& options, Vec2 at, Vec2 size = {132, 140});

// ---- people and their words

struct SpeechOptions { std::string name = ""; float size = 24; bool right = false; };       // the speaker stands on the right
Node& PutSpeech(Node& parent, const std::string& text, Vec2 corner, float width, const SpeechOptions& options = {});
Node& PutWords(Node& parent, const std::string& text, Vec2 at, float width = 640, bool mascot = true); // for tutorials
Node& PutFinger(Node& parent, Vec2 at, float scale = 1);        // it taps with its tip on the point
struct Bubble { Node& node; Image& fill; };                     // over the park; fills from below
Bubble PutBubble(Node& parent, const std::string& icon, Vec2 at, float scale = .9f);

// ---- over everything

struct TopBarParts { Node& node; Text &coins, &exp, &diamonds; Button &addCoins, &addDiamonds; };
TopBarParts AddTopBar(Node& page);

Button& AddVipStrip(Node& frame, const std::string& text, const std::string& action);   // below a window's frame
Node& ShowToast(Node& canvas, const std::string& text, float seconds = 1);
