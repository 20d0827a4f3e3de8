// What the message boxes share: they ask one thing after the other. What comes while one stands there waits for its
// answer, also while a battle lies over it. An answer is carried out once the box has closed, whatever covers it
// meanwhile: it may use the box again. Only a logout ends them all.
#pragma once
#include "engine/Node.h"
#include "ui/UINames.h"
#include <deque>
#include <functional>
#include <memory>
#include <string>

class BoxTurns {
  public:
    void built(ScreenName screen, const NodePtr& layer); // by the box's load
    // The function hands the box what it shows: now, or when its turn has come. What only tells something may be left
    // out when too much of it waits.
    void ask(std::function<void()> setData, bool onlyTells);
    bool opens(); // by the box's show; false when it stands there already
    void close(Node& panel, void (*takeAway)(ScreenName), std::function<void()> answer);

  private:
    struct Question {
        std::function<void()> setData;
        bool onlyTells = false;
    };
    void left();
    void showNext();
    enum { Gone, Open, Closing } state = Gone;
    bool covered = false; // by a page; with its group it comes back
    std::string name;
    Question now;
    std::deque<Question> waiting;
    std::shared_ptr<std::function<void()>> answered; // while the box closes
};
