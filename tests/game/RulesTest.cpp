// Tests the rules of a battle: whom a skill hits, how much damage it does, what its lasting effects do, and
// the skills that have code of their own. Each test compares the events of small battles with lines worked
// out by hand (see Field.h). In "t1 r1 r10000 t2 10-130" the first fighter starts a skill in step 1, where
// the random numbers 1 and 10000 decide targets, dodges and critical hits. In step 2 fighter 10 loses 130 hp.
#include "core/Text.h"
#include "Field.h"
#include <gtest/gtest.h>
#include <regex>

namespace {
// One battle with the table rows it needs. check() appends these fields to rows of defaults, so a
// case names just what differs from them.
struct Case {
    const char* what;
    // Fields of the skill's table row, such as "Damage=65 CountAttack=2". If empty, the skill hits once with
    // the full attack.
    std::string skill;
    // Written as for the constructor of Field. The first fighter is the one who uses the skill.
    std::string fighters;
    // The expected events and also the source of the random numbers: from "t1 1-2=2 r1 r10000 t2
    // 12-100" the battle gets 2, 1 and 10000. An empty course means that nothing happens in all
    // the steps.
    std::string course;
    // Fields of the table rows for buff 100 and for its effect, number 5. Cases with further buffs and
    // effects have them in `tables`.
    Rows buffs = {}, effects = {};
    // Rows for any table, by its name. check() adds its own rows behind them, so a case can bring
    // further heroes or skills without losing the usual ones.
    std::map<std::string, Rows> tables = {};
};

// Returns the number behind "Id=" in a row, or the fallback if the row has none: "Id=1022
// CountAttack=2" gives "1022".
std::string idIn(const std::string& row, const std::string& fallback) {
    for (const std::string& cell : splitText(row, " "))
        if (cell.starts_with("Id=")) return cell.substr(3);
    return fallback;
}

// Puts each fighter on the opposite slot of the other side, in a text of fighters or of events (see Field.h).
std::string otherSide(const std::string& text) {
    // Finds a slot at the start of a word if the word ends there or goes on with a colon, a dot,
    // or a sign and digits up to its end. So "10", "10:hp=5", "10.dead" and "10-30" begin with a
    // slot. The random number "1-3=2" doesn't, because "=2" follows its digits, and neither do
    // "t2" and "r85", which begin with a letter.
    static const std::regex slotOf(R"(^(\d+)(?=$|:|\.|[-+]\d+$))");
    std::string swapped;
    for (const std::string& word : splitText(text, " ")) {
        std::smatch found;
        if (!swapped.empty()) swapped += " ";
        if (std::regex_search(word, found, slotOf)) {
            const int slot = std::stoi(found[1]);
            // Slots 1 to 9 and 10 to 18 change places: "2:attack=500" becomes "11:attack=500", and
            // "10-30" becomes "1-30".
            swapped += std::to_string(slot <= 9 ? slot + 9 : slot - 9) + found.suffix().str();
        } else
            swapped += word;
    }
    return swapped;
}

// OwnSideActs is for rules that differ between the sides, where the exchanged battle would take
// another course.
enum Sides { OwnSideActs, EachSideActs };
// Fights the battle of each case. With EachSideActs, fights it again with the sides exchanged, because the same
// rules hold for the enemies.
void check(const std::vector<Case>& cases, Sides sides = EachSideActs) {
    for (const Case& it : cases) {
        SCOPED_TRACE(it.what);
        // A case may give its skill another number, for skills that have code of their own. The
        // hero's rows below must then name the same number, or he would not use the skill.
        const std::string id = idIn(it.skill, "7");
        std::map<std::string, Rows> tables = it.tables;
        // Cells of the case come last and so replace the defaults before them: "Damage=65" beats
        // "Damage=100", and "Id=1022" beats "Id=7". With an IntervalTime of 100000 ms the skill
        // starts once, since the 200 steps of a battle take less than 7 seconds.
        tables["cfg_skill"].push_back(
            "Id=7 Type=1 Target=202 Damage=100 AttackK=100 CountAttack=1 IntervalAttack=0| "
            "IntervalTime=100000 BuffProb=10000 " +
            it.skill);
        // The position in SkillGiftId, counted from 0, ties a skill to its level: skill2lv is the
        // level of the tested skill and skill3lv that of skill 3000.
        tables["cfg_hero"].push_back("Id=1 SkillGiftId=1|2|" + id + "|3000 HeroCrackId=101|");
        tables["cfg_hero"].push_back("Id=9 HeroCrackId=901|");
        tables["cfg_herocrack"].push_back("Id=101 CycleSkill=" + id + "|");
        // Hero 9 would begin to attack after 1000000 ms, long after the last step, so he just
        // serves as a target or a friend.
        tables["cfg_herocrack"].push_back("Id=901 BeginAtkTime=1000000");
        // A case with {""} gets the default row of buff 100, while one with {} gets no such row.
        // The same holds for the effects.
        for (const std::string& row : it.buffs)
            tables["cfg_buff"].push_back("Id=100 Bouts=3000 EffectList=5| " + row);
        for (const std::string& row : it.effects) tables["cfg_effect"].push_back("Id=5 " + row);
        useTables(tables);
        EXPECT_EQ(Field(it.fighters).fight(it.course), it.course);
        if (sides == OwnSideActs) continue;
        Field exchanged(otherSide(it.fighters));
        // The acting fighter now stands on the enemy side. Unless that side goes first, he would
        // act at another point of the step, and the course would not be the mirrored one.
        exchanged.enemiesFirst = true;
        const std::string course = otherSide(it.course);
        EXPECT_EQ(exchanged.fight(course), course) << "with the sides exchanged";
    }
}
} // namespace

