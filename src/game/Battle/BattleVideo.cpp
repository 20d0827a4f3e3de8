#include "game/Battle/BattleVideo.h"
#include "core/Files.h"
#include "core/Json.h"
#include "core/Log.h"
#include "game/Battle/BattleLogic.h"
#include "game/Battle/HeroController.h"
#include "game/Entity/Fighter.h"
#include <fmt/format.h>
#include <stdexcept>

namespace {
using Records = std::map<int, CardAttrs>;

// Checks a fighter of a replay record. Returns why it is invalid, or an empty text if it is valid.
std::string refusal(const CardAttrs& card, bool attacker) {
    const SlotRange side =
        attacker ? HeroControllerState::CardIndex.self : HeroControllerState::CardIndex.enemy;
    if (card.pos < side.Begin || card.pos > side.End)
        return fmt::format("slot {} is not on this side", card.pos);
    if (!findRow<HeroRow>(card[Card_Id])) return fmt::format("hero {} has no row", card[Card_Id]);
    return {};
}

void writeCards(CLgcOBuff& writer, const Records& cards) {
    writer.outputByte(static_cast<int>(cards.size()));
    for (const auto& [slot, card] : cards) Fighter_Write(writer, card, FighterForm::Replay);
}

Records readCards(CLgcIBuff& reader, bool attacker) {
    Records cards;
    const int count = reader.checkCount(reader.inputByte(), Fighter_Size(FighterForm::Replay));
    for (int i = 0; i < count && !reader.failed(); ++i) {
        const CardAttrs card = Fighter_Read(reader, FighterForm::Replay);
        if (const auto reason = reader.failed() ? "" : refusal(card, attacker); !reason.empty()) {
            Log_PrintError("BattleVideo: " + reason);
            reader.fail();
        }
        cards[card.pos] = card;
    }
    return cards;
}

// Calls `visit` with the name and value of each field of a fighter, in the order that replay records use.
template <class Visit>
void eachField(const CardAttrs& card, const Visit& visit) {
    visit("pos", card.pos);
    for (const auto& field : cardAttrFields()) {
        visit(field.name, card[field.attr]);
        if (field.attr == Card_Id) visit("isMonster", card.isMonster);
    }
}

BattleVideo::Skills readSkills(CLgcIBuff& reader) {
    BattleVideo::Skills skills;
    for (int& skill : skills) skill = reader.inputInt();
    return skills;
}
} // namespace

void BattleVideo::Init(int battleId, int battleType, int mode, int attacker, int defender,
                       const CardMap& attackCards, const CardMap& defenseCards, const Skills& attackSkill,
                       const Skills& defenseSkill) {
    *this = BattleVideo();
    mBattleId = battleId;
    mBattleType = battleType;
    mMode = mode;
    mAttacker = attacker;
    mDefender = defender;
    mAttackSkill = attackSkill;
    mDefenseSkill = defenseSkill;
    for (const auto& [slot, card] : attackCards) mAttackCards[slot] = card->getAttrs();
    for (const auto& [slot, card] : defenseCards) mDefenseCards[slot] = card->getAttrs();
}

void BattleVideo::ToOBuff(CLgcOBuff& writer) const {
    writer.outputUShort(mVersion).outputInt(mBattleId).outputByte(mBattleType).outputByte(mMode);
    writer.outputInt(mAttacker).outputInt(mDefender);
    for (int skill : mAttackSkill) writer.outputInt(skill);
    for (int skill : mDefenseSkill) writer.outputInt(skill);
    writeCards(writer, mAttackCards);
    writeCards(writer, mDefenseCards);
    if (mMode == BattleVideo_Mode::RandomSeed) writer.outputInt(mRandomSeed.value_or(1));
    if (mMode == BattleVideo_Mode::RandomNum) {
        writer.outputInt(static_cast<int>(mRandomNums.size()));
        for (int number : mRandomNums) writer.outputInt(number);
    }
    if (mMode == BattleVideo_Mode::Report) writer.outputInt(BattleVideo_BoutMax);
    writer.outputInt(mResult);
}

