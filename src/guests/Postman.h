#pragma once

#include "walkers/Walker.h"

// Carries the mail from the order office out of the park, and is gone.
class Postman final : public Walker
{
public:
    static Postman& Create(Node& container, Vec2 place);

    explicit Postman(Node& node);

private:
    Routine MoveToLeavePark();
};
