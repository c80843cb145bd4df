#include "engine/Painter.h"

#include "engine/Visual.h"

struct Painter::Drawing
{
    bool operator()(Node& node, const State& state)
    {
        if (state.alpha <= 0)
            return false;
        if (node.reach > 0) {
            float reach = node.reach * state.world.ScaleY();
            if (!list.IsInView(Box::Around({state.world.x, state.world.y}, {2 * reach, 2 * reach})))
                return false;
        }
        if (state.isClipped != isClipped || (isClipped && !(clip.min == state.clip.min && clip.max == state.clip.max))) {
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
    list.SetClip(nullptr);
    Walk(root, {}, drawing);
}
