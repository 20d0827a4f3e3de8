// The queue of a message box, which shows one question (or message) after the other. A question that comes
// while the box is open waits until the player has answered, even if a battle covers the box. The callback of
// an answer is called after the closing animation, so it may open the box again. It is called even if a
// full-screen page opens during this animation. A logout drops the queue.
#pragma once
#include "engine/Node.h"
#include "ui/ScreenName.h"
#include <deque>
#include <functional>
#include <memory>
#include <string>

class BoxQueue {
  public:
    // Connects the queue with the layer of its message box, to notice when the box disappears without an
    // answer. Call it in the box's load function.
    void setLayer(ScreenName screen, const NodePtr& layer);
    // Adds a question to the queue. `setData` sets the box's content; it is called now, or when the player
    // has answered all earlier questions. If more than five messages that only inform (`isNotice`) are
    // waiting, the oldest of them is dropped.
    void ask(std::function<void()> setData, bool isNotice);
    // Call it in the box's show function: marks the box as open. Returns false if it is open or closing
    // already; then the function must leave the box as it is.
    bool tryOpen();
    // Closes the box with an animation and removes it with `removeBox`, which is UIManager_Hide or
    // UIManager_UnLoad. Then calls `answer` and shows the next question.
    void close(Node& panel, void (*removeBox)(ScreenName), std::function<void()> answer);

  private:
    struct Question {
        std::function<void()> setData;
        bool isNotice = false;
    };
    void onBoxGone();
    void showNext();
    enum { Gone, Open, Closing } state = Gone;
    // True after the box has disappeared from the screen: it was closed, or a full-screen page covers it
    // until the page closes.
    bool isOffScreen = false;
    std::string name;
    Question current;
    std::deque<Question> waiting;
    // The callback of the button that the player has tapped, until the box has closed and it is called.
    std::shared_ptr<std::function<void()>> pendingAnswer;
};
