// The privileges that the player has from his VIP level, such as how often he can buy stamina in a day. Each
// VIP level is a row of cfg_vip.
#pragma once
#include "player/PlayerPart.h"
#include <optional>
#include <string_view>

class VipPart : public PlayerPart<EntityPartType_VIP> {
  public:
    static constexpr int MaxLevel = 12;
    int getLevel() const; // at most MaxLevel

    // Returns the number in a column of cfg_vip for the player's VIP level; no value if there is no such
    // column.
    std::optional<int> getVipPrivilege(std::string_view column) const;
    std::optional<int> getStaminaCount() const { return getVipPrivilege("Stamina"); }
    std::optional<int> getEnergyCount() const { return getVipPrivilege("Energy"); }
    std::optional<int> getBarrierCount() const { return getVipPrivilege("BarrierNum"); }
    std::optional<int> getArenaCount() const { return getVipPrivilege("Arena"); }
    std::optional<int> geGrowthRoadCount() const { return getVipPrivilege("GrowthRoad"); }
    std::optional<int> getEliteBarrierCount() const { return getVipPrivilege("EliteBarrierNum"); }
};
