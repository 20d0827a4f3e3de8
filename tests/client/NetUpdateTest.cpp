// Tests the start of the game until the login screen opens: checking the version, and downloading and
// installing patches.
#include "client/Session/NetUpdate.h"
#include "client/Session/Update.h"
#include "core/Digest.h"
#include "game/MsgId.h"
#include "LocalGame.h"
#include "Packed.h"
#include "ScreenStand.h"
#include <gtest/gtest.h>

struct NetUpdateTest : testing::Test {
    ScreenStand stand;
    LocalGame server;
    NetUpdateTest() { Nimbus_Start(); }

    // Runs the update, and accepts each download, for which the real game asks the player. Returns which
    // functions of the screens were called, such as "+Login Login" (see ScreenStand::calls).
    std::string start() {
        stand.takeCalls();
        Update_SetShowStatus(Update_checkMD5);
        for (int frame = 0; frame < 20; ++frame) {
            stand.game.step();
            if (Update->curpatchfilept && !NetUpdate->expectedMessage)
                NetUpdate_RequestUpdatePatchFile(Update->version, Update->curpatchfilepos);
        }
        return stand.takeCalls();
    }
    static Patch patch(int version, std::vector<PackedFile> files) {
        files.push_back({"ResourcesEncode/Script/VersionConfig.txt", std::to_string(version + 1)});
        return {version, version + 1, "patch" + std::to_string(version), packed(files)};
    }
    static std::string patched(const std::string& file) {
        return Files_ReadPath(tempPath() + "/Nimbus/" + file).bytes;
    }
};

