/*
 * Turns short texts into tables, fighters and battles, and turns each battle back into a line of
 * events. useTables() has to come first, because the battle takes its rules from the loaded
 * tables. A Field then keeps the fighters: record() packs them into a video, layOut() puts them
 * into the global BattleLogic, and run() plays to the end while a Recorder, hooked in as the view,
 * notes events and a checksum for each step. fight() compares three such runs. BattleLogic,
 * TimerHandler and the hooks are global, so battles must run one after the other.
 */
#include "Field.h"
#include "core/Files.h"
#include "core/Scheduler.h"
#include "core/Text.h"
#include "game/Battle/BuffPart.h"
#include "game/Battle/HeroController.h"
#include "game/Scp/Scp.h"
#include "TempPath.h"
#include <filesystem>
#include <fmt/format.h>
#include <gtest/gtest.h>

// Writes the tables as CSV files with a line of names, a line of kinds and then the rows, and
// loads them from there. The rows "Id=1 Buff=10|20" and "Id=2 Target=5" become "Id,Buff,Target",
// "int,ints,int", "1,10|20," and "2,,5".
void useTables(std::map<std::string, Rows> tables) {
    tables.try_emplace("cfg_hero", Rows{"Id=1 SkillGiftId=1|2|7 HeroCrackId=101|", "Id=9 HeroCrackId=901|"});
    tables.try_emplace("cfg_herocrack", Rows{"Id=101 CycleSkill=7|", "Id=901 BeginAtkTime=1000000"});
    tables.try_emplace("cfg_animation", Rows{"Id=0"});
    const std::string folder = tempPath();
    std::filesystem::create_directory(folder);
    for (const auto& [name, rows] : tables) {
        std::vector<std::map<std::string, std::string>> cells;
        std::map<std::string, std::string> kinds;
        for (const std::string& row : rows)
            for (auto& cellsOfRow = cells.emplace_back(); const std::string& cell : splitText(row, " ")) {
                const auto parts = splitText(cell, "=");
                if (parts.size() < 2) continue; // skips extra blanks
                // If a name occurs twice in a row, its last value counts, so callers can append
                // changes to a row of defaults.
                cellsOfRow[parts[0]] = parts[1];
                // A single "|" makes the column a list for all rows, and a plain number in a later
                // row doesn't change it back.
                std::string& kind = kinds[parts[0]];
                if (kind.empty() || parts[1].find('|') != std::string::npos)
                    kind = parts[1].find('|') != std::string::npos ? "ints" : "int";
            }
        kinds.erase("Id"); // always the first column
        std::string text = "Id", second = "int";
        for (const auto& [column, kind] : kinds) text += "," + column, second += "," + kind;
        text += "\n" + second;
        for (auto& row : cells) {
            text += "\n" + row["Id"];
            for (const auto& [column, kind] : kinds) text += "," + row[column];
        }
        EXPECT_TRUE(Files_Write(folder + "/" + name + ".csv", text + "\n"));
    }
    Files.searchPaths = {folder};
    for (const CfgProblem& problem : initcfg(""))
        if (problem.line > 1) ADD_FAILURE() << problem.file << ":" << problem.line << ": " << problem.text;
    std::filesystem::remove_all(folder);
}

Field::Field(const std::string& fighters) {
    for (const std::string& word : splitText(fighters, " ")) {
        if (word == "/") waves.emplace_back();
        if (word == "/" || word == "v") continue;
        const auto parts = splitText(word, ":");
        const int slot = static_cast<int>(parseInt(parts[0]).value());
        CardAttrs card;
        // `starts` gets its entry at the end of the loop, so this is the first fighter of the
        // text, on whichever side he stands. A wish such as id=4 still replaces the number.
        const int hero = starts.empty() ? 1 : 9;
        std::map<std::string, int> wishes = {{"id", hero},     {"starLevel", 1}, {"level", 1},
                                             {"maxHp", 1000},  {"attack", 100},  {"superAttack", 100},
                                             {"present", 100}, {"hedge", 100},   {"tough", 100}};
        Start start;
        for (const std::string& wish : splitText(parts.size() > 1 ? parts[1] : "", ",")) {
            const auto pair = splitText(wish, "=");
            const int value = pair.size() > 1 ? static_cast<int>(parseInt(pair[1]).value()) : 1;
            if (pair[0] == "hp")
                start.hp = value;
            else if (pair[0] == "anger")
                start.anger = value;
            else if (pair[0] == "status")
                start.status = value;
            else if (pair[0] == "hidden")
                start.hidden = true;
            else if (!pair[0].empty())
                wishes[pair[0]] = value;
        }
        // A name that fits no field is passed over silently. The map is sorted, so with
        // "attack=250,attack_b=100" the first wish sets attack_b to 250 and the second one then
        // sets it to 100.
        for (const CardAttrField& field : cardAttrFields())
            for (const auto& [name, value] : wishes)
                if (name == field.name || name + "_b" == field.name) card[field.attr] = value;
        // Slots up to 9 belong to the own side, higher ones to the wave that the last "/" opened.
        card.pos = slot;
        (slot <= 9 ? own : waves.back())[slot] = card;
        starts[slot] = start;
    }
}

