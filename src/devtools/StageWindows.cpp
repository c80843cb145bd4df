/*
 * Opens stage windows by name and wires up their buttons. OpenStageWindow puts a full-size node
 * with a veil on the canvas, has the maker from its table fill it, and then connects the buttons
 * to a toast or to closing. LetBuy handles a single buying button and is independent of that.
 */
#include "devtools/StageParts.h"
#include "engine/Scene.h"
#include "ui/Blocks.h"
#include "ui/Motions.h"

#include <map>

void LetBuy(Node& entry, Button& button)
{
    button.click.Add(entry, [&entry, &button] {
        // Asked at each tap and not when the handler is added, so the picture the button has at
        // that moment decides.
        if (button.GetNode().Get<Image>()->GetName() != "ui/btn_green")
            return;
        Flash(entry);
        SetLook(button, Done());
    });
}

void OpenStageWindow(Node& canvas, const std::string& name)
{
    static const std::map<std::string, StageWindow (*)(Node&)> Windows = {
        {"device", MakeDevice}, {"building", MakeBuilding}, {"upgrade", MakeUpgrade}, {"areas", MakeAreas},
            {"rating", MakeRating},
        {"offline", MakeOffline}, {"bonus", MakeBonus}, {"wish", MakeWish},
            {"celebrate", MakeCelebrate},
        {"shop", MakeShop}, {"bidding", MakeBidding}, {"book", MakeBook}, {"settings", MakeSettings},
        {"orders", MakeOrders}, {"hunt", MakeHunt}, {"parts", MakeParts}};
    auto found = Windows.find(name);
    if (found == Windows.end()) {
        ShowToast(canvas, Say("Not built yet. Mitten is on it", "还没盖好，绒绒在忙了", "還沒蓋好，絨絨在忙了"));
        return;
    }
    Node& window = canvas.AddChild(name);
    window.anchorMin = {0, 0};
    window.anchorMax = {1, 1};
    Node& veil = AddVeil(window);
    StageWindow made = Scene::instance->Build([&] { return found->second(window); });
    GrowOpen(made.body);

    // Taps go off first, so a second one can't start the closing again. The window is destroyed
    // only when its body has shrunk. The capture refers to the body's node, since the local "made"
    // is gone by then.
    auto close = [&window, &veil, &body = made.body] {
        window.takesTaps = false;
        FadeTo(veil, 0, .23f);
        ShrinkAway(body, [&window] { window.Destroy(); });
    };
    // The toast hangs on the canvas and so outlives the window, which a white button also closes
    // if there is no closing button.
    for (Button* button : made.body.GetAllBelow<Button>())
        if (auto plate = button->GetNode().Get<Image>(); plate && plate->GetName() == "ui/btn_white")
            button->click.Add(window, [&canvas] {
                ShowToast(canvas, Say("A few coins short. Guests are on their way", "金币还差一点，客人正在路上", "金幣還差一點，客人正在路上"));
            });
    if (made.close)
        made.close->click.Add(window, close);
    else
        for (Button* button : made.body.GetAllBelow<Button>())
            button->click.Add(window, close);
}
