#pragma once

#include "engine/Component.h"

#include <functional>
#include <string>
#include <vector>

// Keeps the Text of its node in the player's language: the text of a key, with its values, or one that a function
// makes.
class LocalizationText : public Component
{
public:
    explicit LocalizationText(std::string key = "") : key(std::move(key)) {}

    void SetByKey(std::string newKey);
    void ReplaceSetText(std::vector<std::string> newValues);            // for {0}, {1}...
    void SetByAction(std::function<std::string()> newHandler);
    void ResetText();

    void Woken() override;

private:
    std::string key;
    std::vector<std::string> values;
    std::function<std::string()> handler;
};
