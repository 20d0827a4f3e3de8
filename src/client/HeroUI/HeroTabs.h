// The three tabs of the hero's screen. Each has widgets of its own and is bound once, when the screen is built.
#pragma once
#include "engine/Label.h"
#include "engine/Sprite.h"
#include "engine/VectorAnimation.h"
#include "game/Entity/Card.h"
#include "ui/AnimeGridView.h"
#include <array>

// Power, level, and five seals around the button that leads to the next stage.
class HeroTab {
  public:
    void bind(const NodePtr& root);
    void show(const Card& card);
    void hide();                                               // takes off what goes round
    void seal(int slot);                                       // the next show celebrates it
    void evolve(const Card& card, std::function<void()> done); // the burst on the button
    const std::vector<WidgetPtr>& sealPanels() const { return panels; }

  private:
    struct Seal {
        std::shared_ptr<Image> frame, state, ring;
        NodePtr icon, ready; // ready: it glows, and waits for a tap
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
    void show(const Card& card, bool opens); // or its rows change where they stand
    void hide();
    void raised(const Card& card, int slot);
    void unlock() { locked = 0; }

  private:
    void fill(const AnimeCell& cell, int slot);
    void upgrade(int slot);
    void scrolled(ViewEvent event);
    int guid = 0, slots = 0;
    std::int64_t locked = 0; // taps on the buttons don't count until then
    AnimeGridView list;
    std::shared_ptr<ScrollView> view;
    WidgetPtr down, up;
};

// Who he is, which equipment suits him, and his attributes.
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