// A draw such as "1-2=2" picks the second of two candidates, counted in the order of their slots.
// A code that picks several fighters draws again if it hits one it already has. Then each target
// gets its rolls in the order in which it was picked, one for the dodge and, if it is hit, one for
// the critical hit. The damage follows in the order of the slots.
TEST(RulesTest, EachTargetCodePicksItsTargets) {
    // In the first case the front row has slots 10 and 12, so 2 picks slot 12. In FriendRand3 the
    // draws 4, 1 and 2 pick slots 6, 2 and 3. The third roll for a dodge is 8500, so slot 3 gets
    // away and the damage reads "2-100 6-100". Whether a hidden fighter is hit depends on the
    // code: EnemyRand1, EnemyHpLeast and Chain3 pass over him, while RandLine, EnemyAll and the
    // codes for friends include him.
    check({
        {"RandFront1", "Target=101", "2 v 10 12 13", "t1 1-2=2 r1 r10000 t2 12-100"},
        {"RandFront1, nobody in front", "Target=101", "2 v 13 15 16", "t1 1-2=1 r1 r10000 t2 13-100"},
        {"RandFront1, all invisible", "Target=101", "2 v 10:hidden 13:hidden", ""},
        {"RandMiddle1", "Target=102", "2 v 10 14", "t1 1-1=1 r1 r10000 t2 14-100"},
        {"RandMiddle1, front before back", "Target=102", "2 v 11 17", "t1 1-1=1 r1 r10000 t2 11-100"},
        {"RandBack1", "Target=103", "2 v 10 14 17 18", "t1 1-2=2 r1 r10000 t2 18-100"},
        {"RandBack1, middle before front", "Target=103", "2 v 10 14", "t1 1-1=1 r1 r10000 t2 14-100"},
        {"RandMiddleBack1", "Target=104", "2 v 10 14 17", "t1 1-2=2 r1 r10000 t2 17-100"},
        {"RandMiddleBack1, then front", "Target=104", "2 v 12", "t1 1-1=1 r1 r10000 t2 12-100"},
        {"EnemyRand1", "Target=105", "2 v 10 14 18:hidden", "t1 1-2=2 r1 r10000 t2 14-100"},
        // Picks two targets. The second random number picks slot 18 again, so a third one is needed, which
        // picks slot 10. The numbers after that decide the hits: slot 18 is hit, slot 10 dodges.
        {"EnemyRand2", "Target=106", "2 v 10 14 18", "t1 1-3=3 1-3=3 1-3=1 r1 r10000 r8500 t2 18-100"},
        {"EnemyRand3, only two", "Target=107", "2 v 10 14",
         "t1 1-2=1 1-2=1 1-2=2 r1 r10000 r1 r10000 t2 10-100 14-100"},
        {"EnemyRand4", "Target=108", "2 v 10 11 12 13 14",
         "t1 1-5=5 1-5=1 1-5=2 1-5=3 r1 r10000 r1 r10000 r1 r10000 r1 r10000 t2 10-100 11-100 12-100 14-100"},
        {"EnemyHpLeast, the first of equals", "Target=109",
         "2 v 10:hp=500 11:hp=300,hidden 12:hp=400 13:hp=400", "t1 r1 r10000 t2 12-100"},
        {"RandLine", "Target=201", "2 v 10 12 16:hidden", "t1 1-2=1 r1 r10000 r1 r10000 t2 10-100 16-100"},
        {"RandLine, nobody", "Target=201", "2", "t1 1-0=1"},
        {"EnemyAll", "Target=202", "2 v 10 18:hidden", "t1 r1 r10000 r1 r10000 t2 10-100 18-100"},
        {"RandFrontRange, on 4 and 9", "Target=203", "2 v 13 18", "t1 1-3=3 r1 r10000 t2 18-100"},
        {"RandFrontRange", "Target=203", "2 v 11 13", "t1 1-2=2 r1 r10000 t2 11-100"},
        {"RandMiddleRange", "Target=204", "2 v 10 14", "t1 1-4=1 r1 r10000 r1 r10000 t2 10-100 14-100"},
        {"RandBackRange", "Target=205", "2 v 10 17", "t1 1-2=2 r1 r10000 t2 17-100"},
        {"FrontRow", "Target=206", "2 v 10 12 14", "t1 1-1=1 r1 r10000 r1 r10000 t2 10-100 12-100"},
        {"FrontRow, nobody in front", "Target=206", "2 v 14 17",
         "t1 1-2=2 r1 r10000 r1 r10000 t2 14-100 17-100"},
        {"FrontMiddleRow", "Target=207", "2 v 10 14 17", "t1 1-1=1 r1 r10000 r1 r10000 t2 10-100 14-100"},
        {"FrontMiddleRow, then back", "Target=207", "2 v 17", "t1 1-1=1 r1 r10000 t2 17-100"},
        {"MiddleRow", "Target=208", "2 v 10 14 17", "t1 1-2=2 r1 r10000 r1 r10000 t2 14-100 17-100"},
        {"BackRow", "Target=209", "2 v 10 17 18", "t1 1-1=1 r1 r10000 r1 r10000 t2 17-100 18-100"},
        {"BackRow, nobody behind", "Target=209", "2 v 10 14",
         "t1 1-2=1 r1 r10000 r1 r10000 t2 10-100 14-100"},
        {"FriendHpLeast3", "Target=503", "2 3:hp=500 4:hp=600,hidden 6 v 10",
         "t1 r1 r10000 r1 r10000 r1 r10000 t2 2-100 3-100 4-100"},
        {"FriendHpLeast4", "Target=504", "2 3:hp=500 4:hp=600 6 7 v 10",
         "t1 r1 r10000 r1 r10000 r1 r10000 r1 r10000 t2 2-100 3-100 4-100 6-100"},
        {"FriendRand1", "Target=505", "2 3:hidden v 10", "t1 1-2=2 r1 r10000 t2 3-100"},
        {"FriendRand2", "Target=506", "2 3 4 v 10", "t1 1-3=3 1-3=2 r1 r10000 r1 r10000 t2 3-100 4-100"},
        {"FriendRand3", "Target=507", "2 3 4 6 v 10",
         "t1 1-4=4 1-4=1 1-4=2 r1 r10000 r1 r10000 r8500 t2 2-100 6-100"},
        {"FriendRand4", "Target=508", "2 3 v 10", "t1 1-2=2 1-2=1 r1 r10000 r8500 t2 3-100"},
        {"OneSelf", "Target=509", "2 3 v 10", "t1 r1 r10000 t2 2-100"},
        {"FriendAll", "Target=601", "2 3:hidden v 10", "t1 r1 r10000 r1 r10000 t2 2-100 3-100"},
        {"Chain2, which never ends its third hit", "Target=702 Damage=300 CountAttack=3", "2 v 10 14 18",
         "t1 1-3=3 1-3=1 r1 r10000 r1 r10000 t2 10-100 t3 18-100"},
        {"Chain3", "Target=703 Damage=300 CountAttack=3", "2 v 10 14:hidden 17 18",
         "t1 1-3=3 1-3=1 1-3=2 r1 r10000 r8500 r1 r10000 t3 17-100 t4 18-100"},
        {"Chain4", "Target=704 Damage=200 CountAttack=2", "2 v 10 11",
         "t1 1-2=1 1-2=2 r1 r10000 r1 r10000 t2 10-100 t3 11-100"},
        {"charmed, against its own side but not itself", "Target=105", "2:status=114 3 v 10",
         "t1 1-1=1 r1 r10000 t2 3-100"},
        {"charmed, for the other side", "Target=601", "2:status=114 3 v 10", "t1 r1 r10000 t2 10-100"},
        {"no such code", "Target=300", "2 v 10", ""},
    });
}

