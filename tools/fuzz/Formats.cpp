/*
 * Feeds the input to one reader at a time, as a file on disk, as text or as a message, and checks
 * what must hold for anything the reader accepts. That a reader rejects its input is no error.
 * Several targets write what they have read and read it again, which must succeed. InputFile
 * redirects the file search for targets that load by name, and formatTargets() lists the functions
 * with valid seeds.
 */
#include "Formats.h"
#include "client/Session/NetReceive.h"
#include "client/Session/NetUpdate.h"
#include "client/Session/Settings.h"
#include "client/Session/UserInfo.h"
#include "ClientStand.h"
#include "core/Files.h"
#include "core/Json.h"
#include "engine/Texture.h"
#include "engine/VectorAnimation.h"
#include "game/Battle/BattleLineup.h"
#include "game/Battle/BattleVideo.h"
#include "game/Scp/CfgReader.h"
#include "ui/RichTTF.h"
#include "ui/StartScene.h"
#include <cstdlib>

namespace fs = std::filesystem;

namespace {
// While an object of this class exists, code that loads the file `name` gets the input of the fuzz test.
struct InputFile {
    const std::string folder = fs::temp_directory_path() / ("nimbus-fuzz-file." + std::to_string(getpid()));
    // Set before the constructor body runs, so it holds the paths from before the change.
    const std::vector<std::string> oldSearchPaths = Files.searchPaths;
    InputFile(const std::string& name, Input input) {
        fs::create_directories(folder);
        Files_Write(folder + "/" + name, textOf(input));
        Files.searchPaths = {folder};
        Files_Patched();
    }
    ~InputFile() {
        fs::remove_all(folder);
        Files.searchPaths = oldSearchPaths;
    }
};

void lastLogin(Input input) {
    if (const auto info = parseUserInfo(textOf(input)))
        require(parseUserInfo(userInfoText(*info)).has_value());
}

void settings(Input input) {
    const InputFile file("Settings.json", input);
    const SettingsState before = Settings;
    // The first byte is both the start of the file and the choice of the second argument: '{' is
    // 123, which is odd, so it passes true.
    Settings_Read(file.folder + "/Settings.json", !input.empty() && input[0] % 2);
    // ClientStand uses LogicServer[0], so even a broken file must leave an entry.
    require(!Settings.LogicServer.empty());
    Settings = before;
}

void table(Input input) {
    std::vector<CfgProblem> problems;
    const CfgTable read = CfgReader::read("cfg_price", textOf(input), problems);
    // Reads the same cell as a number, a text and a list. The results don't matter, only that each
    // getter copes with the content.
    for (const CfgRow& row : read.rows()) row.getInt("Id"), row.getText("Id"), row.getList("Id");
}

void longText(Input input) {
    Harness stage;
    // The cut may fall inside a UTF-8 character, which is one more kind of broken text.
    const std::string_view text = textOf(input.first(std::min<std::size_t>(input.size(), 2000)));
    std::string all;
    for (const RichSegment& segment : utf8clipwithType_Table(text)) all += segment.str;
    require(utf8RichLen(text) >= 0 && all.size() <= text.size() * 3);
    const auto like = Label::create("", {});
    const auto parent = std::make_shared<Node>();
    parent->add(like);
    require(BuildRichTTF(*like, text, *parent, {.width = 20}) >= 1);
}

void picture(Input input) {
    const InputFile file("picture.png", input);
    // Copying the pixels reads the whole buffer, so the sanitizer notices if it is smaller than
    // bytes() says.
    if (const auto pixels = readPixels("picture.png"))
        require(!Bytes(pixels->rgba.get(), pixels->rgba.get() + pixels->bytes()).empty());
    readPage("picture.png", 16, 16);
}

void effect(Input input) {
    Harness stage;
    const InputFile file("glow.json", input);
    const auto animation = VectorAnimation::create(loadVectorAsset("glow"));
    if (!animation) return;
    stage.scene().add(animation);
    animation->start(true);
    stage.step();
    animation->remove();
}

// Sends the local server a request. The first two bytes select the account and the request, the rest are its fields.
void askServer(Input input) {
    // The server and the list of requests are kept between inputs. The account is created anew
    // below, so that one input doesn't inherit the changes of another.
    static LogicServer server;
    static std::vector<ServerFeature::Request> all;
    if (all.empty())
        for (const ServerFeature* feature : serverFeatures())
            for (const auto* entries : {&feature->requests, &feature->outer})
                for (const auto& entry : *entries) all.push_back(entry.request);
    if (input.size() < 2) return;
    const std::string user = input[0] % 2 ? "full" : "1001";
    server.deliver = [](int, const CLgcOBuff&) {};
    server.account(user) = createAccount(user);
    server.enter(1, user);
    Caller caller = server.online().front();
    CLgcIBuff reader(input.subspan(2));
    all[input[1] % all.size()](caller, reader);
    caller.sendChanges();
    require(caller.account.count(GoodsId_Gold) >= 0);
}

BattleVideo sampleVideo() {
    Harness::findProjectFiles();
    initcfg();
    BattleVideo video;
    video.Init(0, BATTLE_TYPE::Area, BattleVideo_Mode::RandomSeed, 0, 0, BattleLineup_Dummy(1, 1),
               BattleLineup_Dummy(2, 10), {2901, 2902, 0}, {2903, 2904, 0});
    // A fixed seed, so that both replay seeds describe the same battle.
    video.SetRandomSeed(1);
    return video;
}

void replay(Input input) {
    CLgcIBuff reader(input);
    BattleVideo video;
    if (!video.InitWithIBuff(reader)) return;
    // The results are dropped: the calls only have to work with whatever InitWithIBuff() accepted.
    video.GetAttackCard(), video.GetDefenseCard();
    CLgcOBuff again;
    video.ToOBuff(again);
    CLgcIBuff second(again.payload());
    // Reads into the same object again, so InitWithIBuff() must also cope with one that is already
    // filled.
    require(video.InitWithIBuff(second));
}

void replayFile(Input input) {
    const auto json = parseJson(textOf(input));
    BattleVideo video;
    if (json && video.FromJson(*json)) require(video.FromJson(video.ToJson()));
}

// Uses the input as the HTTP reply to the login check, which comes after the platform's login and before the client
// connects to the game server.
void loginReply(Input input) {
    ClientStand stand;
    Net_MsgFunctionInit();
    StartScene_End();
    // Hands the reply straight to the handler, without an HTTP request.
    NetUpdate_OnHttpRequestCompleted(true, "LOGINCHECK", std::string(textOf(input)), input.size());
    stand.run(1);
}
} // namespace

