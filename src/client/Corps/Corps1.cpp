#include "client/Corps/Corps1.h"
#include "client/Corps/CorpsCard.h"
#include "client/Home/MoneyShare.h"
#include "core/Log.h"
#include "core/Text.h"
#include "game/ActorName.h"
#include "game/Corps.h"
#include "player/EntityClient.h"
#include "ui/ForbiddenWords.h"
#include "ui/LabelText.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include <algorithm>
#include <charconv>
#include <cmath>

namespace {
struct Corps1State {
    int page = 1;
    int icon = 1;
    std::int64_t foundId = 0;
};
AccountState<Corps1State> Corps1;

constexpr int perPage = 5;
constexpr const char* tabs[] = {"list", "create", "find"};

struct Widgets {
    NodePtr root, pattern;
    std::shared_ptr<ListView> guilds;
};
ScreenLayer<Widgets> layer;

CorpsPart* guilds() { return getHero()->getCorpsPart(); }

void openTab(std::string_view open) {
    for (const std::string tab : tabs) {
        find(layer->root, "panel_" + tab)->setVisible(tab == open);
        find(layer->root, "button_" + tab)->setVisible(tab != open);
        find(layer->root, "button_" + tab + "_on")->setVisible(tab == open);
    }
    find(layer->root, "panel_none")->setVisible(false);
}

void join(std::int64_t id) {
    const auto player = getHero();
    const CorpsInfo* guild = player->getCorpsPart()->getCorpsInfoById(id);
    if (!guild) return;
    if (player->getInt(Player_God_Level) < guild->LevelDemand) return StringEffecf_FloatWord(4048);
    if (CorpsCard_IsFull(*guild)) return StringEffecf_FloatWord(4047);
    player->getCorpsPart()->requestJoinCorps(id);
}

int pageCount() { return (guilds()->getCurCorpsCount() + perPage - 1) / perPage; }

void showList() {
    openTab("list");
    const bool none = pageCount() == 0;
    find(layer->root, "panel_none")->setVisible(none);
    find(layer->root, "panel_list")->setVisible(!none);
    if (none) return;
    Corps1->page = std::clamp(Corps1->page, 1, pageCount());
    writeText(find(layer->root, "text_page"), std::to_string(Corps1->page));
    writeText(find(layer->root, "text_pages"), "/" + std::to_string(pageCount()));
    find<Widget>(layer->root, "button_up")->setBright(Corps1->page > 1);
    find<Widget>(layer->root, "button_down")->setBright(Corps1->page < pageCount());
    layer->guilds->removeAllChildren();
    int number = 0;
    for (const auto& [id, guild] : guilds()->getCorpsInfo()) {
        if (number++ / perPage + 1 != Corps1->page) continue;
        const NodePtr card = cloneTree(*layer->pattern);
        layer->guilds->append(card);
        CorpsCard_Set(card, id, guild);
        onClick(card, "button_join", [id = id] { join(id); });
    }
    layer->guilds->jumpToTop();
}

void turnPage(int pages) {
    const int page = Corps1->page + pages;
    if (page < 1 || page > pageCount()) return;
    Corps1->page = page;
    showList();
}

void showCreation() {
    openTab("create");
    writeText(find(layer->root, "text_diamonds"), std::to_string(Corps_Price()));
    writeText(find(layer->root, "text_gold"), std::to_string(GetConfig("CreateCorpsCostGold", 50000)));
    CorpsCard_SetIcon(find(layer->root, "image_newicon"), Corps1->icon);
}

void create() {
    const std::string name = find<TextField>(layer->root, "field_name")->text();
    if (!isNameReadable(name)) {
        Log_PrintError("Corps1_OnTouchCreateCorpsButton,err corpsName");
        return StringEffecf_FloatWord(4078);
    }
    if (String_Check(name).changed) return StringEffecf_FloatWord(4163);
    guilds()->requestCreateCorps(Corps1->icon, name);
}

void showFound(bool found) {
    find(layer->root, "panel_found")->setVisible(found);
    find(layer->root, "panel_unfound")->setVisible(!found);
}

void showSearch() {
    openTab("find");
    showFound(false);
}

void search() {
    const std::string text = trimText(find<TextField>(layer->root, "field_id")->text());
    double id = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), id);
    if (error != std::errc() || end != text.data() + text.size() || !std::isfinite(id))
        return StringEffecf_FloatWord(4062);
    showFound(false);
    const bool isValidId = id > 10000 && id < 99999 && id == static_cast<int>(id);
    const CorpsInfo* guild = isValidId ? guilds()->getCorpsInfoById(static_cast<int>(id)) : nullptr;
    if (!guild) return StringEffecf_FloatWord(4063);
    Corps1->foundId = static_cast<int>(id);
    const NodePtr result = find(layer->root, "panel_found");
    CorpsCard_Set(result, Corps1->foundId, *guild);
    writeText(find(result, "text_members"), "(" + std::to_string(guild->Members) + "人)");
    showFound(true);
}

NodePtr Corps1_Load() {
    return layer.load("Corps/Corps1", [](Widgets& ui, const NodePtr& root) {
        ui.root = root;
        ui.guilds = find<ListView>(root, "list_guilds");
        ui.pattern = find(root, "panel_guild");
        ui.pattern->remove();
        onClick(root, "button_back", [] { UIManager_Hide("Corps1"); });
        onClick(root, "button_list", showList);
        onClick(root, "button_create", showCreation);
        onClick(root, "button_first", showCreation);
        onClick(root, "button_find", showSearch);
        onClick(root, "button_up", [] { turnPage(-1); });
        onClick(root, "button_down", [] { turnPage(1); });
        onClick(root, "button_change", [] { UIManager_Show("CorpsImg"); });
        onClick(root, "button_found", create);
        onClick(root, "button_search", search);
        onClick(find(root, "panel_found"), "button_join", [] { join(Corps1->foundId); });
        MoneyShare_Create("Corps1", root);
    });
}

void Corps1_Show() {
    MoneyShare_SetData("Corps1");
    showList();
}

void Corps1_Hide() { Corps1->page = 1; }

void enter() { guilds()->requestCorpsInfo(); }
} // namespace

void Corps1_SetCorpsIcon(int icon) {
    Corps1->icon = icon;
    if (layer) CorpsCard_SetIcon(find(layer->root, "image_newicon"), icon);
}

int Corps1_GetCorpsIcon() { return Corps1->icon; }

void Corps1_Refresh() {
    if (layer && layer.root()->running() && find(layer->root, "button_list_on")->visible()) showList();
}

extern const ScreenCode Screen_Corps1{
    .load = Corps1_Load, .show = Corps1_Show, .hide = Corps1_Hide, .enter = enter};
