/*
 * Renders a node's text from a handler or a key; the setters store their part and leave the choice
 * to ResetText.
 */
#include "core/LocalizationText.h"

#include "core/LocalizationMgr.h"
#include "engine/Node.h"
#include "engine/Text.h"

void LocalizationText::Woken()
{
    LocalizationMgr::instance->languageChange.Add(*this, [this] { ResetText(); });
    ResetText();
}

void LocalizationText::SetByKey(std::string newKey)
{
    key = std::move(newKey);
    // The old values belonged to the old key, so ReplaceSetText has to come after SetByKey.
    values.clear();
    ResetText();
}

void LocalizationText::ReplaceSetText(std::vector<std::string> newValues)
{
    values = std::move(newValues);
    ResetText();
}

void LocalizationText::SetByAction(std::function<std::string()> newHandler)
{
    handler = std::move(newHandler);
    ResetText();
}

void LocalizationText::ResetText()
{
    // A handler outranks the key; with neither, the Text stays untouched.
    if (handler)
        GetNode().Get<Text>()->Set(handler());
    else if (!key.empty())
        GetNode().Get<Text>()->Set(FillPattern(LocalizationMgr::instance->GetTextString(key), values));
}
