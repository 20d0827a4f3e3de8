// The queue of a message box, which shows one question after the other. A question that comes while the box
// is open waits until the player has answered, even if a battle covers the box. The callback of an answer
// runs after the box has closed, whatever covers it by then, so the callback may open the box again. A logout
// drops the queue.
#pragma once
#include "engine/Node.h"
#include "ui/UINames.h"
#include <deque>
#include <functional>
#include <memory>
#include <string>

class BoxTurns {
  public:
    void setLayer(ScreenName screen, const NodePtr& layer); // call it in the box's load function
    // Adds a question to the queue. `setData` sets the box's content; it is called now, or when the player
    // has answered all earlier questions. If more than five messages that only inform (`onlyTells`) are
    // waiting, the oldest of them is dropped.
    void ask(std::function<void()> setData, bool onlyTells);
    bool opens(); // call it in the box's show function; false if the box is open already
    void close(Node& panel, void (*takeAway)(ScreenName), std::function<void()> answer);

  private:
    struct Question {
        std::function<void()> setData;
        bool onlyTells = false;
    };
    void left();
    void showNext();
    enum { Gone, Open, Closing } state = Gone;
    bool covered = false; // a full-screen page covers the box until the page closes
    std::string name;
    Question current;
    std::deque<Question> waiting;
    std::shared_ptr<std::function<void()>> answered; // callback of the answer, while the box closes
};