// The weakest fighter of the own side has the lowest share of his hp left, the weakest enemy the fewest hp.
TEST(RulesTest, TheWeakestAreFoundDifferentlyOnEachSide) {
    // The exchanged battle would hit someone else, so the last two cases place the acting fighter
    // on the enemy side themselves. By share, slot 3 with 500 of 1000 hp is weaker than slot 4
    // with 300 of 500, as 50 percent is less than 60. By what is left, slot 10 with 300 hp is
    // weaker than slot 11 with 400 of 2000. Against the own side the share counts again, so slot 2
    // with 20 percent is hit before slot 1, which is unhurt.
    check(
        {
            {"EnemyHpLeast, by what is left", "Target=109", "2 v 10:maxHp=300 11:maxHp=2000,hp=400",
             "t1 r1 r10000 t2 10-100"},
            {"FriendHpLeast, by the share", "Target=501", "2 3:hp=500 4:maxHp=500,hp=300 v 10",
             "t1 r1 r10000 t2 3-100"},
            {"FriendHpLeast2: 3 dodges", "Target=502", "2 3:hp=500 4:maxHp=500,hp=300 v 10",
             "t1 r8500 r1 r10000 t2 4-100"},
            {"EnemyHpLeast against the own side", "Target=109", "11 v 1:maxHp=300 2:maxHp=2000,hp=400",
             "t1 r1 r10000 t2 2-100"},
            {"FriendHpLeast among enemies", "Target=501", "11 12:hp=500 13:maxHp=500,hp=300 v 1",
             "t1 r1 r10000 t2 13-100"},
        },
        OwnSideActs);
}

