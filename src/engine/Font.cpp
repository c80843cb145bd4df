/*
 * Measures letters and draws them into the atlas with SDL_ttf, and converts between UTF-8 and
 * single letters. Load notes the file names, and Face reads the contents and opens a face when a
 * size is first needed. Advance and Letter both build on Face and keep their results, so repeated
 * letters cost a lookup. Show must supply the atlas and the scale before Letter can return
 * pictures; whatever makes drawn letters invalid goes through ForgetLetters, which raises the
 * edition.
 */
#include "engine/Font.h"

#include "engine/Files.h"
#include "engine/Log.h"

#include <algorithm>
#include <cmath>

namespace {

// Letters are drawn at twice their size and halved, so that strokes can vary by half a pixel.
constexpr int Fine = 2;

}

Font::Font()
{
    instance = this;
    TTF_Init();
}

Font::~Font()
{
    // Faces have to be closed while the library is still running.
    CloseFaces();
    TTF_Quit();
    instance = nullptr;
}

void Font::CloseFaces()
{
    for (auto& [key, face] : faces)
        TTF_CloseFont(face);
    faces.clear();
}

bool Font::Load(const std::string& latinFile, const std::string& chineseFile)
{
    bool complete = true;
    for (bool chinese : {false, true}) {
        const std::string& file = names[chinese] = chinese ? chineseFile : latinFile;
        // Opened just to test the file; Face opens it again from memory at the sizes in use.
        TTF_Font* face = TTF_OpenFont(file.c_str(), 24);
        if (!face) {
            const char* script = chinese ? "Chinese" : "Latin";
            Notice("The font " + file + " can't be read: " + script + " text stays empty.");
            complete = false;
        }
        TTF_CloseFont(face);
    }
    return complete;
}

void Font::Show(Atlas& newAtlas, float newPixelsPerUnit)
{
    atlas = &newAtlas;
    pixelsPerUnit = newPixelsPerUnit;
    ForgetLetters();
    // The advances stay, as they are measured in canvas units and don't depend on the scale.
    CloseFaces();                                       // most are of the previous size
}

void Font::ForgetLetters()
{
    // An entry is null when its letter couldn't be drawn or was asked for before there was an
    // atlas.
    for (auto& [key, letter] : letters)
        if (letter)
            atlas->Remove(*letter);
    letters.clear();
    edition++;
}

void Font::SetTraditional(bool traditional)
{
    // The number of the face within the Chinese font file, as Face passes it on.
    int face = traditional ? 3 : 2;
    if (face == chineseFace)
        return;
    chineseFace = face;
    CloseFaces();
    ForgetLetters();
    // The widths were measured with the previous face.
    advances.clear();
}

TTF_Font* Font::Face(bool chinese, float size)
{
    // Letter passes a size in screen pixels, Advance one in canvas units. Both are doubled and
    // rounded: 12.3 gives 25.
    int pixels = std::max(1, int(std::lround(size * Fine)));
    // The entry starts as null, so a face that can't be opened isn't tried again until CloseFaces
    // clears the map.
    auto [entry, fresh] = faces.try_emplace({pixels, chinese}, nullptr);
    if (fresh && files[chinese].empty())                // read late: few players need both, and the Chinese one is large
        files[chinese] = Files::ReadAsset(names[chinese]);
    if (fresh && !files[chinese].empty()) {
        // The library reads from this memory without copying it, so the contents must stay
        // unchanged while a face is open. The argument true below lets it free the source along
        // with the face.
        SDL_RWops* source = SDL_RWFromConstMem(files[chinese].data(), int(files[chinese].size()));
        entry->second = TTF_OpenFontIndexRW(source, true, pixels, chinese ? chineseFace : 0);
        if (entry->second)
            TTF_SetFontHinting(entry->second, TTF_HINTING_NONE);
    }
    return entry->second;
}

