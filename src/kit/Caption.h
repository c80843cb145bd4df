#pragma once

#include "engine/Arranger.h"
#include "kit/Place.h"

// An icon and a text that stay centred together in their node whenever either changes: on buttons, plates, capsules.

struct CaptionOptions
{
    std::string text = "", icon = "";                   // either may be missing
    TextStyle style = {};
    float iconSize = 32, gap = 8;
    float side = 20;                                    // stays free on both sides
    float lift = 0;                                     // above the middle
    bool hugs = false;                                  // the node becomes as wide as the icon and the text
    float least = 0;                                    // the smallest width of a node that hugs
};

class Caption final : public Arranger
{
public:
    Caption(Text& text, const CaptionOptions& options) : text(text), options(options) {}

    void Set(const std::string& newText) { text.Set(newText); }
    void SetIcon(const std::string& icon, float size);
    Text& GetText() { return text; }

    void Arrange() override;

private:
    Text& text;
    CaptionOptions options;
    Node* icon = nullptr;
};

Caption& AddCaption(Node& node, const CaptionOptions& options);
