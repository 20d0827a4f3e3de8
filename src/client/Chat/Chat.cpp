#include "client/Chat/Chat.h"
#include "client/Home/Places.h"
#include "core/Scheduler.h"
#include "game/Chat.h"
#include "player/ChatPart.h"
#include "player/EntityClient.h"
#include "player/Net.h"
#include "ui/ForbiddenWords.h"
#include "ui/HeroHead.h"
#include "ui/LabelText.h"
#include "ui/MsgBox.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include "ui/WrapText.h"
#include <algorithm>
#include <cmath>

namespace {
struct Widgets {
    NodePtr root;
    std::shared_ptr<TextField> input;
    std::shared_ptr<RowList> lines;
};
struct ChatScreen {
    int channel;
    const char *name, *layout;
    ScreenLayer<Widgets> layer = {};
};
ChatScreen world{ChatChannel_World, "ChatWorld", "Chat/ChatWorld"};
ChatScreen gang{ChatChannel_Gang, "ChatGang", "Chat/ChatGang"};
// Sends no second message to the world before the reply to the first: the text stays in the text field until
// then, and the player would pay for it twice, or for a copy of his last free message.
AccountState<AskOnce> worldMessage;

void fillRow(const NodePtr& row, const ChatLine& line) {
    HeroHead_SetPicture(find(row, "Image_portrait"), line.portrait);
    constexpr double usualWidth = 510, largestWidth = 600, marginX = 22, marginY = 14;
    constexpr int maxLines = 2;
    const auto words = find<Label>(row, "Text_msg");
    const auto measure = [&](double wrap) { return measureText(line.msg, words->style(), wrap); };
    const double oneLine = measure(0).height;
    const bool isWide = measure(usualWidth).height > maxLines * oneLine; // such as sixty times "W"
    const Size needed = measure(isWide ? largestWidth : usualWidth);
    double width = needed.width;
    if (needed.height > oneLine) // balances the lines, to avoid a last line of a single letter
        for (width = needed.width / 2; measure(width).height > needed.height;) width += words->style().size;
    words->setArea({std::ceil(width) + 1, std::min(needed.height, maxLines * oneLine)});
    writeToFit(words, line.msg);
    find(row, "panel_bubble")
        ->setSize({words->area().width + 2 * marginX, std::ceil(words->area().height) + 2 * marginY});
    if (const NodePtr level = uiOrNull(row, "Text_lv")) {
        writeText(level, "LV." + std::to_string(line.lv));
        writeToFit(find(row, "Text_name"), line.name);
    }
}

const ChatLine* lineAt(int channel, int index) {
    const auto& lines = getHero()->getChatPart()->getLines(channel);
    return index < static_cast<int>(lines.size()) ? &lines[index] : nullptr;
}

void showLines(ChatScreen& screen) {
    const int count = static_cast<int>(getHero()->getChatPart()->getLines(screen.channel).size());
    constexpr int linesInView = 3;
    screen.layer->lines->setCount(count);
    if (count > linesInView) screen.layer->lines->scrollToEnd();
    find(screen.layer->root, "panel_none")->setVisible(count == 0);
    if (&screen == &world) ChatWorld_ShowPrice();
}

void show(ChatScreen& screen) {
    screen.layer->input->setText("");
    getHero()->getChatPart()->pendingTexts[screen.channel].clear();
    showLines(screen);
}

void sendText(ChatScreen& screen, const std::string& text) {
    ChatPart& part = *getHero()->getChatPart();
    part.pendingTexts[screen.channel] = text;
    &screen == &world ? part.lgcWorldChat(String_CheckChat(text)) : part.lgcGangChat(String_CheckChat(text));
}

void send(ChatScreen& screen) {
    constexpr int maxLength = 30, minInterval = 6;
    const auto player = getHero();
    ChatPart& part = *player->getChatPart();
    const std::string text = screen.layer->input->text();
    if (text.empty()) return StringEffecf_FloatWord(3070);
    if (utf8len2(text) > maxLength) return StringEffecf_FloatWord(3071);
    const bool toWorld = &screen == &world;
    if (toWorld && part.WorldChatFreeCount <= 0) {
        if (worldMessage->isWaiting()) return UIManager_Show("Loading");
        if (!player->isMoneyEnough(Chat_Price)) return StringEffecf_FloatWord(2014);
        MsgBox_SetData({.tabMsgInfo = {{3073, {Chat_Price}}},
                        .funOk = [text] { worldMessage->ask([&] { sendText(world, text); }); }});
        return UIManager_Show("MsgBox");
    }
    const std::int64_t last = toWorld ? part.WorldChatFreeTime : part.GangChatFreeTime;
    if (last != 0 && TimerHandler.scheduler->clocks().wall() - last < minInterval)
        return StringEffecf_FloatWord(3072);
    if (toWorld)
        worldMessage->ask([&] { sendText(world, text); });
    else
        sendText(gang, text);
}

void toGuildChat() {
    if (getHero()->getInt64(Player_God_ClanId) != 0) {
        UIManager_Show("ChatGang");
        return UIManager_Hide("ChatWorld");
    }
    MsgBox_SetData({.tabMsgInfo = {{3110}}, .funOk = [] {
                        Places_Enter(Place::Guild);
                        UIManager_Hide("ChatWorld");
                    }});
    UIManager_Show("MsgBox");
}

void toWorldChat() {
    UIManager_Show("ChatWorld");
    UIManager_Hide("ChatGang");
}

NodePtr load(ChatScreen& screen) {
    return screen.layer.load(
        screen.layout,
        [&screen](Widgets& ui, const NodePtr& root) {
            ui.root = root;
            ui.input = find<TextField>(root, "TextField_input");
            const NodePtr place = find(root, "ListView_chat"), own = find(root, "Panel_selfChat"),
                          other = find(root, "Panel_otherChat");
            ui.lines = RowList::create(*place);
            own->remove();
            other->remove();
            const auto isOwn = [channel = screen.channel](int index) {
                const ChatLine* line = lineAt(channel, index);
                return line && line->actorId == getHero()->getActorId();
            };
            ui.lines->setRows({.height = other->size().height,
                               .count = 0,
                               .make = [=](int index) { return cloneTree(isOwn(index) ? *own : *other); },
                               .fill =
                                   [channel = screen.channel](Node& row, int index) {
                                       if (const ChatLine* line = lineAt(channel, index))
                                           fillRow(row.self(), *line);
                                   },
                               .kind = isOwn});
            onClick(root, "Button_close", [&screen] { UIManager_Hide(screen.name); });
            onClick(root, "Button_send", [&screen] { send(screen); });
            onClick(root, "Button_world", &screen == &world ? [] {} : toWorldChat);
            onClick(root, "Button_gang", &screen == &gang ? [] {} : toGuildChat);
        },
        DimBackdrop);
}
} // namespace

