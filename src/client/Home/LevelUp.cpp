#include "client/Home/LevelUp.h"
#include "engine/Theme.h"
#include "game/Stamina.h"
#include "player/EntityClient.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include "ui/VectorAnimManager.h"

AccountState<LevelUpState> LevelUp;

namespace {
struct Widgets {
    std::shared_ptr<Label> level;
    struct Value {
        std::shared_ptr<Label> before, now;
    };
    std::array<Value, 4> values; // level, stamina, full stamina, level limit of the heroes
    std::shared_ptr<Image> background;
    NodePtr unlockedPanel, light;
    struct Feature {
        std::shared_ptr<Label> name;
        std::shared_ptr<Image> picture;
        double x = 0; // position in the layout, which has two features side by side
    };
    std::array<Feature, 2> features;
    Size fullBackgroundSize{0, 0}; // size of the background, which shrinks if no feature is unlocked
};
ScreenLayer<Widgets> layer;

std::array<int, 4> valuesAt(int level, int stamina) { // in the order of Widgets::values
    const CfgRow* row = GetEntry(cfg_upgrade, level);
    return {level, stamina, Stamina_Full(level), row ? row->getInt("MaxHeroLevel") : 0};
}

struct Feature {
    const char* setting; // name of the setting with the level that unlocks the feature
    int name;            // a row of cfg_string
    const char* picture = nullptr;
};
constexpr Feature features[] = {
    {"AttackfieldOpenLevel", 3161, "fort"},      {"CorpsOpenLevel", 3166, "guild"},
    {"VirtrailOpenLevel", 3164, "trials"},       {"EquipStrengthLevelLimite", 4085},
    {"OccupyNodeNeedLevel", 3165, "treasure"},   {"ArenaOpenNeedLevel", 3168, "arena"},
    {"ProtectZionOpenLevel", 3167, "lighthouse"}};

std::vector<const Feature*> featuresBetween(int before, int now) {
    std::vector<const Feature*> opened;
    for (const Feature& feature : features) {
        const int level = GetConfig(feature.setting, 0);
        if (before < level && level <= now && StringEffect_GetWords(feature.name)) opened.push_back(&feature);
    }
    return opened;
}

// Shows the features that the new level unlocks, at most two. A single one is centred.
void showFeatures(const std::vector<const Feature*>& opened) {
    for (std::size_t i = 0; i < layer->features.size(); ++i) {
        const auto& [name, picture, x] = layer->features[i];
        const Feature* feature = i < opened.size() ? opened[i] : nullptr;
        name->setText(feature ? StringEffect_GetWords(feature->name)->text : "");
        picture->setVisible(feature && feature->picture);
        if (picture->visible())
            picture->setPicture(std::string("Interface/HomeHub/opens_") + feature->picture);
        for (Node* node : {static_cast<Node*>(name.get()), static_cast<Node*>(picture.get())})
            node->setX(opened.size() == 1 ? layer->unlockedPanel->size().width / 2 : x);
    }
}

void LevelUp_TouchHide(Widget&, TouchPhase) { UIManager_Hide("LevelUp"); }

NodePtr LevelUp_Load() {
    return layer.load("Home/LevelUp", [](Widgets& ui, const NodePtr& root) {
        ui.level = find<Label>(root, "Text_level");
        static constexpr const char* names[][2] = {{"Text_captainLvOldVal", "Text_captainLvnNewVal"},
                                                   {"Text_curStaminaOldVal", "Text_curStaminaNewVal"},
                                                   {"Text_staminaLimitOldVal", "Text_staminaLimitNewVal"},
                                                   {"Text_heroLvLimitOldVal", "Text_heroLvLimitNewVal"}};
        for (std::size_t i = 0; i < ui.values.size(); ++i)
            ui.values[i] = {find<Label>(root, names[i][0]), find<Label>(root, names[i][1])};
        ui.background = find<Image>(root, "Image_bg");
        ui.fullBackgroundSize = ui.background->size();
        ui.unlockedPanel = find(root, "Panel_unlock");
        for (std::size_t i = 0; i < ui.features.size(); ++i) {
            const std::string name = "unlockModule" + std::to_string(i + 1);
            ui.features[i] = {find<Label>(root, "Text_" + name), find<Image>(root, "Image_" + name)};
            ui.features[i].x = ui.features[i].name->position().x;
        }
        find<Widget>(root, "Panel_touch")->onTouch(LevelUp_TouchHide);
    });
}

void LevelUp_Show() {
    const int oldLevel = LevelUp->captainLvOldVal, level = getHero()->getInt(Player_God_Level),
              stamina = getHero()->getInt(Player_God_Stamina);
    // The old stamina is what the player had before he got some for the new level.
    const auto before = valuesAt(oldLevel, std::max(0, stamina - Stamina_ForLevels(oldLevel, level))),
               now = valuesAt(level, stamina);
    const auto opened = featuresBetween(oldLevel, level);
    layer->level->setText(std::to_string(level));
    for (std::size_t i = 0; i < now.size(); ++i) {
        layer->values[i].before->setText(std::to_string(before[i]));
        layer->values[i].now->setText(std::to_string(now[i]));
        layer->values[i].now->setTextColor(Theme_Color(now[i] > before[i] ? "good" : "mist"));
    }
    showFeatures(opened);
    layer->unlockedPanel->setVisible(!opened.empty());
    const double removedHeight = opened.empty() ? layer->unlockedPanel->size().height : 0;
    layer->background->setSize(
        {layer->fullBackgroundSize.width, layer->fullBackgroundSize.height - removedHeight});
    if (!layer->light)
        layer->light = VectorAnimManager_Create(
            {.path = "combat_3S_2", .src = find(layer.root(), "Node_light"), .pos = {0, 0}, .scale = 1.2});
    playOpening(*layer.player());
    LevelUp->captainLvOldVal = level;
    LevelUp->needShowLevelUpAfterBattle = false;
}

void LevelUp_Hide() {
    if (layer) removeNode(layer->light);
}
} // namespace
extern const ScreenCode Screen_LevelUp{.load = LevelUp_Load, .show = LevelUp_Show, .hide = LevelUp_Hide};

void LevelUp_InitOrigin() {
    if (!LevelUp->originData) return;
    LevelUp->originData = false;
    LevelUp->captainLvOldVal = getHero()->getInt(Player_God_Level);
}

void LevelUp_NeedShow(bool need) { LevelUp->needShowLevelUpAfterBattle = need; }

void LevelUp_ShowAfterBattle() {
    if (LevelUp->needShowLevelUpAfterBattle) UIManager_Show("LevelUp");
}