// The attack less the defence is multiplied by Damage in percent and split evenly among the hits:
// (1000 - 300) * 65 percent = 455. A critical hit doubles this to 910. With AttackK and
// SuperAttackK at 50 the attacks are mixed first, and the defence then counts in full: 50 + 150 -
// 50 = 150. The minimum is the caster's level, but at least one for each hit, and it is not
// doubled: level 30 in two hits gives 15 and 15.
TEST(RulesTest, DamageAndHealingFollowTheirFormulas) {
    // The rows on both sides of a limit belong together. With equal ratings a roll of 8499 hits
    // and 8500 misses, and 1499 is a critical hit while 1500 is not. Healing has no roll for a
    // dodge, and there 1500 still doubles. A dodge ends the rolls for that target. Param1 works
    // for each level of the skill: 10010 means 10 percent more, so 130 at level 3, but 10000 is a
    // plain amount, so 100 + 3 * 10000 = 30100.
    check({
        {"attack less defence, 65 percent", "Damage=65", "2:attack=1000 v 10:defend=300",
         "t1 r1 r10000 t2 10-455"},
        {"the same as a critical hit", "Damage=65", "2:attack=1000,fatal=100 v 10:defend=300",
         "t1 r1 r1499 t2 10-910"},
        {"just no critical hit", "Damage=65", "2:attack=1000,fatal=100 v 10:defend=300",
         "t1 r1 r1500 t2 10-455"},
        {"magic", "Type=2 AttackK=0 SuperAttackK=100", "2:superAttack=500 v 10:defend=400,superDefend=200",
         "t1 r1 r10000 t2 10-300"},
        {"half of each", "AttackK=50 SuperAttackK=50", "2:superAttack=300 v 10:defend=50",
         "t1 r1 r10000 t2 10-150"},
        {"at least one for each hit", "CountAttack=2", "2 v 10:defend=9999", "t1 r1 r10000 t2 10-1 t3 10-1"},
        {"at least the caster's level, after the crit", "CountAttack=2",
         "2:level=30,fatal=100 v 10:defend=9999", "t1 r1 r1 t2 10-15 t3 10-15"},
        {"what does not divide is lost", "Damage=10 CountAttack=3", "2 v 10",
         "t1 r1 r10000 t2 10-3 t3 10-3 t4 10-3"},
        {"further hits 733 ms later", "Damage=300 CountAttack=3 IntervalAttack=0|733|733", "2 v 10",
         "t1 r1 r10000 t2 10-100 t25 10-100 t48 10-100"},
        {"a flight of 100 ms", "FlyTime=100", "2 v 10", "t1 r1 r10000 t5 10-100"},

        {"equal ratings hit below 85", "", "2 v 10", "t1 r8499 r10000 t2 10-100"},
        {"and miss from there", "", "2 v 10", "t1 r8500"},
        {"twice the rating always hits", "", "2:present=200 v 10", "t1 r10000 r10000 t2 10-100"},
        {"no ratings are equal ones", "", "2:present=0 v 10:hedge=0", "t1 r8500"},
        {"no toughness", "", "2:fatal=1 v 10:tough=0", "t1 r1 r10000 t2 10-200"},
        {"neither critical rating nor toughness", "", "2:fatal=0 v 10:tough=0", "t1 r1 r1 t2 10-100"},

        {"healing", "Type=3 Target=509 AttackK=50", "2:attack=800,hp=100 v 10", "t1 r1501 t2 2+400"},
        {"healing twice as well", "Type=3 Target=509 AttackK=50", "2:attack=800,hp=100 v 10",
         "t1 r1500 t2 2+800"},
        {"healing ends at the maximum", "Type=3 Target=509", "2:hp=950 v 10", "t1 r1501 t2 2+50"},
        {"buffs hurt nobody", "Type=4", "2 v 10", ""},
        {"nor do revivals", "Type=5", "2 v 10", ""},
        {"nor passive skills", "Type=6", "2 v 10", ""},

        {"30 percent more at level 3", "ParamEffect=1| Param1=10010", "2:skill2lv=3 v 10",
         "t1 r1 r10000 t2 10-130"},
        {"10000 more for each level", "ParamEffect=1| Param1=10000", "2:skill2lv=3 v 10:maxHp=50000",
         "t1 r1 r10000 t2 10-30100"},
        {"5 more special attack for each level", "ParamEffect=0|2 Param1=100 Param2=5 SuperAttackK=100",
         "2:skill2lv=3 v 10", "t1 r1 r10000 t2 10-215"},
    });
}

