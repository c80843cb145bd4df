#include "engine/Art.h"

#include "engine/Log.h"

#include <SDL_image.h>

#include <cstdio>
#include <cstring>
#include <fstream>
#include <sstream>

namespace {

// The ground is large and calm: it needs fewer pixels than what stands on it.
constexpr float GroundDetail = .64f;

bool ReadNumbers(const std::string& text, const char* attribute, float (&numbers)[4])
{
    size_t at = text.find(std::string(attribute) + "=\"");
    return at != std::string::npos
        && sscanf(text.c_str() + at + strlen(attribute) + 2, "%f %f %f %f", numbers, numbers + 1, numbers + 2, numbers + 3) == 4;
}

// The same drawing with one of its top-level groups alone.
std::string OnlyGroup(const std::string& text, const std::string& group)
{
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

Pixels Premultiplied(SDL_Surface* surface, bool flat)
{
    Pixels result(surface->w, surface->h);
    for (int y = 0; y < surface->h; y++) {
        auto row = static_cast<const Uint8*>(surface->pixels) + y * surface->pitch;
        auto to = reinterpret_cast<Uint8*>(&result.At(0, y));
        for (int x = 0; x < surface->w; x++, row += 4, to += 4) {
            int a = row[3];
            for (int i = 0; i < 3; i++)
                to[i] = flat ? a : Uint8((row[i] * a + 127) / 255);
            to[3] = Uint8(a);
        }
    }
    return result;
}

// The smallest rectangle with anything in it: min included, max not.
void FindUsed(const Pixels& pixels, int& x0, int& y0, int& x1, int& y1)
{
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
    return file && (mark == std::string::npos || file->text.find("<g id=\"" + name.substr(mark + 1) + "\"") != std::string::npos);
}

const Art::File* Art::Read(const std::string& name)
{
    if (auto known = files.find(name); known != files.end())
        return &known->second;
    std::ifstream stream(folder + "/" + name + ".svg", std::ios::binary);
    if (!stream)
        return nullptr;
    std::stringstream text;
    text << stream.rdbuf();
    return &(files[name] = {std::move(text).str()});
}

const Picture* Art::Get(const std::string& name)
{
    if (name.empty())
        return nullptr;
    if (auto known = pictures.find(name); known != pictures.end())
        return known->second.get();

    std::string group, base = name;
    bool flat = base.ends_with("~flat");
    if (flat)
        base.resize(base.size() - 5);
    if (size_t mark = base.find('#'); mark != std::string::npos) {
        group = base.substr(mark + 1);
        base.resize(mark);
    }
    const File* file = Read(base);
    float box[4], slice[4];
    if (!file || !ReadNumbers(file->text, "viewBox", box) || (!group.empty() && file->text.find("<g id=\"" + group + "\"") == std::string::npos)) {
        if (missing.insert(name).second)
            LogWarning("there is no drawing " + name);
        return nullptr;
    }

    auto picture = std::make_unique<Picture>();
    picture->frame = picture->area = {{box[0], box[1]}, {box[0] + box[2], box[1] + box[3]}};
    if (ReadNumbers(file->text, "data-slice", slice)) {
        picture->stretches = true;
        picture->left = slice[0], picture->top = slice[1], picture->right = slice[2], picture->bottom = slice[3];
    }
    Picture* result = (pictures[name] = std::move(picture)).get();
    Atlas::Shelf shelf = base.starts_with("ground/") ? Atlas::Ground : Atlas::Things;
    {
        std::lock_guard lock(mutex);
        jobs.push_back({result, file, group, flat, shelf == Atlas::Ground ? GroundDetail : 1, shelf});
    }
    wake.notify_one();
    return result;
}

void Art::Show(Atlas& newAtlas, float newPixelsPerUnit)
{
    atlas = &newAtlas;
    pixelsPerUnit = newPixelsPerUnit;
    unsigned count = std::max(1u, std::thread::hardware_concurrency());
    for (unsigned i = 0; i < count; i++)
        workers.emplace_back([this] { Work(); });
}

void Art::Work()
{
    std::unique_lock lock(mutex);
    for (;;) {
        wake.wait(lock, [this] { return closing || !jobs.empty(); });
        if (closing)
            return;
        Job job = std::move(jobs.front());
        jobs.pop_front();
        job.scale *= pixelsPerUnit;
        working++;
        lock.unlock();
        Result result = Make(job);
        lock.lock();
        working--;
        results.push_back(std::move(result));
        done.notify_all();
    }
}

Art::Result Art::Make(const Job& job)
{
    Result result{job.picture, {}, {}, job.shelf};
    const std::string& text = job.group.empty() ? job.file->text : OnlyGroup(job.file->text, job.group);
    Vec2 size = job.picture->frame.Size();
    int width = std::max(1, int(std::ceil(size.x * job.scale))), height = std::max(1, int(std::ceil(size.y * job.scale)));
    SDL_Surface* drawn = IMG_LoadSizedSVG_RW(SDL_RWFromConstMem(text.data(), int(text.size())), width, height);
    if (!drawn)
        return result;
    SDL_Surface* surface = SDL_ConvertSurfaceFormat(drawn, SDL_PIXELFORMAT_RGBA32, 0);
    SDL_FreeSurface(drawn);
    Pixels all = Premultiplied(surface, job.flat);
    SDL_FreeSurface(surface);

    int x0, y0, x1, y1;
    FindUsed(all, x0, y0, x1, y1);
    if (x0 >= x1)
        return result;
    result.pixels = Pixels(x1 - x0, y1 - y0);
    for (int y = y0; y < y1; y++)
        std::copy_n(&all.At(x0, y), x1 - x0, &result.pixels.At(0, y - y0));
    Vec2 unit{size.x / all.width, size.y / all.height}, from = job.picture->frame.min;
    result.area = {from + Vec2{float(x0), float(y0)} * unit, from + Vec2{float(x1), float(y1)} * unit};
    return result;
}

void Art::Update()
{
    if (!atlas)
        return;
    std::vector<Result> ready;
    {
        std::lock_guard lock(mutex);
        ready.swap(results);
    }
    for (Result& result : ready) {
        if (result.pixels.data.empty())
            continue;
        Atlas::Spot spot = atlas->Add(result.pixels, result.shelf);
        result.picture->area = result.area;
        result.picture->texels = spot.texels;
        result.picture->page = spot.page;
    }
}

void Art::Finish()
{
    if (!atlas)
        return;
    {
        std::unique_lock lock(mutex);
        done.wait(lock, [this] { return jobs.empty() && working == 0; });
    }
    Update();
}
