#pragma once

#include <string>

class Node;

// Holds the main page for as long as it exists: no tutorial, button effect or window from the queue starts meanwhile.
class PageHold
{
public:
    PageHold() = default;                               // holds nothing
    explicit PageHold(const Node& occupier);
    PageHold(PageHold&& other) noexcept;
    PageHold& operator=(PageHold&& other) noexcept;
    ~PageHold() { Release(); }

    void Release();

private:
    std::string key;                                    // outlives the node
};
