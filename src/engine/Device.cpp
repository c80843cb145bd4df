/*
 * Thin wrappers over SDL's platform and clipboard calls.
 */
#include "engine/Device.h"

#include "engine/Freed.h"

#include <SDL_clipboard.h>
#include <SDL_platform.h>
#include <SDL_stdinc.h>

#include <memory>

std::string Device::GetName()
{
    return SDL_GetPlatform();
}

void Device::CopyText(const std::string& text)
{
    SDL_SetClipboardText(text.c_str());
}

std::string Device::GetCopiedText()
{
    // SDL hands over ownership of this string, so it is released with SDL_free once copied.
    std::unique_ptr<char, Freed<SDL_free>> text(SDL_GetClipboardText());
    return text ? text.get() : "";
}