// Gives the fighters the hp, anger and statuses with which the test lets them start. Called when all of them
// have walked in and the fight begins.
void Field::begin() const {
    for (const auto& [slot, start] : starts) {
        BattleHero* hero = HeroController_Get(slot);
        // Enemies of a later wave may not be on the field yet.
        if (!hero) continue;
        if (start.hp > 0) hero->card->setCurHp(start.hp);
        if (start.anger > 0) hero->card->setAnger(start.anger);
        if (start.status > 0) hero->card->buffPart()->addBuffEffectState(start.status);
        if (start.hidden) hero->setChoose(false);
    }
}

struct Field::Recorder : BattleViewHooks {
    const Field& field;
    Course course;
    int written = 0, draws = 0;
    // The last known values of each slot: the nine stats, speed and anger. All are 0 if the slot is empty.
    std::array<std::array<double, 11>, 19> stats{};

    explicit Recorder(const Field& itsField) : field(itsField) {}

    // Names the step in front of its first event, so two hits in step 2 read "t2 10-100 14-100 ".
    // run() cuts off the last blank.
    void event(const std::string& text) {
        if (BattleLogic->bout != written) course.events += fmt::format("t{} ", written = BattleLogic->bout);
        course.events += text + " ";
    }
    void onRandomNumber(std::int64_t a, std::int64_t b, std::int64_t value) override {
        ++draws;
        event(a == 1 && b == 10000 ? fmt::format("r{}", value) : fmt::format("{}-{}={}", a, b, value));
    }
    void onHpChanged(int slot, int change, int) override {
        if (BattleLogic->bout > 0) event(fmt::format("{}{:+}", slot, change));
    }
    // Compares the fighters with the values of the last call and keeps the new ones. With `tell`
    // false it just keeps them.
    void compareStats(bool tell) {
        // The first nine must have the order of the attributes from Card_MaxHP on, because the
        // loop reads those by index.
        static const char* const names[] = {"maxHp",       "attack",  "superAttack", "defend",
                                            "superDefend", "present", "hedge",       "fatal",
                                            "tough",       "speed",   "anger"};
        for (int slot = 1; slot <= 18; ++slot) {
            const BattleHero* hero = HeroController_Get(slot);
            auto& known = stats[slot];
            // A known speed above 0 means that the slot had a fighter at the last call. The loop
            // below sets it to 0, so a death is told once.
            if (tell && !hero && known[9] > 0) event(fmt::format("{}.dead", slot));
            for (std::size_t i = 0; i < known.size(); ++i) {
                const double value = !hero     ? 0
                                     : i == 10 ? field.showAnger * hero->getAnger()
                                     : i == 9  ? hero->GetAccelerate()
                                               : hero->card->getInt(Card_MaxHP + static_cast<int>(i));
                if (tell && hero && value != known[i])
                    event(fmt::format("{}.{}={:.6g}", slot, names[i], value));
                known[i] = value;
            }
        }
    }
    void BattleScene_SetMySkillTouchEnable(bool on) override {
        if (!on) return event("over");
        // Lets the next event name its step again, even if the battle is at the same step number
        // as at the last event.
        written = 0;
        // Must come before compareStats(), or the statuses given here would be told as changes in
        // the first step.
        field.begin();
        compareStats(false);
    }
    // The battle calls this at the end of each step, to show the time. Records what has changed in the step,
    // and a checksum of all fighters, then calls the test's function `tap`.
    void BattleScene_SetTime(double time) override {
        if (time == BattleLogic->battleTime) return; // an additional call when time has run out
        compareStats(true);
        // Starts with the count of random numbers, so a run that draws one more differs even if
        // its fighters are alike.
        std::uint64_t sum = static_cast<std::uint64_t>(draws);
        // Three decimals count, and so does the order of the numbers. The million added to
        // beginAttack below keeps moderately negative values above 0, as converting a negative
        // double to an unsigned integer is undefined.
        const auto add = [&sum](double number) {
            sum = (sum ^ static_cast<std::uint64_t>(number * 1000)) * 0x100000001B3u;
        };
        for (int slot = 1; slot <= 18; ++slot)
            if (const BattleHero* hero = HeroController_Get(slot))
                for (const double number : {double(slot), double(hero->getCurHp()), double(hero->getAnger()),
                                            hero->beginAttack + 1e6})
                    add(number);
        course.steps.push_back(sum);
        // What `tap` changes enters the checksum of the next step, as that of this step is already
        // stored.
        if (field.tap) field.tap();
        if (BattleLogic->bout >= field.steps) BattleLogic->mainState = BATTLE_PROGRESS_STATE::AllOver;
    }
};

