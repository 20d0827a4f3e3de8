#include "server/UpdateServer.h"
#include "core/Digest.h"
#include "game/MsgId.h"
#include <algorithm>

static CLgcOBuff message(int id) { return CLgcOBuff().outputMsgHead(id); }

UpdateServer::UpdateServer() {
    net.onConnect = [this](int client) { net.send(client, message(MsgId_Update_Handshake)); };
    net.onMessage = [this](int client, int id, CLgcIBuff& reader) {
        reader.inputInt(); // the product id
        const int version = reader.inputInt();
        if (id == MsgId_Update_CheckVersion) checkVersion(client, version);
        if (id == MsgId_Update_RequestUpdatePatchFile) sendPatch(client, version, reader.inputInt());
    };
}

const Patch* UpdateServer::patchFor(int version) const {
    const auto patch = std::find_if(patches.begin(), patches.end(),
                                    [=](const Patch& candidate) { return candidate.version == version; });
    return patch == patches.end() ? nullptr : &*patch;
}

void UpdateServer::checkVersion(int client, int version) {
    CLgcOBuff answer = message(MsgId_Update_CheckVersion);
    const Patch* patch = patchFor(version);
    if (refuses) {
        answer.outputInt(UpdateResult_Refused);
    } else if (!patch) {
        answer.outputInt(UpdateResult_Accepted);
    } else {
        answer.outputInt(UpdateResult_Patch).outputInt(1).outputInt(version).outputInt(patch->nextversion);
        answer.outputInt(patch->packed ? 2 : 1).outputInt(static_cast<int>(patch->content.size()));
        answer.outputString(patch->md5.empty() ? md5Text(patch->content) : patch->md5);
        answer.outputString("").outputString(patch->name);
    }
    net.send(client, answer);
}

void UpdateServer::sendPatch(int client, int version, int offset) {
    constexpr std::size_t pieceSize = 16 * 1024;
    const Patch* patch = patchFor(version);
    if (!patch || offset < 0) return;
    const std::span content(reinterpret_cast<const std::uint8_t*>(patch->content.data()),
                            patch->content.size());
    for (auto at = static_cast<std::size_t>(offset); at < content.size(); at += pieceSize) {
        const auto piece = content.subspan(at, std::min(pieceSize, content.size() - at));
        net.send(client, message(MsgId_Update_UpdatePatchFileIng).outputRaw(piece));
    }
    net.send(client, message(MsgId_Update_UpdatePatchFileEnd));
}
