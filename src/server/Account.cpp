#include "server/Account.h"

void Account::writePlayer(CLgcOBuff& message) const {
    std::map<int, int> all = attrs;
    all[Player_God_UserID] = all[Player_God_ActorID] = actorId;
    CLgcBitSet present;
    CLgcOBuff values;
    present.set(0, 1);
    values.outputInt64(actorId);
    for (int bit = 1; bit < Player_AttrCount; ++bit) {
        const int attr = Player_God_UserID + bit - 1;
        const auto value = all.find(attr);
        if (attr != Player_God_Name && value == all.end()) continue;
        present.set(bit, 1);
        if (attr == Player_God_Name)
            values.outputString(name);
        else
            values.outputInt(value->second);
    }
    message.outputBitSet(present).outputInt(Player_AttrCount).outputRaw(values.payload());
}

Account friendlyAccount() {
    Account account{.actorId = 1, .name = "提灯的阿禾"};
    account.attrs = {{Player_God_Level, 30},       {Player_God_Exp, 1200},     {Player_God_Money, 2000},
                     {Player_God_BindMoney, 500},  {Player_God_Gold, 350'000}, {Player_God_Stamina, 90},
                     {Player_God_ExpPool, 80'000}, {Player_God_PortraitId, 1}, {Player_God_VipLevel, 3}};
    return account;
}
