#include "tutorials/Tutorials.h"

const std::vector<Tutorial> Tutorials = {
    {.key = "Newer1", .play = Newer1},
    {.key = "Newer2", .play = Newer2},
    {.key = "Newer3", .play = Newer3},
    {.key = "Newer4", .play = Newer4},
};
