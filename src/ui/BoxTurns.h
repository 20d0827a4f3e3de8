// What the message boxes share: they ask one thing after the other. What comes while one stands there waits for its
// answer, and an answer is carried out once the box has closed, whatever covers it meanwhile: it may use the box
// again.
#pragma once
#include "engine/Node.h"
#include "ui/UINames.h"
#include <deque>
#include <functional>

class BoxTurns {
  public:
    void built(const NodePtr& layer); // by the box's load
    // The function hands the box what it shows: now, or when its turn has come.
    void ask(std::function<void()> setData);
    bool opens(); // by the box's show; false when it stands there already
    void close(ScreenName screen, Node& panel, void (*takeAway)(ScreenName), std::function<void()> answer);

  private:
    void showNext(ScreenName screen);
    enum { Gone, Open, Closing } state = Gone;
    std::weak_ptr<Node> box;
    std::deque<std::function<void()>> waiting;
};
