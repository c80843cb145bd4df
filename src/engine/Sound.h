#pragma once

#include "engine/Signal.h"

#include <SDL_mixer.h>

#include <map>
#include <random>
#include <string>
#include <vector>

// Music and sounds, by the name of their file without its ending. There is one music at a time; sounds overlap.
//
// A file is read when it is first played, or ahead with Load, and kept. Without a sound device, or before Open, nothing
// plays and nothing else changes: no game timing depends on a sound.
//
// What is tapped in rows has several versions: NAME.ogg, NAME-2.ogg, NAME-3.ogg and so on. None comes twice running.
class Sound
{
public:
    static inline Sound* instance = nullptr;

    explicit Sound(std::string folder);
    ~Sound();

    void Open();                                        // the device; says so when there is none
    void Close();                                       // before SDL ends

    Signal<const std::string&> asked;                   // for a sound or a music, also while nothing can play
    void Play(const std::string& name);                 // an older copy of it fades out
    void FadeOut(const std::string& name);              // whatever of it still plays
    void Load(const std::string& name);

    void PlayMusic(const std::string& name, bool loop = true);      // from its beginning, instead of what plays
    void StopMusic();
    bool IsMusicOver() const;                           // what doesn't loop has come to its end
    void SetMusicVolume(float newVolume);               // 0 to 1; kept from music to music
    float GetMusicVolume() const { return musicVolume; }

private:
    struct Effect
    {
        std::vector<Mix_Chunk*> versions;               // none if the file is missing: said once
        size_t last = 0;
        uint32_t begun = 0;                             // in milliseconds
    };
    Effect* Find(const std::string& name);

    std::string folder;
    bool isOpen = false;
    float musicVolume = 1;
    std::map<std::string, Effect> sounds;
    std::minstd_rand chance;                            // of its own: the game's chances don't depend on what is heard
    std::map<std::string, Mix_Music*> musics;
};
