/*
 * Collects typed letters in written and mirrors them in the node's Text. Woken subscribes to the
 * input, Tap and Stop switch the writing on and off, and Write takes in letters only between the
 * two. Whatever changes the text or the state ends in Show.
 */
#include "engine/TextField.h"

#include "engine/Input.h"
#include "engine/Node.h"
#include "engine/Text.h"

#include <SDL_keyboard.h>

namespace {
constexpr size_t Longest = 4000;                        // in bytes, however much is pasted
}

TextField::~TextField()
{
    if (writing)
        SDL_StopTextInput();                            // or the keyboard would stay in front of the game
}

void TextField::Woken()
{
    // Must be read before the first Show, which overwrites the Text.
    if (auto text = GetNode().Get<Text>())
        hint = text->Get();
    Input::instance->typed.Add(*this, [this](const std::string& letters) { Write(letters); });
    Input::instance->anyPress.Add(*this, [this](Vec2) { Stop(); });
}

void TextField::Set(std::string text)
{
    written = std::move(text);
    Show();
}

void TextField::Tap()
{
    writing = true;
    SDL_StartTextInput();                               // brings up the on-screen keyboard of devices without a real one
    Show();
    Touchable::Tap();
}

void TextField::Stop()
{
    // Every press arrives here; without this check one would also end text input that another
    // field has started.
    if (!writing)
        return;
    writing = false;
    SDL_StopTextInput();
    Show();
}

void TextField::Write(const std::string& letters)
{
    if (!writing || !GetNode().IsActive())
        return;
    auto text = GetNode().Get<Text>();
    bool hasLines = text && text->GetStyle().lines > 1;
    if (letters == Input::Enter && !hasLines)
        return Stop();
    if (letters == Input::Backspace)
        RemoveLast();
    else
        written += letters;
    // Takes unsigned bytes: as signed ones, those of letters beyond ASCII could be negative and
    // would be erased as control characters.
    std::erase_if(written, [hasLines](unsigned char c) { return c < ' ' && !(c == '\n' && hasLines); });
    while (written.size() > Longest)
        RemoveLast();
    Show();
}

void TextField::RemoveLast()
{
    if (written.empty())
        return;
    size_t last = written.size() - 1;
    // Steps back over UTF-8 continuation bytes: in 61 c3 a9 it goes from a9 to c3 and leaves 61.
    while (last > 0 && (written[last] & 0xc0) == 0x80)  // a letter may have several bytes
        last--;
    written.resize(last);
}

void TextField::Show()
{
    // The cursor is only shown, never part of written, so Get doesn't return it.
    if (auto text = GetNode().Get<Text>())
        text->Set(writing ? written + "|" : written.empty() ? hint : written);
}
