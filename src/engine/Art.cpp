/*
 * Turns SVG drawings into pictures in the atlas, on worker threads. Get looks up a drawing by name
 * and queues a job for it; a worker renders the job in Make and leaves a result, which Update puts
 * into the atlas on the game's thread. The queues, the results and the count of busy workers are
 * shared under the mutex, while workers touch neither the maps nor the atlas. Nothing is queued
 * before Show has named an atlas and a scale, and each further Show renders everything in use
 * again.
 */
#include "engine/Art.h"

#include "engine/Files.h"
#include "engine/Log.h"

#include <SDL_image.h>

#include <algorithm>
#include <cstdio>
#include <iterator>
#include <utility>

namespace {

// Picture pixels per screen pixel at the closest view. The ground is large and calm; buildings are sharp at the usual distance.
constexpr float GroundDetail = .64f, ParkDetail = .75f;

// Pixels per canvas unit above which the park gets no sharper: on the largest screens it would take gigabytes.
constexpr float SharpestPark = 1.5f;

// hardware_concurrency may return 0 when the number is unknown; one worker is needed at least.
const int Cores = std::max(1, int(std::thread::hardware_concurrency()));

// Takes the first place where the attribute is written with double quotes, and wants four numbers
// separated by spaces: "0 0 200 100" is read, "0,0,200,100" stops after the first number and
// fails.
bool ReadNumbers(const std::string& text, const char* attribute, float (&numbers)[4])
{
    std::string start = std::string(attribute) + "=\"";
    size_t at = text.find(start);
    return at != std::string::npos
        && sscanf(text.c_str() + at + start.size(), "%f %f %f %f", numbers, numbers + 1, numbers + 2, numbers + 3) == 4;
}

// An empty name stands for the whole drawing.
bool HasGroup(const std::string& text, const std::string& group)
{
    // The closing quote belongs to the search, so that "door" isn't found in "doors". The id has
    // to be the first attribute of its group.
    return group.empty() || text.find("<g id=\"" + group + "\"") != std::string::npos;
}

// The drawing with only one of its top-level groups.
std::string OnlyGroup(const std::string& text, const std::string& group)
{
    // The group ends at the first closing tag after its start, so it can't contain groups of its
    // own. The svg tag is kept for its viewBox, and the definitions because the group may refer to
    // them.
    size_t start = text.find("<g id=\"" + group + "\"");
    if (start == std::string::npos)
        return "";
    size_t header = text.find('>', text.find("<svg")) + 1;
    size_t definitions = text.find("<defs>"), after = text.find("</defs>");
    std::string result = text.substr(0, header);
    if (definitions != std::string::npos)
        result += text.substr(definitions, after + 7 - definitions);
    return result + text.substr(start, text.find("</g>", start) + 4 - start) + "</svg>";
}

// Expects four bytes per pixel, in the order RGBA. Colours are multiplied by alpha and rounded:
// 200 at alpha 128 becomes (25600 + 127) / 255 = 100. A flat picture gets its alpha in all
// channels, which makes it a white shape that can be tinted.
Pixels Premultiplied(const SDL_Surface& surface, bool flat)
{
    Pixels result(surface.w, surface.h);
    for (int y = 0; y < surface.h; y++) {
        auto row = static_cast<const Uint8*>(surface.pixels) + y * surface.pitch;
        auto to = reinterpret_cast<Uint8*>(&result.At(0, y));
        for (int x = 0; x < surface.w; x++, row += 4, to += 4) {
            int a = row[3];
            for (int i = 0; i < 3; i++)
                to[i] = flat ? a : Uint8((row[i] * a + 127) / 255);
            to[3] = Uint8(a);
        }
    }
    return result;
}

// The smallest rectangle around all pixels that aren't empty: min included, max not.
void FindUsed(const Pixels& pixels, int& x0, int& y0, int& x1, int& y1)
{
    // Starting inside out leaves x0 >= x1 when no pixel is used; Make recognises an empty picture
    // by that.
    x0 = pixels.width, y0 = pixels.height, x1 = y1 = 0;
    for (int y = 0; y < pixels.height; y++)
        for (int x = 0; x < pixels.width; x++)
            if (pixels.At(x, y)) {
                x0 = std::min(x0, x), x1 = std::max(x1, x + 1);
                y0 = std::min(y0, y), y1 = std::max(y1, y + 1);
            }
}

}

