#include "client/Rank/Rank.h"
#include "player/ArenaPart.h"
#include "player/EntityClient.h"
#include "ui/HeroHead.h"
#include "ui/LabelText.h"
#include "ui/RowPattern.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include <utility>

namespace {
struct RankState {
    RankKind currType = RankKind::Arena;
};
AccountState<RankState> Rank;

struct Board {
    RankKind kind;
    const char *tab, *title; // text of the tab; picture above the list
    const char* value;       // caption of the number in each row
};
constexpr Board boards[] = {{RankKind::Arena, "竞技榜", "Rank/zuigaozhandouli.png", "战力"},
                            {RankKind::FightPower, "战力榜", "Rank/zongzhandouli.png", "战力"},
                            {RankKind::CorpsLevel, "等级榜", "Rank/zhanduidengji.png", "等级"}};

struct Widgets {
    NodePtr root;
    std::shared_ptr<RowList> rows;
    RankKind listed = RankKind::Arena;         // the ranking that `rows` shows at the moment
    bool awaited = false;                      // a ranking was requested and hasn't arrived yet
    std::vector<std::shared_ptr<Button>> tabs; // buttons, one for each ranking in `boards`
};
ScreenLayer<Widgets> layer;

void fillRow(const WidgetPtr& cell, int index) {
    const auto& rows = getHero()->getRankPart()->getData(layer->listed);
    if (index >= static_cast<int>(rows.size())) return;
    const RankRow& row = rows[index];
    const bool medal = row.Rank >= 1 && row.Rank <= 3;
    find<Image>(cell, "Image_Item_Bg")
        ->setPicture(row.Rank == 1 ? "Rank/diyimtiaomubeijing.png" : "Rank/diermingtiaomubeijing.png");
    find(cell, "Image_Rank")->setVisible(medal);
    if (medal) find<Image>(cell, "Image_Rank")->setPicture("Rank/rank_" + std::to_string(row.Rank) + ".png");
    writeText(find(cell, "BitmapFontLabel_Rank"), std::to_string(row.Rank));
    find(cell, "BitmapFontLabel_Rank")->setVisible(!medal);
    writeToFit(find(cell, "Text_Name"), row.ActorName);
    writeToFit(find(cell, "Text_Clan"), row.CorpsName);
    writeText(find(cell, "BitmapFontLabel_Value"), std::to_string(row.value));
    for (const Board& board : boards)
        if (board.kind == layer->listed) writeText(find(cell, "Text_Of"), board.value);
    HeroHead_SetPicture(find(cell, "Image_Icon"), row.FaceId);
    const auto head = find<Widget>(cell, "Panel_Head");
    head->setTouch(row.Flag.has_value());
    onClick(head, [id = row.ActorId, flag = row.Flag.value_or(0)] {
        getHero()->getArenaPart()->ViewPlayer(id, flag);
    });
}

void showTabs() {
    for (std::size_t i = 0; i < std::size(boards); ++i) {
        const bool current = boards[i].kind == Rank->currType;
        layer->tabs[i]->setTouch(!current);
        const std::string look = current ? "Interface/common/side_tab_on" : "Interface/common/side_tab";
        layer->tabs[i]->setPictures(look, look, look);
        if (current) find<Image>(layer->root, "Image_type")->setPicture(boards[i].title);
    }
}

void request() {
    layer->awaited = true;
    getHero()->getRankPart()->require(Rank->currType);
}

NodePtr Rank_Load() {
    return layer.load("Rank/Rank", [](Widgets& ui, const NodePtr& root) {
        ui.root = root;
        ui.rows = RowPattern_Create(root, "ScrollView", "ScrollItem", fillRow);
        find(root, "Text_My_Rank")->setVisible(false);
        const auto list = find<ListView>(root, "ListView");
        const NodePtr pattern = find(root, "ListCell");
        pattern->remove();
        for (const Board& board : boards) {
            const NodePtr cell = cloneTree(*pattern);
            list->append(cell);
            ui.tabs.push_back(find<Button>(cell, "Button_Icon"));
            ui.tabs.back()->setText(board.tab);
            onClick(ui.tabs.back(), [kind = board.kind] {
                Rank_SetCurrentRank(kind);
                showTabs();
                request();
            });
        }
        onClick(root, "Button_Retrun", [] { UIManager_Hide("Rank"); });
    });
}

void Rank_Show() {
    showTabs();
    request();
}
} // namespace

void Rank_SetCurrentRank(RankKind kind) { Rank->currType = kind; }

void Rank_RequireSuccessed() {
    if (!layer) return;
    const RankPart& part = *getHero()->getRankPart();
    const auto own = find<Label>(layer->root, "Text_My_Rank");
    const int place = part.getActorRank(Rank->currType);
    const auto none = StringEffect_GetWords(5026);
    own->setText(place > 0 ? std::to_string(place) : none ? none->text : "");
    own->setVisible(true);
    layer->listed = Rank->currType;
    layer->awaited = false;
    const int count = static_cast<int>(part.getData(Rank->currType).size());
    layer->rows->setCount(count);
    find(layer->root, "panel_none")->setVisible(count == 0);
}

void Rank_Refused() {
    if (!layer || !std::exchange(layer->awaited, false)) return;
    Rank->currType = layer->listed;
    showTabs();
    for (const auto& tab : layer->tabs) tab->setTouch(true);
}

extern const ScreenCode Screen_Rank{.load = Rank_Load, .show = Rank_Show};
