/*
 * Steps through a list of ids with a position that starts at 1. Past the end, it either wraps
 * around or stays there and calls the callback.
 */
#include "game/Battle/CycleList.h"
#include "game/Battle/BattleLog.h"
#include <algorithm>

// Resets all settings, so the owner, callback, cycle mode and maximum must be set after this call.
void CycleList::Init(const std::vector<int>& list) {
    *this = CycleList();
    mList = &list;
    mMaxIdex = static_cast<int>(list.size());
}

void CycleList::SetIndex(int index) {
    if (index > 0 && index < mMaxIdex) mIndex = index;
}

void CycleList::SetMax(int last) {
    if (mList && last > 0) mMaxIdex = std::min(last, static_cast<int>(mList->size()));
}

void CycleList::AddIndex() {
    ++mIndex;
    if (!IsExceedMaX()) return;
    if (mIsCycle)
        mIndex = 1;
    else if (mMaxCallBackFun)
        mMaxCallBackFun(*mOwner);
}

void CycleList::SubIndex() {
    // Going back from 1 leads to the last id in a loop, otherwise it stays at 1.
    if (--mIndex <= 0) mIndex = mIsCycle ? mMaxIdex : 1;
}

std::optional<int> CycleList::GetObject() {
    if (!mList || mIndex < 1 || IsExceedMaX()) {
        BattleLog_Once(LogLevel_Emphasis, "CycleList:GetObject()!!!! index：{}", mIndex);
        return std::nullopt;
    }
    // Read before AddIndex(), which moves the position and may run the callback.
    const int id = (*mList)[mIndex - 1];
    AddIndex();
    return id;
}