// The video gets just the first wave. layOut() adds the others from this Field, also for a replay.
std::shared_ptr<BattleVideo> Field::record() const {
    auto video = std::make_shared<BattleVideo>();
    video->mMode = BattleVideo_Mode::RandomNum;
    video->mBattleType = type;
    video->mAttackCards = own;
    video->mDefenseCards = waves[0];
    video->mAttackSkill = ownSkills;
    video->mDefenseSkill = enemySkills;
    video->mRandomNums = numbers;
    return video;
}

void Field::layOut(const std::shared_ptr<BattleVideo>& video) {
    BattleLogic_ClearAll();
    BattleLogic->video = video;
    // The same seed for each run gives battles without prescribed numbers the same ones with and
    // without a display.
    BattleLogic->lgcRandom.srand(seed);
    std::vector<CardMap> enemies = {video->GetDefenseCard()};
    for (std::size_t i = 1; i < waves.size(); ++i)
        for (auto& wave = enemies.emplace_back(); const auto& [slot, card] : waves[i]) {
            wave[slot] = BattleVideo::CrateCard(card);
            wave[slot]->resetMaxHp();
        }
    // Taken beforehand, because the order in which a call evaluates its arguments is not fixed and
    // `enemies` is moved in it.
    const int count = static_cast<int>(enemies.size());
    BattleLogic_SetBattleLayout(video->GetAttackCard(), std::move(enemies), video->GetAttackSkill(),
                                video->GetDefenseSkill(), count, video->mBattleType);
    HeroController_AutoMySkill(true);
    HeroController_SetStarIndex(enemiesFirst ? 2 : 1);
}

void Field::start() {
    // Static, because TimerHandler keeps the pointer while the test goes on with the battle after
    // this function has returned.
    static Scheduler scheduler;
    TimerHandler.scheduler = &scheduler;
    Global_IsServer = false;
    layOut(record());
    BattleLogic_Start();
}

Field::Course Field::run(const std::shared_ptr<BattleVideo>& video, bool headless) {
    Recorder recorder(*this);
    Global_IsServer = headless;
    BattleLogic_SetViewHooks(&recorder);
    layOut(video);
    Scheduler scheduler; // runs the steps of a battle with a display; a headless one needs none
    TimerHandler.scheduler = &scheduler;
    BattleLogic_Start();
    while (BattleLogic->mainState != BATTLE_PROGRESS_STATE::AllOver) scheduler.step(0.03);
    // Neither a result nor the limit of steps has ended the battle.
    if (!BattleLogic->battleResult.ret && BattleLogic->bout < steps) recorder.course.events += "end ";
    BattleLogic_ClearAll();
    // The scheduler and the recorder are local to this function, so the globals must let go of
    // them before it returns.
    TimerHandler.scheduler = nullptr;
    BattleLogic_SetViewHooks(nullptr);
    if (!recorder.course.events.empty()) recorder.course.events.pop_back();
    return recorder.course;
}

std::string Field::fight() {
    // Each run needs a video of its own. With prescribed numbers the video plays them, otherwise
    // it records the ones that are drawn.
    const auto fresh = [this] {
        auto video = record();
        numbers.empty() ? video->SetState(BattleVideo_State::Record) : video->PlayInit();
        return video;
    };
    const auto recorded = fresh();
    const Course headless = run(recorded, true);
    CLgcOBuff writer;
    recorded->ToOBuff(writer);
    CLgcIBuff reader(writer.payload());
    const auto replay = std::make_shared<BattleVideo>();
    EXPECT_TRUE(replay->InitWithIBuff(reader));
    replay->PlayInit();

    // Names the first step whose checksums differ, counted from 1. If all agree, the events must
    // still be equal.
    const auto compare = [&](const char* which, const Course& other) {
        const auto [mine, its] = std::ranges::mismatch(headless.steps, other.steps);
        if (mine != headless.steps.end() || its != other.steps.end())
            ADD_FAILURE() << which << " differs from step " << mine - headless.steps.begin() + 1 << " on:\n  "
                          << headless.events << "\n  " << other.events;
        else
            EXPECT_EQ(other.events, headless.events) << which;
    };
    compare("the battle with a picture", run(fresh(), false));
    compare("the replay", run(replay, true));
    return headless.events;
}

std::string Field::fight(const std::string& expected) {
    // Takes 85 from "r85" and 2 from "1-3=2". The dot keeps out stats such as "10.attack=130", and
    // "10-30" has no "=".
    numbers.clear();
    for (const std::string& word : splitText(expected, " ")) {
        const auto sides = splitText(word, "=");
        if (word.starts_with("r"))
            numbers.push_back(static_cast<int>(parseInt(word.substr(1)).value()));
        else if (sides.size() == 2 && word.find('.') == std::string::npos)
            numbers.push_back(static_cast<int>(parseInt(sides[1]).value()));
    }
    // If there are no recorded random numbers, fight() generates new ones. To prevent that, adds a number
    // that the battle never uses.
    if (numbers.empty()) numbers.push_back(0);
    return fight();
}
