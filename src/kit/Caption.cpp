/*
 * Lays out an icon and a text as one centred group. AddCaption makes the text before the Caption
 * that refers to it, and SetIcon replaces the icon and arranges at once.
 */
#include "kit/Caption.h"

#include <algorithm>

Caption& AddCaption(Node& node, const CaptionOptions& options)
{
    Text& text = PutText(node, options.text, {}, 0, options.style);
    Caption& caption = node.Add<Caption>(text, options);
    caption.SetIcon(options.icon, options.iconSize);
    return caption;
}

void Caption::SetIcon(const std::string& name, float size)
{
    if (icon)
        icon->Destroy();
    icon = name.empty() ? nullptr : &PutPicture(GetNode(), name, {}, size);
    options.iconSize = size;
    Arrange();
}

void Caption::Arrange()
{
    Node& node = GetNode();
    // The gap counts only between an icon and a text that isn't empty.
    float before = !icon ? 0 : options.iconSize + (text.Get().empty() ? 0 : options.gap);
    if (!options.hugs)
        text.GetNode().size.x = std::max(1.f, node.GetSize().x - 2 * options.side - before);
    float width = text.Get().empty() ? 0 : text.GetTextSize().x, all = before + width;
    if (options.hugs)
        node.size.x = std::max(options.least, all + 2 * options.side);
    // In a node 200 wide, an icon of 32, a gap of 8 and a text of 60 start at 50, with their
    // middles at 66 and 120.
    float left = (node.GetSize().x - all) / 2, y = options.lift - node.size.y / 2;
    text.GetNode().position = {left + before + width / 2, y};
    if (icon)
        icon->position = {left + options.iconSize / 2, y};
}