bool BattleVideo::InitWithIBuff(CLgcIBuff& reader) {
    const int version = reader.inputUShort();
    if (version != BattleVideo_Version) {
        Log_PrintInfo("BattleVideo:InitWithIBuff this version is wrong ", BattleVideo_Version, version);
        return false;
    }
    BattleVideo record;
    record.mBattleId = reader.inputInt();
    record.mBattleType = reader.inputByte();
    record.mMode = reader.inputByte();
    record.mAttacker = reader.inputInt();
    record.mDefender = reader.inputInt();
    record.mAttackSkill = readSkills(reader);
    record.mDefenseSkill = readSkills(reader);
    record.mAttackCards = readCards(reader, true);
    record.mDefenseCards = readCards(reader, false);
    if (record.mMode == BattleVideo_Mode::RandomSeed) record.mRandomSeed = reader.inputInt();
    if (record.mMode == BattleVideo_Mode::RandomNum) {
        const int count = reader.checkCount(reader.inputInt(), sizeof(std::int32_t));
        for (int i = 0; i < count; ++i) record.SaveRandomNum(reader.inputInt());
    }
    if (record.mMode == BattleVideo_Mode::Report && reader.inputInt() != BattleVideo_BoutMax) reader.fail();
    record.mResult = reader.inputInt();
    if (reader.failed()) {
        Log_PrintError("BattleVideo: the record is broken");
        return false;
    }
    *this = std::move(record);
    return true;
}

Json BattleVideo::ToJson() const {
    const auto cards = [](const Records& records) {
        Json json = Json::object();
        for (const auto& [slot, card] : records) {
            Json& entry = json[std::to_string(slot)];
            eachField(card, [&](const char* name, int value) { entry[name] = value; });
        }
        return json;
    };
    Json json;
    json["Version"] = mVersion;
    json["BattleId"] = mBattleId;
    json["BattleType"] = mBattleType;
    json["Mode"] = mMode;
    if (mRandomSeed) json["RandomSeed"] = *mRandomSeed;
    json["Attacker"] = mAttacker;
    json["AttackSkill"] = mAttackSkill;
    json["AttackCards"] = cards(mAttackCards);
    json["Defender"] = mDefender;
    json["DefenseSkill"] = mDefenseSkill;
    json["DefenseCards"] = cards(mDefenseCards);
    json["Result"] = mResult;
    return json;
}

namespace {
// Reads numbers from JSON and remembers the first error.
struct NumberReader {
    std::string problem;

    int number(const Json& value, const std::string& name) {
        if (value.is_number_integer())
            if (const double number = value.get<double>(); number >= INT32_MIN && number <= INT32_MAX)
                return static_cast<int>(number);
        return refuse(name + " is not a number of 32 bits");
    }
    int field(const Json& object, const char* key, int fallback = 0) {
        const auto found = object.find(key);
        return found == object.end() ? fallback : number(*found, key);
    }
    BattleVideo::Skills skills(const Json& object, const char* key) {
        BattleVideo::Skills ids{};
        const auto found = object.find(key);
        if (found == object.end()) return ids;
        if (!found->is_array() || found->size() != ids.size())
            refuse(std::string(key) + " is not a list of three");
        for (std::size_t i = 0; i < ids.size() && problem.empty(); ++i) ids[i] = number((*found)[i], key);
        return ids;
    }
    Records cards(const Json& object, const char* key, bool attacker) {
        Records cards;
        const auto found = object.find(key);
        if (found == object.end() || !found->is_object()) refuse(std::string(key) + " is missing");
        if (!problem.empty()) return cards;
        for (const auto& [slot, entry] : found->items()) {
            if (!entry.is_object()) refuse(fmt::format("{} {} is not a card", key, slot));
            if (!problem.empty()) return cards;
            CardAttrs card;
            card.pos = field(entry, "pos");
            card.isMonster = field(entry, "isMonster");
            for (const auto& attribute : cardAttrFields())
                card[attribute.attr] = field(entry, attribute.name);
            if (std::to_string(card.pos) != slot)
                refuse(fmt::format("{} {} stands on slot {}", key, slot, card.pos));
            if (const auto reason = refusal(card, attacker); !reason.empty())
                refuse(fmt::format("{} {}: {}", key, slot, reason));
            cards[card.pos] = card;
        }
        return cards;
    }
    int refuse(const std::string& reason) {
        if (problem.empty()) problem = reason;
        return 0;
    }
};
} // namespace

