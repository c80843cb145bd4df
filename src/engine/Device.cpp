#include "engine/Device.h"

#include <SDL_clipboard.h>
#include <SDL_platform.h>

std::string Device::GetName()
{
    return SDL_GetPlatform();
}

void Device::CopyText(const std::string& text)
{
    SDL_SetClipboardText(text.c_str());
}
