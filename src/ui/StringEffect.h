// Short texts that float up over the current screen and disappear. They tell the player that something was
// refused or done. All functions that show such a text first close the Loading overlay.
//   StringEffecf_FloatWord(4008);                              // a row of cfg_string
//   StringEffecf_FloatWord(4101, {level}, {.speed = 0.5});     // with values for its "%d"
//   StringEffecf_FloatWord4String("该功能暂未开放！");
#pragma once
#include "core/Value.h"
#include "engine/Label.h"
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

struct FloatOptions {
    std::optional<Vec2> pos = {}; // default: the middle of the screen
    double speed = 1;
    std::optional<Color> color = {}; // default: the colour in cfg_string, or amber
    std::optional<double> size = {};
    std::function<void()> callbackfun = {}; // called when the text has disappeared
};

// Show one text at a time: while one is visible, a call shows nothing and never calls callbackfun.
void StringEffecf_FloatWord(int strId, const Value::List& values = {}, const FloatOptions& options = {});
void StringEffecf_FloatWord4String(std::string_view text, const Value::List& values = {},
                                   const FloatOptions& options = {});

// Show a text even while others are visible, for texts that may overlap, such as a series of short notes.
void StringEffect_FloatWords2(int strId, const Value::List& values = {}, const FloatOptions& options = {});
void StringEffect_FloatWords2(std::string_view text, const Value::List& values = {},
                              const FloatOptions& options = {});

// Shows a series of short notes, 400 ms apart; an empty text is a pause. A new series replaces the last one
// of the same kind.
void StringEffect_FloatSeries(std::vector<std::string> texts, const FloatOptions& options = {}, int kind = 0);
void StringEffect_EndSeries(); // drops the notes that haven't been shown yet
void StringEffect_EndSeries(int kind);

// A text of cfg_string with values in place of its "%d" and "%s"; nothing if there is no such row.
struct StringWords {
    std::string text;
    Color color{255, 178, 0};
    double size = 24;
};
std::optional<StringWords> StringEffect_GetWords(int strId, const Value::List& values = {});
// The text of that row. If there is no such row, logs it and returns an empty text.
std::string StringEffect_GetText(int strId, const Value::List& values = {});

// Gives the label the text, size and colour of the row. Changes nothing if there is no such row.
void StringEffecf_SetStringToCfg(Label& label, int strId, const Value::List& values = {});
void StringEffect_enableShadow(Label& label, const Shadow& shadow = {});
