#pragma once

#include "engine/Component.h"
#include "walkers/ParkMap.h"

#include <string>
#include <string_view>
#include <vector>

class Figure;
class Sprite;
class Text;
struct PartLook;

// A building, a device or a piece of scenery as it stands in the park, made of the parts that PartLook lists. Buildings
// and devices have several looks: 0 is the locked one, 1 the first. All looks use the same parts, so callers may keep
// and move them.
class ParkObject final : public Component
{
public:
    explicit ParkObject(const MapThing& thing) : thing(thing), look(thing.look) { all.push_back(this); }
    ~ParkObject() override { std::erase(all, this); }

    static const std::vector<ParkObject*>& GetAll() { return all; }     // the oldest first

    void Woken() override;

    void SetLook(int look, int level = 1);              // several levels share a look
    void ChangeLook(int look, int level);               // in view of the player: drops in, or turns into the new look
    int GetLook() const { return look; }
    static int LookOf(std::string_view picture);        // from a picture's name in the tables: 2 for "table_2", 0 for "null"

    void SetOpen(bool isOpen);                          // for a gate or door
    void SetSign(const std::string& text);
    void SetFigureOnTop(const std::string& drawing);    // on a pedestal; empty: shows that something can stand there
    void SetSeason(const std::string& season);          // uses the drawings that end in its name, such as "lamp_winter"

    const MapThing& GetThing() const { return thing; }
    const std::vector<Figure*>& GetFigures() const { return figures; }

private:
    struct Part
    {
        const PartLook* look;
        Node* node;
        Sprite* image = nullptr;                        // a part has an image, a figure or neither
        Figure* figure = nullptr;
        std::string skin = {};
    };

    void AddPart(const PartLook& look);
    void Show();
    void Dress(Part& part) const;
    bool IsShown(const PartLook& part) const;
    std::string FindDrawing(std::string name) const;

    static inline std::vector<ParkObject*> all;

    MapThing thing;
    int look, level = 1;
    bool isOpen = false;
    std::string season, figureOnTop, signText;
    std::vector<Part> parts;
    std::vector<Figure*> figures;                       // staff, or the object itself if it is a figure
    Text* sign = nullptr;
};
