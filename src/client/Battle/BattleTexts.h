// What is written over the fighters: numbers for what they lose and gain, words, totals, names. Each text stands in the
// nearest room in which nothing else is read.
#pragma once
#include "engine/Node.h"
#include "game/GameDef.h"
#include <set>
#include <string>
#include <string_view>
#include <vector>

class HeroView;

// All of the field.
struct BattleTexts {
    struct Text {
        NodePtr node;
        Rect room;
        bool inShade = false; // told before the ultimate that darkens the field
    };
    struct Word {
        std::string effect;
        NodePtr text;
        std::set<int> fighters; // whom it is about, by slot
    };
    std::vector<Text> shown;
    std::vector<Word> words;        // of them
    int shade = 0;                  // how dark it was when they were last seen
    const HeroView* last = nullptr; // whose fall ends the battle; from then on only the blow itself is told

    void getDark();       // an ultimate begins: what was told before belongs to the field
    void darken(int now); // as the field is
    void endWith(const HeroView& fallen);
    void fadeOut(double seconds);

    // `point` is the middle of its lower edge, where there is room; `line` the height of its lowest line, which lies there.
    void place(const NodePtr& text, Vec2 point, Size size, double line);

  private:
    Rect freeRoom(Vec2 point, Size size);
};

// Those of one fighter.
class HeroTexts {
  public:
    explicit HeroTexts(HeroView& fighter) : view(fighter) {}
    void count(double change, bool critical);
    void total(double loss);             // of a skill that strikes more than once
    bool dodge();                        // false: another text says more of this moment
    bool state(ShowTextType::Kind type); // false: there is no word for it
    void name(const std::string& who, int size, Vec2 place);
    void dropWords(std::string_view effect = {}); // all, or that one, if they are only about him
    void fadeOut();

  private:
    struct Number {
        NodePtr text = nullptr;
        double amount = 0, told = 0; // the most that the last ones have said, one after another
        bool critical = false;
    };
    NodePtr say(const char* effect) const;
    void stayWith(const NodePtr& text) const;
    void word(const char* effect);

    HeroView& view;
    Number lost, gained;
    NodePtr dodged; // the word
};
