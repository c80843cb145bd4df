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

// All drawings, by name: the file below the art folder without its ending, "ui/btn_green". With "#top" it is only that
// group of the drawing, with "~flat" its shape in plain white, to be tinted, with "~30" it has pixels for 30 % of its size.
//
// A picture is there at once, with its size; its pixels are made on other threads, at the size that the screen needs,
// and show as soon as they are ready. Those that nobody holds are given up when a page is full, and made again when
// somebody asks for the picture again.
class Art
{
public:
    static inline Art* instance = nullptr;

    explicit Art(std::string folder);
    ~Art();

    PictureRef Get(const std::string& name);            // none, and one line that says so, when it is missing
    Box GetFrame(const std::string& name);              // its size alone, without pixels; empty when it is missing
    bool Has(const std::string& name);                  // asks without a line in the log; a group counts too

    // From here on drawings are made for this screen. Those that show already stay until they are there anew. Without a
    // screen sizes are known but nothing shows.
    void Show(Atlas& atlas, float pixelsPerUnit);
    void Update();                                      // takes over what is ready
    void Finish();                                      // waits for all of it

    // For pictures that change: the pixels of a drawing, one for each unit, with its size and place in `picture`; and a
    // way to show them.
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
    std::deque<Job> jobs, later;                        // what shows already can wait
    std::vector<Result> results;
    int working = 0;
    bool closing = false;
};
