/*
 * A command line tool that either makes the game's sounds or examines finished WAV files. The
 * first word picks the task and the rest become its names; a first word that matches no task is
 * taken as the directory for Write. Write renders tracks through a Song and effects through their
 * make function, masters both and saves them. Errors thrown on the way end in the handler of main.
 */
#include "Catalogue.h"
#include "Studio.h"

#include <cstdio>
#include <exception>
#include <stdexcept>
#include <string>

namespace {

constexpr const char* help = "sounds DIR             writes all sounds of the game to DIR, as WAV\n"
                             "sounds DIR NAME...     only these\n"
                             "sounds score NAME...   what a track is made of: chords, frictions, density\n"
                             "sounds check FILE...   measures WAV files\n"
                             "sounds over MUSIC FILE...   tells whether effects are heard over a track\n"
                             "sounds turn LOOP SAMPLES FILE   writes the same loop, begun so much later\n"
                             "sounds smoothest LOOP...    names the one that closes best\n";

using Names = std::vector<std::string>;

void Write(const std::string& directory, const Names& names)
{
    // Every name gets a space in front, and the search adds one on each side, so only whole names
    // match. All are checked before anything is rendered: one misspelt name and no file is
    // written.
    std::string known;
    for (const Track& track : Tracks())
        known += std::string(" ") + track.name;
    for (const Effect& effect : Effects())
        known += std::string(" ") + effect.name;
    for (const std::string& name : names)
        if ((known + " ").find(" " + name + " ") == std::string::npos)
            throw std::runtime_error("no sound is called " + name + ". There are:" + known);

    auto wanted = [&](const char* name) { return names.empty() || std::ranges::count(names, name) > 0; };
    auto tell = [](const char* name, const Sound& sound) { std::printf("%-24s %6.2f s\n", name, sound.Seconds()); };
    for (const Track& track : Tracks())
        if (wanted(track.name)) {
            // A fresh Song for each track, so no chords, parts or settings carry over.
            Song song;
            track.write(song);
            Sound sound = song.Render();
            MasterMusic(sound, -16, -5);
            WriteWav(sound, directory + "/" + track.name + ".wav");
            tell(track.name, sound);
        }
    for (const Effect& effect : Effects())
        if (wanted(effect.name)) {
            Sound sound = effect.make();
            MasterEffect(sound, effect.level);
            WriteWav(sound, directory + "/" + effect.name + ".wav");
            tell(effect.name, sound);
        }
}

} // namespace

int main(int count, char** words)
try {
    // With no words after the task both ends meet and the list is empty; the minimum keeps the
    // start within the array when the program is called bare.
    Names names(words + std::min(count, 2), words + count);
    std::string task = count > 1 ? words[1] : "";
    if (task.empty() || task[0] == '-')
        std::fputs(help, stdout);
    else if (task == "score") {
        for (const Track& track : Tracks())
            if (names.empty() || std::ranges::count(names, track.name) > 0) {
                Song song;
                track.write(song);
                std::printf("\n%s\n", track.name);
                song.Report();
            }
    } else if (task == "check")
        for (const std::string& name : names) {
            std::printf("\n%s\n", name.c_str());
            Report(ReadWav(name));
        }
    else if (task == "over" && !names.empty()) {
        Sound music = ReadWav(names[0]);
        for (size_t i = 1; i < names.size(); i++) {
            std::printf("%s\n", names[i].c_str());
            Compare(ReadWav(names[i]), music);
        }
    } else if (task == "turn" && names.size() == 3) {
        Sound loop = ReadWav(names[0]);
        // The sample at the given index becomes the first: turning 0 1 2 3 4 by 2 gives 2 3 4 0 1.
        // Both sides turn equally to stay aligned. The count must lie between 0 and the length.
        for (Wave* side : {&loop.left, &loop.right})
            std::rotate(side->begin(), side->begin() + std::stol(names[1]), side->end());
        WriteWav(loop, names[2]);
    } else if (task == "smoothest" && !names.empty())
        std::puts(std::ranges::min(names, {}, [](const std::string& name) { return Kink(ReadWav(name)); }).c_str());
    else
        Write(task, names);
} catch (const std::exception& error) {
    std::fprintf(stderr, "sounds: %s\n", error.what());
    return 1;
}
