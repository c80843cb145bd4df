#pragma once

#include "engine/Atlas.h"
#include "engine/Picture.h"

#include <SDL_ttf.h>

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <tuple>

// What looks like one font has two faces: a round Latin one, and a Chinese one for all that it lacks. Sizes are in canvas
// units; letters are drawn once for the screen and kept in the atlas.
class Font
{
public:
    static inline Font* instance = nullptr;

    // Returns false, and logs what is missing, when a file can't be read; then texts have sizes but show nothing.
    bool Load(const std::string& latinFile, const std::string& chineseFile);
    Font();
    ~Font();

    void Show(Atlas& atlas, float pixelsPerUnit);
    int GetEdition() const { return edition; }          // changes when letters that were handed out are gone
    void SetTraditional(bool traditional);              // the same characters look different in Taiwan and Hong Kong

    // The distance from this letter to the next, with kerning.
    float Advance(char32_t letter, char32_t next, float size, bool chinese);

    // A letter, placed from the pen on the baseline. `outline` is how far its contour reaches, 0 for the letter itself.
    const Picture* Letter(char32_t letter, float size, bool chinese, float outline);

private:
    TTF_Font* Face(bool chinese, float size);
    void ForgetLetters();
    void CloseFaces();                                  // they open again as they are needed
    int Width(TTF_Font* face, char32_t a, char32_t b);
    Pixels Draw(TTF_Font* face, const std::string& letter, float outline, float fat, int& left, int& top);

    std::string names[2], files[2];                     // files: their contents, kept from the first letter on, so that the game
                                                        // can be replaced by another version while it runs
    int chineseFace = 2, edition = 0;
    std::map<std::pair<int, bool>, TTF_Font*> faces;
    std::map<std::tuple<char32_t, char32_t, int, bool>, float> advances;
    std::map<std::tuple<char32_t, int, int, bool>, std::unique_ptr<Picture>> letters;
    Atlas* atlas = nullptr;
    float pixelsPerUnit = 1;
};

// Letters of a text in UTF-8; damaged bytes become question marks.
std::u32string ToLetters(const std::string& text);
std::string ToUtf8(char32_t letter);

// Which of the two faces shows a letter. Quotes and dashes go with the text around them.
bool IsChinese(char32_t letter, bool amongChinese);
bool HasChinese(const std::u32string& text);