Art::Art(std::string folder)
    : folder(std::move(folder))
{
    instance = this;
}

Art::~Art()
{
    {
        // Set under the lock, so that a worker between its check and its sleep can't miss the
        // wake-up. The joins then wait for drawings still being rendered.
        std::lock_guard lock(mutex);
        closing = true;
    }
    wake.notify_all();
    for (auto& worker : workers)
        worker.join();
    instance = nullptr;
}

bool Art::Has(const std::string& name)
{
    size_t mark = name.find('#');
    const File* file = Read(name.substr(0, mark));
    return file && HasGroup(file->text, mark == std::string::npos ? "" : name.substr(mark + 1));
}

// Drawings keep the returned pointer and workers read through it, so entries of files must neither
// move nor be erased while workers run.
const Art::File* Art::Read(const std::string& name)
{
    auto known = files.find(name);
    if (known == files.end())                           // missing files are remembered, too: many are asked for
        known = files.emplace(name, File{name, Files::ReadAsset(folder + "/" + name + ".svg")}).first;
    return known->second.text.empty() ? nullptr : &known->second;
}

// The picture may come without a page and show some frames later. Before the first Show nothing is
// asked for, but Show catches up on each drawing that is still held.
PictureRef Art::Get(const std::string& name)
{
    std::shared_ptr<Drawing> drawing = Find(name);
    if (drawing && atlas && !drawing->isAsked)
        Ask(*drawing);
    return drawing;
}

// The size comes from the viewBox alone, so this needs no rendering and doesn't request any.
Box Art::GetFrame(const std::string& name)
{
    std::shared_ptr<Drawing> drawing = Find(name);
    return drawing ? drawing->frame : Box();
}

std::shared_ptr<Art::Drawing> Art::Find(const std::string& name)
{
    if (name.empty())
        return nullptr;
    // Known by the full name with its endings, so a drawing and its flat twin are two entries.
    if (auto known = drawings.find(name); known != drawings.end())
        return known->second;

    std::string group, base = name;
    bool flat = false;
    float percent = 0;
    // Takes endings off from the right: "a#b~flat~50" gives 50 percent, then flat, and leaves
    // "a#b", which is split into file "a" and group "b" below.
    for (size_t mark; (mark = base.rfind('~')) != std::string::npos; base.resize(mark))
        if (std::string ending = base.substr(mark + 1); ending == "flat")
            flat = true;
        else
            percent = std::strtof(ending.c_str(), nullptr);
    if (size_t mark = base.find('#'); mark != std::string::npos) {
        group = base.substr(mark + 1);
        base.resize(mark);
    }
    const File* file = Read(base);
    float box[4], slice[4];
    if (!file || !ReadNumbers(file->text, "viewBox", box) || !HasGroup(file->text, group)) {
        if (missing.insert(name).second)
            Notice("The drawing " + name + " is missing: it is left out.");
        return nullptr;
    }

    std::shared_ptr<Drawing>& made = drawings[name] = std::make_shared<Drawing>();
    Drawing& drawing = *made;
    drawing.file = file;
    drawing.group = group;
    drawing.flat = flat;
    drawing.shelf = base.starts_with("ground/") ? Atlas::Ground : Atlas::Things;
    bool isGround = drawing.shelf == Atlas::Ground;
    // A percentage takes a drawing out of the park's rules: "ground/a~50" gets a detail of .5
    // instead of .64, and SharpestPark doesn't limit it.
    drawing.isOfPark = percent == 0 && (isGround || base.starts_with("park/"));
    drawing.detail = percent > 0 ? percent / 100 : isGround ? GroundDetail : drawing.isOfPark ? ParkDetail : 1;
    // The viewBox holds a corner and a size, a Box two corners: "10 20 100 50" becomes {10, 20} to
    // {110, 70}. The area is the whole frame until Update knows the trimmed one.
    drawing.frame = drawing.area = {{box[0], box[1]}, {box[0] + box[2], box[1] + box[3]}};
    if (ReadNumbers(file->text, "data-slice", slice)) {
        drawing.stretches = true;
        drawing.left = slice[0], drawing.top = slice[1], drawing.right = slice[2], drawing.bottom = slice[3];
    }
    return made;
}

