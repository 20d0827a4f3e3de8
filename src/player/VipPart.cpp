#include "player/VipPart.h"
#include "game/Scp/Scp.h"
#include <algorithm>

int VipPart::getLevel() const { return std::clamp(player().getInt(Player_God_VipLevel), 0, MaxLevel); }

std::optional<int> VipPart::getVipPrivilege(std::string_view column) const {
    const CfgRow* row = GetEntry(cfg_vip, player().getInt64(Player_God_VipLevel) + 1);
    return row && row->has(column) ? std::optional(row->getInt(column)) : std::nullopt;
}
