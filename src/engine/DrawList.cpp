/*
 * Gathers the textured quads of a frame and hands them to SDL in few draw calls. Begin comes
 * first; the Add methods then turn their input into pixel positions and write four vertices per
 * quad into the space Reserve gives them. Reserve groups quads into runs that share place, clip
 * and page. Sort orders the runs by key, copies their vertices into `sorted` and joins neighbours
 * into batches. Render reads only those results, so it has to follow Sort.
 */
#include "engine/DrawList.h"

#include <algorithm>
#include <cmath>

namespace {

SDL_Vertex Between(const SDL_Vertex& a, const SDL_Vertex& b, float part)
{
    auto mix = [part](auto from, auto to) { return decltype(from)(std::lerp(float(from), float(to), part)); };
    return {{mix(a.position.x, b.position.x), mix(a.position.y, b.position.y)},
            {mix(a.color.r, b.color.r), mix(a.color.g, b.color.g), mix(a.color.b, b.color.b), mix(a.color.a, b.color.a)},
            {mix(a.tex_coord.x, b.tex_coord.x), mix(a.tex_coord.y, b.tex_coord.y)}};
}

// A colour that isn't premultiplied. Light, which plain blending can't add, becomes a veil.
SDL_Color Plain(SDL_Color c)
{
    // For example, (128, 64, 0, 128) becomes (255, 127, 0, 128). Light such as (100, 50, 0, 0)
    // takes its brightest channel as alpha and becomes (255, 127, 0, 100).
    int a = c.a > 0 ? c.a : std::max({c.r, c.g, c.b});
    auto divide = [a](int part) { return Uint8(std::min(255, part * 255 / std::max(1, a))); };
    return {divide(c.r), divide(c.g), divide(c.b), Uint8(a)};
}

// SDL2's plain renderer miscounts in large quads: they are missing, or end the game.
void AddPieces(const SDL_Vertex* quad, std::vector<SDL_Vertex>& pieces)
{
    constexpr float Largest = 256;                      // pixels
    auto count = [quad](int from, int to) {
        SDL_FPoint a = quad[from].position, b = quad[to].position;
        return std::max(1, int(std::ceil(std::hypot(b.x - a.x, b.y - a.y) / Largest)));
    };
    // The longer of two opposite edges decides, so no piece of a skewed quad gets too large: 600
    // by 100 pixels gives 3 columns and 1 row.
    int columns = std::max(count(0, 1), count(3, 2)), rows = std::max(count(0, 3), count(1, 2));
    bool isUpright = quad[0].position.y == quad[1].position.y && quad[0].position.x == quad[3].position.x;
    // Neighbouring pieces compute a shared corner from the same fractions, so they meet exactly,
    // even after rounding down.
    auto corner = [&](int column, int row) {
        float x = float(column) / float(columns), y = float(row) / float(rows);
        SDL_Vertex found = Between(Between(quad[0], quad[1], x), Between(quad[3], quad[2], x), y);
        found.color = Plain(found.color);
        if (isUpright)                                  // SDL2 cuts off fractions there, which would leave gaps
            found.position = {std::floor(found.position.x), std::floor(found.position.y)};
        return found;
    };
    for (int row = 0; row < rows; row++)
        for (int column = 0; column < columns; column++)
            pieces.insert(pieces.end(), {corner(column, row), corner(column + 1, row),
                                         corner(column + 1, row + 1), corner(column, row + 1)});
}

}

void DrawList::Begin(const Transform& newView, Vec2 newPixels)
{
    view = newView;
    pixels = newPixels;
    // The screen's rectangle taken back into the world, where IsInView compares it with the boxes
    // of things to draw.
    inView = view.Inverse() * Box{{0, 0}, pixels};
    // The vertices stay allocated from frame to frame; only the count starts again.
    used = 0;
    runs.clear();
    clips.clear();
    sequence = 0;
    clip = -1;
    SetPlace(0, 0);
}

void DrawList::SetPlace(int layer, int order)
{
    // The key holds the layer in the top 8 bits, the order in the next 32 and leaves the low 24
    // for the sequence. Flipping the sign bit makes negative orders sort first as unsigned
    // numbers: -1 becomes 0x7fffffff and 0 becomes 0x80000000.
    place = uint64_t(layer) << 56 | uint64_t(uint32_t(order) ^ 0x80000000u) << 24;
    fresh = true;
    shining = false;
}

void DrawList::SetClip(const Box* box)
{
    // Clips are kept by index, with -1 for none. The box is copied, in pixels and untouched by the
    // view, and it stays in force across SetPlace until the next SetClip or Begin.
    clip = -1;
    fresh = true;
    if (!box)
        return;
    clip = int16_t(clips.size());
    clips.push_back(*box);
}