// In each case a skill gives its target a buff for 3000 ms, which are 90 steps. The first one is the step in
// which the skill hits an enemy, or the step after it if the fighter gives the buff to himself.
TEST(RulesTest, EachKindOfEffectDoesItsWork) {
    // A skill of type 4 does no damage and has no rolls for dodge or critical hit, so the one
    // random number of such a case is the roll for the buff. With `withDamage` the skill keeps
    // type 1, and the rolls for the hit come first. Unless a case sets a target, the skill goes to
    // all enemies.
    const std::string onOneself = "Type=4 Target=509 Buff=100|", onEnemies = "Type=4 Buff=100|",
                      withDamage = "Buff=100|";
    // Param2 counts the stats in the order of Recorder's names, from 1: 2 is attack, 4 defend, 9
    // tough. Shares are in 1/10000: 15 percent of 250 is 37, and the 30 from attack_v don't count,
    // so 280 becomes 317. Speeds multiply: 0.95 * 0.9 = 0.855. Effects over time act every 500 ms,
    // which are 15 steps, with a sixth of the total: (200 + 2 * 60) / 6 = 53. In the last case a
    // second use of effect 5 would make the attack 120, so 110 shows that the list ended at effect
    // 6.
    check({
        {"a stat by the adder's skill level",
         onOneself,
         "2:skill2lv=3 v 10",
         "t2 r10000 2.attack=260 t93 2.attack=100",
         {""},
         {"Type=1 Param2=2 Param3=100 Param5=20"}},
        {"a stat by the adder's level",
         onEnemies,
         "2:level=10 v 10",
         "t2 r1 10.defend=300 t92 10.defend=0",
         {""},
         {"Type=2 Param2=4 Param3=100 Param5=20"}},
        {"a stat",
         onEnemies,
         "2 v 10",
         "t2 r1 10.maxHp=1050 t92 10.maxHp=1000",
         {""},
         {"Type=3 Param2=1 Param3=50"}},
        {"a share of a stat",
         onEnemies,
         "2 v 10:attack=250,attack_v=30",
         "t2 r1 10.attack=317 t92 10.attack=280",
         {""},
         {"Type=3 Param1=1 Param2=2 Param3=1500"}},
        {"a stat with a mark",
         onEnemies,
         "2 v 10",
         "t2 r1 10.tough=130 t92 10.tough=100",
         {""},
         {"Type=6 Param2=9 Param3=30"}},
        {"slower", onEnemies, "2 v 10", "t2 r1 10.speed=0.95 t92 10.speed=1", {""}, {"Type=4 Param3=500"}},
        {"faster", onEnemies, "2 v 10", "t2 r1 10.speed=1.1 t92 10.speed=1", {""}, {"Type=4 Param3=-1000"}},
        {"two speeds, and none when the first ends",
         "Type=4 Buff=100|110",
         "2 v 10",
         "t2 r1 10.speed=0.855 t17 10.speed=1",
         {""},
         {"Type=4 Param3=500"},
         {{"cfg_buff", {"Id=110 Bouts=500 EffectList=6|"}}, {"cfg_effect", {"Id=6 Type=4 Param3=1000"}}}},

        {"damage over time",
         onEnemies,
         "2:skill2lv=2 v 10",
         "t2 r1 10-53 t16 10-53 t31 10-53 t46 10-53 t61 10-53 t76 10-53 t91 10-53",
         {""},
         {"Type=5 Param3=200 Param5=60"}},
        {"healing over time",
         onEnemies,
         "2:skill2lv=1 v 10:hp=500",
         "t2 r1 10+26 t16 10+26 t31 10+26 t46 10+26 t61 10+26 t76 10+26 t91 10+26",
         {""},
         {"Type=5 Param3=-100 Param5=-60"}},
        {"a share of the hit over time",
         withDamage,
         "2 v 10",
         "t1 r1 r10000 t2 r1 10-100 10-30",
         {"Bouts=400"},
         {"Type=5 Param1=1 Param3=3000"}},
        {"a share of the maximum over time",
         onEnemies,
         "2 v 10:hp=500",
         "t2 r1 10+100",
         {"Bouts=400"},
         {"Type=5 Param1=1 Param3=-1000"}},

        {"more damage at once",
         onEnemies,
         "2:skill2lv=2 v 10",
         "t2 r1 10-300",
         {""},
         {"Type=9 Param3=200 Param5=50"}},
        {"a share of the hit at once",
         withDamage,
         "2 v 10",
         "t1 r1 r10000 t2 r1 10-50 10-100",
         {""},
         {"Type=9 Param1=1 Param3=5000"}},
        // The first of four hits of 400 adds the shield, which absorbs 400 of the second and 100 of the
        // third.
        {"a shield",
         "CountAttack=4 Damage=1600 Buff=100|",
         "2 v 10:maxHp=2000",
         "t1 r1 r10000 t2 r1 10-400 t4 10-300 t5 10-400",
         {""},
         {"Type=7 Param2=1 Param3=500"}},
        {"a shield against magic",
         "CountAttack=3 Damage=1200 Buff=100|",
         "2 v 10:maxHp=2000",
         "t1 r1 r10000 t2 r1 10-400 t3 10-400 t4 10-400",
         {""},
         {"Type=7 Param2=2 Param3=500"}},
        {"a share reflected",
         withDamage,
         "2 v 10",
         "t1 r1 r10000 t2 r1 10-100 2-20",
         {""},
         {"Type=8 Param1=1 Param3=2000"}},
        {"30 reflected", withDamage, "2 v 10", "t1 r1 r10000 t2 r1 10-100 2-30", {""}, {"Type=8 Param3=30"}},
        {"nothing reflected of a hit that a shield absorbs",
         "CountAttack=2 Buff=100|",
         "2 v 10",
         "t1 r1 r10000 t2 r1 10-50 2-30",
         {"EffectList=5|6"},
         {"Type=7 Param2=1 Param3=500"},
         {{"cfg_effect", {"Id=6 Type=8 Param3=30"}}}},
        {"30 gained from each hit",
         "Id=1022 CountAttack=2",
         "2:hp=500 v 10",
         "t1 r1 r10000 t2 10-50 2+30 t3 10-50 2+30",
         {},
         {"Type=10 Param3=30"},
         {{"cfg_buff", {"Id=11250 Bouts=3000 EffectList=5|"}}}},
        {"a share of the damage gained",
         "Id=1022",
         "2:hp=500 v 10",
         "t1 r1 r10000 t2 10-100 2+20",
         {},
         {"Type=10 Param1=1 Param3=2000"},
         {{"cfg_buff", {"Id=11250 Bouts=3000 EffectList=5|"}}}},
        {"nothing of a buff acts on a fighter whom its first effect has killed",
         "Type=4 Target=109 Buff=100|",
         "2 v 10:hp=50 11",
         "t2 r1 10-50 10.dead",
         {"EndType=4 EffectList=5|6"},
         {"Type=5 Param3=2000"},
         {{"cfg_effect", {"Id=6 Type=5 Param3=-2000"}}}},
        {"healing power, which works out no total anew",
         onEnemies,
         "2 v 10:attack=250,attack_b=100",
         "t2 r1",
         {""},
         {"Type=3 Param2=10 Param3=50"}},
        {"the rest of a buff whose first effect kills",
         "Type=4 Target=109 Buff=100|",
         "2 v 10 11",
         "t2 r1 10-1000 10+30 10.dead",
         {"EndType=4 EffectList=5|6"},
         {"Type=9 Param3=1000"},
         {{"cfg_effect", {"Id=6 Type=11 Param3=30"}}}},
        {"what reflects on its carrier and kills it steals no life after",
         "Target=509 Buff=100|",
         "2 3 v 10",
         "t1 r1 r10000 t2 r1 2-100 2-900 2.dead",
         {"EndType=4 EffectList=5|6"},
         {"Type=8 Param3=2000"},
         {{"cfg_effect", {"Id=6 Type=10 Param3=30"}}}},
        {"a refused row ends the list",
         "Type=4 Buff=110|",
         "2 v 10",
         "t2 r1 10.attack=110 t92 10.attack=100",
         {},
         {"Type=3 Param2=2 Param3=10"},
         {{"cfg_buff", {"Id=110 Bouts=3000 EffectList=5|6|5"}},
          {"cfg_effect", {"Id=6 Type=3 Param1=1 Param2=10 Param3=10"}}}},
    });
}

