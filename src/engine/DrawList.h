#pragma once

#include "engine/Picture.h"

#include <SDL_render.h>

#include <array>
#include <vector>

// All that is visible in one frame, as textured quads. They are gathered in the order of the tree, sorted once, and go
// to the graphics card in a few large batches.
class DrawList
{
public:
    // `view` maps the world to pixels, y down.
    void Begin(const Transform& view, Vec2 pixels);

    // Where to sort the quads that follow; in the same place, those of later calls are in front.
    void SetPlace(int layer, int order);
    void SetClip(const Box* pixels);                    // none: the whole screen
    void SetShining(bool on) { shining = on; }          // the quads that follow add light, until the next SetPlace

    const Transform& GetView() const { return view; }
    bool IsInView(const Box& world) const { return inView.Touches(world); }
    bool IsInView(const Transform& world, const Box& local) const { return IsInView(world * local); }

    // Draws a picture; `place` maps its drawing coordinates to the world.
    void Add(const Picture& picture, const Transform& place, const Colour& colour);

    // A piece of a picture, `from` 0..1 of its area, stretched over `to`.
    void AddPiece(const Picture& picture, const Box& from, const Box& to, const Transform& place, const Colour& colour);

    // Four corners in the world, in order around the quad, each with its own colour and point on the page.
    struct Corner { Vec2 at, texel; Colour colour; };
    void AddQuad(int page, const std::array<Corner, 4>& corners);

    // Stretches a picture over a rectangle; its borders keep their size.
    void AddStretched(const Picture& picture, const Box& rectangle, const Transform& place, const Colour& colour);

    void Sort();
    // Plain renderers, without a graphics card, can neither blend premultiplied colours nor draw large quads.
    void Render(SDL_Renderer* renderer, const std::vector<SDL_Texture*>& pages, bool isPlain) const;

    const std::vector<SDL_Vertex>& GetVertices() const { return sorted; }      // four per quad, back to front
    size_t CountQuads() const { return used / 4; }

private:
    struct Run                                          // quads that were added together
    {
        uint64_t key;
        uint32_t first, count;
        int16_t page, clip;
    };
    struct Batch { uint32_t first, count; int16_t page, clip; };

    SDL_Vertex* Reserve(int page);
    SDL_Color Premultiplied(const Colour& colour) const;

    Transform view;
    Box inView;
    Vec2 pixels;
    uint64_t place = 0, sequence = 0;
    int16_t clip = -1;
    bool fresh = true;                                  // the next quad begins a run
    bool shining = false;

    std::vector<SDL_Vertex> vertices, sorted;           // `vertices` never shrinks: `used` says how many count
    size_t used = 0;
    std::vector<Run> runs;
    std::vector<Batch> batches;
    std::vector<Box> clips;
    mutable std::vector<int> indices;
};
