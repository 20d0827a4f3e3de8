// A fighter's position in its list of skills. Returns the ids one after another, once or in a loop.
#pragma once
#include <optional>
#include <vector>

class BattleHero;

class CycleList {
  public:
    using CallBack = void (*)(BattleHero& owner);

    // Starts at the beginning of the list, looping. The list is not copied: it must belong to a design table.
    void Init(const std::vector<int>& list);
    void SetOwner(BattleHero* owner) { mOwner = owner; }
    void SetCycle(bool cycle) { mIsCycle = cycle; }
    // Called at the end of a list that does not loop.
    void SetMaxCallBack(CallBack function) { mMaxCallBackFun = function; }
    void SetIndex(int index); // ignored for the last id and beyond
    void SetMax(int last);    // uses only the first `last` ids
    void AddIndex();
    void SubIndex();
    bool IsExceedMaX() const { return mIndex > mMaxIdex; }
    std::optional<int> GetObject(); // returns the current id and moves on; nothing for an empty list

  private:
    const std::vector<int>* mList = nullptr;
    int mIndex = 1; // index of the next id, from 1
    int mMaxIdex = 0;
    bool mIsCycle = true;
    BattleHero* mOwner = nullptr;
    CallBack mMaxCallBackFun = nullptr;
};
