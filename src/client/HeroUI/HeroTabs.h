// The three tabs of the hero's screen. Each binds its own widgets once, when the screen is built.
#pragma once
#include "engine/Label.h"
#include "engine/Sprite.h"
#include "engine/VectorAnimation.h"
#include "game/Entity/Card.h"
#include "ui/AnimeGridView.h"
#include <array>

// Power, level, and five seals around the button that raises the hero's advance level.
class HeroTab {
  public:
    void bind(const NodePtr& root);
    void show(const Card& card);
    void hide();                // removes the looping animations
    void markNewSeal(int slot); // the next show() plays the effect for this new seal
    void evolve(const Card& card, std::function<void()> done); // plays a light effect, then calls `done`
    const std::vector<WidgetPtr>& sealPanels() const { return panels; }

  private:
    struct Seal {
        std::shared_ptr<Image> frame, state, ring;
        NodePtr icon, ready; // ready: the glow of a seal that can be set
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

// A row for each skill, with what its next level costs.
class SkillsTab {
  public:
    void bind(const NodePtr& root);
    void show(const Card& card, bool opens); // false: updates the rows without their entrance animation
    void hide();
    void raised(const Card& card, int slot);
    void unlock() { locked = 0; }

  private:
    void fill(const AnimeCell& cell, int slot);
    void upgrade(int slot);
    void scrolled(ViewEvent event);
    int guid = 0, slots = 0;
    std::int64_t locked = 0; // until this time the buttons ignore taps; microseconds
    AnimeGridView list;
    std::shared_ptr<ScrollView> view;
    WidgetPtr down, up;
};

// The hero's story, the equipment sets that suit him, and his attributes.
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
