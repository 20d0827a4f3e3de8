// Short texts that rise over the current screen and go by themselves: how the player hears that something was
// refused or done. Each of them first removes the busy overlay.
//   StringEffecf_FloatWord(4008);                              // a row of cfg_string
//   StringEffecf_FloatWord(4101, {level}, {.speed = 0.5});     // with values for its slots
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
    std::optional<Vec2> pos = {}; // else the middle of the screen
    double speed = 1;
    std::optional<Color> color = {}; // else the row's, or amber
    std::optional<double> size = {};
    std::function<void()> callbackfun = {}; // when it has gone
};

// One at a time: what is asked for while another one shows is dropped and never calls back.
void StringEffecf_FloatWord(int strId, const Value::List& values = {}, const FloatOptions& options = {});
void StringEffecf_FloatWord4String(std::string_view text, const Value::List& values = {},
                                   const FloatOptions& options = {});

// For series of short notes, started 400 ms apart: these may overlap.
void StringEffect_FloatWords2(int strId, const Value::List& values = {}, const FloatOptions& options = {});
void StringEffect_FloatWords2(std::string_view text, const Value::List& values = {},
                              const FloatOptions& options = {});

// A series of short notes, 400 ms apart. Another one of the same kind takes its place.
// An empty text takes its time and shows nothing.
void StringEffect_FloatSeries(std::vector<std::string> texts, const FloatOptions& options = {}, int kind = 0);
void StringEffect_EndSeries(); // what has not been floated yet
void StringEffect_EndSeries(int kind);

// A row of cfg_string with its slots filled. Nothing when there is no such row.
struct StringWords {
    std::string text;
    Color color{255, 178, 0};
    double size = 24;
};
std::optional<StringWords> StringEffect_GetWords(int strId, const Value::List& values = {});
std::string StringEffect_GetText(int strId,
                                 const Value::List& values = {}); // empty without such a row, which is logged

// A label takes text, size and colour of the row; without the row it stays as it is.
void StringEffecf_SetStringToCfg(Label& label, int strId, const Value::List& values = {});
void StringEffect_enableShadow(Label& label, const Shadow& shadow = {});
