#include "engine/Audio.h"
#include "core/Files.h"
#include "core/Log.h"
#include "engine/OutputGuard.h"
#include <algorithm>
#include <filesystem>
#include <map>
#include <optional>
#include <random>
#include <SDL.h>
#include <SDL_mixer.h>
#include <utility>

namespace {
constexpr int Channels = 32; // effects that can sound at the same time

struct Effect {
    int id, channel; // channel: -1 without a sound device
    bool loop, paused = false;
    std::string path = {};
    int frame = 0; // the frame in which the effect was started
};

struct AudioState {
    bool hasDevice = false, inBackground = false;
    std::string music; // the current track; also set without a sound device
    bool musicPaused = false;
    double musicVolume = 1, effectsVolume = 1;
    std::vector<Effect> effects;
    int lastEffect = 0, frame = 0;
    std::vector<std::string> played;
    Mix_Music* track = nullptr;
    std::map<std::string, Mix_Chunk*> chunks;              // loaded effects, by path
    std::map<std::string, std::vector<std::string>> takes; // all recordings of each effect, see takesOf()
    CacheValidity validity;
};
AudioState state;
OutputGuard output;

void finishOutput(void*, Uint8* samples, int bytes) {
    output.process(reinterpret_cast<float*>(samples), static_cast<std::size_t>(bytes) / (2 * sizeof(float)));
}

std::optional<std::string> findSound(std::string_view name) {
    if (auto path = Files_Find(name)) return path;
    for (const char* format : {".ogg", ".wav", ".mp3"})
        if (auto path = Files_Find(Files_PlainName(name) + format)) return path;
    Log_Once(LogLevel_Error, "There is no sound " + std::string(name));
    return std::nullopt;
}

void reportBroken(const std::string& path) {
    Log_Once(LogLevel_Error, "The sound " + path + " can't be played: " + Mix_GetError());
}

int mixerVolume(double volume) { return static_cast<int>(volume * MIX_MAX_VOLUME + 0.5); }

// Returns the paths of all recordings of an effect: sounds that are often heard, such as blows, have up to
// three ("hit.ogg", "hit_2.ogg", "hit_3.ogg"). Searches for them only once.
const std::vector<std::string>& takesOf(const std::string& path) {
    std::vector<std::string>& takes = state.takes[path];
    if (!takes.empty()) return takes;
    takes = {path};
    const std::size_t dot = path.rfind('.');
    for (const char* number : {"_2", "_3"})
        if (const std::string take = path.substr(0, dot) + number + path.substr(dot);
            std::filesystem::exists(take))
            takes.push_back(take);
    return takes;
}

std::string randomTake(const std::string& path) {
    // Has a random generator of its own, because the battle's must give the same numbers in every replay.
    static std::minstd_rand generator{std::random_device{}()};
    const auto& takes = takesOf(path);
    return takes[generator() % takes.size()];
}

void freeChunks() {
    for (auto& [path, chunk] : state.chunks) Mix_FreeChunk(chunk);
    state.chunks.clear();
    state.takes.clear();
}

Mix_Chunk* loadChunk(const std::string& path) {
    if (state.validity.becameOutdated()) freeChunks();
    Mix_Chunk*& chunk = state.chunks[path];
    if (!chunk && !(chunk = Mix_LoadWAV(path.c_str()))) reportBroken(path);
    return chunk;
}

void removeEnded() {
    std::erase_if(state.effects, [](const Effect& effect) {
        return effect.channel < 0 ? !effect.loop : !Mix_Playing(effect.channel);
    });
}

void pauseEffects(bool paused) {
    for (Effect& effect : state.effects) effect.paused = paused;
    if (state.hasDevice && !state.inBackground) paused ? Mix_Pause(-1) : Mix_Resume(-1);
    output.announceJump();
}
} // namespace

// --- music

void Audio_PlayMusic(std::string_view file, bool loop) {
    Audio_StopMusic();
    state.played.emplace_back(file);
    const auto path = findSound(file);
    if (!path) return;
    state.music = file;
    if (!state.hasDevice) return;
    state.track = Mix_LoadMUS(path->c_str());
    if (!state.track || Mix_PlayMusic(state.track, loop ? -1 : 1) != 0) return reportBroken(*path);
    if (state.inBackground) Mix_PauseMusic();
}