int Font::Width(TTF_Font* face, char32_t a, char32_t b)
{
    int width = 0;
    TTF_SizeUTF8(face, (ToUtf8(a) + (b ? ToUtf8(b) : "")).c_str(), &width, nullptr);
    return width;
}

// The library reports no kerning for single glyphs, so it is measured: how much narrower a pair is than its two letters.
float Font::Advance(char32_t letter, char32_t next, float size, bool chinese)
{
    // Chinese letters get no kerning, so one entry for each letter and size is enough.
    if (chinese)
        next = 0;
    auto [entry, fresh] = advances.try_emplace({letter, next, int(std::lround(size * Fine)), chinese}, 0.f);
    if (fresh) {
        if (TTF_Font* face = Face(chinese, size))
            entry->second = float(Width(face, letter, next) - (next ? Width(face, next, 0) : 0)) / Fine;
        else
            entry->second = size * (chinese ? 1 : .55f);
    }
    return entry->second;
}

const Picture* Font::Letter(char32_t letter, float size, bool chinese, float outline)
{
    auto [entry, fresh]
        = letters.try_emplace({letter, int(std::lround(size * Fine)), int(outline * 4), chinese});
    if (!fresh || !atlas)
        return entry->second.get();
    TTF_Font* face = Face(chinese, size * pixelsPerUnit);
    if (!face)
        return nullptr;
    constexpr float SmallestFatChinese = 34;            // in pixels; smaller letters would lose the gaps between strokes
    // At scale 2, a Chinese letter of size 16 has 32 pixels and stays thin, while one of size 18
    // has 36 and is fattened.
    float fat = chinese && size * pixelsPerUnit < SmallestFatChinese ? 0 : .5f;    // rounds the corners
    int left = 0, top = 0;
    Pixels pixels = Draw(face, ToUtf8(letter), outline * pixelsPerUnit, fat * pixelsPerUnit, left, top);
    if (pixels.data.empty())
        return nullptr;
    auto picture = std::make_unique<Picture>();
    // Back from screen pixels to canvas units: 3 pixels at scale 2 are 1.5 units.
    Vec2 from{left / pixelsPerUnit, top / pixelsPerUnit};
    picture->area = picture->frame = {from, from + Vec2{float(pixels.width), float(pixels.height)} / pixelsPerUnit};
    atlas->Add(*picture, pixels, Atlas::Letters);
    entry->second = std::move(picture);
    return entry->second.get();
}

