// Vector animations, such as glows, marks on maps and reward effects. The file of each has named sequences
// (ranges of frames), which play one after another. Also animations from numbered pictures: frameAnimation().
#pragma once
#include "engine/Node.h"
#include "engine/Sprite.h"
#include <functional>
#include <memory>
#include <string>

class VectorAnimation;
struct VectorAsset;
using VectorAssetPtr = std::shared_ptr<const VectorAsset>;
VectorAssetPtr loadVectorAsset(std::string_view path); // "a" also finds a file "a/a"; null if there is none

class VectorAnimation : public Node {
  public:
    VectorAnimation(); // shows nothing, like an animation whose file is missing
    static std::shared_ptr<VectorAnimation> create(VectorAssetPtr asset);
    void setAsset(VectorAssetPtr asset); // replaces the shown animation
    void start(bool loop);               // plays all sequences, one after another
    void stop();
    // Plays this sequence and all after it, or with `loop` this one for ever. If the file has no such
    // sequence, logs that and returns false.
    bool play(std::string_view sequence, bool loop);
    void pause();
    void resume();
    bool playing() const;
    void setFps(double framesPerSecond); // 24 unless set
    int frameCount() const;              // the number of frames of all sequences together
    // Called at the end of each sequence. May stop the animation or play another sequence; otherwise the next
    // one follows.
    std::function<void(VectorAnimation&, const std::string& sequence)> onSequence;
    std::function<void()> onFinished; // called when an animation that doesn't loop has ended

    NodePtr cloneSelf() const override;

  private:
    struct State;
    std::shared_ptr<State> state;
};

// Plays the pictures name0001, name0002 ... of a sheet, up to the first missing number. Without `loop`, the
// sprite removes itself after the last picture and calls `finished`.
std::shared_ptr<Sprite> frameAnimation(std::string_view sheet, std::string_view name, double secondsPerFrame,
                                       bool loop, std::function<void()> finished = {});