static void refresh(ChatScreen& screen) {
    if (screen.layer && screen.layer.root()->running()) showLines(screen);
}
void ChatWorld_InitData() { refresh(world); }
void ChatWorld_ShowPrice() {
    if (!world.layer) return;
    const std::int64_t freeCount = getHero()->getChatPart()->WorldChatFreeCount;
    const NodePtr& root = world.layer->root;
    writeText(find(root, "Text_freeTips"), "剩余免费:" + std::to_string(freeCount));
    find(root, "Text_freeTips")->setVisible(freeCount > 0);
    for (const char* price : {"Image_diamond", "Text_diamondNum"})
        find(root, price)->setVisible(freeCount <= 0);
}
void ChatGang_InitData() { refresh(gang); }

void Chat_Sent(int channel) {
    ChatScreen& screen = channel == ChatChannel_World ? world : gang;
    if (!screen.layer) return;
    const std::string sent = std::exchange(getHero()->getChatPart()->pendingTexts[channel], "");
    const std::string written = screen.layer->input->text();
    if (!sent.empty() && written.starts_with(sent)) screen.layer->input->setText(written.substr(sent.size()));
}

void ChatWorld_Answered() {
    worldMessage->answered();
    // If the chat was closed, the overlay waits for the reply to another request.
    if (world.layer && world.layer.root()->running()) UIManager_UnLoad("Loading");
}

void ChaterWorld_HandleResult(int result) {
    if (result == 1) return StringEffecf_FloatWord(2014);
    ChatGang_HandleResult(result);
}
void ChatGang_HandleResult(int result) {
    if (result == 3) StringEffecf_FloatWord(3072);
}

extern const ScreenCode Screen_ChatWorld{.load = [] { return load(world); }, .show = [] { show(world); }};
extern const ScreenCode Screen_ChatGang{.load = [] { return load(gang); }, .show = [] { show(gang); }};
