/*
 * Packs pictures into large SDL textures and keeps track of what lies where. Add searches the
 * parts of the wanted shelf, lets makeRoom clear space, then tries other shelves before it opens a
 * page; Upload sends the pixels with a repeated edge. Each part records its room twice: as a
 * skyline that only moves down, and as the rectangles taken in each column, through which the gaps
 * that Remove leaves are found again. A page that no part uses is destroyed once its picture count
 * is zero.
 */
#include "engine/Atlas.h"

#include "engine/Log.h"

#include <algorithm>
#include <climits>
#include <utility>

namespace {

constexpr int Edge = 1;                                 // pixels repeated around a picture, so that neighbours never show

// The upper left corner of a picture on its page, edge included
SDL_Point CornerOf(const Picture& picture)
{
    // Undoes the division in Add, and rounds because the texels are floats: a place at x 100 is
    // stored as 101 / 4096 and comes back as 101 - 1 = 100. Remove needs the exact number to
    // recognise the place.
    auto pixels = [](float part) { return int(part * Atlas::PageSize + .5f) - Edge; };
    return {pixels(picture.texels.min.x), pixels(picture.texels.min.y)};
}

// Turns premultiplied colours back into plain ones.
void Divide(Pixels& pixels)
{
    for (uint32_t& pixel : pixels.data) {
        auto part = reinterpret_cast<uint8_t*>(&pixel);
        // Pixels with alpha 0 stay as they are, which avoids dividing by zero. With alpha 128, a
        // stored 64 becomes 64 * 255 / 128 = 127; the limit of 255 stops a colour above its alpha
        // from wrapping around.
        for (int i = 0; i < 3 && part[3] > 0; i++)
            part[i] = uint8_t(std::min(255, part[i] * 255 / part[3]));
    }
}

}

Atlas::Atlas(SDL_Renderer* renderer)
    : renderer(renderer)
{
    Pixels white(4, 4);
    std::ranges::fill(white.data, 0xffffffff);
    // The list is still empty, so this page gets index 0, which is White. DropOldPages starts
    // after it, so it stays as long as the atlas.
    if (AddPage(white.width) == White)
        SDL_UpdateTexture(textures[White], nullptr, white.data.data(), white.width * 4);
    AddFirstPage();
}

Atlas::~Atlas()
{
    for (SDL_Texture* texture : textures)
        SDL_DestroyTexture(texture);
}

void Atlas::AddFirstPage()
{
    constexpr int LetterRows = 1024;
    if (int page = AddPage(); page >= 0)
        parts = {{Letters, page, 0, LetterRows}, {Things, page, LetterRows, PageSize}};
}

void Atlas::Renew()
{
    // The parts go first, because DropOldPages spares any page that a part still uses. Pages that
    // hold pictures outlive this call and go when Remove takes their last one.
    parts.clear();
    DropOldPages();
    AddFirstPage();
}

void Atlas::DropOldPages()
{
    for (int page = White + 1; page < int(textures.size()); page++)
        if (textures[page] && pictures[page] == 0 && std::ranges::count(parts, page, &Part::page) == 0)
            SDL_DestroyTexture(std::exchange(textures[page], nullptr));
}

bool Atlas::Add(Picture& picture, const Pixels& pixels, Shelf shelf)
{
    SDL_Rect place{0, 0, pixels.width + 2 * Edge, pixels.height + 2 * Edge};
    if (place.w > PageSize || place.h > PageSize) {
        std::string size = std::to_string(pixels.width) + " x " + std::to_string(pixels.height);
        Notice("A picture of " + size + " pixels does not fit any page: it is left out.");
        return false;
    }
    // The search also reserves: Place writes the position into `place` and marks it as taken in
    // the first part that has room.
    auto find = [&](auto&& isAllowed) {
        return std::ranges::find_if(parts, [&](Part& each) { return isAllowed(each) && Place(each, place); });
    };
    auto isOwn = [shelf](const Part& each) { return each.shelf == shelf; };
    auto part = find(isOwn);
    // makeRoom may remove pictures and so open holes, hence the second search.
    if (part == parts.end() && makeRoom) {
        makeRoom();
        part = find(isOwn);
    }
    // A shelf without any part, as Ground is at first, skips this and gets a page of its own.
    if (part == parts.end() && std::ranges::any_of(parts, isOwn))       // overflow goes to other shelves before a page is added
        part = find([](const Part&) { return true; });
    if (part == parts.end()) {
        int page = AddPage();
        if (page < 0)
            return false;
        parts.push_back({shelf, page, 0, PageSize});
        // Searches afresh, since push_back may have moved the parts. An empty page has room for
        // whatever passed the size check above.
        part = find(isOwn);
    }
    Upload(part->page, {place.x, place.y}, pixels);
    pictures[part->page]++;
    // Remove finds the old place through the picture's page and texels, so it must run before they
    // are overwritten. It comes after the new place is secured, so that a failed Add does not cost
    // the picture its old one.
    Remove(picture);
    Vec2 from{float(place.x + Edge), float(place.y + Edge)}, size{float(pixels.width), float(pixels.height)};
    picture.page = part->page;
    // The texels leave out the edge: a picture 10 pixels wide in a place at x 0 takes 12 pixels
    // and shows those from 1 to 11.
    picture.texels = {from / PageSize, (from + size) / PageSize};
    return true;
}