// What has no picture yet goes before what merely needs a new one. The job holds a plain pointer,
// which stays good because drawings are never erased from the map.
void Art::Ask(Drawing& drawing)
{
    drawing.isAsked = true;
    {
        std::lock_guard lock(mutex);
        (drawing.page < 0 ? jobs : later).push_back({&drawing, pixelsPerUnit});
    }
    wake.notify_one();
}

void Art::Show(Atlas& newAtlas, float newPixelsPerUnit)
{
    atlas = &newAtlas;
    atlas->makeRoom = [this] { GiveUpUnused(); };
    pixelsPerUnit = newPixelsPerUnit;
    {
        std::lock_guard lock(mutex);
        // Waiting jobs carry the old scale. One that is already being rendered can't be called
        // back; Update drops its result by comparing scales.
        jobs.clear();
        later.clear();
    }
    for (auto& [name, drawing] : drawings) {
        drawing->isAsked = false;
        // The map holds one reference, so a count above 1 means that somebody uses the drawing.
        // The others are asked for again at their next Get.
        if (drawing.use_count() > 1)
            Ask(*drawing);
    }
    GiveUpUnused();
    while (int(workers.size()) < Cores)
        workers.emplace_back([this] { Work(); });
}

void Art::Work()
{
    std::unique_lock lock(mutex);
    for (;;) {
        // With 8 cores, a "later" job starts only while fewer than 4 workers are busy; urgent jobs
        // may take all 8.
        wake.wait(lock, [this] {                        // "later" jobs leave half of the cores to the game
            return closing || !jobs.empty() || (!later.empty() && working < (Cores + 1) / 2);
        });
        if (closing)
            return;
        auto& queue = jobs.empty() ? later : jobs;
        Job job = queue.front();
        queue.pop_front();
        working++;
        // Rendering is slow and needs nothing that the mutex guards, so the other workers and the
        // game go on meanwhile.
        lock.unlock();
        Result result = Make(job);
        lock.lock();
        working--;
        results.push_back(std::move(result));
        done.notify_all();
    }
}

// Runs on workers, and in Copy on the caller's thread. It reads just those fields of the drawing
// that Find has set and nobody changes afterwards, so it needs no lock.
Art::Result Art::Make(const Job& job)
{
    const Drawing& drawing = *job.drawing;
    Result result{job.drawing, {}, {}, job.scale, false};
    std::string text = drawing.group.empty() ? drawing.file->text : OnlyGroup(drawing.file->text, drawing.group);
    Vec2 size = drawing.frame.Size();
    // At 2 pixels per unit, ground is made at min(2, 1.5) x .64 = .96 and an ordinary picture at
    // 2. The next line shrinks what would be longer than the atlas takes.
    float scale = (drawing.isOfPark ? std::min(job.scale, SharpestPark) : job.scale) * drawing.detail;
    scale = std::min(scale, Atlas::LargestPicture / std::max(size.x, size.y));
    int width = std::max(1, int(std::ceil(size.x * scale))), height = std::max(1, int(std::ceil(size.y * scale)));
    SDL_RWops* source = SDL_RWFromConstMem(text.data(), int(text.size()));
    Surface drawn(IMG_LoadSizedSVG_RW(source, width, height));
    SDL_RWclose(source);
    Surface surface(drawn ? SDL_ConvertSurfaceFormat(drawn.get(), SDL_PIXELFORMAT_RGBA32, 0) : nullptr);
    result.isDamaged = !surface;
    if (!surface)
        return result;
    Pixels all = Premultiplied(*surface, drawing.flat);

    int x0, y0, x1, y1;
    FindUsed(all, x0, y0, x1, y1);
    // An empty drawing isn't a damaged one: it returns without pixels, and Update passes over it
    // without a notice.
    if (x0 >= x1)
        return result;
    // A photo fills its frame. An empty rim keeps its edges smooth when it is turned.
    bool isPhoto = !drawing.isOfPark && !drawing.stretches && x1 - x0 == all.width && y1 - y0 == all.height;
    int rim = isPhoto ? 1 : 0;
    result.pixels = Pixels(x1 - x0 + 2 * rim, y1 - y0 + 2 * rim);
    for (int y = y0; y < y1; y++)
        std::copy_n(&all.At(x0, y), x1 - x0, &result.pixels.At(rim, y - y0 + rim));
    // Leads from pixels back to the drawing's units. If 100 units were drawn on 200 pixels, a unit
    // is .5, and a picture trimmed by 20 pixels at the left starts 10 units into the frame.
    Vec2 unit{size.x / float(all.width), size.y / float(all.height)}, from = drawing.frame.min;
    result.area = {from + Vec2{float(x0 - rim), float(y0 - rim)} * unit, from + Vec2{float(x1 + rim), float(y1 + rim)} * unit};
    return result;
}

