#pragma once

class Node;

// The lucky deer: guests carry its bubbles; enough of them call it.
void AddAirplane(Node& scene);
