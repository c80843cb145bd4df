#pragma once

#include "engine/Touchable.h"

#include <string>

class Text;

// Something to write in, with the input method of the system. It shows in the Text on its node, whose first text is a
// hint as long as nothing is written. A tap on it begins the writing, the next press anywhere ends it, and so does Enter
// when there is only one line.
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
