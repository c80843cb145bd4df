#pragma once

#include "engine/Freed.h"
#include "engine/Picture.h"

#include <SDL_render.h>

#include <array>
#include <cstdint>
#include <functional>
#include <memory>
#include <vector>

using Surface = std::unique_ptr<SDL_Surface, Freed<SDL_FreeSurface>>;        // pixels as the library has them

// Pixels with premultiplied colours.
struct Pixels
{
    int width = 0, height = 0;
    std::vector<uint32_t> data;                         // r, g, b, a in memory

    Pixels() = default;
    Pixels(int width, int height) : width(width), height(height), data(size_t(width) * height) {}
    uint32_t& At(int x, int y) { return data[size_t(y) * width + x]; }
    uint32_t At(int x, int y) const { return data[size_t(y) * width + x]; }
};

// Large textures that many pictures share, so that they can be drawn together. What is drawn together should lie
// together: each shelf has pages of its own, but for what is left over.
class Atlas
{
public:
    enum Shelf { Things, Ground, Letters };

    explicit Atlas(SDL_Renderer* renderer);
    ~Atlas();

    // From now on the picture shows these pixels. False when there is no room: then it keeps what it has.
    bool Add(Picture& picture, const Pixels& pixels, Shelf shelf = Things);
    void Replace(const Picture& picture, const Pixels& pixels);         // by others of the same size
    void Remove(Picture& picture);
    std::function<void()> makeRoom;                     // asked before there is another page

    // From here on pictures come to new pages. Those on the old ones stay until they are removed, and each page goes with
    // its last picture.
    void Renew();

    const std::vector<SDL_Texture*>& GetPages() const { return textures; }

    static constexpr int PageSize = 4096;
    static constexpr float LargestPicture = PageSize - 4;       // with its edges
    static constexpr int White = 0;                     // a page that is plain white, and tiny
    static constexpr Vec2 WhiteTexel{.5f, .5f};

private:
    // The skyline of what is packed: for each stretch, how far down it is full. Below it, removed pictures leave holes.
    struct Step { int x, width, y; };
    static constexpr int Column = 64;
    // Letters stay for ever, so they keep to a part of the first page, and leave the rest to what comes and goes.
    struct Part
    {
        Shelf shelf;
        int page, top, bottom;
        std::vector<Step> skyline = {{0, PageSize, top}};
        std::array<std::vector<SDL_Rect>, PageSize / Column> taken = {};    // what reaches into each column
        bool hasHoles = false;
    };

    static bool Place(Part& part, SDL_Rect& place);     // finds a corner for its size
    static bool PlaceOnTop(Part& part, SDL_Rect& place);
    static bool FindHole(const Part& part, SDL_Rect& place);
    int AddPage(int size = PageSize);                   // -1 when there is no room
    void AddFirstPage();
    void DropOldPages();                                // those without pictures
    void Upload(int page, SDL_Point corner, const Pixels& pixels);

    SDL_Renderer* renderer;
    bool isPlain = false;                               // can't blend premultiplied colours
    std::vector<Part> parts;
    std::vector<SDL_Texture*> textures;
    std::vector<int> pictures;                          // how many are on each page
};
