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
VectorAssetPtr loadVectorAsset(std::string_view path); // "a" is looked for as "a/a", too

class VectorAnimation : public Node {
  public:
    VectorAnimation(); // shows nothing: it stands in for one that is missing
    static std::shared_ptr<VectorAnimation> create(VectorAssetPtr asset);
    void setAsset(VectorAssetPtr asset); // in place of what it shows
    void start(bool loop);               // all sequences, one after another
    void stop();
    // From that sequence on, or that one for ever. False and a log line when the file lacks it.
    bool play(std::string_view sequence, bool loop);
    void pause();
    void resume();
    bool playing() const;
    void setFps(double framesPerSecond); // 24 unless set
    int frames() const;                  // from the first sequence to the last
    // At the end of each sequence; inside it the caller may switch it off and play another one. Left alone,
    // the next sequence follows.
    std::function<void(VectorAnimation&, const std::string& sequence)> onSequence;
    std::function<void()> onFinished; // once, after a single run only

    NodePtr cloneSelf() const override;

  private:
    struct State;
    std::shared_ptr<State> state;
};

// name + 0001, 0002 ... of a sheet up to the first gap. A single run removes itself and calls back.
std::shared_ptr<Sprite> frameAnimation(std::string_view sheet, std::string_view name, double secondsPerFrame,
                                       bool loop, std::function<void()> finished = {});
