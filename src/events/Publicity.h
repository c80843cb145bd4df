#pragma once

class Node;

// The shout-out: guests carry its bubbles; enough of them turn the wheels that say how many more guests come.
void AddPublicity(Node& scene);
