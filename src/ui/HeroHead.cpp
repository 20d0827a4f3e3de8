#include "ui/HeroHead.h"
#include "core/Log.h"
#include "game/Entity/Card.h"
#include "game/Scp/Rows.h"
#include "game/Scp/Scp.h"
#include "ui/CellParts.h"
#include "ui/Global.h"
#include "ui/LabelText.h"
#include "ui/PicturesAndColors.h"

namespace {
std::string portraitOf(const HeroRow* hero) {
    return hero ? std::string(Dir::Image) + "SmallCard/" + hero->ImgSmallCard : "";
}

// Sets the pictures for background and frame. An empty name leaves the old picture.
void setFrames(const CellParts& parts, const std::string& ground, const std::string& frame) {
    if (parts.ground && !ground.empty()) parts.ground->setPicture(ground, ResType::Sheet);
    if (parts.frame && !frame.empty()) parts.frame->setPicture(frame, ResType::Sheet);
}

void setLevel(const CellParts& parts, int level) {
    writeText(parts.level, std::to_string(level));
    if (parts.level) parts.level->setVisible(level > 0);
}
} // namespace

std::string HeroHead_GetMonsterPicture(int monsterId, bool isFree) {
    const auto* monster = findRow<MonsterRow>(monsterId);
    const auto* hero = monster ? findRow<HeroRow>(monster->HeroId) : nullptr;
    if (!hero) return "";
    const bool isPossessed = !isFree && hero->BoneRes.starts_with("hero_");
    return std::string(Dir::Image) + "SmallCard/" + (isPossessed ? "foe_" : "") + hero->ImgSmallCard;
}

std::string HeroHead_GetName(int heroId, int advance) {
    return GetEntryValue(cfg_herocrack, "Name", std::int64_t{heroId} * 100 + advance + 1).text();
}

bool HeroHead_SetPicture(const NodePtr& image, int heroId) {
    const auto* hero = findRow<HeroRow>(heroId);
    const auto picture = std::dynamic_pointer_cast<Image>(image);
    if (hero && picture) picture->setPicture(portraitOf(hero));
    return hero != nullptr;
}

void HeroHead_Set(const NodePtr& head, const HeroFace& face) {
    const auto* hero = findRow<HeroRow>(face.heroId);
    if (!hero) Log_PrintError("There is no hero", face.heroId);
    const CellParts parts = CellParts::of(head);
    if (face.owned)
        setFrames(parts, images("headback", face.advance), images("headborder", face.advance));
    else
        setFrames(parts, images("headbackoff"), images("headborderoff"));
    setOrHide(parts.icon, portraitOf(hero), ResType::File);
    if (parts.icon) parts.icon->setBright(face.owned);
    setOrHide(parts.star, face.owned ? images("star_", face.star) : "");
    setOrHide(parts.job, hero ? images("jobicon", hero->Vocation) : "");
    setLevel(parts, face.owned ? face.level : 0);
    if (const auto color = colors(face.advance); parts.name && color) parts.name->setColor(*color);
    writeToFit(parts.name, HeroHead_GetName(face.heroId, face.advance));
}

void HeroHead_Set(const NodePtr& head, const Card& card) {
    HeroHead_Set(head, {.heroId = card.getId(),
                        .advance = card.getInt(Card_AdvanceLevel),
                        .star = card.getInt(Card_StarLevel),
                        .level = card.getInt(Card_Level),
                        .owned = card.isOwned()});
}

void HeroHead_SetMonster(const NodePtr& head, int monsterId, MonsterFrame frame) {
    const auto* monster = findRow<MonsterRow>(monsterId);
    if (!monster) return Log_PrintError("There is no monster", monsterId);
    const CellParts parts = CellParts::of(head);
    if (frame == MonsterFrame::AdvanceLevel) {
        const int advanceLevel = monster->HeroCrackId % 100 - 1;
        setFrames(parts, images("headback", advanceLevel), images("headborder", advanceLevel));
    } else if (monster->Type >= 0 && monster->Type <= 2) { // 0 small, 1 large, 2 leader
        setFrames(parts, images("soulbg", 2 * monster->Type), images("headborder", 2 * monster->Type));
    }
    setOrHide(parts.icon, HeroHead_GetMonsterPicture(monsterId), ResType::File);
    setOrHide(parts.star, "");
    setOrHide(parts.job, "");
    setLevel(parts, monster->Level);
    writeToFit(parts.name, monster->Name);
}
