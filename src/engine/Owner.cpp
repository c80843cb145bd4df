#include "engine/Owner.h"

void Bond::Tie(Owner& newOwner)
{
    Untie();
    owner = &newOwner;
    next = owner->bonds;
    if (next)
        next->previous = this;
    owner->bonds = this;
}

void Bond::Untie()
{
    if (!owner)
        return;
    (previous ? previous->next : owner->bonds) = next;
    if (next)
        next->previous = previous;
    owner = nullptr;
    next = previous = nullptr;
}

void Owner::End()
{
    // The newest goes first, as with local variables. A bond that ends may end others, so the list is read again each time.
    while (Bond* bond = bonds) {
        bond->Untie();
        bond->OwnerEnds();
    }
    if (!life)
        return;
    life->owner = nullptr;
    if (life->refs == 0)
        delete life;
    life = nullptr;
}

Owner::Life* Owner::Track()
{
    if (!life)
        life = new Life{this, 0};
    return life;
}
