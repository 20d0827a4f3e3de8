// Returns the ids of a skill list one after another, once or in a loop. Fighters get their next skill from
// it.
#pragma once
#include <optional>
#include <vector>

class BattleHero;

class CycleList {
  public:
    using CallBack = void (*)(BattleHero& owner);

    // Starts at the beginning of the list, in a loop. Doesn't copy the list, so it must stay in memory: pass
    // only lists of the design tables.
    void Init(const std::vector<int>& list);
    void SetOwner(BattleHero* owner) { mOwner = owner; }
    void SetCycle(bool cycle) { mIsCycle = cycle; }
    // Sets the function to call at the end of the list, if it is not repeated in a loop.
    void SetMaxCallBack(CallBack function) { mMaxCallBackFun = function; }
    // Continues with the id at `index`, which counts from 1. Does nothing for the last id of the list and
    // beyond.
    void SetIndex(int index);
    void SetMax(int last); // uses only the first `last` ids of the list
    void AddIndex();
    void SubIndex();
    bool IsExceedMaX() const { return mIndex > mMaxIdex; }
    std::optional<int> GetObject(); // returns the current id and moves on; no value for an empty list

  private:
    const std::vector<int>* mList = nullptr;
    int mIndex = 1; // index of the next id, from 1
    int mMaxIdex = 0;
    bool mIsCycle = true;
    BattleHero* mOwner = nullptr;
    CallBack mMaxCallBackFun = nullptr;
};
