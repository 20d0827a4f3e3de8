#include "client/Map/MapMain.h"
#include "client/HeroUI/SoulList.h"
#include "client/Home/Places.h"
#include "client/Map/StarChests.h"
#include "client/StageData/BarrierChoice.h"
#include "client/StageData/Chapters.h"
#include "client/StageData/StageRecord.h"
#include "core/Log.h"
#include "engine/Action.h"
#include "game/Scp/Scp.h"
#include "ui/Arrival.h"
#include "ui/HeroHead.h"
#include "ui/PolygonMask.h"
#include "ui/Screen.h"
#include "ui/VectorAnimManager.h"
#include <array>
#include <cmath>

namespace {
struct MapMainState {
    bool isFromHome = false;
};
AccountState<MapMainState> MapMain;

// Everything in which the maps of the two campaigns differ.
struct Kind {
    Campaign campaign;
    int battleType;
    const char *screen, *ownTab;
    const char *pages, // layouts of the chapters: this path and the chapter's number
        *medallion,    // pictures of a stage's button: this path and 1 (won), 2 (next) or 3 (locked)
        *marker;       // effect above the next stage to win
    Color outline;     // outline colour of the title
};
constexpr Kind kinds[] = {{{false},
                           BATTLE_TYPE::Normal,
                           "MapMain",
                           "btn_common",
                           "Map/Map",
                           "Map/putongdaguantouxiangkuang_",
                           "pt_guanqiaxz/pt_guanqiaxz",
                           {20, 108, 255}},
                          {{true},
                           BATTLE_TYPE::Elite,
                           "EliteMapMain",
                           "btn_elite",
                           "Map/EliteMap",
                           "Map/jingyingdaguantouxiangkuang_",
                           "jy_guanqiaxz/jy_guanqiaxz",
                           {199, 80, 15}}};
constexpr std::size_t ChestCount = 3;

struct Stage {
    const BarrierRow* row = nullptr;
    NodePtr place{}; // the stage's node on the map of its chapter
    std::shared_ptr<Button> button{};
    // The next four are null for a small stage, one that can be won only once (isSmallStage() in Stage.h).
    std::shared_ptr<Image> stars{};
    NodePtr name{}, plate{}, portrait{};
    // The player has won the stage and so freed the possessed hero who led its monsters. `portrait` shows the
    // hero's own face then.
    bool isFree = false;
};

struct Widgets {
    std::shared_ptr<PageView> pages;
    std::vector<std::vector<Stage>> chapters; // the stages of each page
    std::shared_ptr<Label> title, stars;
    std::shared_ptr<ProgressBar> bar;
    std::array<std::shared_ptr<Image>, ChestCount> chests;
    std::array<NodePtr, ChestCount> sparkles;
    NodePtr behindChests, perfect, last, next, marker;
    int markedChapter = 0;
    Vec2 markerPosition{}; // where the marker last stood; it moves from there to the next stage
    bool wasShown = false; // the map was shown before, so stages won since then get an animation
};
ScreenLayer<Widgets> layers[2];

Widgets& widgetsOf(const Kind& kind) { return *layers[kind.campaign.elite]; }

// --- A page

void MapMain_EnterBarrierClicked(const Kind& kind, int id) {
    Barrier_SetData({.barrierid = id, .type = kind.battleType});
    UIManager_Show("Barrier");
}

// Shows the face of the stage's boss, the last of its monsters, cut to a circle.
void showPortrait(Stage& stage) {
    if (stage.portrait) stage.portrait->remove();
    const auto& monsters = stage.row->MonsterInfo;
    const std::string face =
        monsters.empty() ? "" : HeroHead_GetMonsterPicture(monsters.back(), stage.isFree);
    constexpr double size = 0.86;
    stage.portrait =
        face.empty() ? nullptr : PolygonMask_Create("Map/daguantouxiangkuang_bg", face, 1, size, true);
    if (!stage.portrait) return;
    stage.portrait->setPosition(46, 51);
    stage.button->add(stage.portrait);
}

Stage bindStage(const Kind& kind, const BarrierRow& row, const NodePtr& page, int number) {
    const std::string at = std::to_string(number);
    Stage stage{.row = &row};
    if (isSmallStage(row)) {
        stage.place = stage.button = find<Button>(page, "btn_s" + at);
    } else {
        stage.place = find(page, "Panel_barrier" + at);
        stage.button = find<Button>(stage.place, "btn_barrier" + at);
        stage.stars = find<Image>(stage.place, "img_star" + at);
        stage.plate = find(stage.place, "img_name");
        const auto name = find<Label>(stage.place, "lab_name" + at);
        name->setText(row.Name);
        stage.name = name;
        showPortrait(stage);
    }
    onClick(stage.button, [&kind, id = row.Id] { MapMain_EnterBarrierClicked(kind, id); });
    return stage;
}

void addPage(const Kind& kind, Widgets& ui) {
    const int chapter = static_cast<int>(ui.chapters.size()) + 1;
    NodePtr page = loadLayout(kind.pages + std::to_string(chapter)).root;
    if (!page) page = std::make_shared<Node>(); // an empty page, so that the other chapters keep their places
    page->setVisible(false);                    // keepGrounds() shows the current page and its neighbours
    std::vector<Stage> stages;
    int bigCount = 0, smallCount = 0;
    for (const BarrierRow* row : kind.campaign.stages(chapter))
        stages.push_back(bindStage(kind, *row, page, isSmallStage(*row) ? ++smallCount : ++bigCount));
    ui.chapters.push_back(std::move(stages));
    ui.pages->append(page);
}

enum class Look { Passed = 1, Current, Locked };

// Updates a stage on the map. Returns true if it has a portrait and was won since the map was last shown.
bool showStage(const Kind& kind, Stage& stage, Look look) {
    const bool open = look != Look::Locked;
    stage.button->setEnabled(open);
    if (isSmallStage(*stage.row)) { // its button disappears once the stage is won
        stage.button->setVisible(look != Look::Passed);
        stage.button->setPicture(Button::Look::Normal, open ? "Map/xiaoguan_2" : "Map/xiaoguan_1");
        return false;
    }
    stage.button->setPicture(Button::Look::Normal, kind.medallion + std::to_string(static_cast<int>(look)));
    for (const NodePtr& node : {stage.name, stage.plate}) node->setVisible(open);
    const bool becomesFree = look == Look::Passed && !stage.isFree;
    if (becomesFree) {
        stage.isFree = true;
        showPortrait(stage);
    }
    if (stage.portrait) stage.portrait->setOpacity(open ? 255 : 215); // locked: dimmed, but recognisable
    const int stars = findStageRecord(kind.battleType, stage.row->Id).stars;
    stage.stars->setVisible(look == Look::Passed && stars > 0);
    if (stars > 0) stage.stars->setPicture("Map/icon_mapname_stars_0" + std::to_string(stars));
    return becomesFree && stage.portrait;
}

// Puts the marker, a lamp, above the next stage. Within a chapter the marker moves there from the previous
// stage. It is a child of the chapter's page, so that it scrolls with the page.
void placeMarker(const Kind& kind, Widgets& ui, const Stage& stage) {
    const double markerHeight = isSmallStage(*stage.row) ? 60 : 84;
    const int chapter = stage.row->BeChapter;
    const Vec2 goal = stage.place->position() + Vec2{0, markerHeight * stage.place->scaleY()};
    const bool moves = ui.markedChapter == chapter && ui.markerPosition != goal;
    ui.marker = VectorAnimManager_Create({.path = kind.marker,
                                          .src = find(ui.pages->children()[chapter - 1], "Node_land"),
                                          .pos = moves ? ui.markerPosition : goal,
                                          .scale = 0.9 * stage.place->scaleY()});
    ui.marker->setZ(1);
    if (moves)
        ui.marker->run(act::sequence({act::delay(0.3), act::ease(Ease::SineInOut, act::moveTo(0.7, goal))}));
    ui.markedChapter = chapter;
    ui.markerPosition = goal;
}

void MapMain_SetPassCommonBarrier(const Kind& kind, Widgets& ui) {
    const int passed = Chapters_GetPassed(kind.campaign), next = Chapters_GetNext(kind.campaign);
    removeNode(ui.marker);
    for (auto& chapter : ui.chapters)
        for (Stage& stage : chapter) {
            const int id = stage.row->Id;
            const Look look = id <= passed ? Look::Passed : id == next ? Look::Current : Look::Locked;
            if (showStage(kind, stage, look) && ui.wasShown)
                Arrival_Play(stage.portrait, stage.portrait->position(), 0.5);
            if (id == next) placeMarker(kind, ui, stage);
        }
    ui.wasShown = true;
}

// --- Chests, title and arrows

void showChest(const Kind& kind, Widgets& ui, std::size_t place, int number) {
    static constexpr const char* pictures[] = {"Map/baoxiang_l_", "Map/baoxiang_r_", "Map/baoxiang_z_"};
    static constexpr const char* sparkles[] = {"6_baoxiang/6_baoxiang", "12_baoxiang/12_baoxiang",
                                               "18_baoxiang/18_baoxiang"};
    const ChestState state = StarChests_GetState(kind.campaign, number);
    Image& chest = *ui.chests[place];
    chest.setPicture(pictures[place] + std::to_string(static_cast<int>(state) + 1));
    chest.setEnabled(state != ChestState::Taken);
    const int needed = findStarChest(kind.campaign, number).stars;
    find<Label>(ui.chests[place], "lab_need")->setText(std::to_string(needed));
    chest.onTap([campaign = kind.campaign, number, state] {
        (state == ChestState::Ready ? StarChests_Take : StarChests_ShowContents)(campaign, number);
    });
    NodePtr& sparkle = ui.sparkles[place];
    if (state != ChestState::Ready)
        removeNode(sparkle);
    else if (!sparkle)
        sparkle = VectorAnimManager_Create(
            {.path = sparkles[place], .src = ui.behindChests, .pos = chest.position()});
}

void showChests(const Kind& kind, Widgets& ui) {
    constexpr int chestsPerChapter = ChestCount;
    const int chapter = ui.pages->page() + 1, first = (chapter - 1) * chestsPerChapter + 1;
    const int stars = StarChests_GetStars(kind.campaign, chapter);
    const int maxStars = findStarChest(kind.campaign, first + chestsPerChapter - 1).stars;
    ui.stars->setText(std::to_string(stars) + "/" + std::to_string(maxStars));
    ui.bar->setPercent(maxStars > 0 ? 100.0 * stars / maxStars : 0);
    bool perfect = true;
    for (int i = 0; i < chestsPerChapter; ++i) {
        showChest(kind, ui, static_cast<std::size_t>(i), first + i);
        perfect &= StarChests_GetState(kind.campaign, first + i) == ChestState::Taken;
    }
    ui.perfect->setVisible(perfect);
    for (const auto& chest : ui.chests) chest->setVisible(!perfect);
}

void MapMain_PageChanged(const Kind& kind, Widgets& ui) {
    static constexpr const char* numbers[] = {"一", "二", "三", "四", "五", "六"};
    const int page = ui.pages->page();
    const CfgRow* chapter = findChapter(kind.campaign, page + 1);
    ui.title->setText(std::string("第") + numbers[page % 6] + "章 " +
                      (chapter ? chapter->getText("Name") : ""));
    ui.last->setVisible(page > 0);
    ui.next->setVisible(page + 1 < ui.pages->count());
    showChests(kind, ui);
}

// Only the visible page and its neighbours keep their background pictures, because these are large.
void keepGrounds(const PageView& pages, const std::function<bool(int page)>& near) {
    int page = 0;
    for (const NodePtr& node : pages.children()) {
        const bool isNear = near(page++);
        if (node->visible() == isNear) continue;
        node->setVisible(isNear);
        for (const char* ground : {"img_ground", "img_left", "img_right", "img_above", "img_below"})
            find<Image>(node, ground)->setPicture(isNear ? "Map/chapter_" + std::to_string(page) : "");
    }
}

void keepNearGrounds(const PageView& pages) {
    const double at = -pages.innerOffset().x / pages.size().width;
    keepGrounds(pages, [=](int page) { return std::abs(page - at) < 1.5; });
}

// --- The screens

void MapMain_ClickEltieMap(const Kind& kind) { // switches to the other campaign's map
    const Kind& other = kinds[!kind.campaign.elite];
    if (other.campaign.elite && !Places_Allows(Place::EliteMap)) return;
    UIManager_Hide(kind.screen);
    UIManager_Show(other.screen);
}

void MapMain_ClickCloseMap(const Kind& kind) {
    UIManager_Hide(kind.screen);
    MapMain->isFromHome = false;
    SoulList_Refresh();
}

template <int which>
void bind(Widgets& ui, const NodePtr& root) {
    static constexpr const Kind& kind = kinds[which];
    ui.pages = find<PageView>(root, "pageview");
    ui.pages->setTurnShare(20);
    ui.pages->onTurn([](int) { MapMain_PageChanged(kind, widgetsOf(kind)); });
    ui.pages->onEvent(
        [](ScrollView& view, ViewEvent) { keepNearGrounds(static_cast<const PageView&>(view)); });
    ui.title = find<Label>(root, "lab_chat");
    ui.title->setOutline(Outline{kind.outline, 1});
    ui.stars = find<Label>(root, "lab_stars");
    ui.bar = find<ProgressBar>(root, "LoadingBar_1");
    static constexpr const char* chests[] = {"img_6", "img_12", "img_18"};
    for (std::size_t i = 0; i < ChestCount; ++i) ui.chests[i] = find<Image>(root, chests[i]);
    ui.behindChests = find(root, "Node_sparkles");
    ui.perfect = find(root, "img_wanmei");
    const auto arrow = [&](const char* name, int by) {
        // Uses onTap() on the button itself, because the function onClick() would also play a sound.
        auto button = find<Button>(root, name);
        button->onTap([&ui, by] {
            Log_PrintEmphasis(std::string(kind.screen) + (by < 0 ? "_ClickLastMap" : "_ClickNextMap"));
            ui.pages->scrollToPage(ui.pages->page() + by);
        });
        return button;
    };
    ui.last = arrow("btn_last", -1);
    ui.next = arrow("btn_next", 1);
    for (const char* tab : {"btn_common", "btn_elite"})
        onClick(root, tab, [] { MapMain_ClickEltieMap(kind); });
    const auto ownTab = find<Button>(root, kind.ownTab);
    ownTab->setEnabled(false);
    ownTab->setBright(false); // the selected tab uses the button's disabled look
    auto& controls = layers[which].tabControl();
    controls = {onClick(root, "btn_close", [] { MapMain_ClickCloseMap(kind); })};
    addPage(kind, ui);
    if (kind.campaign.elite) return;
    for (const Stage& stage : ui.chapters[0]) controls.push_back(stage.button);
}

template <int which>
NodePtr MapMain_Load() {
    return layers[which].load("Map/MapMain", bind<which>);
}

template <int which>
void MapMain_Show() {
    const Kind& kind = kinds[which];
    Widgets& ui = widgetsOf(kind);
    const int newest = Chapters_GetNewest(kind.campaign);
    const bool scrollsToNewest = ui.pages->count() < newest || MapMain->isFromHome;
    while (ui.pages->count() < newest) addPage(kind, ui);
    // isFromHome makes only one map turn to its newest chapter, so it is reset here. Exception: the elite map
    // keeps it set until the player has won an elite stage, so that the normal map turns, too.
    if (!kind.campaign.elite || Chapters_GetPassed(kind.campaign) > 0) MapMain->isFromHome = false;
    const int before = ui.pages->page();
    MapMain_SetPassCommonBarrier(kind, ui);
    if (scrollsToNewest) ui.pages->scrollToPage(newest - 1);
    if (ui.pages->page() > before + 1)
        ui.pages->jumpToRight(); // scrolling past several pages would load the picture of each
    keepNearGrounds(*ui.pages);
    MapMain_PageChanged(kind, ui);
}

template <int which>
void enter() { // opens the map at its newest chapter; called from screens outside the campaign
    MapMain_SetIsFromHome(true);
    UIManager_Show(kinds[which].screen);
}

template <int which>
void MapMain_Hide() {
    if (!layers[which]) return;
    Widgets& ui = widgetsOf(kinds[which]);
    removeNode(ui.marker);
    for (NodePtr& sparkle : ui.sparkles) removeNode(sparkle);
    keepGrounds(*ui.pages, [](int) { return false; });
}
} // namespace

void MapMain_SetIsFromHome(bool fromHome) { MapMain->isFromHome = fromHome; }

void MapMain_SetSBaoxiang() {
    for (const Kind& kind : kinds)
        if (const NodePtr root = layers[kind.campaign.elite].root(); root && root->running())
            showChests(kind, widgetsOf(kind));
}

extern const ScreenCode Screen_MapMain{
    .load = MapMain_Load<0>, .show = MapMain_Show<0>, .hide = MapMain_Hide<0>, .enter = enter<0>};
extern const ScreenCode Screen_EliteMapMain{
    .load = MapMain_Load<1>, .show = MapMain_Show<1>, .hide = MapMain_Hide<1>, .enter = enter<1>};
