// The skill cursor of a fighter: gives the ids of a list one after another, once or over and over.
#pragma once
#include <optional>
#include <vector>

class BattleHero;

class CycleList {
  public:
    using CallBack = void (*)(BattleHero& owner);

    // A table's list, which stays where it is; looping from the start.
    void Init(const std::vector<int>& list);
    void SetOwner(BattleHero* owner) { mOwner = owner; }
    void SetCycle(bool cycle) { mIsCycle = cycle; }
    // When a walk that does not loop ends.
    void SetMaxCallBack(CallBack function) { mMaxCallBackFun = function; }
    void SetIndex(int index); // only before the last one
    void SetMax(int last);    // a longer walk than the list ends with it
    void AddIndex();
    void SubIndex();
    bool IsExceedMaX() const { return mIndex > mMaxIdex; }
    std::optional<int> GetObject(); // the id at the cursor, which moves on; nothing in an empty list

  private:
    const std::vector<int>* mList = nullptr;
    int mIndex = 1; // of the next id, from 1
    int mMaxIdex = 0;
    bool mIsCycle = true;
    BattleHero* mOwner = nullptr;
    CallBack mMaxCallBackFun = nullptr;
};
