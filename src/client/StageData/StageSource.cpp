#include "client/StageData/StageSource.h"
#include "client/StageData/StageRecord.h"
#include "core/Log.h"
#include "game/Scp/Scp.h"
#include "game/Stage.h"
#include "player/EntityClient.h"
#include "ui/MsgBox.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct Stage {
    int id;
    const BarrierRow* row;
    bool elite;
    int neededLevel; // player level that the stage's chapter requires
    int stars, attempts;
};

std::optional<Stage> stageOf(int id) {
    const BarrierRow* row = findStage(id);
    if (!row) {
        Log_PrintError("There is no stage", id);
        return std::nullopt;
    }
    const bool elite = isEliteStage(id);
    const CfgRow* chapter = findChapter({elite}, row->BeChapter);
    const StageRecord record = findStageRecord(elite ? BATTLE_TYPE::Elite : BATTLE_TYPE::Normal, id);
    return Stage{id, row, elite, chapter ? chapter->getInt("LevelLimits") : 0, record.stars, record.left};
}

bool isTooHigh(const Stage& stage) { return getHero()->getInt(Player_God_Level) < stage.neededLevel; }

void showStageScreen(const BarrierEntryInfo& entry) {
    Barrier_SetData(entry);
    UIManager_Show("Barrier");
}

void openStage(int id, const StageTarget& target) {
    const auto stage = stageOf(id);
    if (!stage) return;
    BarrierEntryInfo entry = stage->stars == 3 && target ? target() : BarrierEntryInfo{};
    entry.barrierid = id;
    entry.type = stage->elite ? BATTLE_TYPE::Elite : BATTLE_TYPE::Normal;
    if (stage->stars == 3) return showStageScreen(entry);
    if (stage->stars > 0) {
        MsgBox_SetData({.tabMsgInfo = {{1037}}, .funOk = [entry] { showStageScreen(entry); }});
        return UIManager_Show("MsgBox");
    }
    if (isTooHigh(*stage))
        StringEffecf_FloatWord(1035, {stage->neededLevel}, {.speed = 0.5});
    else
        StringEffecf_FloatWord(1038);
}

std::optional<StringWords> stateText(const Stage& stage) {
    if (stage.stars == 3) return StringEffect_GetWords(1033).value_or(StringWords{"前往获取", {0, 229, 32}});
    if (stage.stars > 0) return StringEffect_GetWords(1034).value_or(StringWords{"未达到三星", {255, 72, 0}});
    if (isTooHigh(stage)) return StringEffect_GetWords(1035, {stage.neededLevel});
    return StringEffect_GetWords(1038);
}

void draw(const NodePtr& row, const Stage& stage, StageHint hint) {
    const bool passed = stage.stars > 0, canSweep = stage.stars == 3, lacksStars = passed && !canSweep;
    const bool isInSoulList = hint == StageHint::Souls;
    const auto name = find<Label>(row, "text_name"), state = find<Label>(row, "text_state"),
               chapter = find<Label>(row, "text_chapter"), attempts = find<Label>(row, "text_attempts");
    const NodePtr arrow = find(row, "image_arrow");
    const auto write = [](Label& label, const std::optional<StringWords>& words) {
        if (!words) return;
        label.setText(words->text);
        label.setTextColor(words->color);
    };

    constexpr int elite = 1031, normal = 1032;
    name->setText(stage.row->Name + (stage.elite    ? StringEffect_GetText(elite)
                                     : isInSoulList ? StringEffect_GetText(normal)
                                                    : ""));
    name->setTextColor(passed ? Color{45, 94, 255} : Color{103, 125, 155});
    write(*state, stateText(stage));
    write(*chapter, StringEffect_GetWords(1000 + stage.row->BeChapter));
    if (const auto words = StringEffect_GetWords(1035)) chapter->setTextColor(words->color);
    chapter->setVisible(!passed || (lacksStars && hint != StageHint::Arrow) ||
                        (isInSoulList && !stage.elite));
    attempts->setText(std::to_string(stage.attempts) + "/" + std::to_string(stage.row->BarrierDayNum));
    attempts->setVisible(canSweep && stage.elite);
    arrow->setVisible(canSweep || (lacksStars && hint != StageHint::Chapter));
    constexpr double margin = 18;
    state->setX((arrow->visible() ? arrow->position().x : row->size().width) - margin);
    constexpr double overChapter = 50;
    // Centres the name if there is no text below it. Sets its position each time, because an existing row is
    // drawn again when the stage's attempts or stars have changed, and texts may have appeared or vanished.
    const bool alone = !chapter->visible() && !attempts->visible();
    name->setY(alone ? row->size().height / 2 : overChapter);
    find<Panel>(row, "image_bg")->setBackground(passed ? "Interface/common/tip" : "Interface/common/inset");
    // The icon is bright if the player has won the stage. In the list of souls (SoulList.h), the icon of a
    // normal stage is bright only with three stars.
    find<Widget>(row, "image_battle")->setBright(isInSoulList && !stage.elite ? canSweep : passed);
}

// A row that shows a stage, remembered so that StageSource_Refresh() can draw it again.
struct Row {
    std::weak_ptr<Node> node;
    int id;
    StageHint hint;
};
AccountState<std::vector<Row>> rows;
} // namespace

void StageSource_FillRow(const NodePtr& row, const WidgetPtr& touch, int id, const StageTarget& target,
                         StageHint hint) {
    const auto stage = stageOf(id);
    if (!stage) return row->setVisible(false);
    std::erase_if(*rows, [](const Row& each) { return each.node.expired(); });
    draw(row, *stage, hint);
    rows->push_back({row, id, hint});
    touch->setTouch(true);
    onClick(touch, [id, target] { openStage(id, target); });
}

void StageSource_Fill(ListView& list, const std::vector<int>& stages, const StageTarget& target,
                      StageHint hint) {
    list.clear();
    for (const int id : stages) {
        if (!findStage(id)) return Log_PrintError("There is no stage", id);
        const Layout row = loadLayout("HeroUI/BarrierCell");
        if (!row) return;
        StageSource_FillRow(row.root, std::dynamic_pointer_cast<Widget>(row.root), id, target, hint);
        list.append(row.root);
        row.player->play(0, 15);
    }
    list.jumpToTop();
}

void StageSource_Refresh() {
    for (const Row& row : *rows)
        if (const NodePtr living = row.node.lock()) draw(living, *stageOf(row.id), row.hint);
}
