#include "client/Quest/QuestPrize.h"
#include "core/Log.h"
#include "game/Quest.h"
#include "game/Scp/Scp.h"
#include "ui/ItemCell.h"
#include "ui/Screen.h"
#include "ui/VectorAnimManager.h"
#include <algorithm>

namespace {
struct QuestPrizeState {
    int questid = 0;
};
AccountState<QuestPrizeState> QuestPrize;

struct Widgets {
    std::shared_ptr<ListView> list;
    NodePtr pattern, ok;
    std::vector<NodePtr> entries;
};
ScreenLayer<Widgets> layer;

// Plays the light effect of one reward, then shows the reward and goes on with the next one.
void QuestPrize_PlayAnimation(std::size_t index) {
    if (!layer || index >= layer->entries.size()) return;
    const NodePtr entry = layer->entries[index];
    const NodePtr marker = find(entry, "Panel_VectorAnim");
    VectorAnimManager_Create({.path = "task_item/task_item",
                              .src = marker,
                              .pos = marker->box().middle(),
                              .isLoop = false,
                              .isRemove = true,
                              .onComplete = [index, shown = std::weak_ptr(entry)] {
                                  const NodePtr reward = shown.lock();
                                  if (!reward) return;
                                  find(reward, "Panel_item")->setVisible(true);
                                  QuestPrize_PlayAnimation(index + 1);
                              }});
}

// Returns the rewards that the box shows: experience, diamonds, gold, one item, and stamina last. If the
// quest gives several items, only the first is shown.
std::vector<ItemCount> rewardsToShow(const CfgRow& quest) {
    std::vector<ItemCount> rewards = questRewards(quest, 1);
    std::stable_partition(rewards.begin(), rewards.end(),
                          [](const ItemCount& item) { return item.id != GoodsId_Stamina; });
    return rewards;
}

void fill(const CfgRow& quest) {
    layer->list->removeAllChildren();
    layer->entries.clear();
    for (const ItemCount& item : rewardsToShow(quest)) {
        const NodePtr entry = cloneTree(*layer->pattern);
        entry->setVisible(true);
        ItemCell_Set(find(entry, "Panel_item"), item, ItemLook::Quest);
        find(entry, "Panel_item")->setVisible(false);
        layer->list->append(entry);
        layer->entries.push_back(entry);
    }
    // The list is two entries wide. Moves it by half an entry if there is only one, to centre that.
    const bool single = layer->entries.size() == 1;
    const double offset = single ? layer->pattern->size().width / 2 : 0;
    if (!layer->entries.empty())
        layer->list->setPosition(layer->ok->position().x + offset, layer->list->position().y);
}

NodePtr QuestPrize_Load() {
    return layer.load(
        "Quest/QuestPrize",
        [](Widgets& ui, const NodePtr& root) {
            ui.list = find<ListView>(root, "ListView_3");
            ui.pattern = find(root, "Panel_1");
            ui.pattern->setVisible(false);
            ui.ok = onClick(root, "btn_ok", [] { UIManager_Hide("QuestPrize"); });
        },
        GiftBackdrop);
}

void QuestPrize_Show() {
    playOpening(*layer.player());
    const CfgRow* quest = findQuest(QuestPrize->questid);
    if (!quest) return Log_PrintEmphasis("error questid!", QuestPrize->questid);
    fill(*quest);
    QuestPrize_PlayAnimation(0);
}
} // namespace

void QuestPrize_InitData(int questId) { QuestPrize->questid = questId; }

extern const ScreenCode Screen_QuestPrize{.load = QuestPrize_Load, .show = QuestPrize_Show};
