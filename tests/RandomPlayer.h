#pragma once

#include "Game.h"

#include <functional>
#include <random>
#include <string>
#include <vector>

class Touchable;

// Plays like a child with a phone: taps buttons and things in the park, several at once, or whatever has just appeared;
// drags, pinches and types; turns the phone, and is called away with a finger on it. Notes what it does, and after each step
// what is wrong with the game.
class RandomPlayer
{
public:
    // The game must be in its park; `pass` lets frames go by.
    RandomPlayer(App& app, unsigned seed, std::function<void(double seconds)> pass);

    void DoSomething();
    void GetBackToThePark();                            // closes and answers what is open, as anybody could

    static std::vector<double> CountPurse();            // coins, diamonds, experience

    std::vector<std::string> done, faults;

private:
    struct Target { Vec2 at; std::string name; };

    Target FindTarget(bool noVeils = false);
    Target FindNewest();
    Vec2 Anywhere();
    void Tap(Vec2 at);
    void TapTwo();
    void Pounce();
    void TurnPhone();
    void Drag(Vec2 from, Vec2 to);
    void Pinch();
    void Type();

    void CheckPurse();
    void CheckWindows();
    void CheckTopBar();
    void CheckCamera();

    int Draw(int count) { return std::uniform_int_distribution(0, count - 1)(random); }
    float Draw(float min, float max) { return std::uniform_real_distribution(min, max)(random); }
    void Note(const std::string& what);
    void Press(int finger, Vec2 at) { app.input.Press(finger, app.camera.CanvasToPixels(at)); }
    void Move(int finger, Vec2 at) { app.input.Move(finger, app.camera.CanvasToPixels(at)); }
    void Release(int finger, Vec2 at) { app.input.Release(finger, app.camera.CanvasToPixels(at)); }

    App& app;
    std::mt19937 random;
    std::function<void(double)> pass;
    std::vector<double> purse;                          // as last seen
};
