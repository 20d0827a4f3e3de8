// Checks for all heroes and monsters that their figures have all animations that a battle needs, and that
// they leap and strike at the times that the tables of skills give.
#include "engine/Figure.h"
#include "engine/Harness.h"
#include "game/GameDef.h"
#include "game/Scp/Scp.h"
#include <cmath>
#include <gtest/gtest.h>
#include <map>

namespace {

struct HeroFiguresTest : testing::Test {
    HeroFiguresTest() {
        Harness::findProjectFiles();
        initcfg();
    }
    // Returns the times of an animation's events, in milliseconds.
    std::map<std::string, double> events(Figure& figure, const std::string& animation) {
        std::map<std::string, double> times;
        double now = 0;
        figure.onEvent = [&](const FigureEvent& event) { times[event.name] = now * 1000; };
        figure.setAnimation(0, animation, false);
        for (; now < figure.length(animation); now += 1.0 / 60) figure.update(1.0 / 60);
        return times;
    }
    // Returns the right edge of the figure at a moment of an animation.
    double reach(Figure& figure, const std::string& animation, double seconds) {
        figure.setAnimation(0, animation, false, seconds);
        const Rect box = figure.boundingBox();
        return box.x + box.width;
    }
    Harness game;
};

TEST_F(HeroFiguresTest, AnimationsMatchTheTimesOfTheirSkills) {
    ASSERT_GT(GetCfg(cfg_hero)->count(), 34);
    for (const CfgRow& hero : GetCfg(cfg_hero)->rows()) {
        const std::string& name = hero.getText("BoneRes");
        const FigurePtr figure = Figure::create(name);
        ASSERT_TRUE(figure) << name;
        game.scene().add(figure);
        for (const char* animation : {"idle", "move", "hit", "stunned", "dead", "atk1", "atk2", "atk3",
                                      "atk4", "atk5", "atk6", "atk7"})
            EXPECT_TRUE(figure->hasAnimation(animation)) << name << ' ' << animation;
        figure->setAnimation(0, "idle", true);
        const Rect box = figure->boundingBox();
        EXPECT_NEAR(box.y + box.height, hero.getInt("BoneHeight"), 40) << name;

        for (const int id : hero.getList("SkillGiftId")) {
            const CfgRow *skill = GetEntry(cfg_skill, id), *show = GetEntry(cfg_animation, id);
            ASSERT_TRUE(skill && show) << id;
            const std::string animation = "atk" + std::to_string(skill->getInt("SkillAction"));
            auto times = events(*figure, animation);
            const bool goes = show->getInt("MoveType") == 2;
            EXPECT_EQ(times.contains("moveTarget"), goes) << name << " skill " << id;
            if (!goes) continue;
            const auto gaps = skill->getList("IntervalAttack");
            const int first = skill->getInt("AccumulateTime");
            EXPECT_LE(times["moveTarget"] + show->getInt("MoveTime"), first) << name << " skill " << id;
            const double blow = first / 1000.0;
            EXPECT_GT(reach(*figure, animation, blow), reach(*figure, animation, blow - 0.07) + 3)
                << name << " skill " << id << " strikes at another time";
            double last = first; // the battle rounds a gap up to whole steps, and hits one step later
            for (const int gap : gaps)
                if (gap > 0) last += (std::ceil(gap / Battle_FrameRate) + 1) * Battle_FrameRate;
            EXPECT_GE(times["moveBackTarget"], last) << name << " skill " << id;
        }
        figure->remove();
    }
}

} // namespace
