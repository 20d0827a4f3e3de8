#include "ui/VectorAnimManager.h"
#include "core/Callback.h"
#include "core/Log.h"

std::shared_ptr<VectorAnimation> VectorAnimManager_Create(const VectorAnimOptions& options) {
    if (options.path.empty()) Log_PrintEmphasis("error path = ", options.path);
    auto object = VectorAnimation::create(loadVectorAsset(Dir::VectorAnimation + options.path));
    object->setFps(options.fps);
    object->setScale(options.scale);
    object->setAnchor(options.anchorPot);
    object->setPosition(options.pos);
    object->onSequence = options.onSequence;
    object->onFinished = [finished = object.get(), removesItself = options.isRemove,
                          completed = options.onComplete] {
        if (removesItself) finished->remove();
        guarded(completed);
    };
    object->start(options.isLoop);
    // If the file is missing, nothing plays. Calls onFinished in the next frame then, so that the caller's
    // onComplete is still called.
    if (!object->playing() && !options.isLoop) object->delay(0, object->onFinished);
    if (options.src) options.src->add(object);
    return object;
}
