/*
 * Reads effects and music through SDL_mixer when they are first needed, keeps them and plays them.
 * Play, FadeOut and Load all go through Find, which gathers the versions of an effect in one map;
 * PlayMusic fills a second map itself. An entry stays in its map even when its file can't be read,
 * so each later call tries again without another notice. Open sets isOpen and Close clears it
 * along with both maps; while it is false, no file is read.
 */
#include "engine/Sound.h"

#include "engine/Log.h"

#include <SDL.h>

#include <algorithm>

namespace {

constexpr int Channels = 32;

int Loudness(float volume)
{
    // Adding .5 rounds to the nearest step: with a maximum of 128, .7 gives 89.6 and so 90.
    return int(std::clamp(volume, 0.f, 1.f) * MIX_MAX_VOLUME + .5f);
}

}

Sound::Sound(std::string folder)
    : folder(std::move(folder))
{
    instance = this;
}

Sound::~Sound()
{
    Close();
    instance = nullptr;
}

void Sound::Open()
{
    // Count the devices first: opening one that isn't there makes some systems print pages of errors.
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0 || SDL_GetNumAudioDevices(0) <= 0) {
        Notice("There is no sound device: the game is silent.");
        return;
    }
    if (Mix_OpenAudio(44100, MIX_DEFAULT_FORMAT, 2, 512) != 0) {
        Notice(std::string("The sound device can't be used: ") + SDL_GetError() + ". The game is silent.");
        return;
    }
    isOpen = true;
    Mix_AllocateChannels(Channels);
    // Applies a volume that was set while the device was still closed.
    SetMusicVolume(musicVolume);
}

void Sound::Close()
{
    if (!isOpen)
        return;
    isOpen = false;
    Mix_HaltChannel(-1);
    Mix_HaltMusic();
    for (auto& [name, sound] : sounds)
        for (Mix_Chunk* version : sound.versions)
            Mix_FreeChunk(version);
    for (auto& [name, music] : musics)
        Mix_FreeMusic(music);
    sounds.clear();
    musics.clear();
    Mix_CloseAudio();
}

Sound::Effect* Sound::Find(const std::string& name)
{
    if (!isOpen)
        return nullptr;
    auto [known, isNew] = sounds.try_emplace(name);
    Effect& sound = known->second;
    if (sound.versions.empty()) {                       // tries again when it could not be read before
        std::string path = folder + "/" + name;
        // Ends at the first missing number: with NAME.ogg and NAME-3.ogg but no NAME-2.ogg, only
        // NAME.ogg is loaded.
        while (Mix_Chunk* version = Mix_LoadWAV((path + ".ogg").c_str())) {
            sound.versions.push_back(version);
            path = folder + "/" + name + "-" + std::to_string(sound.versions.size() + 1);
        }
        if (sound.versions.empty() && isNew)
            Notice("The sound " + name + " can't be read: it is silent.");
    }
    return sound.versions.empty() ? nullptr : &sound;
}

void Sound::Load(const std::string& name)
{
    Find(name);
}

void Sound::FadeOut(const std::string& name)
{
    constexpr int Milliseconds = 60;
    Effect* sound = Find(name);
    // A channel still names its last chunk after that has ended, so Mix_Playing is asked first.
    for (int channel = 0; sound && channel < Channels; channel++)
        if (Mix_Playing(channel) && std::ranges::count(sound->versions, Mix_GetChunk(channel)) > 0)
            Mix_FadeOutChannel(channel, Milliseconds);
}

void Sound::Play(const std::string& name)
{
    asked.Raise(name);
    Effect* sound = Find(name);
    // Chosen before FadeOut: the old copies keep their channels during the fade, and the new one
    // starts beside them. When all channels are busy this is -1 and the sound is dropped.
    int channel = sound ? Mix_GroupAvailable(-1) : -1;
    constexpr uint32_t AtOnce = 20;                     // milliseconds; twice in one frame would only be twice as loud
    if (channel < 0 || (sound->begun > 0 && SDL_GetTicks() - sound->begun < AtOnce))
        return;
    sound->begun = SDL_GetTicks();
    FadeOut(name);
    auto& versions = sound->versions;
    // Steps on by 1 to size - 1, so it can't land on the same version: of three, 1 is followed by
    // 2 or 0. A single version would mean a remainder by 0.
    if (versions.size() > 1)
        sound->last = (sound->last + 1 + chance() % (versions.size() - 1)) % versions.size();
    Mix_Volume(channel, MIX_MAX_VOLUME);
    Mix_PlayChannel(channel, versions[sound->last], 0);
}

void Sound::PlayMusic(const std::string& name, bool loop)
{
    StopMusic();
    asked.Raise(name);
    if (!isOpen)
        return;
    auto [known, isNew] = musics.try_emplace(name);
    Mix_Music*& music = known->second;
    if (!music)
        music = Mix_LoadMUS((folder + "/" + name + ".ogg").c_str());
    if (music)
        Mix_PlayMusic(music, loop ? -1 : 1);
    else if (isNew)
        Notice("The music " + name + " can't be read: it is silent.");
}

void Sound::StopMusic()
{
    if (isOpen)
        Mix_HaltMusic();
}

bool Sound::IsMusicOver() const { return isOpen && !Mix_PlayingMusic(); }

void Sound::SetMusicVolume(float volume)
{
    musicVolume = std::clamp(volume, 0.f, 1.f);
    if (isOpen)
        Mix_VolumeMusic(Loudness(musicVolume));
}
