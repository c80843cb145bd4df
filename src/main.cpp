/*
 * Starts the game from the command line. The words are read into Options, missing folders are
 * filled in, and the folder of saves is claimed, so that a second copy stops before it opens
 * anything. Then one App lives through the whole run, while Play makes a Stage or a Game on it,
 * again and again for as long as a restart is wanted. Problems on the way are thrown as
 * exceptions, and main shows their text and returns 1.
 */
#include "Game.h"
#include "core/LocalizationMgr.h"
#include "devtools/Stage.h"
#include "engine/App.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Random.h"
#include "platform/TarvikSdkMgr.h"
#include "state/AnalysisMgr.h"

#include <SDL_filesystem.h>

#include <cerrno>
#include <cmath>
#include <cstring>
#include <fcntl.h>
#include <filesystem>
#include <pwd.h>
#include <sstream>
#include <sys/file.h>
#include <sys/socket.h>
#include <sys/un.h>
#include <unistd.h>

namespace {

struct Options : AppOptions
{
    // Empty means that the option wasn't given; main then puts PlayersFolder into data.
    std::string data, language;
    bool stage = false, knowsTheGame = false, debugs = false, help = false;
};

struct Option
{
    // With empty values the option takes no word after it. Line breaks in the meaning start
    // further lines in the help.
    const char *name, *values, *meaning;
    // Rejects a value by throwing. The text of that exception is dropped, since ReadOptions writes
    // its own message.
    void (*read)(Options& options, const std::string& value);
};

// Both the reading and the help go through this table, so a new option needs only a row here.
const Option AllOptions[] = {
    {"--data", "DIR", "where saves live (default: the user's data folder)", [](Options& o, const std::string& v) { o.data = v; }},
    {"--stage", "", "the finished park, full of guests, instead of the player's",
        [](Options& o, const std::string&) { o.stage = true; }},
    {"--no-tutorials", "", "a new game without story and tutorials",
        [](Options& o, const std::string&) { o.knowsTheGame = true; }},
    {"--debug", "", "with a panel of tools (gifts, events, time, automatic players) and the log",
        [](Options& o, const std::string&) { o.debugs = true; }},
    {"--offscreen", "", "no window and no sound; frames as fast as they go",
        [](Options& o, const std::string&) { o.offscreen = true; }},
    {"--size", "WxH", "size of the window (default: 750x1334); smaller where the screen is", [](Options& o, const std::string& v) {
        // Both numbers must be there and be at least 100: "800x600" passes, "800" gives only one
        // number, and "80x600" is too narrow.
        if (sscanf(v.c_str(), "%dx%d", &o.width, &o.height) != 2 || o.width < 100 || o.height < 100)
            throw std::runtime_error("too small");
    }},
    {"--seed", "N", "the same random numbers every time", [](Options&, const std::string& v) { Random::Seed(std::stoull(v)); }},
    {"--language", "cn/en/tc", "instead of the player's", [](Options& o, const std::string& v) {
        if (v != "cn" && v != "en" && v != "tc")
            throw std::runtime_error("unknown");
        o.language = v;
    }},
    {"--seconds", "N", "quit in an orderly way after N seconds of game time", [](Options& o, const std::string& v) {
        o.seconds = std::stod(v);
        // stod also reads "inf" and "nan", and neither is a time at which the game could quit.
        if (!std::isfinite(*o.seconds))
            throw std::runtime_error("no end");
    }},
    {"--shot", "FILE", "write the last frame as PNG", [](Options& o, const std::string& v) { o.shot = v; }},
    {"--script", "FILE", "play input from a file; each line is a second and one of these, on a screen 750 wide:\n"
                         "  tap X Y\n"
                         "  drag X1 Y1 X2 Y2 DURATION\n"
                         "  wheel X Y NOTCHES\n"
                         "  pinch X Y FROM TO DURATION    distances between the fingers\n"
                         "  open KEY                      a window or tutorial; \"open nothing\" shows only the park\n"
                         "  look X Y WIDTH                at a place of the park, so many units wide\n"
                         "  shot FILE                     a picture, as PNG\n"
                         "  watch NODE, follow X Y        for the log",
     [](Options& o, const std::string& v) { o.script = v; }},
    {"--log", "FILE", "write down each frame, a line each, which begins with its second:\n"
                      "  frame MILLISECONDS WORK\n"
                      "  camera X Y WIDTH\n"
                      "  sound NAME\n"
                      "  NODE#ID X Y SCREENX SCREENY   for each node that is watched (figures: everybody) or followed\n"
                      "                                (the guest next to a place)",
     [](Options& o, const std::string& v) { o.log = v; }},
    {"--help", "", "this list", [](Options& o, const std::string&) { o.help = true; }},
};

// Goes through the words from left to right, starting after the program's name. An option that is
// given twice is read twice, and the later value replaces the earlier one.
Options ReadOptions(int count, char** words)
{
    Options options;
    for (int i = 1; i < count; i++) {
        const Option* option = nullptr;
        for (const Option& each : AllOptions)
            if (!strcmp(each.name, words[i]))
                option = &each;
        if (!option)
            throw std::runtime_error(std::string("there is no option ") + words[i] + "; --help lists them");
        // Looks at the first character, which is the closing 0 when the text is empty.
        bool needsValue = *option->values;
        if (needsValue && i + 1 >= count)
            throw std::runtime_error(std::string(option->name) + " needs " + option->values);
        try {
            option->read(options, needsValue ? words[++i] : "");
        } catch (const std::exception&) {
            // The index has already moved on to the value when read throws, so "--size 80x600"
            // leads to "--size needs WxH, not 80x600".
            throw std::runtime_error(std::string(option->name) + " needs " + option->values + ", not " + words[i]);
        }
    }
    return options;
}

// The folder lies beside the program when the game is installed, otherwise beside the build folder.
std::string FindFolder(const std::string& name)
{
    char* base = SDL_GetBasePath();
    // SDL returns null when it can't tell the folder; then the current one is used. The path has
    // its own copy of the text, so the buffer can be freed right after.
    std::filesystem::path here = base ? base : ".";
    SDL_free(base);
    // The first folder that exists wins. From /opt/game/build/ the second candidate is
    // /opt/game/build/../assets, which is shortened to /opt/game/assets.
    for (const auto& folder : {here / name, here / ".." / name})
        if (std::filesystem::exists(folder))
            return folder.lexically_normal().string();
    throw std::runtime_error("The game can't start: the folder " + name + " is missing beside it.");
}

// The default folder for saves. If nothing can be written there, the game says so with its first save.
std::string PlayersFolder()
{
    // A std::string must not be made from null, which getenv returns for a variable that isn't
    // set.
    auto named = [](const char* name) { return std::string(getenv(name) ? getenv(name) : ""); };
    std::string share = named("XDG_DATA_HOME"), home = named("HOME");
    if (const passwd* user = getpwuid(getuid()); home.empty() && user)
        home = user->pw_dir;                            // some launchers don't set HOME
    // A relative XDG_DATA_HOME is passed over, because it would mean another folder with each
    // working directory.
    return (share.starts_with('/') ? share : home + "/.local/share") + "/Mitten Mountain";
}

// Two games at once would overwrite each other's saves. A lock on the folder also works between machines. The name of a
// socket, which only one program can have, still works when the folder is deleted and made again meanwhile.
bool IsInUse(const std::string& data)
{
    Files::SetFolder(data);
    // Static, so the folder of the first call stays the one that is locked; this is meant to be
    // called once per run. Closing the descriptor would give up the lock.
    static const int folder = open(data.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);   // kept open until the end
    // LOCK_NB answers at once instead of waiting for the other game. Only EWOULDBLOCK proves that
    // there is one: where the folder can't be opened or locked, the socket below decides.
    if (folder >= 0 && flock(folder, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK)
        return true;

    static const int name = socket(AF_UNIX, SOCK_DGRAM | SOCK_CLOEXEC, 0);
    sockaddr_un address{.sun_family = AF_UNIX, .sun_path = ""};         // begins with a 0: no file is made
    // Two spellings of one folder, such as a relative path or one through a link, have to lead to
    // the same name.
    size_t place = std::hash<std::string>()(std::filesystem::weakly_canonical(data).string());
    // Writes behind the first byte, which has to stay 0.
    snprintf(address.sun_path + 1, sizeof address.sun_path - 1, "mitten-mountain-%zx", place);
    // The whole address counts as the name, including the zeros behind the text, so each copy has
    // to pass the same length. Failures other than EADDRINUSE don't keep the player out.
    return bind(name, reinterpret_cast<sockaddr*>(&address), sizeof address) != 0 && errno == EADDRINUSE;
}

// Returns true when the game is to start again, in the language that was chosen meanwhile.
template <class Kind>
bool Play(App& app, GameOptions& options)
{
    // Lives until this function returns, and so outlasts the loading of the empty scene below.
    Kind game(app, options);
    if (!app.Run())
        return false;
    // The options belong to main, which passes them to the next Play; that is how the choice
    // survives the restart.
    options.language = LocalizationMgr::instance->GetLanguage();
    Scene::Register("Interval", [](Node&) {});          // ends the old scene before the state that it shows
    app.scene.Load("Interval");
    app.clock.Frame(0);
    return true;
}

}

int main(int count, char** words)
{
    // open takes the lowest free number, so going upwards puts /dev/null exactly where the closed
    // stream was.
    for (int stream : {0, 1, 2})                        // in a closed one's place, the display would get our messages
        if (fcntl(stream, F_GETFD) < 0)
            open("/dev/null", O_RDWR);
    try {
        Options options = ReadOptions(count, words);
        // Comes before the search for folders and the lock, so the help also works where assets
        // are missing or a game is running.
        if (options.help) {
            puts("Mitten Mountain: a ski resort that runs itself while you watch.\n");
            for (const Option& option : AllOptions) {
                std::istringstream lines(option.meaning);
                std::string line;
                std::getline(lines, line);
                // The columns add up to 2 + 14 + 1 + 9 + 1 = 27 characters, the indent of the
                // further lines below. Change both together.
                printf("  %-14s %-9s %s\n", option.name, option.values, line.c_str());
                while (std::getline(lines, line))
                    printf("%27s%s\n", "", line.c_str());
            }
            return 0;
        }
        options.title = "Mitten Mountain";
        options.assets = FindFolder("assets");
        options.icon = options.assets + "/art/ui/icon_mascot.svg";
        options.fonts = FindFolder("fonts");
        if (options.data.empty())
            options.data = PlayersFolder();
        // With --stage the right side isn't evaluated, so the folder isn't claimed and the stage
        // can run beside an open game.
        if (!options.stage && IsInUse(options.data))
            throw std::runtime_error("The game is open already, with the saves in " + options.data);
        // The instance is looked up with each event, not here, so it needn't exist yet.
        AnalysisMgr::sink = [](auto& event, auto& json) { TarvikSdkMgr::instance->LogEvent(event, json); };
        App app(options);
        GameOptions gameOptions{.assets = options.assets, .data = options.data,
                                .language = FromName<LanguageEnum>(options.language), .knowsTheGame = options.knowsTheGame,
                                .debugs = options.debugs};
        bool isAlone = app.IsOffscreen() && !options.offscreen;         // without a display nobody can play, only look
        // Play does its work inside the condition. Each round makes a new Stage or Game on the
        // same App, and false ends the loop.
        while (options.stage || isAlone ? Play<Stage>(app, gameOptions) : Play<Game>(app, gameOptions)) {
        }
        return 0;
    } catch (const std::exception& error) {
        Notice(error.what());
        return 1;
    }
}
