// Glows, maps' marks, reward shows: files of named sequences that play one after another. And pictures played
// frame by frame.
#pragma once
#include "engine/Node.h"
#include "engine/Sprite.h"
#include <functional>
#include <memory>
#include <string>

class VectorAnimation;
struct VectorAsset;
using VectorAssetPtr = std::shared_ptr<const VectorAsset>;
VectorAssetPtr
loadVectorAsset(std::string_view path); // a name without a folder is looked for as name/name too

class VectorAnimation : public Node {
  public:
    static std::shared_ptr<VectorAnimation> create(VectorAssetPtr asset);
    void start(bool loop);
    void stop();
    bool play(std::string_view sequence, bool loop); // false and a log line when the file lacks it
    void pause();
    void resume();
    bool playing() const;
    void setFps(double framesPerSecond); // 24 unless set
    // At the end of each sequence; inside it the caller may switch it off and play another one. Left alone,
    // the next sequence follows.
    std::function<void(VectorAnimation&, const std::string& sequence)> onSequence;
    std::function<void()> onFinished; // once, after a single run only

  private:
    struct State;
    std::shared_ptr<State> state;
};

// name + 0001, 0002 ... of a sheet up to the first gap. A single run removes itself and calls back.
std::shared_ptr<Sprite> frameAnimation(std::string_view sheet, std::string_view name, double secondsPerFrame,
                                       bool loop, std::function<void()> finished = {});
