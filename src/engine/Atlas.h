#pragma once

#include "engine/Freed.h"
#include "engine/Picture.h"

#include <SDL_render.h>

#include <array>
#include <cstdint>
#include <functional>
#include <memory>
#include <vector>

using Surface = std::unique_ptr<SDL_Surface, Freed<SDL_FreeSurface>>;        // pixels in SDL's own form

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

// Large textures that many pictures share, so that they can be drawn together. Pictures that are drawn together should
// lie on the same page, so each shelf has its own pages, or its part of one; only overflow goes elsewhere.
class Atlas
{
public:
    enum Shelf { Things, Ground, Letters };

    explicit Atlas(SDL_Renderer* renderer);
    ~Atlas();

    // From now on the picture shows these pixels. False when there is no room: then it keeps what it has.
    bool Add(Picture& picture, const Pixels& pixels, Shelf shelf = Things);
    void Replace(const Picture& picture, const Pixels& pixels);         // needs pixels of the same size
    void Remove(Picture& picture);
    std::function<void()> makeRoom;                     // called before a page is added

    // From now on pictures go to new pages. Those on the old pages stay until they are removed, and an old page is freed
    // with its last picture.
    void Renew();

    const std::vector<SDL_Texture*>& GetPages() const { return textures; }
    bool IsPlain() const { return isPlain; }            // can't blend premultiplied colours

    static constexpr int PageSize = 4096;
    static constexpr float LargestPicture = PageSize - 4;       // leaves room for its edges
    static constexpr int White = 0;                     // a page that is plain white, and tiny
    static constexpr Vec2 WhiteTexel{.5f, .5f};

private:
    // The skyline: how far down a page is full, for each stretch of its width. Removed pictures leave holes in the full part.
    struct Step { int x, width, y; };
    static constexpr int Column = 64;
    // Letters are kept, so they get a part of the first page, and leave the rest to pictures that come and go.
    struct Part
    {
        Shelf shelf;
        int page, top, bottom;
        std::vector<Step> skyline = {{0, PageSize, top}};
        std::array<std::vector<SDL_Rect>, PageSize / Column> taken = {};    // pictures that reach into each column
        bool hasHoles = false;
    };

    static bool Place(Part& part, SDL_Rect& place);     // finds x and y for the given size
    static bool PlaceOnTop(Part& part, SDL_Rect& place);
    static bool FindHole(const Part& part, SDL_Rect& place);
    int AddPage(int size = PageSize);                   // -1 when there is no room
    void AddFirstPage();
    void DropOldPages();                                // those without pictures
    void Upload(int page, SDL_Point corner, const Pixels& pixels);

    SDL_Renderer* renderer;
    bool isPlain = false;
    std::vector<Part> parts;
    std::vector<SDL_Texture*> textures;
    std::vector<int> pictures;                          // how many are on each page
};
