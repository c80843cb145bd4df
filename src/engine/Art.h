#pragma once

#include "engine/Atlas.h"
#include "engine/Picture.h"

#include <condition_variable>
#include <deque>
#include <map>
#include <memory>
#include <mutex>
#include <set>
#include <string>
#include <thread>
#include <vector>

// All drawings, by name: the path below the art folder without its extension, such as "ui/btn_green". "#top" picks only
// that group, "~flat" gives the shape in plain white, for tinting, and "~30" makes it with pixels for 30 % of its size.
//
// Get returns a picture at once, with its size. Its pixels are made on other threads, at the size that the screen needs,
// and show as soon as they are ready. When a page is full, pixels of pictures that nobody holds are dropped; they are
// made again when the picture is next asked for.
class Art
{
public:
    static inline Art* instance = nullptr;

    explicit Art(std::string folder);
    ~Art();

    PictureRef Get(const std::string& name);            // none when it is missing, which is logged once
    Box GetFrame(const std::string& name);              // only its box, without making pixels; empty when it is missing
    bool Has(const std::string& name);                  // doesn't log what is missing; looks for the group, too

    // From now on drawings are made for this screen; those that already show stay until their new pixels are ready.
    // Without a screen, sizes are known but nothing shows.
    void Show(Atlas& atlas, float pixelsPerUnit);
    void Update();                                      // takes over the pixels that are ready
    void Finish();                                      // waits for all pixels

    // For pictures that change: Copy returns the pixels of a drawing, one for each unit, and puts its size and place in
    // `picture`; Put shows the changed pixels.
    Pixels Copy(const std::string& name, Picture& picture);
    void Put(Picture& picture, const Pixels& pixels);
    void Remove(Picture& picture);

private:
    struct File { std::string name, text; };
    struct Drawing : Picture
    {
        const File* file;
        std::string group;
        bool flat, isOfPark;
        float detail;
        Atlas::Shelf shelf;
        bool isAsked = false;
    };
    struct Job { Drawing* drawing; float scale; };
    struct Result { Drawing* drawing; Pixels pixels; Box area; float scale; bool isDamaged; };

    const File* Read(const std::string& name);
    std::shared_ptr<Drawing> Find(const std::string& name);
    void Work();
    void Ask(Drawing& drawing);
    void GiveUpUnused();
    static Result Make(const Job& job);

    std::string folder;
    std::map<std::string, File> files;
    std::map<std::string, std::shared_ptr<Drawing>> drawings;
    std::set<std::string> missing;

    Atlas* atlas = nullptr;
    float pixelsPerUnit = 1;
    std::vector<std::thread> workers;
    std::mutex mutex;
    std::condition_variable wake, done;
    std::deque<Job> jobs, later;                        // later: for pictures that already show
    std::vector<Result> results;
    int working = 0;
    bool closing = false;
};