std::vector<FuzzTarget> formatTargets() {
    CLgcOBuff record;
    sampleVideo().ToOBuff(record);
    // Account "full", request 1, then the fields 1, 2, 1 and 1 as little-endian 32-bit numbers.
    const Bytes request = {1, 1, 1, 0, 0, 0, 2, 0, 0, 0, 1, 0, 0, 0, 1, 0, 0, 0};
    // Reads from the source folder, so the seeds don't depend on the working directory.
    const auto project = [](const char* file) {
        return bytesOf(Files_ReadPath(std::string(NIMBUS_SOURCE_DIR "/") + file).bytes);
    };
    Pixels pixels(16, 16);
    std::fill_n(pixels.rgba.get(), pixels.bytes(), std::uint8_t{128});
    const std::string drawn =
        fs::temp_directory_path() / ("nimbus-fuzz." + std::to_string(getpid()) + ".png");
    savePixels(pixels, drawn);
    const Bytes png = bytesOf(Files_ReadPath(drawn).bytes);
    fs::remove(drawn);
    // The number at the end of an entry is its cost: loginreply starts a client and a server for
    // each input, and so gets a fifth of the inputs that table gets.
    return {
        {"lastlogin", lastLogin, {bytesOf(userInfoText({"阿禾", "1", 1, 10, "127.0.0.1"}))}},
        {"loginreply",
         loginReply,
         {bytesOf(R"(ok|{"ret": 1, "userid": 12345678901234567890, "pid": 1, "t": "x", "non_kid": 1})")},
         5},
        {"settings", settings, {project("Settings.json")}},
        {"table", table, {project("Resources/Script/Scp/cfg_price.csv")}},
        {"longtext", longText, {bytesOf("灯油不多了，#TC(255/178/0)]省着用#T]！##S(1/2/3)B(Y)")}, 2},
        {"picture", picture, {png}},
        {"effect", effect, {project("Resources/VectorAnimation/lampglow/lampglow.json")}},
        {"request", askServer, {request}, 5},
        {"replay", replay, {Bytes(record.payload().begin(), record.payload().end())}, 2},
        {"replayfile", replayFile, {bytesOf(writeJson(sampleVideo().ToJson()))}, 2},
    };
}
