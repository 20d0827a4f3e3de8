// Tests that a tooltip appears beside the finger and never under it, on screens of any proportion.
#include "ui/Tip.h"
#include "engine/Harness.h"
#include "ui/Screen.h"
#include <gtest/gtest.h>

static Vec2 footOf(const Node& tip) { // the middle of its lower edge
    const Size size = tip.size();
    return tip.position() + Vec2{(0.5 - tip.anchor().x) * size.width, -tip.anchor().y * size.height};
}

TEST(Tips, LieBesideTheFinger) {
    Harness game;
    const auto layer = std::make_shared<Layer>();
    const auto tip = Panel::create({300, 150});
    layer->add(tip);
    game.scene().add(layer);
    static constexpr std::pair<Vec2, Vec2> places[] = {{{100, 200}, {150, 250}}, {{1100, 200}, {986, 250}},
                                                       {{200, 500}, {400, 490}}, {{600, 500}, {400, 490}},
                                                       {{320, 500}, {150, 490}}, {{600, 440}, {400, 490}}};
    for (const Vec2 squeezed : {Vec2{1, 1}, Vec2{0.9, 1}, Vec2{1, 0.8}})
        for (const auto& [finger, foot] : places) {
            layer->squeezeTo(squeezed);
            Tip_PutBeside(*tip, layer->toWorld().apply(finger));
            EXPECT_NEAR(footOf(*tip).x, foot.x, 1e-6) << finger.x << " " << finger.y;
            EXPECT_NEAR(footOf(*tip).y, foot.y, 1e-6) << finger.x << " " << finger.y;
        }
    layer->squeezeTo({0.75, 1});
    tip->squeeze = Node::Squeeze::Evenly; // like all tooltips, it keeps its proportions
    Tip_PutBeside(*tip, layer->toWorld().apply({500, 200}));
    EXPECT_NEAR(tip->worldRect().y, 250, 1e-6);
}
