/*
 * Holds the table of fuzz targets and tests the readers for message fields, framing, text, JSON,
 * archives, layouts and figures. A target passes if the code returns and each require() holds;
 * that a reader rejects its input is no error. packet(), framing() and connection() share
 * readFields(), while layout() and figure() share brokenFile(), which turns the input into a
 * changed JSON file, and show(), which puts the result on the stage. fuzzTargets() joins these
 * targets with those of the other files.
 */
#include "core/Archive.h"
#include "core/Files.h"
#include "core/Json.h"
#include "core/MessageClient.h"
#include "core/MessageFraming.h"
#include "core/MessageServer.h"
#include "core/Text.h"
#include "engine/Figure.h"
#include "engine/Harness.h"
#include "engine/JsonReader.h"
#include "engine/LayoutPlan.h"
#include "engine/Painter.h"
#include "Formats.h"
#include "Fuzz.h"
#include "ServerTargets.h"
#include <archive.h>
#include <archive_entry.h>
#include <cstdlib>
#include <filesystem>
#include <unistd.h>

namespace fs = std::filesystem;

namespace {
// Reads a message as if it had fields of random types. Each byte of the payload selects the type of a field,
// and the same bytes are read as the values.
void readFields(CLgcIBuff& in) {
    const auto kinds = in.payload();
    for (std::size_t i = 0; i < kinds.size() && i < 1000; ++i) {
        const bool failed = in.failed();
        std::int64_t value = 0;
        switch (kinds[i] % 10) {
        case 0:
            value = in.inputByte();
            break;
        case 1:
            value = in.inputChar();
            break;
        case 2:
            value = in.inputShort();
            break;
        case 3:
            value = in.inputUShort();
            break;
        case 4:
            value = in.inputInt();
            break;
        case 5:
            value = in.inputUInt();
            break;
        case 6:
            value = in.inputInt64();
            break;
        case 7:
            value = static_cast<std::int64_t>(in.inputString().size());
            break;
        case 8:
            value = static_cast<std::int64_t>(in.inputLgcBitSet().touint());
            break;
        default: {
            // Byte 29 selects this case and an element size of 29 / 10 + 1 = 3. With 10 bytes left
            // after the count, the result may be at most 3.
            const std::size_t size = kinds[i] / 10 + 1;
            value = in.checkCount(in.inputInt(), size);
            require(value >= 0 && static_cast<std::size_t>(value) * size <= in.bytesLeft());
        }
        }
        // A failure is final: once a read has failed, each later one must return 0 or something
        // empty. `failed` is from before this read, so the value of the read that fails first
        // isn't checked.
        require(!failed || (in.failed() && value == 0));
        // Fails also if the number of bytes left wraps around below zero.
        require(in.bytesLeft() <= kinds.size());
    }
}

void packet(Input input) {
    CLgcIBuff in(input);
    readFields(in);
}

// Reads messages from the input, which arrives in pieces, as over a connection. The sizes of the pieces
// depend on the input, too.
void framing(Input input) {
    ByteQueue queue;
    bool broken = false;
    while (!input.empty() && !broken) {
        // A first byte of 2 gives a piece of up to 15 bytes. The + 1 turns a 0 into one byte, so
        // the loop always advances.
        const std::size_t size = std::min<std::size_t>(input.size(), input[0] * 7 + 1);
        queue.add(input.first(size));
        input = input.subspan(size);
        // A piece may complete several messages or none. An incomplete rest waits in the queue for
        // the next piece.
        while (auto message = takeMessage(queue, broken)) {
            CLgcIBuff in(message->payload);
            readFields(in);
        }
    }
}

// Sends the input unchanged to both ends of a real connection.
void connection(Input input) {
    // The server is opened once and serves later inputs too. But onConnect refers to `peer` of
    // this call, so it is set anew each time.
    static MessageServer server;
    static const int port = server.listen();
    int peer = 0, ends = 0;
    server.onConnect = [&](int id) { peer = id; };
    server.onMessage = [](int, int, CLgcIBuff& reader) { readFields(reader); };
    auto client = GameNetClient::create();
    client->setRecvDataFunc([](int, CLgcIBuff& reader, std::size_t) { readFields(reader); });
    client->setConnectCloseFunc([&] { ++ends; });
    client->connectServer("127.0.0.1", port);
    // Lets the connections finish their work before the events are reported, so the checks after a
    // frame see the effect of the step before it.
    auto frame = [] {
        MessageClients_WaitUntilIdle(1000);
        MessageClients_Report(1);
    };
    frame();
    require(client->didConnected());
    server.sendRaw(peer, input);
    client->sendData(CLgcOBuff().outputRaw(input));
    frame();
    server.close(peer);
    frame();
    // The client may have closed the connection on broken input already, before server.close().
    // Either way the end must be reported exactly once.
    require(ends == 1 && !client->didConnected());
}

void text(Input input) {
    const std::string_view all = textOf(input);
    const std::string valid = validText(all);
    // Valid text must pass unchanged, and the way over code points must repair broken text in the
    // same way.
    require(validText(valid) == valid && fromCodepoints(toCodepoints(all)) == valid);
    // Uses the input as the format, with arguments whose types needn't fit its placeholders.
    formatText(all, 7, -0.5, "a%sb", Value());
    require(textLength(cutText(valid, all.size() / 2)) <= textLength(valid));
    parseInt(all);
}

void json(Input input) {
    auto parsed = parseJson(textOf(input));
    if (parsed) require(parseJson(writeJson(*parsed)).has_value());
}

void unpack(Input input) {
    static const fs::path root = fs::temp_directory_path() / ("nimbus-fuzz." + std::to_string(getpid()));
    // `folder` gets its own parent `in`, so that an entry like "../b" would land there and be
    // counted below. The archive itself lies outside `in`.
    fs::create_directories(root / "in" / "folder");
    Files_Write((root / "archive").string(), textOf(input));
    unpackArchive((root / "archive").string(), (root / "in" / "folder").string());
    int beside = 0;
    for (const auto& entry : fs::directory_iterator(root / "in"))
        beside += entry.path().filename() != "folder";
    require(beside == 0 && fs::is_directory(root / "in" / "folder"));
    fs::remove_all(root);
}

// Random changes of bytes rarely give valid JSON. So the input describes changes to a valid file: three bytes select a
// value in it, how to change it, and the new value.
std::string brokenFile(const char* good, Input input) {
    // `good` must be valid JSON: the result is used without a check.
    Json file = *parseJson(good);
    for (; input.size() >= 3; input = input.subspan(3)) {
        // Collected anew for each change, because a change can move or destroy the values that the
        // pointers refer to.
        std::vector<Json*> values;
        const std::function<void(Json&)> collect = [&](Json& value) {
            values.push_back(&value);
            if (value.is_structured())
                for (Json& part : value) collect(part);
        };
        collect(file);
        static const Json others[] = {
            nullptr, true, 0, -1, 3, 1e300, ~0ull, "", "x", "a/b", "ink", Json::array(), Json::object()};
        // Below 13 * 8 = 104 it selects a fixed value: 17 gives others[17 / 8], which is 0. From
        // 104 on it selects a value of the file itself.
        const std::size_t what = input[2];
        // A copy, because the source may lie inside the value that gets replaced.
        const Json other = what < std::size(others) * 8 ? others[what / 8] : *values[what % values.size()];
        Json& place = *values[input[0] % values.size()];
        // A remainder of 0 appends to an array, and 1 sets a member of an object: byte 5 with
        // three members takes the one at index 5 % 3 = 2. An empty object gets a member "x". In
        // all other cases the value is replaced.
        if (input[1] % 4 == 0 && place.is_array())
            place.push_back(other);
        else if (input[1] % 4 == 1 && place.is_object())
            place[place.empty() ? "x"
                                : std::next(place.begin(), input[1] % static_cast<int>(place.size())).key()] =
                other;
        else
            place = other;
        // Copying the whole file into a part of itself can double it with each change, so the
        // growth is stopped here.
        if (values.size() > 2000) break;
    }
    return writeJson(file);
}

// Tests a node tree: shows it in the scene for three frames, draws it and makes a copy of it.
void show(const NodePtr& root, Harness& stage) {
    static const auto painter = makeCountingPainter();
    stage.scene().add(root);
    for (int frame = 0; frame < 3; ++frame) stage.step(0.25);
    beginFrame(*painter, {});
    Director::get().draw(*painter);
    endFrame(*painter);
    cloneTree(*root);
    root->remove();
    stage.step();
}

void layout(Input input) {
    Harness stage;
    Harness::findProjectFiles();
    JsonReader reader("fuzz", brokenFile(R"({"fps": 30, "size": [620, 380], "root": {
        "type": "list", "name": "a", "style": "window", "children": [
            {"type": "text", "name": "b", "text": "确定", "wrap": 50, "outline": {"width": 2}, "align": "center"},
            {"type": "button", "style": "primary", "pos": [310, 60], "scale": 0.5, "children": [{"type": "sprite", "picture": "x"}]},
            {"type": "include", "file": "Common/Sample"}, {"type": "scroll", "inner": [90, 900], "size": [90, 50]}]},
        "tracks": [{"node": "a/b", "key": "scale", "frames": [[0, 0.5], [6, [1, 2], "backOut"]]},
                   {"node": "a", "key": "color", "frames": [[0, "#ff0000"], [9, "ink", "hold"]]}],
        "events": [[6, "end"]], "sequences": [["open", 0, 6]]})",
                                         input));
    const LayoutDataPtr data = readLayout(reader);
    // A layout may be rejected, but not without naming a problem.
    require(data || !reader.problems().empty());
    if (!data) return;
    const NodePtr root = data->root.build();
    LayoutPlayer player(data->timeline, root);
    player.play(0, true);
    show(root, stage);
}