int Atlas::AddPage(int size)
{
    SDL_Texture* texture = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STATIC, size, size);
    if (!texture) {
        Notice(std::string("There is no room for more pictures: ") + SDL_GetError() + ". Some are left out.");
        return -1;
    }
    // Without a graphics card there is only plain blending. SDL2 then refuses the mode; as a layer over SDL3 it promises it
    // and doesn't blend at all.
    SDL_BlendMode premultiplied = SDL_ComposeCustomBlendMode(
        SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD,
        SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD);
    SDL_RendererInfo info;
    isPlain = SDL_SetTextureBlendMode(texture, premultiplied) != 0
        || (SDL_GetRendererInfo(renderer, &info) == 0 && info.flags & SDL_RENDERER_SOFTWARE);
    if (isPlain)
        SDL_SetTextureBlendMode(texture, SDL_BLENDMODE_BLEND);
    SDL_SetTextureScaleMode(texture, SDL_ScaleModeLinear);
    // Takes the first slot that a destroyed page has left, or a new one at the end.
    int page = int(std::ranges::find(textures, nullptr) - textures.begin());
    textures.resize(std::max(textures.size(), size_t(page) + 1));
    pictures.resize(textures.size());
    textures[page] = texture;
    return page;
}

void Atlas::Replace(const Picture& picture, const Pixels& pixels)
{
    Upload(picture.page, CornerOf(picture), pixels);
}

void Atlas::Upload(int page, SDL_Point corner, const Pixels& pixels)
{
    Pixels framed(pixels.width + 2 * Edge, pixels.height + 2 * Edge);
    for (int row = 0; row < framed.height; row++) {
        // The clamp repeats the outer rows: with 10 rows, the 12 framed ones come from 0, 0, 1 to
        // 8, 9, 9. Linear filtering at the border then blends a picture with its own colour.
        int from = std::clamp(row - Edge, 0, pixels.height - 1);
        std::copy_n(&pixels.data[size_t(from) * pixels.width], pixels.width, &framed.At(Edge, row));
        framed.At(0, row) = pixels.At(0, from);
        framed.At(framed.width - 1, row) = pixels.At(pixels.width - 1, from);
    }
    if (isPlain)
        Divide(framed);
    SDL_Rect place{corner.x, corner.y, framed.width, framed.height};
    SDL_UpdateTexture(textures[page], &place, framed.data.data(), framed.width * 4);
}

void Atlas::Remove(Picture& picture)
{
    if (picture.page < 0)
        return;
    SDL_Point corner = CornerOf(picture);
    auto isIt = [&](const SDL_Rect& each) { return each.x == corner.x && each.y == corner.y; };
    for (Part& part : parts)
        if (part.page == picture.page)
            for (auto& column : part.taken)
                part.hasHoles |= std::erase_if(column, isIt) > 0;
    // Setting the page to -1 makes a second Remove do nothing.
    pictures[std::exchange(picture.page, -1)]--;
    DropOldPages();
}

bool Atlas::Place(Part& part, SDL_Rect& place)
{
    bool found = PlaceOnTop(part, place) || (part.hasHoles && FindHole(part, place));
    // Lists the place in every column it touches: x 60 with width 10 ends at pixel 69, so it goes
    // into columns 0 and 1. FindHole relies on this to check only the columns under a candidate.
    for (int column = place.x / Column; found && column <= (place.x + place.w - 1) / Column; column++)
        part.taken[column].push_back(place);
    return found;
}

// Looks for room that removed pictures have left: in the first corner, and to the right of and below every picture.
bool Atlas::FindHole(const Part& part, SDL_Rect& place)
{
    auto isInWay = [&](const SDL_Rect& each) { return SDL_HasIntersection(&each, &place); };
    auto isFree = [&](int left, int top) {
        place.x = left, place.y = top;
        if (place.x + place.w > PageSize)
            return false;
        for (int column = place.x / Column; column <= (place.x + place.w - 1) / Column; column++)
            if (std::ranges::any_of(part.taken[column], isInWay))
                return false;
        // The open area below the skyline counts as taken, so a hole must lie wholly above it.
        // That is why the skyline needs no change afterwards, and why the part's bottom needs no
        // test here.
        return std::ranges::none_of(part.skyline, [&](const Step& each) {
            return isInWay({each.x, each.y, each.width, PageSize});
        });
    };
    return isFree(0, part.top) || std::ranges::any_of(part.taken, [&](auto& column) {
        return std::ranges::any_of(column, [&](const SDL_Rect& each) {
            return isFree(each.x + each.w, each.y) || isFree(each.x, each.y + each.h);
        });
    });
}

// The highest place on the page that fits, as far left as possible.
bool Atlas::PlaceOnTop(Part& part, SDL_Rect& place)
{
    auto& sky = part.skyline;
    size_t best = sky.size();
    place.y = INT_MAX;
    for (size_t i = 0; i < sky.size() && sky[i].x + place.w <= PageSize; i++) {
        int y = 0;
        // The picture rests on the lowest reaching of the steps it spans. The steps cover the
        // whole page width without gaps, so the walk ends before the list does.
        for (size_t j = i, covered = 0; covered < size_t(place.w); covered += sky[j++].width)
            y = std::max(y, sky[j].y);
        // Only a strictly smaller y replaces the best, so the leftmost place wins a tie.
        if (y + place.h <= part.bottom && y < place.y)
            best = i, place.x = sky[i].x, place.y = y;
    }
    if (best == sky.size())
        return false;

    int end = place.x + place.w;
    // Puts in the new step and trims those it covers, so that the steps still join up. A place of
    // 12 x 12 on a single step of width 4096 at y 1024 leaves a step of 12 at 1036 and one of 4084
    // at 1024.
    sky.insert(sky.begin() + best, {place.x, place.w, place.y + place.h});
    for (size_t next = best + 1; next < sky.size() && sky[next].x < end;) {
        int covered = std::min(end - sky[next].x, sky[next].width);
        sky[next].x += covered;
        sky[next].width -= covered;
        if (sky[next].width > 0)
            break;
        sky.erase(sky.begin() + next);
    }
    return true;
}
