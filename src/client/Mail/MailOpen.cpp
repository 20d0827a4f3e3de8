#include "client/Mail/MailOpen.h"
#include "client/Home/Home.h"
#include "client/Mail/MailMain.h"
#include "core/Text.h"
#include "player/EntityClient.h"
#include "player/MailPart.h"
#include "ui/ItemCell.h"
#include "ui/LabelText.h"
#include "ui/RichTTF.h"
#include "ui/Screen.h"
#include <algorithm>
#include <charconv>

namespace {
struct MailOpenState {
    int mailid = 0;
};
AccountState<MailOpenState> MailOpen;

struct Widgets {
    NodePtr root, sheet, letter, pattern;
    std::shared_ptr<Label> sampleLabel;
    std::shared_ptr<ScrollView> body;
    std::shared_ptr<ListView> gifts;
};
ScreenLayer<Widgets> layer;

MailPtr current() {
    return MailOpen->mailid != 0 ? getHero()->getMailPart()->getMailForId(MailOpen->mailid) : nullptr;
}

void close() {
    UIManager_Hide("MailOpen");
    MailMain_Refresh(); // removes the letter's row from the unread letters
}

void takePrize() { getHero()->getMailPart()->RequestGetPrize(MailOpen->mailid); }

// Shows the letter's text, and makes the sheet of paper as high as the text needs. Text of more than nine
// lines scrolls.
void showText(const std::string& text, bool hasGifts) {
    constexpr int charactersPerLine = 18, visibleLines = 9;
    constexpr double margin = 10, gap = 6; // above and below the text; between the lines
    layer->body->clear();
    const auto sheet = std::make_shared<Node>(); // parent of the text lines, which hang down from it
    sheet->setAnchor({0, 0});
    const int lines =
        BuildRichTTF(*layer->sampleLabel, text, *sheet, {.width = charactersPerLine, .gap = gap});
    const double pitch = layer->sampleLabel->style().size + gap;
    const double height = lines * pitch + 2 * margin, maxHeight = visibleLines * pitch + 2 * margin;
    constexpr double textWidth = 432, top = 530, sheetWidth = 640, fullSheetHeight = 624;
    const double bottomSpace = hasGifts ? 258 : 46, minHeight = hasGifts ? 116 : 240;
    const Size view{textWidth, std::clamp(height, minHeight, maxHeight)};
    const double sheetHeight = fullSheetHeight - top + view.height + bottomSpace;
    layer->sheet->setSize({sheetWidth, sheetHeight});
    layer->letter->setY(sheetHeight - fullSheetHeight);
    layer->body->setSize(view);
    layer->body->setPosition(layer->body->position().x, top - view.height / 2);
    layer->body->setInnerSize({view.width, height});
    layer->body->setTouch(height > view.height);
    sheet->setPosition(0, std::max(height, view.height) - margin);
    layer->body->add(sheet);
    layer->body->jumpToTop();
}

void addGift(const ItemInfo& info) {
    const NodePtr cell = cloneTree(*layer->pattern);
    layer->gifts->append(cell);
    ItemCell_SetInfo(cell, info);
}

// Parses the list of items that a letter brings: triples of kind, id and count. Returns nothing if a part is
// missing or isn't a number.
std::vector<std::array<int, 3>> goodsOf(const std::string& text) {
    std::vector<int> numbers;
    for (const std::string& word : splitText(text, ",")) {
        int number = 0;
        const auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), number);
        if (error != std::errc() || end != word.data() + word.size()) return {};
        numbers.push_back(number);
    }
    if (numbers.size() % 3 != 0) return {};
    std::vector<std::array<int, 3>> goods;
    for (std::size_t i = 0; i < numbers.size(); i += 3)
        goods.push_back({numbers[i], numbers[i + 1], numbers[i + 2]});
    return goods;
}

void showGifts(const Mail& mail) {
    const struct {
        std::int64_t amount;
        int id;
        const char* name;
    } amounts[] = {{mail.mDiamond, GoodsId_Diamond, "钻石"},
                   {mail.mGold, GoodsId_Gold, "金币"},
                   {mail.mHonor, GoodsId_SuperCoin, "声望"},
                   {mail.mSP, GoodsId_Stamina, "体力"}};
    layer->gifts->removeAllChildren();
    for (const auto& [amount, id, name] : amounts) {
        if (amount == 0) continue;
        ItemInfo info = ItemCell_GetInfo(id).value();
        info.num = static_cast<int>(std::min<std::int64_t>(amount, INT32_MAX));
        info.strName = name;
        addGift(info);
    }
    for (const auto& [kind, id, count] : goodsOf(mail.mPacks)) {
        if (kind < 0 || kind > 2) break;
        auto info = ItemCell_GetInfo(id);
        if (!info) continue;
        info->num = count;
        addGift(*info);
    }
    constexpr double widest = 548; // with few gifts the list becomes narrower, so that they are centred
    const Size cell = layer->pattern->size();
    layer->gifts->setSize({std::min(widest, layer->gifts->count() * cell.width), cell.height});
}

NodePtr MailOpen_Load() {
    return layer.load("Mail/MailOpen", [](Widgets& ui, const NodePtr& root) {
        ui.root = root;
        ui.sheet = find(root, "panel_letter");
        ui.letter = find(root, "node_letter");
        ui.body = find<ScrollView>(root, "ScrollView_1");
        ui.sampleLabel = find<Label>(root, "lab_mail");
        ui.sampleLabel->remove();
        ui.gifts = find<ListView>(root, "ListView_1");
        ui.pattern = find(root, "Panel_1");
        ui.pattern->remove();
        onClick(root, "btn_close", close);
        onClick(root, "Panel_2", close);
        onClick(root, "btn_prize", takePrize);
    });
}

void MailOpen_Show() {
    const MailPtr mail = current();
    if (!mail) return;
    if (mail->mState == MailState_Unread) {
        getHero()->getMailPart()->readMail(mail);
        Home_RefreshTip("MailMain");
    }
    const bool hasGifts = mail->mHasPrizen, taken = mail->mState == MailState_Taken;
    for (const char* name : {"btn_prize", "img_getprize"})
        find(layer->root, name)->setVisible(hasGifts && !taken);
    find(layer->root, "img_prize")->setVisible(hasGifts && taken);
}
} // namespace

void MailOpen_SetData(int mailId) { MailOpen->mailid = mailId; }

void MailOpen_SetContent(int mailId, const std::string& title, const std::string& text) {
    const MailPtr mail = current();
    if (!layer || !mail || mailId != mail->mID) return;
    writeToFit(find(layer->root, "lab_title"), title);
    showText(text, mail->mHasPrizen);
    for (const char* name : {"Image_6", "Image_7", "ListView_1"})
        find(layer->root, name)->setVisible(mail->mHasPrizen);
    if (mail->mHasPrizen) showGifts(*mail);
    playOpening(*layer.player()); // not in MailOpen_Show(), which is called again after a reconnect
}

void MailOpen_PrizeTaken(int mailId) {
    if (MailOpen->mailid == mailId) UIManager_Hide("MailOpen");
    MailMain_Refresh();
}

extern const ScreenCode Screen_MailOpen{.load = MailOpen_Load, .show = MailOpen_Show};
