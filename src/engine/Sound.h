#pragma once

#include "engine/Signal.h"

#include <SDL_mixer.h>

#include <map>
#include <random>
#include <string>
#include <vector>

// Music and sounds, by the name of their file without its extension. One piece of music plays at a time; sounds overlap.
//
// A file is read when it is first played, or ahead of time with Load, and kept. Without a sound device, or before Open,
// nothing plays and nothing else changes: no game timing depends on a sound.
//
// Sounds that are often repeated have versions NAME.ogg, NAME-2.ogg, NAME-3.ogg and so on. None plays twice in a row.
class Sound
{
public:
    static inline Sound* instance = nullptr;

    explicit Sound(std::string folder);
    ~Sound();

    void Open();                                        // opens the device; logs it when there is none
    void Close();                                       // must come before SDL ends

    Signal<const std::string&> asked;                   // raised for each sound or music, even when nothing can play
    void Play(const std::string& name);                 // a copy that still plays fades out
    void FadeOut(const std::string& name);              // all copies that still play
    void Load(const std::string& name);

    void PlayMusic(const std::string& name, bool loop = true);      // from its beginning; replaces what plays
    void StopMusic();
    bool IsMusicOver() const;                           // no music plays any more; always false without a device
    void SetMusicVolume(float newVolume);               // 0 to 1; also for later music
    float GetMusicVolume() const { return musicVolume; }

private:
    struct Effect
    {
        std::vector<Mix_Chunk*> versions;               // none if the file is missing, which is logged once
        size_t last = 0;
        uint32_t begun = 0;                             // in milliseconds
    };
    Effect* Find(const std::string& name);

    std::string folder;
    bool isOpen = false;
    float musicVolume = 1;
    std::map<std::string, Effect> sounds;
    std::minstd_rand chance;                            // its own source: the game's must not depend on what is heard
    std::map<std::string, Mix_Music*> musics;
};
