#include "client/Session/NetUpdate.h"
#include "client/Session/NetReceive.h"
#include "client/Session/NimbusInit.h"
#include "client/Session/Patches.h"
#include "client/Session/ThirdPartSDK.h"
#include "client/Session/Update.h"
#include "client/Session/UserInfo.h"
#include "core/Digest.h"
#include "core/Json.h"
#include "core/Log.h"
#include "core/Scheduler.h"
#include "core/Text.h"
#include "engine/Http.h"
#include "player/Net.h"
#include "ui/ExitBox.h"
#include "ui/StartScene.h"
#include "ui/StringEffect.h"
#include "ui/UIManager.h"
#include <cstdio>

RunState<NetUpdateState> NetUpdate;

namespace {
constexpr const char* LoginFailedText = "登录失败，请稍后再试";

void fail(const std::string& reason, int box = ExitBox_connectErr);

// Sets the message that the update server must send next, and restarts the timeout. 0: no message is
// expected.
void expectMessage(int msgId) {
    constexpr double timeoutMs = 30'000;
    NetUpdate->expectedMessage = msgId;
    KillTimer(NetUpdate->timeoutTimer);
    if (msgId == 0) return;
    // The timeout counts scheduler time, which leaves out the time that the device sleeps.
    NetUpdate->timeoutTimer = SetTimerNormal(
        {}, [](const Value&) { fail("The update server has fallen silent."); }, timeoutMs);
}

// Ends the update after an error. The game can't start without the update server, so this opens a message box
// that can only quit the game. `box` chooses its text (ExitBox_...).
void fail(const std::string& reason, int box) {
    Log_PrintError(reason);
    NetUpdate->gameNetClient->closesocket();
    expectMessage(0);
    Update->curpatchfilept = nullptr;
    ExitBox_SetData(box);
    StartScene_ShowLayer("ExitBox");
}

void NetUpdate_NetConnectOK() {
    Log_PrintEmphasis("连接更新服务器成功NetUpdate_NetConnectOK");
    expectMessage(MsgId_Update_Handshake);
}

void NetUpdate_NetConnectError(int /*code*/) { fail("连接更新服务器失败，应该要直接退出游戏!"); }

void connectionEnded() {
    if (NetUpdate->expectedMessage) fail("The update server closed the connection before it answered.");
}

void send(const CLgcOBuff& message, int msgId) {
    NetUpdate->gameNetClient->sendData(message);
    expectMessage(msgId);
}

void NetUpdate_RequestCheckVersion() {
    CLgcOBuff message;
    message.outputMsgHead(MsgId_Update_CheckVersion).outputInt(Nimbus.pid).outputInt(Nimbus.gameVersion);
    send(message, MsgId_Update_CheckVersion);
}

void onAccepted() {
    NetUpdate->gameNetClient->closesocket();
    NetUpdate->gameNetClient->setFlag(1);
    NimbusInit();
    Update_SetShowStatus(Update_loadDate);
    StartScene_End();
    OutputFile::open(Nimbus.writablePath + "SaveData/UserInfo", "ab+"); // creates the file at the first start
    Log_PrintEmphasis("Last login:", g_saveUserInfo.UserName, g_saveUserInfo.LastLoginIndex,
                      g_saveUserInfo.Ip);
    UIManager_Show("Login");
    Patches_Unlock();
}

// --- patches

std::string patchPath() { return Patches_Folder() + Update->patchfilename; }

bool isPlainFileName(const std::string& name) {
    return !name.empty() && name != "." && name != ".." &&
           name.find_first_of(std::string_view("/\\:\0", 4)) == name.npos;
}

// Opens the local file for the patch, and asks the player whether to download it. If another running game
// is patching the same folder, first waits until it has finished, then checks the version again, because that
// game may have installed the same patch.
void offerPatch() {
    constexpr double retryInterval = 0.5;
    if (Update->currState != Update_download) return;
    if (!Patches_Locked()) {
        if (!Patches_Lock())
            return static_cast<void>(TimerHandler.scheduler->scheduleOnce(retryInterval, offerPatch));
        if (const int version = Patches_Version(); version != Nimbus.gameVersion) {
            Nimbus.gameVersion = version;
            return NetUpdate_RequestCheckVersion();
        }
    }
    Update->curpatchfilept = OutputFile::open(patchPath(), Update->curpatchfilepos == 0 ? "wb+" : "ab+");
    if (!Update->curpatchfilept)
        return fail("The patch file can't be written: " + patchPath(), ExitBox_diskErr);
    Update_SetCovered(true);
    StartScene_ShowLayer("UpdateBox");
}

void readOffer(CLgcIBuff& reader) {
    Update_SetShowStatus(Update_download);
    Update->pid = reader.inputInt();
    Update->version = reader.inputInt();
    Update->nextversion = reader.inputInt();
    Update->compresstype = reader.inputInt();
    Update->patchfilesize = reader.inputInt();
    Update->md5 = reader.inputString();
    Update->path = reader.inputString();
    Update->patchfilename = reader.inputString();
    if (reader.failed() || Update->version <= 0 || Update->patchfilesize < 0 ||
        !isPlainFileName(Update->patchfilename))
        return fail("The update server offered a patch that can't be one.");
    offerPatch();
}

void onCheckVersion(CLgcIBuff& reader) {
    const int result = reader.inputInt();
    const bool isKnownResult = result >= UpdateResult_Accepted && result <= UpdateResult_Patch;
    if (NetUpdate->expectedMessage != MsgId_Update_CheckVersion || !isKnownResult) return;
    expectMessage(0);
    if (result == UpdateResult_Accepted) return onAccepted();
    if (result == UpdateResult_Patch) return readOffer(reader);
    fail("The update server refused the version.");
}

void onPatchData(CLgcIBuff& reader) {
    const auto bytes = reader.payload();
    if (NetUpdate->expectedMessage != MsgId_Update_RequestUpdatePatchFile || !Update->curpatchfilept) return;
    const int count = static_cast<int>(bytes.size());
    if (count > Update->patchfilesize - Update->curpatchfilepos)
        return fail("The patch is larger than it was said to be.");
    expectMessage(NetUpdate->expectedMessage);
    Update_UpdateProgress(count);
    if (!Update->curpatchfilept->write(bytes))
        return fail("The patch can't be written: " + patchPath(), ExitBox_diskErr);
    Update->curpatchfilepos += count;
}

void applyPatch(bool written);

void onPatchEnd(CLgcIBuff&) {
    if (NetUpdate->expectedMessage != MsgId_Update_RequestUpdatePatchFile || !Update->curpatchfilept) return;
    expectMessage(0);
    Update_SetShowStatus(Update_patch);
    const bool written = std::exchange(Update->curpatchfilept, nullptr)->close();
    Update->curpatchfilepos = 0;
    // applyPatch() blocks the game for a while, so the new status must be drawn first. A frame handles
    // messages, then timers, then draws: a single scheduleOnce() would still fire before the drawing.
    Scheduler& scheduler = *TimerHandler.scheduler;
    scheduler.scheduleOnce(
        0, [&scheduler, written] { scheduler.scheduleOnce(0, [written] { applyPatch(written); }); });
}

void applyPatch(bool written) {
    if (Update->currState != Update_patch) return;
    if (!written) return fail("The patch can't be written: " + patchPath(), ExitBox_diskErr);
    const auto digest = md5File(patchPath());
    if (!digest || !sameDigest(*digest, Update->md5)) return fail("The patch is damaged.");
    if (Update->compresstype == 2) {
        const UnpackResult unpacked = Patches_Apply(patchPath());
        std::remove(patchPath().c_str());
        if (!unpacked.ok)
            return fail("The patch can't be unpacked: " + unpacked.error,
                        unpacked.notWritten ? ExitBox_diskErr : ExitBox_connectErr);
        Files_Patched();
    }
    Nimbus.gameVersion = Update->nextversion;
    NetUpdate_RequestCheckVersion();
}

void NetUpdate_OnReceivedEx(int msgId, CLgcIBuff& reader, std::size_t) {
    switch (msgId) {
    case MsgId_Update_Handshake:
        return NetUpdate_RequestCheckVersion();
    case MsgId_Update_CheckVersion:
        return onCheckVersion(reader);
    case MsgId_Update_UpdatePatchFileIng:
        return onPatchData(reader);
    case MsgId_Update_UpdatePatchFileEnd:
        return onPatchEnd(reader);
    default:
        return;
    }
}

// --- login check

std::string textOf(const Json& reply, const char* key) {
    const auto value = reply.find(key);
    return value == reply.end() ? "" : jsonNumberText(*value).value_or("");
}

std::optional<Json> loginReply(const std::string& text) {
    const std::size_t bar = text.find('|');
    auto reply = bar == text.npos ? std::nullopt : parseJson(std::string_view(text).substr(bar + 1));
    return reply && reply->is_object() ? reply : std::nullopt;
}

void onLoginCheck(const std::string& text) {
    const auto reply = loginReply(text);
    if (reply && textOf(*reply, "ret") == "0") {
        NetUpdate->identity.userid.clear();
        return ThirdPartSDK_Logout();
    }
    if (!reply || textOf(*reply, "userid").empty()) {
        Log_PrintError("The reply to LOGINCHECK can't be read.");
        return StringEffecf_FloatWord4String(LoginFailedText);
    }
    NetUpdate->identity = {textOf(*reply, "userid"), textOf(*reply, "pid"), textOf(*reply, "t"),
                           textOf(*reply, "hash")};
    if (const auto nonKid = parseInt(textOf(*reply, "non_kid")))
        NetUpdate->identity.non_kid = static_cast<int>(*nonKid);
    Log_PrintEmphasis("userid = ", NetUpdate->identity.userid);
    Net_Connect();
}
} // namespace

