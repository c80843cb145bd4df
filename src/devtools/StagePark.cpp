/*
 * Sets up a sample park under the root: five objects with ids from 34140 on get a sculpture each,
 * two signs get fixed texts, and a crowd joins them.
 */
#include "devtools/Crowd.h"
#include "devtools/StageParts.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"

void AddStagePark(Node& root)
{
    BuildPark(root.AddChild("Park"));
    const char* const Sculptures[] = {"53100", "53203", "53301", "53105", "53200"};
    for (int i = 0; i < 5; i++)
        FindParkObject(parkObjIdEnum(34140 + i))->SetFigureOnTop(Sculptures[i]);
    FindParkObject("guest_counter")->SetSign("300");
    FindParkObject(parkObjIdEnum::BuildingSkiLowBelt)->SetSign("12/12");
    root.AddChild("Crowd").Add<Crowd>(300);
}
