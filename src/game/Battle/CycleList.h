// Returns the ids of a skill list one after another, once or in a loop. Fighters get their next skill from
// it.
#pragma once
#include <optional>
#include <vector>

class BattleHero;

class CycleList {
  public:
    using CallBack = void (*)(BattleHero& owner);

    // Starts at the beginning of a list of skill ids, and repeats it in a loop unless SetCycle(false) is
    // called afterwards. Doesn't copy the list, so pass only lists that stay in memory, such as those of the
    // design tables.
    void Init(const std::vector<int>& list);
    void SetOwner(BattleHero* owner) { mOwner = owner; }
    void SetCycle(bool cycle) { mIsCycle = cycle; }
    // Sets the function to call at the end of the list, if it is not repeated in a loop.
    void SetMaxCallBack(CallBack function) { mMaxCallBackFun = function; }
    // Sets the position in the list, from 1. Does nothing if `index` is that of the last element or larger.
    void SetIndex(int index);
    void SetMax(int last); // uses only the first `last` ids of the list
    void AddIndex();
    void SubIndex();
    bool IsExceedMaX() const { return mIndex > mMaxIdex; }
    std::optional<int> GetObject(); // returns the current skill id and moves on; no value for an empty list

  private:
    const std::vector<int>* mList = nullptr;
    int mIndex = 1; // position in mList of the id that GetObject() returns next, from 1
    int mMaxIdex = 0;
    bool mIsCycle = true;
    BattleHero* mOwner = nullptr;
    CallBack mMaxCallBackFun = nullptr;
};