// BuffProb is the chance that a skill's buff takes effect, in 1/10000. It falls, at most by half, if the
// target's level is more than LevelMax above the skill's level.
TEST(RulesTest, BuffsDependOnChanceAndImmunity) {
    // Adds 50 to the attack, so a buff that takes effect shows as 150 instead of 100, and one that
    // fails leaves no event but its roll.
    const Rows effects = {"Type=3 Param2=2 Param3=50"};
    // Starts with a blank because it is appended to the roll. The buff lasts 90 steps, from step 2
    // to step 92.
    const std::string begins = " 10.attack=150 t92 10.attack=100";
    // A roll up to the chance succeeds: 9000 does with BuffProb=9000, 9001 doesn't. With the skill
    // at level 10 and LevelMax=5, a target up to level 15 counts as equal. Level 16 lowers the
    // chance from 10000 to 8000, and level 30 stops at half, 5000. A chance of 0 still uses up a
    // random number, but Buff=0 uses none. In the case with the dodge, slot 11 gets no roll for
    // the buff, and the second hit on slot 10 brings no further one. Immune targets use up the
    // rolls for the hit, but none for the buff.
    check({
        {"at equal footing",
         "Type=4 Buff=100| BuffProb=9000 LevelMax=5",
         "2:skill2lv=10 v 10:level=10",
         "t2 r9000" + begins,
         {""},
         effects},
        {"not above the chance",
         "Type=4 Buff=100| BuffProb=9000 LevelMax=5",
         "2:skill2lv=10 v 10:level=10",
         "t2 r9001",
         {""},
         effects},
        {"far below",
         "Type=4 Buff=100| LevelMax=5",
         "2:skill2lv=10 v 10:level=30",
         "t2 r5000" + begins,
         {""},
         effects},
        {"far below, missed",
         "Type=4 Buff=100| LevelMax=5",
         "2:skill2lv=10 v 10:level=30",
         "t2 r5001",
         {""},
         effects},
        {"one level below",
         "Type=4 Buff=100| LevelMax=5",
         "2:skill2lv=10 v 10:level=16",
         "t2 r8000" + begins,
         {""},
         effects},
        {"one level below, missed",
         "Type=4 Buff=100| LevelMax=5",
         "2:skill2lv=10 v 10:level=16",
         "t2 r8001",
         {""},
         effects},
        {"no chance is drawn too", "Type=4 Buff=100| BuffProb=0", "2 v 10", "t2 r1", {""}, effects},
        {"no buffs are not", "Type=4 Buff=0|", "2 v 10", "", {""}, effects},
        {"not on one who dodged",
         "CountAttack=2 Buff=100|",
         "2 v 10 11",
         "t1 r1 r10000 r8500 t2 r1 10-50 10.attack=150 t3 10-50 t92 10.attack=100",
         {""},
         effects},
        {"not on an invincible one", "Buff=100|", "2 v 10:status=117", "t1 r1 r10000", {""}, effects},
        {"not on one immune to blows", "Buff=100|", "2 v 10:status=118", "t1 r1 r10000", {""}, effects},
        {"but magic gets through",
         "Type=2 Buff=100|",
         "2 v 10:status=118",
         "t1 r1 r10000 t2 r1 10-100" + begins,
         {""},
         effects},
        {"not on one immune to magic",
         "Type=2 Buff=100|",
         "2 v 10:status=119",
         "t1 r1 r10000",
         {""},
         effects},
    });
}

