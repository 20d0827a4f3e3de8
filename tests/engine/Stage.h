// A running scene that tests fill with widgets and touch. Frames last 1/30 s; input is put in by design
// points.
#pragma once
#include "core/Files.h"
#include "engine/Director.h"
#include "engine/Touch.h"
#include <gtest/gtest.h>

class Stage : public ::testing::Test {
  protected:
    void SetUp() override {
        Files.searchPaths = {NIMBUS_BUILD_DIR "/Resources", NIMBUS_SOURCE_DIR "/Resources"};
        Director::get().reset();
        scene = std::make_shared<Scene>();
        Director::get().runScene(scene);
    }
    void TearDown() override {
        scene = nullptr;
        Director::get().reset();
    }

    void step(int frames = 1) {
        for (int i = 0; i < frames; ++i) Director::get().step(1 / 30.0);
    }
    // One phase a frame.
    void touch(TouchPhase phase, Vec2 point) {
        Director::get().touches().put(phase, point);
        step();
    }
    void tap(Vec2 point) {
        touch(TouchPhase::Began, point);
        touch(TouchPhase::Ended, point);
    }
    // Down at the first point, along a straight line in so many frames, and up.
    void drag(Vec2 from, Vec2 to, int frames = 5) {
        touch(TouchPhase::Began, from);
        for (int i = 1; i <= frames; ++i)
            touch(TouchPhase::Moved, from + (to - from) * (static_cast<double>(i) / frames));
        touch(TouchPhase::Ended, to);
    }
    template <class T>
    std::shared_ptr<T> put(const std::shared_ptr<T>& node, Vec2 lowerLeft, Size size,
                           Node* parent = nullptr) {
        node->setAnchor({0, 0});
        node->setPosition(lowerLeft);
        node->setSize(size);
        (parent ? parent : scene.get())->add(node);
        return node;
    }

    ScenePtr scene;
};
