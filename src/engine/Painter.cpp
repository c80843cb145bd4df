/*
 * Draws a tree by handing Walk a visitor that turns each state into clip, place and draw calls on
 * the list. The visitor remembers the last clip it set and sets another only on a change.
 */
#include "engine/Painter.h"

#include "engine/Visual.h"

struct Painter::Drawing
{
    bool Reaches(const Box& part) const { return list.IsInView(part); }

    bool operator()(Node& node, const State& state)
    {
        if (state.alpha <= 0)
            return false;
        if (state.isClipped != isClipped || (isClipped && clip != state.clip)) {
            isClipped = state.isClipped;
            clip = state.clip;
            Box pixels = isClipped ? list.GetView() * clip : Box();
            list.SetClip(isClipped ? &pixels : nullptr);
        }
        if (isClipped && (clip.min.x >= clip.max.x || clip.min.y >= clip.max.y))
            return false;
        if (!node.visuals.empty()) {
            Sorting place = state.GetSorting();
            for (Visual* visual : node.visuals) {
                if (!visual->shown)
                    continue;
                list.SetPlace(place.layer, place.order);
                visual->Draw(list, state.world, state.alpha);
            }
        }
        return true;
    }

    DrawList& list;
    bool isClipped = false;
    Box clip = {};
};

void Painter::Paint(Node& root, DrawList& list)
{
    Drawing drawing{list};
    // Drawing starts out believing that nothing is clipped, so a clip left in the list from
    // earlier has to go first.
    list.SetClip(nullptr);
    Walk(root, {}, drawing);
}