void figure(Input input) {
    Harness stage;
    static const std::string folder =
        fs::temp_directory_path() / ("nimbus-fuzz-figure." + std::to_string(getpid()));
    fs::create_directories(folder);
    Files.searchPaths = {folder};
    Files_Write(folder + "/figure.json", brokenFile(R"({"fps": 60, "root": {"name": "body", "children": [
        {"type": "sprite", "name": "head", "picture": "x", "anchor": [0.5, 0], "pos": [0, 30], "z": 1}]},
        "set": {"head": {"size": [9, 9]}}, "animations": {"idle": {"length": 9, "tracks": [
        {"node": "head", "key": "rotation", "frames": [[0, 0], [9, 90]]},
        {"node": "head", "key": "picture", "frames": [[0, "x"], [3, "y"]]}], "events": [[2, "hit"]]}}})",
                                                    input));
    if (const FigurePtr made = Figure::create("/figure")) {
        int track = 0;
        // Spreads the animations over the tracks 0 to 2; a fourth one goes to track 0 again.
        for (const std::string& name : made->animations()) made->setAnimation(track++ % 3, name, true);
        show(made, stage);
    }
    fs::remove_all(folder);
}

std::vector<Bytes> archives() {
    std::vector<Bytes> all;
    for (int kind = 0; kind < 3; ++kind) { // tar, tar with gzip, zip
        Bytes bytes(65536);
        std::size_t used = 0;
        archive* writer = archive_write_new();
        kind == 2 ? archive_write_set_format_zip(writer) : archive_write_set_format_pax_restricted(writer);
        if (kind == 1) archive_write_add_filter_gzip(writer);
        archive_write_set_bytes_in_last_block(writer, 1);
        archive_write_open_memory(writer, bytes.data(), bytes.size(), &used);
        // An ordinary path, one that leads out of the target folder, and one with a non-ASCII
        // name.
        for (const char* name : {"Ini/a.csv", "../b", "Image/体.png"}) {
            const std::string content(300, *name);
            archive_entry* entry = archive_entry_new();
            archive_entry_set_pathname(entry, name);
            archive_entry_set_filetype(entry, AE_IFREG);
            archive_entry_set_size(entry, static_cast<la_int64_t>(content.size()));
            archive_write_header(writer, entry);
            archive_write_data(writer, content.data(), content.size());
            archive_entry_free(entry);
        }
        archive_write_close(writer);
        archive_write_free(writer);
        // `used` is final only after the close, which writes the rest of the archive.
        bytes.resize(used);
        all.push_back(bytes);
    }
    return all;
}