// Pages hold premultiplied colours, so a colour with alpha 0 adds its light.
SDL_Color DrawList::Premultiplied(const Colour& c) const
{
    if (c == Colour() && !shining)                      // true for nearly everything
        return {255, 255, 255, 255};
    // Half-transparent white becomes 128 in all four channels. When shining, the colour is still
    // scaled by alpha, but the alpha written is 0.
    float a = std::clamp(c.a, 0.f, 1.f) * 255;
    return {Uint8(c.r * a + .5f), Uint8(c.g * a + .5f), Uint8(c.b * a + .5f), shining ? Uint8(0) : Uint8(a + .5f)};
}

SDL_Vertex* DrawList::Reserve(int page)
{
    // After Begin there are no runs yet; `fresh` is then true and keeps back() from being called
    // on an empty list.
    if (fresh || runs.back().page != page) {
        runs.push_back({place | sequence++, uint32_t(used), 0, int16_t(page), clip});
        fresh = false;
    }
    runs.back().count += 4;
    used += 4;
    // Growing may move the vertices, so the returned pointer holds only until the next Reserve.
    // Runs store indices for the same reason.
    if (used > vertices.size())
        vertices.resize(std::max<size_t>(4096, used * 2));
    return vertices.data() + used - 4;
}

void DrawList::Add(const Picture& picture, const Transform& at, const Colour& colour)
{
    if (picture.page < 0 || colour.a <= 0)
        return;
    SDL_Vertex* corner = Reserve(picture.page);
    SDL_Color tint = Premultiplied(colour);
    Transform t = view * at;
    const Box& a = picture.area;
    const Box& uv = picture.texels;
    // One corner is transformed in full; the other three follow by adding the two transformed
    // edges, which leave out the translation.
    Vec2 origin = t * a.min, right{t.a * (a.max.x - a.min.x), t.b * (a.max.x - a.min.x)};
    Vec2 down{t.c * (a.max.y - a.min.y), t.d * (a.max.y - a.min.y)};
    corner[0] = {{origin.x, origin.y}, tint, {uv.min.x, uv.min.y}};
    corner[1] = {{origin.x + right.x, origin.y + right.y}, tint, {uv.max.x, uv.min.y}};
    corner[2] = {{origin.x + right.x + down.x, origin.y + right.y + down.y}, tint, {uv.max.x, uv.max.y}};
    corner[3] = {{origin.x + down.x, origin.y + down.y}, tint, {uv.min.x, uv.max.y}};
}

void DrawList::AddPiece(const Picture& picture, const Box& from, const Box& to, const Transform& at, const Colour& colour)
{
    if (picture.page < 0 || colour.a <= 0)
        return;
    SDL_Vertex* corner = Reserve(picture.page);
    SDL_Color tint = Premultiplied(colour);
    Transform t = view * at;
    Vec2 size = picture.texels.Size();
    // `u` and `v` are the two opposite corners of the piece on the page, found by scaling its 0..1
    // range to the picture's texels.
    Vec2 u = picture.texels.min + size * from.min, v = picture.texels.min + size * from.max;
    Vec2 p[4] = {t * to.min, t * Vec2{to.max.x, to.min.y}, t * to.max, t * Vec2{to.min.x, to.max.y}};
    corner[0] = {{p[0].x, p[0].y}, tint, {u.x, u.y}};
    corner[1] = {{p[1].x, p[1].y}, tint, {v.x, u.y}};
    corner[2] = {{p[2].x, p[2].y}, tint, {v.x, v.y}};
    corner[3] = {{p[3].x, p[3].y}, tint, {u.x, v.y}};
}

void DrawList::AddQuad(int page, const std::array<Corner, 4>& corners)
{
    if (page < 0)
        return;
    SDL_Vertex* to = Reserve(page);
    for (const Corner& corner : corners) {
        Vec2 at = view * corner.at;
        *to++ = {{at.x, at.y}, Premultiplied(corner.colour), {corner.texel.x, corner.texel.y}};
    }
}