TEST_F(NetUpdateTest, AfterARestartAnArchiveStaysInstalledAndAPlainFileIsOfferedAgain) {
    const std::string large(100'000, 'x');
    server.update.patches = {
        patch(1, {{"ResourcesEncode/Script/a", large}}),
        patch(2, {{"ResourcesEncode/Script/b", "without the first one's file"}}),
        {.version = 3, .nextversion = 4, .name = "plain", .content = large, .packed = false}};
    EXPECT_EQ(start(), "+Login Login");
    EXPECT_EQ(Nimbus.gameVersion, 4);
    EXPECT_EQ(patched("ResourcesEncode/Script/a"), large);
    EXPECT_EQ(patched("plain"), large);
    EXPECT_EQ(Files_Read("Script/a").bytes, large);
    EXPECT_TRUE(std::filesystem::exists(tempPath() + "/SaveData/UserInfo"));
    Nimbus_Start();
    EXPECT_EQ(Nimbus.gameVersion, 3);
}

TEST_F(NetUpdateTest, ThePatchingStatusIsDrawnBeforeThePatchIsApplied) {
    server.update.patches = {patch(1, {{"a", "x"}})};
    bool seen = false;
    Director::get().frameCallback = [&] {
        seen |= Update->currState == Update_patch && patched("a").empty();
    };
    EXPECT_EQ(start(), "+Login Login");
    EXPECT_TRUE(seen);
    EXPECT_EQ(patched("a"), "x");
}

TEST_F(NetUpdateTest, InvalidPatchesEndInTheExitBoxAndChangeNothing) {
    const std::vector<PackedFile> files = {{"a", "x"}};
    const std::string good = packed(files);
    const struct {
        const char* what;
        Patch patch;
    } cases[] = {
        {"a name that leaves the folder", {1, 2, "../SaveData/x", good}},
        {"a name with a folder", {1, 2, "a/b", good}},
        {"the folder's own name", {1, 2, "..", good}},
        {"no name", {1, 2, "", good}},
        {"a wrong digest", {1, 2, "p", good, true, std::string(32, '0')}},
        {"half an archive", {1, 2, "p", good.substr(0, good.size() / 2)}},
        {"a file outside", {1, 2, "p", packed({{"../outside", "x"}})}},
        {"a name that a folder has", {1, 2, "taken", good}},
    };
    std::filesystem::create_directories(tempPath() + "/Nimbus/taken");
    for (const auto& [what, patch] : cases) {
        SCOPED_TRACE(what);
        Nimbus_Start();
        server.update.patches = {patch};
        EXPECT_EQ(start(), "+ExitBox ExitBox");
        EXPECT_EQ(Nimbus.gameVersion, 1);
        EXPECT_FALSE(NetUpdate->gameNetClient->didConnected());
        EXPECT_FALSE(std::filesystem::exists(tempPath() + "/outside"));
        EXPECT_TRUE(std::filesystem::is_empty(tempPath() + "/SaveData"));
    }
}

TEST_F(NetUpdateTest, DataThatContradictsTheOfferIsRejected) {
    const auto offer = [](int version, int size) {
        CLgcOBuff message;
        message.outputMsgHead(MsgId_Update_CheckVersion).outputInt(UpdateResult_Patch).outputInt(1);
        message.outputInt(version).outputInt(2).outputInt(1).outputInt(size);
        return message.outputString(md5Text("12345")).outputString("").outputString("p");
    };
    const auto head = [](int id) { return CLgcOBuff().outputMsgHead(id); };
    const auto data =
        head(MsgId_Update_UpdatePatchFileIng).outputRaw(std::vector<std::uint8_t>{'1', '2', '3', '4', '5'});
    const auto end = head(MsgId_Update_UpdatePatchFileEnd);
    const struct {
        const char* what;
        // The server's replies to the version check, and to the client's request for the patch.
        std::vector<CLgcOBuff> toCheck, toRequest;
        std::string seen;
    } cases[] = {
        {"data before the player agreed counts for nothing",
         {data, end, offer(1, 5), data},
         {data, end},
         "+Login Login"},
        {"more bytes than it offered", {offer(1, 4)}, {data}, "+ExitBox ExitBox"},
        {"more bytes than it offered, in two messages", {offer(1, 9)}, {data, data}, "+ExitBox ExitBox"},
        {"a version of 0", {offer(0, 5)}, {}, "+ExitBox ExitBox"},
        {"an offer cut short",
         {head(MsgId_Update_CheckVersion).outputInt(3).outputInt(1)},
         {},
         "+ExitBox ExitBox"},
        {"an unknown answer is none",
         {head(MsgId_Update_CheckVersion).outputInt(9), head(MsgId_Update_CheckVersion).outputInt(1)},
         {},
         "+Login Login"},
        {"refused",
         {head(MsgId_Update_CheckVersion).outputInt(2), head(MsgId_Update_CheckVersion).outputInt(1)},
         {},
         "+ExitBox ExitBox"},
    };
    const auto friendly = server.update.net.onMessage;
    for (const auto& it : cases) {
        SCOPED_TRACE(it.what);
        Nimbus_Start();
        server.update.net.onMessage = [&](int client, int id, CLgcIBuff& reader) {
            if (Nimbus.gameVersion > 1) return friendly(client, id, reader);
            for (const CLgcOBuff& answer : id == MsgId_Update_CheckVersion ? it.toCheck : it.toRequest)
                server.update.net.send(client, answer);
        };
        EXPECT_EQ(start(), it.seen);
    }
}

TEST_F(NetUpdateTest, AServerThatIsGoneEndsInTheExitBox) {
    const auto greet = server.update.net.onConnect;
    server.update.net.onMessage = [&](int client, int, CLgcIBuff&) { server.update.net.close(client); };
    EXPECT_EQ(start(), "+ExitBox ExitBox") << "the server closes the connection after the first request";
    Nimbus_Start();
    server.update.net.onConnect = [&](int client) { server.update.net.close(client); };
    EXPECT_EQ(start(), "+ExitBox ExitBox") << "the server closes the connection at once";
    Nimbus_Start();
    server.update.net.onConnect = greet;
    server.update.net.onMessage = nullptr;
    EXPECT_EQ(start(), "") << "the server still has time to reply";
    stand.game.step(600);
    EXPECT_EQ(stand.takeCalls(), "") << "the time for which the device sleeps doesn't count";
    stand.game.run(31);
    EXPECT_EQ(stand.takeCalls(), "+ExitBox ExitBox") << "the server hasn't replied for too long";
    Nimbus_Start();
    server.update.net.stop();
    EXPECT_EQ(start(), "+ExitBox ExitBox") << "no server is running";
}
