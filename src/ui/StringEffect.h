// Short texts that float up over the current screen and disappear. They tell the player that something was
// refused or done. All functions that show such a text first close the Loading overlay.
//   StringEffecf_FloatWord(4008);                              // a row of cfg_string
//   StringEffecf_FloatWord(4011, {level}, {.speed = 0.5});     // with values for its "%d"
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
    std::optional<Color> color = {}; // default: the colour of the text's row in cfg_string; else amber
    std::optional<double> size = {};
    std::function<void()> callbackfun = {}; // called when the text has disappeared
};

// Show a text. While it is visible, further calls show nothing and never call callbackfun.
void StringEffecf_FloatWord(int strId, const Value::List& values = {}, const FloatOptions& options = {});
void StringEffecf_FloatWord4String(std::string_view text, const Value::List& values = {},
                                   const FloatOptions& options = {});
// Removes the text that one of these two functions shows at the moment, because it would be wrong on the next
// screen. Its callbackfun isn't called.
void StringEffect_RemoveFloat();

// Show a text even while others are visible. The texts may overlap, so use this for short ones.
void StringEffect_FloatWords2(int strId, const Value::List& values = {}, const FloatOptions& options = {});
void StringEffect_FloatWords2(std::string_view text, const Value::List& values = {},
                              const FloatOptions& options = {});

// Shows several short texts, one every 400 ms; an empty text is a pause. `kind` is any number: a new series
// replaces the last one with the same number.
void StringEffect_FloatSeries(std::vector<std::string> texts, const FloatOptions& options = {}, int kind = 0);
void StringEffect_EndSeries();         // ends all series and removes their texts
void StringEffect_EndSeries(int kind); // ends the series of this kind: its remaining texts are not shown

// A text with its colour and size, as a row of cfg_string has them.
struct StringWords {
    std::string text;
    Color color{255, 178, 0};
    double size = 24;
};
// Returns the row `strId` of cfg_string, with `values` in place of "%d" and "%s" in its text; no value if
// there is no such row.
std::optional<StringWords> StringEffect_GetWords(int strId, const Value::List& values = {});
// Returns only the text of a row of cfg_string. If there is no such row, logs an error and returns an empty
// text.
std::string StringEffect_GetText(int strId, const Value::List& values = {});

// Writes the text of a row of cfg_string on the label, in the row's size and colour. Changes nothing if there
// is no such row.
void StringEffecf_SetStringToCfg(Label& label, int strId, const Value::List& values = {});
void StringEffect_enableShadow(Label& label, const Shadow& shadow = {});