// A picture without borders above and below is scaled to the height first, then stretched only sideways.
void DrawList::AddStretched(const Picture& picture, const Box& rectangle, const Transform& at, const Colour& colour)
{
    Vec2 size = picture.Size(), wanted = rectangle.Size();
    if (size.x <= 0 || size.y <= 0 || picture.page < 0)
        return;
    // A 100 by 50 picture with side borders of 20 and none above or below, stretched over 300 by
    // 100, gets k = 2. Its sides become 40 wide and the middle fills the remaining 220.
    float k = picture.top + picture.bottom > 0 ? 1 : wanted.y / size.y;
    float left = picture.left * k, right = picture.right * k, top = picture.top, bottom = picture.bottom;
    // Borders that don't fit together into the rectangle shrink by one common factor and so keep
    // their proportions. The small minimum avoids dividing by zero when there are no borders.
    float shrink = std::min({1.f, wanted.x / std::max(left + right, 1e-3f), wanted.y / std::max(top + bottom, 1e-3f)});
    left *= shrink, right *= shrink, top *= shrink, bottom *= shrink;

    float x[] = {rectangle.min.x, rectangle.min.x + left, rectangle.max.x - right, rectangle.max.x};
    float y[] = {rectangle.min.y, rectangle.min.y + top, rectangle.max.y - bottom, rectangle.max.y};
    // Where the same lines lie on the drawing, and on the part of it that has pixels
    Vec2 area = picture.area.Size(), start = picture.area.min - picture.frame.min;
    float u[] = {0, picture.left, size.x - picture.right, size.x};
    float v[] = {0, picture.top, size.y - picture.bottom, size.y};
    // Margins fall outside 0..1: in a drawing 100 wide with pixels from 10 to 90, the edges 0 and
    // 100 become -0.125 and 1.125.
    for (float& each : u)
        each = (each - start.x) / area.x;
    for (float& each : v)
        each = (each - start.y) / area.y;

    for (int j = 0; j < 3; j++)
        for (int i = 0; i < 3; i++) {
            Box from{{u[i], v[j]}, {u[i + 1], v[j + 1]}}, to{{x[i], y[j]}, {x[i + 1], y[j + 1]}};
            // A border of zero gives an empty row or column; skipping it also keeps the division
            // below from meeting a zero size.
            if (from.max.x <= from.min.x || from.max.y <= from.min.y || to.max.x <= to.min.x || to.max.y <= to.min.y)
                continue;
            // Transparent margins are not on the page: cut them off the target, too.
            Box inside = from.Cut({{0, 0}, {1, 1}});
            Vec2 scale{to.Size().x / from.Size().x, to.Size().y / from.Size().y};
            Box place{to.min + (inside.min - from.min) * scale, to.min + (inside.max - from.min) * scale};
            AddPiece(picture, inside, place, at, colour);
        }
}

void DrawList::Sort()
{
    // This sort doesn't keep the order of equal keys; the sequence number in each key is what puts
    // later quads in front.
    std::ranges::sort(runs, {}, &Run::key);
    sorted.resize(used);
    batches.clear();
    uint32_t filled = 0;
    for (const Run& run : runs) {
        // Only neighbours in the sorted order may be joined, since joining others would change
        // what covers what.
        if (batches.empty() || batches.back().page != run.page || batches.back().clip != run.clip)
            batches.push_back({filled, 0, run.page, run.clip});
        std::copy_n(vertices.data() + run.first, run.count, sorted.data() + filled);
        filled += run.count;
        batches.back().count += run.count;
    }
}

void DrawList::Render(SDL_Renderer* renderer, const std::vector<SDL_Texture*>& pages, bool isPlain) const
{
    std::vector<SDL_Vertex> pieces;
    int clipped = -1;
    for (const Batch& batch : batches) {
        // The clip is changed only when it differs from the last batch's, starting from the
        // assumption that none is set.
        if (batch.clip != clipped) {
            clipped = batch.clip;
            if (clipped < 0) {
                SDL_RenderSetClipRect(renderer, nullptr);
            } else {
                const Box& box = clips[clipped];
                // Rounded outwards, so partly covered pixels are kept: 10.6 to 20.2 becomes 10 to
                // 21.
                int left = int(box.min.x), top = int(box.min.y);
                SDL_Rect room{left, top, int(std::ceil(box.max.x)) - left, int(std::ceil(box.max.y)) - top};
                SDL_RenderSetClipRect(renderer, &room);
            }
        }
        const SDL_Vertex* v = sorted.data() + batch.first;
        size_t quads = batch.count / 4;
        if (isPlain) {
            pieces.clear();
            for (size_t quad = 0; quad < quads; quad++)
                AddPieces(v + quad * 4, pieces);
            v = pieces.data();
            quads = pieces.size() / 4;
        }
        // Each quad is two triangles, so quad 1 uses 4, 5, 6 and 4, 6, 7. Indices count from the
        // batch's own first vertex, which lets all batches share one list that only grows.
        for (size_t quad = indices.size() / 6; quad < quads; quad++)
            for (int corner : {0, 1, 2, 0, 2, 3})
                indices.push_back(int(quad) * 4 + corner);
        SDL_RenderGeometryRaw(renderer, pages[batch.page], &v->position.x, sizeof *v, &v->color, sizeof *v, &v->tex_coord.x,
                              sizeof *v, int(quads * 4), indices.data(), int(quads * 6), sizeof(int));
    }
    // Leaves no clip behind for whatever is drawn next.
    if (clipped >= 0)
        SDL_RenderSetClipRect(renderer, nullptr);
}
