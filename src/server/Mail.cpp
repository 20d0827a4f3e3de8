#include "server/Mail.h"
#include "game/LgcOBuff.h"
#include "game/Mail.h"
#include "game/Stage.h"
#include "server/Item.h"
#include <algorithm>
#include <utility>

namespace {
constexpr std::int64_t hour = 3600, day = 24 * hour;

std::vector<AccountMail> firstMails(AccountKind kind) {
    AccountMail welcome{.title = "欢迎来到送灯所",
                        .text =
                            "信使，你好！你的小屋已经收拾干净，灯油也添满了。#TC(190/60/30)]随信附上一点心意"
                            "#T]，路上用得着。",
                        .time = hour,
                        .diamonds = 50,
                        .gold = 5000};
    if (kind == AccountKind::New) {
        AccountMail signs{.title = "路上的小记号",
                          .text = "头像顶上冒出记号，就是让人制住了，一会儿就好：星星是眩晕，闪电是麻痹，"
                                  "打叉的气泡是沉默，带齿的夹子是陷阱，绵羊……就是绵羊。\n"
                                  "#TC(190/60/30)]奖励里那面带火苗的小旗，是战队经验#T]，攒满了战队就升级。\n"
                                  "字大了点，我手指粗。",
                          .sender = "石墩",
                          .time = 2 * hour};
        return {welcome, signs};
    }
    std::string story = "昨夜的雾比往常更浓，瞭望台上只看得见三盏灯。#TC(190/60/30)]第一盏#T]在码头，"
                        "#TC(40/90/160)]第二盏#T]在树林，#TC(60/120/40)]第三盏#T]却在海上移动。";
    for (const char* more : {"我们划船去找，听见有人在雾里唱歌，歌声忽远忽近。",
                             "原来是走失的信使，他的船桨断了，就用手护着灯，整整护了一夜。",
                             "他说只要灯不灭，总会有人找来。现在他正在厨房喝第四碗鱼汤。",
                             "请把这个故事讲给新来的伙伴听，也请你们出门时多带一瓶灯油。",
                             "愿每一座岛都有灯，每一盏灯都有人等。"})
        story += more;
    std::vector<AccountMail> mails = {
        welcome,
        {.title = "瞭望台的长信", .text = story, .sender = "瞭望台老周", .time = 3 * hour},
        {.title = "竞技场的声望奖励",
         .text = "昨天的比试很精彩，观众们到现在还在议论。这是你应得的声望。",
         .sender = "竞技场",
         .time = 8 * hour,
         .honour = 300},
        {.title = "修船师傅的谢礼",
         .text = "多亏你找回了船板，新船已经下水。请收下这些材料和一点补给。",
         .sender = "修船师傅",
         .time = 20 * hour,
         .stamina = 30,
         .goods = {{1009, 5}, {2004, 3}, {5001, 10}, {11002, 4}, {10001, 1}}},
        {.title = "今晚有灯会", .text = "码头上挂满了纸灯，记得带上伙伴们。", .sender = "阿芦", .time = day},
        {.state = 2,
         .title = "忘记领取的包裹",
         .text = "这个包裹在柜台上放了两天，快来取吧。",
         .time = 2 * day,
         .gold = 12000,
         .goods = {{2005, 2}}},
        {.state = 3,
         .title = "上周的航行补贴",
         .text = "辛苦了，这是上周的补贴。",
         .time = 5 * day,
         .diamonds = 20},
        {.state = 3,
         .title = "萤火虫的回信",
         .text = "它们画了一张画，画里有你。",
         .sender = "萤火林",
         .time = 6 * day,
         .gold = 800},
        {.state = 2,
         .title = "雾散之后",
         .text = "青麦滩的雾散了，大家都能看见海了。",
         .sender = "青麦滩",
         .time = 7 * day},
        {.state = 2,
         .title = "借书到期提醒",
         .text = "《灯塔史》第三卷请在下周前归还。",
         .sender = "图书馆",
         .time = 9 * day},
        {.state = 3,
         .title = "初次点灯纪念",
         .text = "你点亮的第一盏灯，我们一直留着。",
         .time = 12 * day,
         .diamonds = 30},
        {.state = 2,
         .title = "旧航线关闭",
         .text = "北边的旧航线暂时关闭，请走东边的新航线。",
         .time = 14 * day}};
    if (kind != AccountKind::Full) return mails;
    for (int i = static_cast<int>(mails.size()); i < 100; ++i) {
        AccountMail mail = mails[i % 5];
        mail.title = "第" + std::to_string(i) + "封来自很远很远的海岛上的一位老朋友的长长的问候信";
        mail.sender = "名字特别特别长的海岛上的一位老朋友";
        mail.time = i * hour;
        mails.push_back(mail);
    }
    return mails;
}

CLgcOBuff mailbox(const Mails& mails) {
    CLgcOBuff out = CLgcOBuff().outputMsgHead(MsgId_Mail_Update);
    out.outputInt(static_cast<int>(mails.all.size()));
    for (const AccountMail& mail : mails.all)
        out.outputInt(mail.id)
            .outputByte(mail.state)
            .outputString(mail.title)
            .outputInt(mail.time)
            .outputByte(mail.hasPrize())
            .outputString(mail.sender);
    return out;
}

// Deletes old letters, for which the client would show that 0 days are left. Returns true if there were any.
bool deleteOldLetters(Caller& caller) {
    return std::erase_if(caller.account.of<Mails>().all, [&](const AccountMail& mail) {
               return caller.now() - mail.time >= Mail_DaysKept * day;
           }) > 0;
}

void enter(Caller& caller) {
    Mails& mails = caller.account.of<Mails>();
    if (!std::exchange(mails.filled, true)) {
        for (AccountMail& mail : firstMails(mails.kind)) {
            mail.time = caller.now() - mail.time;
            mail.id = ++mails.lastId;
            mails.all.push_back(std::move(mail));
        }
        const int chapters = Campaign{}.chapterCount();
        for (int chapter = 1; chapter <= chapters; ++chapter) {
            if (Campaign{}.stages(chapter).back()->Id > caller.account.attr(Player_God_PassBarrierId)) break;
            Mail_PutThanks(caller, chapter);
            mails.all.back().time -= chapters - chapter; // the last chapter's letter is the newest
        }
    }
    deleteOldLetters(caller);
    caller.send(mailbox(mails));
}

// Sends only new mails, because the client itself marks mails as read or taken. Sends all mails if one is
// gone, or if a new one has a sender, because the message for a single mail has no field for the sender.
void sendChanges(Caller& caller, const Account& lastSent) {
    const Mails &mails = caller.account.of<Mails>(), &known = lastSent.of<Mails>();
    const auto isKnown = [&](const AccountMail& mail) { return mail.id <= known.lastId; };
    const auto fitsSingleMessage = [&](const AccountMail& mail) {
        return isKnown(mail) || mail.sender.empty();
    };
    if (!std::ranges::all_of(mails.all, fitsSingleMessage) ||
        std::ranges::count_if(mails.all, isKnown) != static_cast<std::ptrdiff_t>(known.all.size()))
        return caller.send(mailbox(mails));
    for (const AccountMail& mail : mails.all)
        if (!isKnown(mail))
            caller.send(CLgcOBuff()
                            .outputMsgHead(MsgId_Mail_Recv)
                            .outputInt(mail.id)
                            .outputString(mail.title)
                            .outputInt(mail.time)
                            .outputByte(mail.hasPrize())
                            .outputByte(0));
}

AccountMail* find(Caller& caller, CLgcIBuff& reader) {
    const int id = reader.inputInt();
    auto& all = caller.account.of<Mails>().all;
    const auto found = std::ranges::find(all, id, &AccountMail::id);
    return reader.failed() || found == all.end() ? nullptr : &*found;
}

// Returns "kind,id,count" for each item. The kinds are 0 soul crystals, 1 items and 2 equipment.
std::string goodsText(const std::vector<ItemCount>& goods) {
    std::string text;
    for (const auto& [id, count] : goods) {
        const int kind = isSoulStone(id) ? 0 : isItemEquip(id) ? 2 : 1;
        text += (text.empty() ? "" : ",") + std::to_string(kind) + "," + std::to_string(id) + "," +
                std::to_string(count);
    }
    return text;
}

void open(Caller& caller, CLgcIBuff& reader) {
    AccountMail* mail = find(caller, reader);
    if (!mail) return;
    mail->state = std::max(mail->state, 2);
    caller.send(LgcOBuff_New(MsgId_Mail_Open)
                    .outputUInt(mail->id)
                    .outputString(mail->title)
                    .outputString(mail->text)
                    .outputUInt(0)
                    .outputUInt(mail->diamonds)
                    .outputUInt(mail->gold)
                    .outputUInt(mail->honour)
                    .outputUInt(0)
                    .outputUInt(mail->stamina)
                    .outputString(goodsText(mail->goods)));
}

void read(Caller& caller, CLgcIBuff&) { caller.send(LgcOBuff_New(MsgId_Mail_Read).outputByte(1)); }

void getPrize(Caller& caller, CLgcIBuff& reader) {
    AccountMail* mail = find(caller, reader);
    if (!mail) return;
    const bool canTake = mail->hasPrize() && mail->state != 3;
    Account& account = caller.account;
    if (canTake && !hasRoomFor(account, {{GoodsId_Stamina, mail->stamina}})) return caller.refuse(3033);
    if (canTake) {
        mail->state = 3;
        account.give({{GoodsId_Diamond, mail->diamonds},
                      {GoodsId_Gold, mail->gold},
                      {GoodsId_Stamina, mail->stamina}});
        account.attrs[Player_God_Honour] += mail->honour;
        account.give(mail->goods);
        caller.sendChanges();
    }
    caller.send(LgcOBuff_New(MsgId_Mail_GetPrize).outputByte(canTake).outputUInt(mail->id));
}

void eachSecond(Caller& caller) {
    if (deleteOldLetters(caller)) caller.sendChanges();
}

void fill(Account& account, AccountKind kind) { account.of<Mails>().kind = kind; }
} // namespace