void NetUpdate_MsgFunctionInit() {
    const auto client = NetUpdate->gameNetClient = GameNetClient::create();
    // The server sends nothing while the player decides whether to download a patch, so the connection must
    // not fail when it is silent. If an expected message is late, the timeout in expectMessage() notices it.
    client->setMayBeSilent(true);
    client->setRecvDataFunc(NetUpdate_OnReceivedEx);
    client->setConnectOKFunc(NetUpdate_NetConnectOK);
    client->setConnectErrorFunc(NetUpdate_NetConnectError);
    client->setSendDataFailureFunc(connectionEnded);
    client->setConnectCloseFunc(connectionEnded);
    Http_SetCompletion(NetUpdate_OnHttpRequestCompleted);
}

void NetUpdate_RequestUpdatePatchFile(int version, int offset) {
    CLgcOBuff message;
    message.outputMsgHead(MsgId_Update_RequestUpdatePatchFile).outputInt(Nimbus.pid);
    send(message.outputInt(version).outputInt(offset), MsgId_Update_RequestUpdatePatchFile);
}

void NetUpdate_ForgetLogin() {
    NetUpdate->identity = {};
    Http_Forget("LOGINCHECK");
}

void NetUpdate_OnHttpRequestCompleted(bool ok, const std::string& tag, const std::string& text, std::size_t) {
    if (!ok) Log_PrintError("The request failed:", tag);
    if (tag == "LOGINCHECK") {
        if (ok) return onLoginCheck(text);
        StringEffecf_FloatWord4String(LoginFailedText);
    }
    if (tag == "PAYCHECK" && ok) Log_PrintEmphasis("支付信息提交PHP成功");
}