// Draws the letter in white; `left` and `top` are its place from the pen on the baseline.
Pixels Font::Draw(TTF_Font* face, const std::string& letter, float outline, float fat, int& left, int& top)
{
    struct Pass { int reach; Surface surface; };
    // The first pass is widened by outline and fat, the second is the plain letter, so its body is
    // there whatever the first one covers. Reaches are in fine pixels, two to a screen pixel.
    Pass passes[2] = {{int(std::lround((outline + fat) * Fine)), nullptr}, {0, nullptr}};
    int widest = passes[0].reach, ascent = TTF_FontAscent(face), minX = 0;
    TTF_GlyphMetrics32(face, ToLetters(letter)[0], &minX, nullptr, nullptr, nullptr, nullptr);
    // A letter that reaches left of the pen has a surface that starts there too; otherwise the
    // surface starts at the pen.
    minX = std::min(minX, 0);
    for (Pass& pass : passes) {
        TTF_SetFontOutline(face, pass.reach);
        pass.surface.reset(TTF_RenderUTF8_Blended(face, letter.c_str(), {255, 255, 255, 255}));
        // The face is shared with Advance, whose widths would grow if the outline stayed set.
        TTF_SetFontOutline(face, 0);
    }
    if (!passes[0].surface || !passes[1].surface)
        return {};

    // Both passes go on one sheet, whose corner lies on whole pixels of the screen
    auto down = [](int value) { return int(std::floor(float(value) / Fine)); };
    left = down(minX - widest);
    top = down(-ascent - widest);
    int offsetX = minX - widest - left * Fine, offsetY = -ascent - widest - top * Fine;
    const SDL_Surface& large = *passes[0].surface;
    Pixels result((offsetX + large.w + Fine - 1) / Fine, (offsetY + large.h + Fine - 1) / Fine);
    std::vector<int> sum(size_t(result.width) * result.height * Fine * Fine);
    int stride = result.width * Fine;
    for (const Pass& pass : passes) {
        const SDL_Surface& s = *pass.surface;
        // The plain letter has no border, so it moves in by the difference to lie in the middle of
        // the wide one.
        int shift = widest - pass.reach;
        for (int y = 0; y < s.h; y++)
            for (int x = 0; x < s.w; x++) {
                int alpha = (static_cast<const Uint8*>(s.pixels) + y * s.pitch)[x * 4 + 3];
                int px = x + offsetX + shift, py = y + offsetY + shift;
                if (alpha && px < stride && py < result.height * Fine) {
                    int& value = sum[size_t(py) * stride + px];
                    // The larger value wins, so overlapping passes never exceed 255.
                    value = std::max(value, alpha);
                }
            }
    }
    for (int y = 0; y < result.height; y++)
        for (int x = 0; x < result.width; x++) {
            const int* from = &sum[size_t(y) * Fine * stride + x * Fine];
            // The mean of a block of 2 by 2: 255, 255, 0 and 0 give 127.
            uint32_t value = uint32_t(from[0] + from[1] + from[stride] + from[stride + 1]) / 4;
            // Copies the value into all four bytes, which makes white with its colour already
            // multiplied by alpha.
            result.At(x, y) = value * 0x01010101u;
        }
    return result;
}

// Takes one to four bytes depending on the size of the number; 0x4E2D becomes e4 b8 ad.
std::string ToUtf8(char32_t c)
{
    std::string out;
    if (c < 0x80) {
        out += char(c);
    } else if (c < 0x800) {
        out += char(0xc0 | c >> 6);
        out += char(0x80 | (c & 63));
    } else if (c < 0x10000) {
        out += char(0xe0 | c >> 12);
        out += char(0x80 | (c >> 6 & 63));
        out += char(0x80 | (c & 63));
    } else {
        out += char(0xf0 | c >> 18);
        out += char(0x80 | (c >> 12 & 63));
        out += char(0x80 | (c >> 6 & 63));
        out += char(0x80 | (c & 63));
    }
    return out;
}

std::u32string ToLetters(const std::string& text)
{
    std::u32string result;
    for (size_t i = 0; i < text.size();) {
        unsigned char first = text[i];
        // The leading bits of the first byte tell the length; 0 stands for a byte that can't begin
        // a letter.
        size_t count = first < 0x80 ? 1 : first >> 5 == 6 ? 2 : first >> 4 == 14 ? 3 : first >> 3 == 30 ? 4 : 0;
        char32_t letter = count == 1 ? first : count ? first & (0x7f >> count) : U'?';
        bool whole = count && i + count <= text.size();
        for (size_t k = 1; whole && k < count; k++) {
            whole = (text[i + k] & 0xc0) == 0x80;
            letter = letter << 6 | (text[i + k] & 63);
        }
        result += whole ? letter : U'?';
        i += whole ? count : 1;
    }
    return result;
}

bool IsChinese(char32_t letter, bool amongChinese)
{
    if (letter >= 0x2010 && letter <= 0x2027)
        return amongChinese;
    return letter >= 0x370;                             // Greek is the first script that the Latin face lacks
}

bool HasChinese(const std::u32string& text)
{
    // Narrower than IsChinese: Greek, for example, is shown by the Chinese face but doesn't count
    // here.
    return std::ranges::any_of(text, [](char32_t letter) { return letter >= 0x3000 && letter < 0xa000; });
}