void Mail_Put(Caller& caller, AccountMail mail) {
    Mails& mails = caller.account.of<Mails>();
    mail.id = ++mails.lastId;
    mail.time = caller.now();
    mails.all.push_back(std::move(mail));
}

void Mail_PutThanks(Caller& caller, int chapter) {
    static const AccountMail letters[] = {
        {.title = "灯亮了",
         .text = "晴灯：\n灯一亮，我看见田里站着一个人，原来是我自己。\n"
                 "麦子收完了，一共三百二十一捆，捆捆都认得自家的门。\n"
                 "村里人问你叫什么，我说了，他们又问了一遍。不是忘了，是想多听一遍。",
         .sender = "大麦"},
        {.title = "嗡",
         .text = "晴灯：\n林子亮了。萤火虫回来的头一晚，谁也不飞，全坐着看灯。\n"
                 "给你留了一罐蜂蜜。胖咕说他顺路送，所以现在是半罐。\n等他到了，大概就是一个罐。",
         .sender = "阿蜂"},
        {.title = "镜子擦干净了",
         .text = "晴灯：\n灯照进镜子，镜子照到沙丘，沙丘照到客栈。一盏灯，用出了三百盏的样子。\n"
                 "驼铃把那个笑话讲完了。石墩掉的渣，我们拿去铺了路。",
         .sender = "菱花"},
        {.title = "多了一个影子",
         .text = "晴灯：\n港口一亮，影子都回来上工，一个没少，还多了一个。\n"
                 "多的那个站在码头上，像在等船。问她等谁，她指指塔。\n我没有赶她走，给她留了一盏小灯。",
         .sender = "影戏"},
        {.title = "当！",
         .text = "晴灯：\n现在是早上七点整，我亲自敲的。山下的人全醒了，骂我的有四十户，谢我的有一户。\n"
                 "三百年前有人在这儿敲了一夜的门，我要是响一声就好了。\n这回我响了。你快上塔。",
         .sender = "铜钟"},
        {.title = "长明的信，我拆了",
         .text = "晴灯：\n『无眠，你的信。』你跑到我面前，只说得出这一句，后面全是喘气。\n"
                 "信，当面收到了。信封上的字淡了，还认得出来，是她。\n石墩往我旁边一坐：『慢慢看。』\n\n"
                 "三百年，纸都脆了。里头只有一句话：\n"
                 "#TC(190/60/30)]别到处找我了。站着别动，我去找你。#T]\n\n"
                 "原来那些年，我找她，她找我，绕着云海一圈一圈地跑，每回都差一步。\n"
                 "疼是真疼。我靠着石墩坐了一下午，夸了他一句，他裂了条缝。\n"
                 "往后你只管送信，灯我来掌。她叫我站着别动，我哪儿也不去。\n"
                 "桌上摆了三副碗筷。路过时，进来坐坐。\n\n"
                 "又及：码头上那个影子今早不见了。刚才添灯油，一抬头，灯下有两个影子。",
         .sender = "无眠"}};
    if (chapter >= 1 && chapter <= static_cast<int>(std::size(letters)))
        Mail_Put(caller, letters[chapter - 1]);
}

extern const ServerFeature Server_Mail{
    .requests = {{MsgId_Mail_Open, open}, {MsgId_Mail_Read, read}, {MsgId_Mail_GetPrize, getPrize}},
    .enter = enter,
    .sendChanges = sendChanges,
    .eachSecond = eachSecond,
    .fill = fill};
