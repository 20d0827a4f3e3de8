// The three tabs of the screen that shows a hero. Call bind() of each tab once, when the screen is built.
#pragma once
#include "engine/Label.h"
#include "engine/Sprite.h"
#include "engine/VectorAnimation.h"
#include "game/Entity/Card.h"
#include "ui/AnimeGridView.h"
#include <array>

// The first tab: the hero's fighting power, level and experience, and his five seals. A seal costs an item
// and raises his attributes. With all five, a button raises his advance level (rank).
class HeroTab {
  public:
    void bind(const NodePtr& root);
    void show(const Card& card);
    void hide(); // only removes the looping animations
    // Makes the next show() play an effect on this seal. Call it when the player has given the hero the seal.
    void markNewSeal(int slot);
    void evolve(const Card& card, std::function<void()> done); // plays a light effect, then calls `done`
    const std::vector<WidgetPtr>& sealPanels() const { return panels; }

  private:
    struct Seal {
        std::shared_ptr<Image> frame, state, ring;
        NodePtr icon, ready; // ready: a glow that says that the player can set this seal now
    };
    void showSeal(const Card& card, int slot);
    void showEvolve(const Card& card);
    void showExperience(const Card& card);

    std::shared_ptr<Label> level, power, exp;
    std::shared_ptr<ProgressBar> expBar;
    WidgetPtr addExp, evolveButton;
    NodePtr addGlow, evolveGlow;
    std::vector<WidgetPtr> panels;
    std::array<Seal, 5> seals;
    int newSeal = 0;
};

// The second tab: a row for each of the hero's skills, with the price of its next level.
class SkillsTab {
  public:
    void bind(const NodePtr& root);
    void show(const Card& card, bool opens); // `opens`: plays the entrance animation of the rows
    void hide();
    void showLevelUp(const Card& card, int slot); // updates the tab when a skill's level has risen
    void unlock() { locked = 0; }                 // lets the upgrade buttons react to taps again

  private:
    void fill(const AnimeCell& cell, int slot);
    void upgrade(int slot);
    void handleScroll(ViewEvent event);
    int guid = 0, slotCount = 0;
    std::int64_t locked = 0; // the upgrade buttons ignore taps until this time (microseconds)
    AnimeGridView list;
    std::shared_ptr<ScrollView> view;
    WidgetPtr down, up;
};

// The third tab: the hero's story, the equipment sets that strengthen him, and his attributes.
class AttributesTab {
  public:
    void bind(const NodePtr& root);
    void show(const Card& card);
    void showSets(bool on) { sets->setVisible(on); }

  private:
    std::shared_ptr<ScrollView> view;
    std::shared_ptr<Label> story, quote;
    std::shared_ptr<RichText> sets;
    NodePtr storyPanel, setsPanel, valuesPanel;
    std::array<std::shared_ptr<Label>, 5> base, plus;
};