void Audio_PauseMusic() {
    state.musicPaused = true;
    if (state.hasDevice) Mix_PauseMusic();
    output.announceJump();
}
void Audio_ResumeMusic() {
    state.musicPaused = false;
    if (state.hasDevice && !state.inBackground) Mix_ResumeMusic();
    output.announceJump();
}
void Audio_StopMusic() {
    if (state.track) Mix_FreeMusic(std::exchange(state.track, nullptr));
    state.music.clear();
    state.musicPaused = false;
    output.announceJump();
}
void Audio_SetMusicVolume(double volume) {
    state.musicVolume = std::clamp(volume, 0.0, 1.0);
    if (state.hasDevice) Mix_VolumeMusic(mixerVolume(state.musicVolume));
}
double Audio_MusicVolume() { return state.musicVolume; }
bool Audio_MusicPlaying() {
    return !state.music.empty() && !state.musicPaused && (!state.hasDevice || Mix_PlayingMusic());
}

// --- effects

void Audio_Step() {
    ++state.frame;
    state.played.clear(); // or the list would grow for the whole session
}

void Audio_LoadEffect(std::string_view file) {
    const auto path = state.hasDevice ? findSound(file) : std::nullopt;
    if (!path) return;
    // Iterates over a copy, because loadChunk() clears `state.takes` after a game update has replaced files.
    for (const std::string& take : std::vector(takesOf(*path))) loadChunk(take);
}

int Audio_PlayEffect(std::string_view file, bool loop) {
    state.played.emplace_back(file);
    const auto path = findSound(file);
    // In the background only looped effects start: any other would be outdated when the player returns.
    if (!path || (state.inBackground && !loop)) return 0;
    removeEnded();
    const auto alreadyStarted = std::ranges::find_if(state.effects, [&](const Effect& effect) {
        return effect.path == *path && effect.frame == state.frame && !loop && !effect.loop;
    });
    if (state.hasDevice && alreadyStarted != state.effects.end()) return alreadyStarted->id;
    int channel = -1;
    if (state.hasDevice) {
        Mix_Chunk* chunk = loadChunk(randomTake(*path));
        channel = chunk ? Mix_PlayChannel(-1, chunk, loop ? -1 : 0) : -1;
        if (channel < 0) return 0;
        if (state.inBackground) Mix_Pause(channel);
    }
    state.effects.push_back(
        {.id = ++state.lastEffect, .channel = channel, .loop = loop, .path = *path, .frame = state.frame});
    return state.lastEffect;
}

void Audio_StopEffect(int id) {
    removeEnded();
    std::erase_if(state.effects, [id](const Effect& effect) {
        if (effect.id == id && effect.channel >= 0) Mix_HaltChannel(effect.channel);
        return effect.id == id;
    });
    output.announceJump();
}
void Audio_PauseEffects() { pauseEffects(true); }
void Audio_ResumeEffects() { pauseEffects(false); }
void Audio_StopEffects() {
    state.effects.clear();
    if (state.hasDevice) Mix_HaltChannel(-1);
    output.announceJump();
}
void Audio_SetEffectsVolume(double volume) {
    state.effectsVolume = std::clamp(volume, 0.0, 1.0);
    if (state.hasDevice) Mix_Volume(-1, mixerVolume(state.effectsVolume));
}
double Audio_EffectsVolume() { return state.effectsVolume; }
int Audio_EffectsPlaying() {
    removeEnded();
    return static_cast<int>(std::count_if(state.effects.begin(), state.effects.end(),
                                          [](const Effect& effect) { return !effect.paused; }));
}

// --- the sound device

void Audio_Background(bool inBackground) {
    state.inBackground = inBackground;
    if (!state.hasDevice) return;
    if (inBackground) {
        Mix_PauseMusic();
        Mix_Pause(-1);
    } else {
        if (!state.musicPaused) Mix_ResumeMusic();
        for (const Effect& effect : state.effects)
            if (!effect.paused) Mix_Resume(effect.channel);
    }
    output.announceJump();
}

std::vector<std::string> Audio_RequestedSounds() { return state.played; }

bool Audio_Open() {
    if (state.hasDevice) return true;
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0 || Mix_OpenAudio(44100, AUDIO_F32SYS, 2, 1024) != 0) {
        Log_PrintWarning("There is no sound: ", SDL_GetError());
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
        return false;
    }
    Mix_AllocateChannels(Channels);
    Mix_SetPostMix(finishOutput, nullptr);
    state.hasDevice = true;
    Audio_SetMusicVolume(state.musicVolume);
    Audio_SetEffectsVolume(state.effectsVolume);
    return true;
}

void Audio_Close() {
    if (!state.hasDevice) return;
    Audio_StopMusic();
    Audio_StopEffects();
    freeChunks();
    state.hasDevice = false;
    Mix_CloseAudio();
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
}
