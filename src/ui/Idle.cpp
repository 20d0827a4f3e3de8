#include "ui/Idle.h"
#include <cmath>
#include <numbers>
#include <utility>

void Idle_Float(Node& island, double elapsed) {
    constexpr double period = 6, height = 4;
    island.onFrame([&island, home = island.position(), passed = elapsed](double seconds) mutable {
        passed = std::fmod(passed + seconds, period);
        island.setPosition(home +
                           Vec2{0, height / 2 * (1 - std::cos(2 * std::numbers::pi * passed / period))});
    });
}

void Idle_Hop(Node& chest, double elapsed) {
    constexpr double period = 4, height = 16, crouchTime = 0.12, flightTime = 0.32, landingTime = 0.16,
                     maxSquash = 0.1;
    chest.onFrame([&chest, home = chest.position(), passed = elapsed](double seconds) mutable {
        const double before = std::exchange(passed, std::fmod(passed + seconds, period));
        // `up`: height of the hop, 0 to 1. `squash`: how flat the treasure chest is pressed, -1 (stretched)
        // to 1. Both stay 0 most of the time, because the chest hops only at the end of each period.
        double up = 0, squash = 0;
        if (const double t = passed - (period - crouchTime - flightTime - landingTime); t < 0) {
            // The chest rests on the ground. The first frame of a period (`passed` has started again from 0)
            // must still put it there after the hop; all others have nothing to do.
            if (before < passed) return;
        } else if (t < crouchTime) {
            squash = t / crouchTime;
        } else if (const double flightShare = (t - crouchTime) / flightTime; flightShare < 1) {
            up = 4 * flightShare * (1 - flightShare);
            squash = -std::sin(std::numbers::pi * flightShare);
        } else {
            squash = std::sin(std::numbers::pi * (t - crouchTime - flightTime) / landingTime);
        }
        // Squashing lifts the lower edge of the chest, so the chest is lowered by as much.
        const double lift = maxSquash * squash * chest.size().height * chest.anchor().y;
        chest.setPosition(home + Vec2{0, height * up - lift});
        chest.setScale(1 + maxSquash / 2 * squash, 1 - maxSquash * squash);
    });
}