bool BattleVideo::FromJson(const Json& json, std::string* error) {
    NumberReader reader;
    BattleVideo record;
    if (!json.is_object())
        reader.refuse("not a record");
    else if (record.mVersion = reader.field(json, "Version"); record.mVersion != BattleVideo_Version)
        reader.refuse(fmt::format("version {} is not {}", record.mVersion, BattleVideo_Version));
    else {
        record.mBattleId = reader.field(json, "BattleId");
        record.mBattleType = reader.field(json, "BattleType");
        record.mMode = reader.field(json, "Mode");
        if (json.contains("RandomSeed")) record.mRandomSeed = reader.field(json, "RandomSeed");
        record.mAttacker = reader.field(json, "Attacker");
        record.mAttackSkill = reader.skills(json, "AttackSkill");
        record.mAttackCards = reader.cards(json, "AttackCards", true);
        record.mDefender = reader.field(json, "Defender");
        record.mDefenseSkill = reader.skills(json, "DefenseSkill");
        record.mDefenseCards = reader.cards(json, "DefenseCards", false);
        record.mResult = reader.field(json, "Result", 2);
    }
    if (error) *error = reader.problem;
    if (!reader.problem.empty()) return false;
    *this = std::move(record);
    return true;
}

void BattleVideo::Write(const std::string& path) const {
    if (!Files_Write(path, writeJson(ToJson()))) throw std::runtime_error("cannot write " + path);
}

void BattleVideo::Read(const std::string& path) {
    const FileContent file = Files_ReadPath(path);
    if (!file) throw std::runtime_error("cannot read " + path);
    std::string error;
    const auto json = parseJson(file.bytes, &error);
    if (!json || !FromJson(*json, &error)) throw std::runtime_error(path + ": " + error);
}

void BattleVideo::PlayInit() {
    if (mMode == BattleVideo_Mode::RandomSeed) BattleLogic->lgcRandom.srand(mRandomSeed.value_or(1));
    if (mMode == BattleVideo_Mode::RandomNum) mRandomNumStar = 0;
    HeroController_SetStarIndex(1);
    mState = BattleVideo_State::Play;
}

CardPtr BattleVideo::CrateCard(const CardAttrs& record) {
    auto card = std::make_shared<Card>();
    card->InitForAttrs(record);
    return card;
}

CardMap BattleVideo::makeCards(const Records& records) {
    CardMap cards;
    for (const auto& [slot, record] : records) {
        const CardPtr card = CrateCard(record);
        card->resetMaxHp();
        card->setAnger(0);
        cards[slot] = card;
    }
    return cards;
}

std::optional<int> BattleVideo::LoadRandomNum() {
    if (mRandomNumStar >= mRandomNums.size()) return std::nullopt;
    return mRandomNums[mRandomNumStar++];
}

void BattleVideo::CheckResult(std::optional<int> ret) const {
    if (ret == mResult) return;
    const std::string line(25, '-');
    Log_PrintEmphasis(line);
    Log_PrintEmphasis("战斗结果错误!");
    Log_PrintEmphasis(line);
}

void BattleVideo::PrintSkills() const {
    for (const int skill : mAttackSkill) Log_PrintEmphasis("self.mAttackSkill[i]", skill);
    for (const int skill : mDefenseSkill) Log_PrintEmphasis("self.mDefenseSkill[i]", skill);
}

void BattleVideo::PrintRandomNum() const {
    int place = 0;
    for (const int number : mRandomNums) Log_PrintEmphasis("self.mRandomNums[i]", ++place, number);
}

void BattleVideo::PrintCardInfo() const {
    for (const Records* side : {&mAttackCards, &mDefenseCards})
        for (const auto& [slot, card] : *side) {
            Log_PrintEmphasis(std::string(25, '*'));
            eachField(card, [](const char* name, int value) {
                Log_PrintEmphasis(std::string("card.") + name, value);
            });
        }
}
