#pragma once

#include <string>

// What the game asks of the device besides a screen, sounds and files.
namespace Device
{
    std::string GetName();                              // of the operating system, such as "Linux"
    void CopyText(const std::string& text);             // to the clipboard, if there is one
    std::string GetCopiedText();
}
