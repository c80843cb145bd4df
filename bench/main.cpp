// Measures what must be fast, a line each: name, value, limit. Exit 1 when one is over.

#include "devtools/Stage.h"
#include "engine/App.h"

#include <SDL_filesystem.h>

#include <algorithm>
#include <cstdio>
#include <cstring>
#include <ctime>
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

// Our own work for a frame, in calls of the graphics library for the same triangles. Only every tenth frame is presented:
// without a graphics card that draws each pixel here, and leaves the caches empty for us.
double MeasureFrame(Vec2 middle, float width)
{
    App app(Options());
    Stage stage(app, {.assets = Here() + "../assets"});
    app.camera.SetPosition(middle);
    app.camera.SetHalfHeight(width / 2 / app.camera.GetAspect());
    app.Shoot("");
    std::vector<double> own, submit;
    for (int i = 0; i < 450; i++) {
        double start = ThreadSeconds();
        app.clock.Frame();
        const DrawList& list = app.Paint();
        double painted = ThreadSeconds();
        app.GetDisplay()->Submit(list);
        submit.push_back(ThreadSeconds() - painted);
        own.push_back(painted - start);
        if (i % 10 == 0)
            app.GetDisplay()->Present();
    }
    printf("  a frame: %.2f ms of our own, %.2f ms to hand over %zu quads in %zu batches\n", Median(own) * 1000,
           Median(submit) * 1000, app.Paint().CountQuads(), app.Paint().CountBatches());
    return Median(own) / Median(submit);
}

double MeasureStart()
{
    std::string data = "/tmp/mitten-bench-" + std::to_string(getpid());
    double start = WallSeconds();
    int result = system((Here() + "resort --offscreen --seconds 0.5 --shot /tmp/mitten-bench.png --data " + data + " 2>/dev/null").c_str());
    double used = WallSeconds() - start;
    [[maybe_unused]] int removed = system(("rm -rf " + data).c_str());
    return result == 0 ? used : 1e9;
}

double hourGrowth = 0;

// One hour of the full park; every hundredth frame is drawn.
double MeasureHour()
{
    App app(Options());
    Stage stage(app, {.assets = Here() + "../assets"});
    double start = WallSeconds(), drawing = 0, settled = 0;
    for (int frame = 0; frame < 45 * 3600; frame++) {
        app.clock.Frame();
        if (frame % 100 == 0) {
            double before = WallSeconds();
            app.Shoot("");
            drawing += WallSeconds() - before;
        }
        if (frame == 45 * 600)
            settled = UsedMegabytes();
    }
    hourGrowth = UsedMegabytes() - settled;
    return WallSeconds() - start - drawing;
}

}

int main(int count, char** words)
{
    const Measurement Measurements[] = {
        {"frame with all 300 guests / graphics calls", 4, [] { return MeasureFrame({0, 10}, 60); }},
        {"frame of a full screen / graphics calls", 4, [] { return MeasureFrame({0, -14}, 15); }},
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
