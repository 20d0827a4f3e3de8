#include "ui/StringEffect.h"
#include "core/Log.h"
#include "core/Scheduler.h"
#include "core/Text.h"
#include "engine/Layout.h"
#include "game/Scp/Scp.h"
#include "ui/AccountState.h"
#include "ui/AnimationManager.h"
#include "ui/Global.h"
#include "ui/RichTTF.h"
#include "ui/UIManager.h"
#include <map>
#include <utility>

namespace {
struct StringEffectState {
    std::weak_ptr<Node> shown; // the text of StringEffecf_FloatWord that is visible now
};
RunState<StringEffectState> StringEffect;
} // namespace

std::optional<StringWords> StringEffect_GetWords(int strId, const Value::List& values) {
    const CfgRow* row = GetEntryByStr(cfg_string, strId);
    if (!row) return std::nullopt;
    StringWords words{formatText(row->getText("Desc"), values)};
    if (const auto color = row->getList("Color"); color.size() == 3)
        words.color = {static_cast<std::uint8_t>(color[0]), static_cast<std::uint8_t>(color[1]),
                       static_cast<std::uint8_t>(color[2])};
    words.size = row->getInt("Size");
    return words;
}

std::string StringEffect_GetText(int strId, const Value::List& values) {
    const auto words = StringEffect_GetWords(strId, values);
    if (!words) Log_Once(LogLevel_Error, "cfg_string has no row " + std::to_string(strId));
    return words ? words->text : "";
}

namespace {
NodePtr floatWords(const char* effect, const StringWords& words, const FloatOptions& options) {
    constexpr int aboveAll = 10000;
    const Vec2 middle{Global.winSize.width / 2, Global.winSize.height / 2};
    NodePtr node = AnimationManager.playCSBAnimation({.animationName = effect,
                                                      .src = UIManager.MainScene,
                                                      .pos = options.pos.value_or(middle),
                                                      .zOrder = aboveAll,
                                                      .timeSpeed = options.speed,
                                                      .isClean = true,
                                                      .onComplete = options.callbackfun});
    const auto label = ui<Label>(node, "Text_1");
    label->setFontSize(options.size.value_or(words.size));
    label->setTextColor(options.color.value_or(words.color));
    label->setText(words.text);
    constexpr double maxWidth = 800; // fits on every screen
    if (label->size().width > maxWidth) {
        label->setAlign(Align::Center);
        label->setArea({maxWidth, 0});
    }
    return node;
}

bool isOneShown() {
    const NodePtr shown = StringEffect->shown.lock();
    return shown && shown->parent();
}

void floatAlone(const StringWords& words, const FloatOptions& options) {
    const NodePtr node = floatWords("ui_float", words, options);
    StringEffect->shown = node;
    const auto strip = ui(node, "Sprite_1");
    constexpr double letterWidth = 22, margin = 10;
    strip->setVisible(utf8RichLen(words.text) * letterWidth < strip->size().width - margin);
}
} // namespace

void StringEffecf_FloatWord(int strId, const Value::List& values, const FloatOptions& options) {
    UIManager_UnLoad("Loading");
    if (isOneShown()) return Log_PrintError("Error StringEffecf_FloatWord,strCfgId=", strId);
    const auto words = StringEffect_GetWords(strId, values);
    if (!words) return Log_PrintError("Error strCfgId = ", strId);
    floatAlone(*words, options);
}

void StringEffecf_FloatWord4String(std::string_view text, const Value::List& values,
                                   const FloatOptions& options) {
    UIManager_UnLoad("Loading");
    if (isOneShown()) return Log_PrintError("Error StringEffecf_FloatWord,strInfo=", text);
    floatAlone({formatText(text, values)}, options);
}

void StringEffect_RemoveFloat() {
    if (isOneShown()) StringEffect->shown.lock()->remove();
}

static NodePtr floatShortText(StringWords words, const FloatOptions& options) {
    words.size = 30;
    const NodePtr node = floatWords("ui_float_02", words, options);
    const NodePtr strip = ui(node, "Sprite_1"); // the background, which hides other texts behind this one
    constexpr double margins = 120;
    strip->setSize({ui(node, "Text_1")->size().width + margins, strip->size().height});
    return node;
}

void StringEffect_FloatWords2(int strId, const Value::List& values, const FloatOptions& options) {
    UIManager_UnLoad("Loading");
    const auto words = StringEffect_GetWords(strId, values);
    if (!words) return Log_PrintError("Error GetEntryByStr failed,strCfgId = ", strId);
    floatShortText(*words, options);
}

void StringEffect_FloatWords2(std::string_view text, const Value::List& values, const FloatOptions& options) {
    UIManager_UnLoad("Loading");
    floatShortText({formatText(text, values)}, options);
}

void StringEffecf_SetStringToCfg(Label& label, int strId, const Value::List& values) {
    const auto words = StringEffect_GetWords(strId, values);
    if (!words) return;
    label.setFontSize(words->size);
    label.setText(words->text);
    label.setColor(words->color);
}

void StringEffect_enableShadow(Label& label, const Shadow& shadow) { label.setShadow(shadow); }

namespace {
struct Series {
    std::vector<std::string> texts;
    FloatOptions options;
    std::size_t next = 0;
    int timer = 0;
    std::int64_t last = 0; // microseconds; when the last text appeared
};
// The series that still have texts to show, by the parameter `kind` of StringEffect_FloatSeries().
AccountState<std::map<int, Series>> runningSeries;
// The texts that the last series of each kind has shown, by the same `kind`.
AccountState<std::map<int, std::vector<std::weak_ptr<Node>>>> shownTexts;

void showNextOfSeries(const Value& kind) {
    const auto found = runningSeries->find(static_cast<int>(kind.toInt()));
    if (found == runningSeries->end()) return;
    Series& series = found->second;
    // After a long frame the timer calls this function several times in a row. Ignores calls that come too
    // early, or the texts would overlap.
    constexpr std::int64_t shortestInterval = 300'000;
    if (series.next > 0 && quillo_tick() - series.last < shortestInterval) return;
    series.last = quillo_tick();
    if (series.next < series.texts.size()) {
        const std::string text = series.texts[series.next++];
        if (text.empty()) return;
        UIManager_UnLoad("Loading");
        (*shownTexts)[found->first].push_back(floatShortText({formatText(text)}, series.options));
        return;
    }
    KillTimer(series.timer);
    runningSeries->erase(found);
}

// Removes those of the texts that are still visible.
void removeTexts(std::vector<std::weak_ptr<Node>>& texts) {
    for (const auto& text : std::exchange(texts, {}))
        if (const NodePtr shown = text.lock()) shown->remove();
}
} // namespace

void StringEffect_FloatSeries(std::vector<std::string> texts, const FloatOptions& options, int kind) {
    constexpr double interval = 400;
    StringEffect_EndSeries(kind);
    removeTexts((*shownTexts)[kind]); // the new ones appear in the same place
    if (texts.empty()) return;
    (*runningSeries)[kind] = {std::move(texts), options};
    showNextOfSeries(Value(kind));
    (*runningSeries)[kind].timer = SetTimerEx(Value(kind), showNextOfSeries, interval);
}

void StringEffect_EndSeries(int kind) {
    const auto found = runningSeries->find(kind);
    if (found == runningSeries->end()) return;
    KillTimer(found->second.timer);
    runningSeries->erase(found);
}

void StringEffect_EndSeries() {
    for (const auto& [kind, series] : *runningSeries) KillTimer(series.timer);
    runningSeries->clear();
    for (auto& [kind, texts] : *shownTexts) removeTexts(texts);
}
