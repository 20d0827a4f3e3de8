// The bag's requests.
#include "game/Scp/Rows.h"
#include "server/Feature.h"

static void use(Caller& caller, CLgcIBuff& reader) {
    constexpr std::size_t entrySize = 8;
    const int kinds = reader.checkCount(reader.inputInt(), entrySize);
    std::vector<ItemCount> used;
    for (int i = 0; i < kinds; ++i) {
        const int id = static_cast<int>(reader.inputUInt());
        used.push_back({id, reader.inputInt()});
    }
    if (reader.failed()) return;
    CLgcOBuff reply = LgcOBuff_New(MsgId_Item_UseItem);
    reply.outputByte(1).outputInt(kinds);
    for (const auto& [id, count] : used) {
        const auto* item = findRow<LeechdomRow>(id);
        constexpr int most = 10'000;
        const bool done = item && count > 0 && count <= most && caller.account.take(id, count);
        if (done)
            caller.account.give({{GoodsId_Gold, item->GainGold * count},
                                 {GoodsId_CardExp, item->GainCardExp * count},
                                 {GoodsId_ActorExp, item->GainActorExp * count},
                                 {GoodsId_Stamina, item->GainStamina * count}});
        reply.outputInt(id).outputInt(done ? count : 0);
    }
    caller.tell();
    caller.send(reply);
}

extern const ServerFeature Server_Items{.requests = {{MsgId_Item_UseItem, use}}};
