#include "ui/Idle.h"
#include <cmath>
#include <numbers>
#include <utility>

void Idle_Float(Node& isle, double after) {
    constexpr double round = 6, height = 4;
    isle.onFrame([&isle, home = isle.position(), passed = after](double seconds) mutable {
        passed = std::fmod(passed + seconds, round);
        isle.setPosition(home + Vec2{0, height / 2 * (1 - std::cos(2 * std::numbers::pi * passed / round))});
    });
}

void Idle_Hop(Node& chest, double after) {
    constexpr double round = 4, height = 16, gathers = 0.12, flies = 0.32, settles = 0.16, flat = 0.1;
    chest.onFrame([&chest, home = chest.position(), passed = after](double seconds) mutable {
        const double before = std::exchange(passed, std::fmod(passed + seconds, round));
        double up = 0, squashed = 0; // the last moments of each round
        if (const double t = passed - (round - gathers - flies - settles); t < 0) {
            if (before < passed) return; // rests
        } else if (t < gathers) {
            squashed = t / gathers;
        } else if (const double air = (t - gathers) / flies; air < 1) {
            up = 4 * air * (1 - air);
            squashed = -std::sin(std::numbers::pi * air);
        } else {
            squashed = std::sin(std::numbers::pi * (t - gathers - flies) / settles);
        }
        const double sinks =
            flat * squashed * chest.size().height * chest.anchor().y; // its foot stays on the ground
        chest.setPosition(home + Vec2{0, height * up - sinks});
        chest.setScale(1 + flat / 2 * squashed, 1 - flat * squashed);
    });
}
