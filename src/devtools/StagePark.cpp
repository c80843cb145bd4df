#include "devtools/Crowd.h"
#include "devtools/StageParts.h"
#include "park/ParkObject.h"

void AddStagePark(Node& root)
{
    BuildPark(root.AddChild("Park"));
    root.AddChild("Crowd").Add<Crowd>(300);
}
