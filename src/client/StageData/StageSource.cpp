#include "client/StageData/StageSource.h"
#include "client/StageData/StageRecord.h"
#include "core/Log.h"
#include "game/Scp/Rows.h"
#include "game/Scp/Scp.h"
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
    const bool elite = id > 1000;
    const CfgRow* chapter = GetEntry(elite ? cfg_elitestage : cfg_stage, row->BeChapter);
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

void draw(const NodePtr& row, const Stage& stage, StageHint hint) {
    const bool passed = stage.stars > 0, canSweep = stage.stars == 3;
    const auto write = [&](const char* label, const std::optional<StringWords>& words) {
        const auto text = find<Label>(row, label);
        if (!words) return;
        text->setText(words->text);
        text->setTextColor(words->color);
    };
    const auto name = find<Label>(row, "text_name");
    constexpr int elite = 1031, normal = 1032;
    const bool isInSoulList = hint == StageHint::Souls;
    name->setText(stage.row->Name + (stage.elite    ? StringEffect_GetText(elite)
                                     : isInSoulList ? StringEffect_GetText(normal)
                                                    : ""));
    name->setTextColor(passed ? Color{45, 94, 255} : Color{103, 125, 155});
    if (canSweep)
        write("text_state", StringEffect_GetWords(1033).value_or(StringWords{"前往获取", {0, 229, 32}}));
    else if (passed)
        write("text_state", StringEffect_GetWords(1034).value_or(StringWords{"未达到三星", {255, 72, 0}}));
    else if (isTooHigh(stage))
        write("text_state", StringEffect_GetWords(1035, {stage.neededLevel}));
    else
        write("text_state", StringEffect_GetWords(1038));
    write("text_chapter", StringEffect_GetWords(1000 + stage.row->BeChapter));
    if (const auto words = StringEffect_GetWords(1035))
        find<Label>(row, "text_chapter")->setTextColor(words->color);
    const bool lacksStars = passed && !canSweep;
    find(row, "text_chapter")
        ->setVisible(!passed || (lacksStars && hint != StageHint::Arrow) || (isInSoulList && !stage.elite));
    find<Label>(row, "text_attempts")
        ->setText(std::to_string(stage.attempts) + "/" + std::to_string(stage.row->BarrierDayNum));
    find(row, "text_attempts")->setVisible(canSweep && stage.elite);
    find(row, "image_arrow")->setVisible(canSweep || (lacksStars && hint != StageHint::Chapter));
    const NodePtr arrow = find(row, "image_arrow");
    constexpr double margin = 18;
    find(row, "text_state")
        ->setX(arrow->visible() ? arrow->position().x - margin : row->size().width - margin);
    const bool alone = !find(row, "text_chapter")->visible() && !find(row, "text_attempts")->visible();
    constexpr double overChapter = 50;
    // Centres the name if there is no text below it. Sets its position each time, because an existing row is
    // drawn again when the stage's attempts or stars have changed, and texts may have appeared or vanished.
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
