#include "client/HeroUI/HeroPane.h"
#include "client/HeroUI/EquipSlots.h"
#include "client/HeroUI/HeroUI.h"
#include "core/Log.h"
#include "core/Random.h"
#include "core/Scheduler.h"
#include "game/Entity/Growth.h"
#include "game/Scp/Scp.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "ui/AnimeFunction.h"
#include "ui/HeroHead.h"
#include "ui/PicturesAndColors.h"
#include "ui/Screen.h"
#include "ui/SkeletonManager.h"
#include "ui/StringEffect.h"
#include "ui/VectorAnimManager.h"
#include <algorithm>

namespace {
std::string backdropOf(int advanceLevel) {
    static constexpr const char* names[] = {
        "hero_baidi", "hero_lvdi", "hero_landi", "hero_landi", "hero_zidi",  "hero_zidi",  "hero_judi",
        "hero_judi",  "hero_judi", "hero_jindi", "hero_jindi", "hero_jindi", "hero_jindi", "hero_reddi"};
    const auto at = static_cast<std::size_t>(advanceLevel);
    return at < std::size(names) ? names[at] : "";
}

// Scales down and shifts a broad figure, such as a rider, so that it doesn't cover the equipment slots.
void keepBetweenSlots(Figure& figure) {
    constexpr double freeWidth = 345;
    const FigurePtr restingFigure = Figure::create(figure.name);
    if (!restingFigure || restingFigure->boundingBox().empty()) return;
    const Rect box = restingFigure->boundingBox();
    const double scale = std::min(figure.scaleX(), freeWidth / box.width);
    const double spare = std::max(freeWidth - scale * box.width, 0.0) / 2;
    const double middle = scale * (box.x + box.width / 2); // x of the figure's middle, relative to its feet
    figure.setScale(scale);
    figure.setX(figure.position().x + std::clamp(middle, -spare, spare) - middle);
}

// Picks one of five attack animations. The seed is the time in seconds, so two taps within a second show the
// same animation.
std::string chooseAttack() {
    std::string seconds = std::to_string(TimerHandler.scheduler->clocks().wall());
    std::ranges::reverse(seconds);
    seedRandom(std::stoul(seconds.substr(0, 6)));
    return "atk" + std::to_string(randomInt(1, 5));
}

void HeroUI_ActorActionCallBack(Figure& figure, const FigureEvent& event) {
    if (event.animation != "idle") SkeletonManager_SetAnimation(figure, "idle", true);
}

void HeroUI_OnTouchAddStar() {
    const CardPtr card = HeroUI_GetCard();
    if (!card) return;
    const auto need = Growth_StarSouls(card->getInt(Card_StarLevel));
    if (!need) {
        Log_PrintInfo("Already be max star level!!");
        return StringEffecf_FloatWord(4005);
    }
    if (card->getInt(Card_SoulCount) < *need) return StringEffecf_FloatWord(4006);
    UIManager_Show("Wait");
    getHero()->getCardPart()->requestCardAddStar(card->getGuid());
}
} // namespace

void HeroPane::bind(const NodePtr& root) {
    job = find<Image>(root, "img_job");
    stars = find<Image>(root, "img_stars");
    name = find<Label>(root, "lab_name");
    souls = find<Label>(root, "lab_souls");
    soulBar = find<ProgressBar>(root, "bar_souls");
    topStar = find(root, "lab_topstar");
    ground = find(root, "Node_actor");
    slots = find(root, "panel_slots");
    EquipSlots_Bind(slots);
    addStar = onClick(root, "btn_addstar", HeroUI_OnTouchAddStar);
    onClick(root, "btn_getsoul", [] { UIManager_Show("GetSoul"); });
}

void HeroPane::show(const Card& card) {
    const int advanceLevel = card.getInt(Card_AdvanceLevel);
    const HeroRow* hero = card.getHeroEntry();
    job->setPicture(hero ? images("jobicon", hero->Vocation) : "", ResType::Sheet);
    stars->setPicture("HeroUI/icon_bigstar_" + std::to_string(std::clamp(card.getInt(Card_StarLevel), 1, 6)));
    name->setText(HeroHead_GetName(card.getId(), advanceLevel));
    if (const auto color = colors(advanceLevel)) name->setTextColor(*color);
    const Vec2 middle = name->position();
    job->setPosition(middle.x - name->size().width / 2 - 24, middle.y);
    showSouls(card);
    EquipSlots_Show(slots, card.getGuid());
    slots->setVisible(card.getInt(Card_Level) >= GetConfig("EquipShowLevel", 0));
    showBackdrop(advanceLevel);
}

void HeroPane::showSouls(const Card& card) {
    const auto need = Growth_StarSouls(card.getInt(Card_StarLevel));
    const int owned = card.getInt(Card_SoulCount);
    topStar->setVisible(!need);
    souls->setVisible(need.has_value());
    souls->setText(std::to_string(owned) + "/" + std::to_string(need.value_or(0)));
    addStar->setBright(need && owned >= *need);
    soulBar->setPercent(need && *need > 0 ? 100.0 * owned / *need : 100);
}

void HeroPane::showBackdrop(int advanceLevel) {
    const Vec2 middle = ground->box().middle();
    if (advanceLevel != backdropLevel || !backdrop) {
        backdropLevel = advanceLevel;
        removeNode(backdrop);
        const std::string file = backdropOf(advanceLevel);
        if (!file.empty()) backdrop = VectorAnimManager_Create({.path = file, .src = ground, .pos = middle});
        if (backdrop) backdrop->setZ(-2);
    }
    if (light) return;
    light = AnimeFunction_CreateAnim({.fileName = "hero_guang",
                                      .parentNode = ground,
                                      .playTime = 0.03,
                                      .isLoop = true,
                                      .pos = middle,
                                      .scale = 4,
                                      .zoder = -1});
}

void HeroPane::showFigure(const HeroRow& hero) {
    constexpr double enlargement = 2, feet = 10;
    hideFigure();
    figure = SkeletonManager_New({.name = hero.BoneRes,
                                  .src = ground,
                                  .pos = {ground->size().width / 2, feet},
                                  .scale = enlargement * hero.scale / 100});
    figure->onComplete = [&shown = *figure](const FigureEvent& event) {
        HeroUI_ActorActionCallBack(shown, event);
    };
    keepBetweenSlots(*figure);
}

void HeroPane::playAttack() {
    if (figure) SkeletonManager_SetAnimation(*figure, chooseAttack());
}

void HeroPane::hide() {
    hideFigure();
    removeNode(backdrop);
    removeNode(light);
}
