/*
 * Signs Arrange up with the clock's layout, then calls it once directly, whether the node is
 * active or not.
 */
#include "engine/Arranger.h"

#include "engine/Clock.h"
#include "engine/Node.h"

void Arranger::Woken()
{
    Clock::instance->layout.Add(*this, [this](float) {
        if (GetNode().IsActive())
            Arrange();
    });
    Arrange();
}
