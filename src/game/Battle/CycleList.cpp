#include "game/Battle/CycleList.h"
#include "game/Battle/BattleLog.h"

void CycleList::Init(const std::vector<int>& list) {
    *this = CycleList();
    mList = &list;
    mMaxIdex = static_cast<int>(list.size());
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
    if (--mIndex <= 0) mIndex = mIsCycle ? mMaxIdex : 1;
}

std::optional<int> CycleList::GetObject() {
    if (!mList || mIndex < 1 || IsExceedMaX()) {
        BattleLog_Once(LogLevel_Emphasis, "CycleList:GetObject()!!!! index：{}", mIndex);
        return std::nullopt;
    }
    const int id = (*mList)[mIndex - 1];
    AddIndex();
    return id;
}
