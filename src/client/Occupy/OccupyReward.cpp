#include "client/Occupy/OccupyReward.h"
#include "game/Goods.h"
#include "ui/MsgBoxEx.h"
#include "ui/UIManager.h"
#include <algorithm>
#include <limits>

void OccupyReward_Show(MsgBoxTitle title, std::int64_t diamonds, std::int64_t gold, std::int64_t experience,
                       std::function<void()> done) {
    constexpr std::int64_t most = std::numeric_limits<int>::max();
    MsgBoxExData box{.titleId = title, .funOk = std::move(done)};
    for (const auto& [id, count] :
         {std::pair{GoodsId_Diamond, diamonds}, {GoodsId_Gold, gold}, {GoodsId_CardExp, experience}})
        if (count > 0)
            box.tabItemInfo.emplace_back(ItemCell_GetInfo(id))->num = static_cast<int>(std::min(count, most));
    MsgBoxEx_SetData(std::move(box));
    UIManager_Show("MsgBoxEx");
}