void Art::Update()
{
    if (!atlas)
        return;
    std::vector<Result> ready;
    {
        std::lock_guard lock(mutex);
        int room = 3'000'000;                           // pixels per frame for pictures that already show
        // Pictures that don't show yet always go through. For the rest, the one that uses up the
        // room still passes: of three with 2 million pixels each, two go and the third waits. So
        // even a huge one gets its turn.
        auto waiting = std::stable_partition(results.begin(), results.end(), [&room](const Result& each) {
            return each.drawing->page < 0 || std::exchange(room, room - int(each.pixels.data.size())) > 0;
        });
        std::move(results.begin(), waiting, std::back_inserter(ready));
        results.erase(results.begin(), waiting);
    }
    // Pictures of similar height pack closely together.
    std::ranges::stable_sort(ready, std::greater(), [](const Result& each) { return each.pixels.height; });
    for (Result& result : ready) {
        if (result.isDamaged && missing.insert(result.drawing->file->name).second)
            Notice("The drawing " + result.drawing->file->name + " can't be drawn: it stays unseen.");
        if (result.pixels.data.empty() || result.scale != pixelsPerUnit)    // made for another size of the window
            continue;
        // The area changes only along with the pixels; after a failed Add the drawing keeps the
        // one that fits its old state.
        if (atlas->Add(*result.drawing, result.pixels, result.drawing->shelf))
            result.drawing->area = result.area;
    }
}

// Also called by the atlas when it needs room. The entry with its frame stays, and clearing
// isAsked lets the next Get have it rendered anew.
void Art::GiveUpUnused()
{
    for (auto& [name, drawing] : drawings)
        if (drawing.use_count() == 1 && drawing->page >= 0) {
            atlas->Remove(*drawing);
            drawing->isAsked = false;
        }
}

void Art::Finish()
{
    if (!atlas)
        return;
    {
        std::unique_lock lock(mutex);
        done.wait(lock, [this] { return jobs.empty() && later.empty() && working == 0; });
    }
    // One Update may leave results over because of its limit per frame. Workers are idle by now
    // and new jobs come from this thread, so results can be looked at without the lock.
    do
        Update();
    while (!results.empty());
}

Pixels Art::Copy(const std::string& name, Picture& picture)
{
    std::shared_ptr<Drawing> found = Find(name);
    if (!found)
        return {};
    // Works on a copy, so that the shared drawing keeps its own detail. With scale and detail at 1
    // there is one pixel per unit, and no atlas is needed.
    Drawing drawing = *found;
    drawing.isOfPark = false;
    drawing.detail = 1;
    Result result = Make({&drawing, 1});
    picture.frame = picture.area = result.area;
    return std::move(result.pixels);
}

// A page of 0 or more means that the picture is in the atlas already and gets new pixels there.
// Before the first Show, or without pixels, nothing happens.
void Art::Put(Picture& picture, const Pixels& pixels)
{
    if (!atlas || pixels.data.empty())
        return;
    if (picture.page >= 0)
        atlas->Replace(picture, pixels);
    else
        atlas->Add(picture, pixels);
}

void Art::Remove(Picture& picture)
{
    if (atlas)
        atlas->Remove(picture);
}
