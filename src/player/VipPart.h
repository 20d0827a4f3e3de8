// The privileges of the player's VIP level, a row of cfg_vip.
#pragma once
#include "player/PlayerPart.h"
#include <optional>
#include <string_view>

class VipPart : public PlayerPart<EntityPartType_VIP> {
  public:
    static constexpr int MaxLevel = 12;
    int getLevel() const; // at most MaxLevel

    std::optional<int> getVipPrivilege(std::string_view column) const; // no value: no such privilege
    std::optional<int> getStaminaCount() const { return getVipPrivilege("Stamina"); }
    std::optional<int> getEnergyCount() const { return getVipPrivilege("Energy"); }
    std::optional<int> getBarrierCount() const { return getVipPrivilege("BarrierNum"); }
    std::optional<int> getArenaCount() const { return getVipPrivilege("Arena"); }
    std::optional<int> geGrowthRoadCount() const { return getVipPrivilege("GrowthRoad"); }
    std::optional<int> getEliteBarrierCount() const { return getVipPrivilege("EliteBarrierNum"); }
};
