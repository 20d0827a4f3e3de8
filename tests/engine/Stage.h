// Base class for tests of the engine: provides a running scene, to which put() adds widgets.
#pragma once
#include "engine/Harness.h"
#include <gtest/gtest.h>

class Stage : public ::testing::Test {
  protected:
    Stage() { Harness::findProjectFiles(); }
    void step(int frames = 1) { game.run(frames * Harness::Frame); }
    template <class T>
    std::shared_ptr<T> put(const std::shared_ptr<T>& node, Vec2 lowerLeft, Size size,
                           Node* parent = nullptr) {
        node->setAnchor({0, 0});
        node->setPosition(lowerLeft);
        node->setSize(size);
        (parent ? *parent : game.scene()).add(node);
        return node;
    }
    Harness game;
};
