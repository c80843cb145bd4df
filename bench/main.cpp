// Measures what must be fast, and prints name, value and limit of each. Exits with 1 if a value is over its limit. A word as
// argument picks the measurements that have it in their names.

#include "devtools/Stage.h"
#include "engine/App.h"
#include "engine/Camera.h"
#include "state/DeviceDataHandler.h"
#include "state/ItemDataHandler.h"
#include "ui/GameUI.h"
#include "ui/WindowBase.h"
#include "ui/WindowMgr.h"

#include <SDL_filesystem.h>

#include <algorithm>
#include <cstdio>
#include <cstring>
#include <ctime>
#include <filesystem>
#include <fstream>
#include <functional>
#include <string>
#include <vector>

#include <unistd.h>

namespace {

double ThreadSeconds()
{
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) + double(time.tv_nsec) * 1e-9;
}

double WallSeconds()
{
    timespec time{};
    clock_gettime(CLOCK_MONOTONIC, &time);
    return double(time.tv_sec) + double(time.tv_nsec) * 1e-9;
}

double UsedMegabytes()
{
    std::ifstream file("/proc/self/statm");
    double all = 0, resident = 0;
    file >> all >> resident;
    return resident * 4096 / 1e6;
}

std::string Here()
{
    char* base = SDL_GetBasePath();
    std::string result = base;
    SDL_free(base);
    return result;
}

std::string NewDataFolder()
{
    return (std::filesystem::temp_directory_path() / ("mitten-bench-" + std::to_string(getpid()))).string();
}

struct Measurement
{
    const char* name;
    double limit;
    std::function<double()> measure;
};

AppOptions Options()
{
    AppOptions options;
    options.title = "Benchmark";
    options.assets = Here() + "../assets";
    options.fonts = Here() + "fonts";
    options.offscreen = true;
    return options;
}

double Median(std::vector<double> values)
{
    std::ranges::nth_element(values, values.begin() + int(values.size() / 2));
    return values[values.size() / 2];
}

// The game's own work for a frame, up to the finished draw list, in milliseconds.
double FrameTime(App& app)
{
    double start = ThreadSeconds();
    app.clock.Frame();
    app.Paint();
    return (ThreadSeconds() - start) * 1000;
}

// The game's own work for a usual frame of a full screen. Only every tenth frame is presented: without a graphics card the
// processor draws every pixel, which empties its caches.
double MeasureFrame()
{
    App app(Options());
    Stage stage(app, {.assets = Here() + "../assets"});
    app.camera.SetPosition({0, -14});
    app.camera.SetHalfHeight(15 / 2.f / app.camera.GetAspect());
    app.Shoot("");
    std::vector<double> frames;
    for (int i = 0; i < 450; i++) {
        frames.push_back(FrameTime(app));
        if (i % 10 == 0)
            app.Shoot("");
    }
    return Median(frames);
}

// The longest frame after each of these windows opens for the first time.
double MeasureOpening()
{
    App app(Options());
    Stage stage(app, {.assets = Here() + "../assets"});
    app.Shoot("");
    double longest = 0;
    for (const char* window : {"UpgradeWindow", "ShopWindow", "MainSettingWindow"}) {
        WindowMgr::instance->ShowAsync(window);
        for (int i = 0; i < 60; i++)
            longest = std::max(longest, FrameTime(app));
        WindowMgr::instance->GetFront()->CloseWindow();
        app.Shoot("");
    }
    return longest;
}

// A frame in which something is bought: rules, save, looks and shows.
double MeasurePurchase()
{
    std::string data = NewDataFolder();
    App app(Options());
    std::vector<double> frames;
    {
        Game game(app, {.assets = Here() + "../assets", .data = data, .knowsTheGame = true});
        while (!GameUI::instance)
            app.clock.Frame();
        app.Shoot("");
        ItemDataHandler::instance->GainItem(ItemId::Coin, 1e7);
        ItemDataHandler::instance->GainItem(ItemId::Exp, 500);
        for (int i = 0; i < 5; i++) {
            double start = ThreadSeconds();
            DeviceDataHandler::instance->TryUpgrade(parkObjIdEnum::Mascot);
            frames.push_back((ThreadSeconds() - start) * 1000 + FrameTime(app));
            for (int frame = 0; frame < 300; frame++)
                app.clock.Frame();
        }
    }
    std::filesystem::remove_all(data);
    return Median(frames);
}

double parkPictures = 0;

// Memory for pictures on an ordinary phone, after all of the park was in view and every window was open.
double MeasurePictures()
{
    AppOptions options = Options();
    options.width = 1080, options.height = 1920;
    App app(options);
    Stage stage(app, {.assets = Here() + "../assets"});
    auto used = [&app] {                                // all pages but the white one are large
        return double(app.GetDisplay()->GetAtlas().GetPages().size() - 1) * Atlas::PageSize * Atlas::PageSize * 4e-6;
    };
    app.Shoot("");
    for (float y = -25; y <= 25; y += 10) {
        app.camera.SetPosition({0, y});
        app.Shoot("");
    }
    parkPictures = used();
    for (auto& [key, make] : WindowMgr::GetTemplates()) {
        WindowMgr::instance->ShowAsync(key);
        for (int frame = 0; frame < 60; frame++)
            app.clock.Frame();
        app.Shoot("");
        if (WindowBase* front = WindowMgr::instance->GetFront())
            front->GetNode().Destroy();
    }
    return used();
}

double MeasureStart()
{
    std::string data = NewDataFolder();
    std::string start = Here() + "resort --offscreen --seconds 0.5 --data " + data + " --shot " + data + "/shot.png 2>/dev/null";
    double before = WallSeconds();
    int result = system(start.c_str());
    double used = WallSeconds() - before;
    std::filesystem::remove_all(data);
    return result == 0 ? used : 1e9;
}

double hourGrowth = 0;

// One hour of the full park; every hundredth frame is drawn.
double MeasureHour()
{
    App app(Options());
    Stage stage(app, {.assets = Here() + "../assets"});
    double start = WallSeconds(), drawing = 0, settled = 0;
    for (int frame = 0; frame < int(3600 / Clock::FrameSeconds); frame++) {
        app.clock.Frame();
        if (frame % 100 == 0) {
            double before = WallSeconds();
            app.Shoot("");
            drawing += WallSeconds() - before;
        }
        if (frame == int(600 / Clock::FrameSeconds))
            settled = UsedMegabytes();
    }
    hourGrowth = UsedMegabytes() - settled;
    return WallSeconds() - start - drawing;
}

}

int main(int count, char** words)
{
    const Measurement Measurements[] = {
        {"frame of a full screen, ms", 1, MeasureFrame},
        {"longest frame when a window first opens, ms", 40, MeasureOpening},
        {"frame of a purchase, ms", 4, MeasurePurchase},
        {"pictures after every window was open, MB", 270, MeasurePictures},
        {"pictures of the park before, MB", 270, [] { return parkPictures; }},
        {"first start to a playable park, s", 2, MeasureStart},
        {"an hour of the full park, s", 60, MeasureHour},
        {"memory grown in that hour, MB", 5, [] { return hourGrowth; }},
    };
    bool isFastEnough = true;
    for (const Measurement& each : Measurements) {
        if (count > 1 && !strstr(each.name, words[1]))
            continue;
        double value = each.measure();
        printf("%-43s %8.2f %8.0f%s\n", each.name, value, each.limit, value > each.limit ? "  too much" : "");
        fflush(stdout);
        isFastEnough &= value <= each.limit;
    }
    return isFastEnough ? 0 : 1;
}
