#pragma once

#include "engine/Touchable.h"

#include <string>

class Text;

// A field to write in, with the input method of the system. It shows in the Text on its node, whose original text is the
// hint while the field is empty. A tap on the field starts the writing; the next press anywhere ends it, and so does
// Enter when there is only one line.
class TextField final : public Touchable
{
public:
    ~TextField() override;

    const std::string& Get() const { return written; }
    void Set(std::string text);                         // an empty one brings the hint back

    void Woken() override;
    void Tap() override;

private:
    void Write(const std::string& letters);
    void RemoveLast();
    void Stop();
    void Show();

    std::string hint, written;
    bool writing = false;
};