// Covers skills that act beyond their table row, some of them at a moment of their own: when the
// hp of their owner are low, or when he is killed.
TEST(RulesTest, ScriptedSkillsDoTheirWork) {
    // Returns tables for a fighter who uses the skill `last` when he is killed. The blow that kills him winds
    // up for three steps, so he has already used his first skill by then.
    const auto mortal = [](const std::string& last, const std::string& row) {
        // Hero 4 has `last` as his third skill, so a fighter needs "id=4,skill2lv=1" to have
        // learnt it. Skill 8 in his cycle is passive and does nothing that shows. Buffs 110 and
        // 120 differ in how they heal: 110 gives 30 percent of the maximum, 300 of 1000 hp, and
        // 120 gives 250 plus 10 for each level of the skill, 260 at level 1.
        return std::map<std::string, Rows>{
            {"cfg_hero", {"Id=4 SkillGiftId=1|2|" + last + " HeroCrackId=401|"}},
            {"cfg_herocrack", {"Id=401 CycleSkill=8|"}},
            {"cfg_skill",
             {"Id=8 Type=6 Target=509 CountAttack=1 IntervalAttack=0| IntervalTime=100000",
              "Id=" + last + " CountAttack=1 IntervalAttack=0| IntervalTime=100000 " + row}},
            {"cfg_buff", {"Id=110 Bouts=3000 EffectList=6|", "Id=120 Bouts=3000 EffectList=7|"}},
            {"cfg_effect", {"Id=6 Type=11 Param1=1 Param3=3000", "Id=7 Type=11 Param3=250 Param5=10"}}};
    };
    // Skill 3000 is the fourth skill of the hero that check() sets up, so skill3lv=1 makes it
    // learnt. It gives its owner buff 100.
    const std::map<std::string, Rows> steady = {{"cfg_skill",
                                                 {"Id=3000 Type=4 Target=509 CountAttack=1 IntervalAttack=0| "
                                                  "IntervalTime=100000 Buff=100| BuffProb=10000"}}};
    // The buff adds 50 to stat 4, so in the course it shows as a change of defend from 0 to 50.
    const Rows buff = {"Bouts=3000"}, defence = {"Type=3 Param2=4 Param3=50"};
    // Ten times the attack of 100 takes exactly the 1000 hp that a fighter has by default.
    const std::string kill = "Damage=1000 AccumulateTime=100";
    // 349 of 1000 hp are below 35 percent and start Perseverance, 350 are not. A fighter who comes
    // back is not told as dead: he loses 1000 hp in step 4 and regains some in step 6. If the roll
    // is above BuffProb, as 5001 is above 5000, his death follows in step 6. DeadBoom also delays
    // it, until its blow has landed. Doping leaves four fifths of the maximum of 1001 hp, 800.8
    // cut to 800, so it costs 201. With 150 hp left it kills its user before he hits anyone.
    std::vector<Case> cases = {
        {"Perseverance below 35 percent, once", "", "2:hp=349,skill3lv=1 v 10",
         "t1 r1 r10000 t2 10-100 t4 r1 2.defend=50 t95 2.defend=0", buff, defence, steady},
        {"Perseverance, not at 35", "", "2:hp=350,skill3lv=1 v 10", "t1 r1 r10000 t2 10-100", buff, defence,
         steady},
        {"Perseverance, not learnt", "", "2:hp=349 v 10", "t1 r1 r10000 t2 10-100", buff, defence, steady},

        {"CloneReborn: back with 30 percent",
         kill,
         "2 v 10:id=4,skill2lv=1",
         "t1 r1 r10000 t4 10-1000 t6 r1 10+300",
         {},
         {},
         mortal("3004", "Type=5 Target=509 Buff=110| BuffProb=10000")},
        {"CloneReborn: back with 250 and 10 for its level",
         kill,
         "2 v 10:id=4,skill2lv=1",
         "t1 r1 r10000 t4 10-1000 t6 r1 10+260",
         {},
         {},
         mortal("3004", "Type=5 Target=509 Buff=120| BuffProb=10000")},
        {"CloneReborn: failed",
         kill,
         "2 v 10:id=4,skill2lv=1",
         "t1 r1 r10000 t4 10-1000 t6 r5001 10.dead over",
         {},
         {},
         mortal("3004", "Type=5 Target=509 Buff=110| BuffProb=5000")},
        {"CloneReborn, not learnt",
         kill,
         "2 v 10:id=4",
         "t1 r1 r10000 t4 10-1000 10.dead over",
         {},
         {},
         mortal("3004", "Type=5 Target=509 Buff=110| BuffProb=10000")},
        {"DeadBoom: a last blow",
         kill,
         "2 v 10:id=4,skill2lv=1",
         "t1 r1 r10000 t4 10-1000 t5 r1 r10000 t6 2-300 10.dead over",
         {},
         {},
         mortal("21202", "Type=1 Target=202 Damage=300 AttackK=100")},

        {"Doping costs a fifth, what is left is cut", "Id=1050", "2:maxHp=1001 v 10",
         "t1 r1 r10000 t2 2-201 10-100"},
        {"Doping kills", "Id=1050", "2:hp=150 v 10", "t1 r1 r10000 t2 2-150 2.dead over"}};
    // The number of a skill and that of the buff which it gives its user. The skill's row doesn't
    // name the buff, so the pairs here must agree with the game's code.
    const std::pair<int, int> ownBuffs[] = {{1022, 11250}, {1053, 11220}, {1077, 11180},
                                            {2025, 11290}, {2030, 11400}, {2022, 10020}};
    // The damage of 200 is split into two hits of 100. The buff comes with the first one, without
    // a roll of its own, and raises the caster's attack from 100 to 150. The second hit in step 3
    // changes no stat. The buff's row goes into `tables`, because `buffs` is for number 100, while
    // its effect is the usual number 5.
    for (const auto& [skill, id] : ownBuffs)
        cases.push_back(
            {"a buff on the caster, once in two hits",
             "Damage=200 CountAttack=2 Id=" + std::to_string(skill),
             "2 v 10",
             "t1 r1 r10000 t2 10-100 2.attack=150 t3 10-100 t93 2.attack=100",
             {},
             {"Type=3 Param2=2 Param3=50"},
             {{"cfg_buff", {"Id=" + std::to_string(id) + " Bouts=3000 Overlapped=1 EffectList=5|"}}}});
    check(cases);
}