Bytes messages() {
    CLgcOBuff first, second;
    first.outputMsgHead(81).outputString("体力").outputInt(3).outputInt64(5).outputBitSet(CLgcBitSet(7));
    second.outputMsgHead(7).outputUShort(2).outputInt(1).outputInt(2);
    // Two messages in a row, so that framing() has a border between them to find. packet() gets
    // the same bytes, heads included, as one payload.
    Bytes all = first.message();
    for (std::uint8_t byte : second.message()) all.push_back(byte);
    return all;
}
} // namespace

const std::vector<FuzzTarget>& fuzzTargets() {
    // Built at the first call and then kept, because making the seeds loads tables and asks the
    // local server.
    static const std::vector<FuzzTarget> targets = [] {
        std::vector<FuzzTarget> all = {
            {"packet", packet, {messages()}},
            {"framing", framing, {messages()}},
            {"connection", connection, {messages()}},
            {"text", text, {bytesOf("%s获得%02d体力, %.2f%%"), bytesOf("😀-12.5e3")}},
            {"json", json, {bytesOf(R"({"a": [1, -2.5e3, "\u4f53\n", null], "b": {"c": true}})")}},
            {"unpack", unpack, archives()},
            {"layout", layout, {{9, 9, 9}}},
            {"figure", figure, {{9, 9, 9}}},
            {"session", session, sessionSeeds(), 5},
            {"update", update, updateSeeds(), 5},
            {"network", network, networkSeeds(), 100},
        };
        for (const FuzzTarget& target : formatTargets()) all.push_back(target);
        return all;
    }();
    return targets;
}
