#include "client/Corps/CorpsCard.h"
#include "engine/Theme.h"
#include "game/Corps.h"
#include "player/EntityClient.h"
#include "ui/HeroHead.h"
#include "ui/LabelText.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include "ui/WrapText.h"

std::string CorpsCard_GetNoDeclaration() {
    const std::string text = StringEffect_GetText(4044);
    return text.empty() ? "会长很懒，什么也没有" : text;
}

void CorpsCard_SetIcon(const NodePtr& image, int icon) {
    const CfgRow* row = GetEntry(cfg_corpsicon, icon);
    if (const auto shown = std::dynamic_pointer_cast<Image>(image); row && shown)
        shown->setPicture("Image/Skill/" + row->getText("Icon"));
}

bool CorpsCard_IsFull(const CorpsInfo& guild) { return guild.Members >= Corps_MaxMembers(); }

std::string CorpsCard_GetPosition(int position) {
    return position >= CorpsPosition_Member && position <= CorpsPosition_Leader
               ? StringEffect_GetText(4073 - position)
               : "";
}

void CorpsCard_Set(const NodePtr& card, std::int64_t id, const CorpsInfo& guild) {
    const bool full = CorpsCard_IsFull(guild);
    const bool tooHigh = getHero()->getInt(Player_God_Level) < guild.LevelDemand;
    CorpsCard_SetIcon(find(card, "image_icon"), guild.Icoin);
    const std::string number = "(" + std::to_string(id) + ")";
    writeText(find(card, "text_id"), number);
    writeToFit(find(card, "text_name"), guild.Name);
    find(card, "text_id")->setX(find(card, "text_name")->size().width + 6);
    writeText(find(card, "text_members"), std::to_string(guild.Members) + "人");
    constexpr int charactersPerLine = 16;
    writeToFit(find(card, "text_declaration"),
               wrapText(guild.Declaration.empty() ? CorpsCard_GetNoDeclaration() : guild.Declaration,
                        charactersPerLine));
    writeText(find(card, "text_level"), std::to_string(guild.LevelDemand) + "级");
    find(card, "text_level")->setColor(Theme_Color(tooHigh ? "bad" : "lamp"));
    const auto join = find<Button>(card, "button_join");
    join->setText(full ? "已满" : "加入");
    join->setBright(!full);
}

void CorpsCard_SetMember(const NodePtr& row, const CorpsMemberInfo& member, const std::string& online) {
    static constexpr const char* colors[] = {"mist", "sky", "lamp"}; // member, vice-leader, leader
    const bool isOnline = member.DeltaLogoff == 0;
    HeroHead_SetPicture(find(row, "image_face"), member.PortraitId);
    find<Image>(row, "image_face")->setBright(isOnline);
    // The portrait of an offline member is grey. It is also darker, because white hair would otherwise look
    // like a part of the face.
    find(row, "image_face")->setColor(isOnline ? Color{} : Color{190, 190, 190});
    writeText(find(row, "text_level"), "Lv." + std::to_string(member.Level));
    writeToFit(find(row, "text_name"), member.Name);
    writeText(find(row, "text_online"), online);
    find(row, "text_online")->setColor(Theme_Color(isOnline ? "good" : "mist"));
    writeText(find(row, "text_position"), CorpsCard_GetPosition(member.Position));
    if (member.Position >= 0 && member.Position <= CorpsPosition_Leader)
        find(row, "text_position")->setColor(Theme_Color(colors[member.Position]));
    const NodePtr crown = find(row, "image_leads");
    crown->setVisible(member.Position != CorpsPosition_Member);
    find(row, "text_position")->setX(crown->position().x + (crown->visible() ? 20 : -13));
    writeText(find(row, "text_activity"), std::to_string(member.Activity));
}
