#pragma once

#include "walkers/Walker.h"

// Takes the mail from where it is put down out of the park, and is gone.
class Postman final : public Walker
{
public:
    static Postman& Create(Node& container, Vec2 place);

    explicit Postman(Node& node);

private:
    Routine MoveToLeavePark();
};
