#include "client/Settings.h"
#include "core/Files.h"
#include "engine/JsonReader.h"

namespace {
// An object of the file, whose members are taken one by one; it may have no others.
class Reading {
  public:
    Reading(JsonReader& itsReader, const JsonAt& itsPlace) : reader(itsReader), at(itsPlace) {}
    ~Reading() { reader.members(at, known); }
    Reading(const Reading&) = delete;

    template <class T>
    Reading& take(const char* name, T& to) {
        known.emplace_back(name);
        if (at.has(name)) read(at.at(name), to);
        return *this;
    }

  private:
    void expect(bool right, const JsonAt& place, const char* what) const {
        if (!right) reader.problem(place, std::string("this should be ") + what);
    }
    void read(const JsonAt& place, std::string& to) const {
        expect(place.json.is_string(), place, "a text");
        if (place.json.is_string()) to = place.json.get<std::string>();
    }
    void read(const JsonAt& place, int& to) const {
        constexpr std::uint64_t most = 0x7FFF'FFFF;
        const bool right = place.json.is_number_unsigned() && place.json.get<std::uint64_t>() <= most;
        expect(right, place, "a whole number from 0 on");
        if (right) to = place.json.get<int>();
    }
    void read(const JsonAt& place, bool& to) const {
        expect(place.json.is_boolean(), place, "true or false");
        if (place.json.is_boolean()) to = place.json.get<bool>();
    }
    void read(const JsonAt& place, SettingsState::Address& to) const {
        Reading(reader, place).take("Ip", to.Ip).take("Port", to.Port);
        expectPort(place, to.Port);
    }
    void read(const JsonAt& place, ServerRow& to) const {
        Reading(reader, place)
            .take("Id", to.Id)
            .take("Ip", to.Ip)
            .take("Name", to.Name)
            .take("Port", to.Port)
            .take("ServerId", to.ServerId)
            .take("Status", to.Status)
            .take("WorldId", to.WorldId);
        expectPort(place, to.Port);
    }
    void read(const JsonAt& place, std::vector<ServerRow>& to) const {
        const bool right = place.json.is_array() && !place.json.empty();
        expect(right, place, "a list of one server or more");
        to.clear();
        for (std::size_t i = 0; right && i < place.json.size(); ++i) read(place.at(i), to.emplace_back());
    }
    void expectPort(const JsonAt& place, int port) const {
        if (place.has("Port") && (port < 1 || port > 0xFFFF))
            expect(false, place.at("Port"), "a port, 1 to 65535");
    }

    JsonReader& reader;
    const JsonAt& at;
    std::vector<std::string> known;
};
} // namespace

std::string Settings_Read(const std::string& path, bool patched) {
    const FileContent file = Files_ReadPath(path);
    if (file.result == ReadResult::NoFile) return "";
    JsonReader reader(path, file.bytes);
    SettingsState read = Settings, installed = Settings;
    if (reader.content()) {
        const JsonAt all{*reader.content()};
        SettingsState& its = patched ? installed : read; // what a patch says of these counts for nothing
        Reading(reader, all)
            .take("LogicServer", read.LogicServer)
            .take("UpdateServer", its.UpdateServer)
            .take("tokenUrl", its.tokenUrl)
            .take("platform", its.platform)
            .take("account", its.account)
            .take("leadsNewcomers", its.leadsNewcomers)
            .take("writablePath", its.writablePath)
            .take("loginKey", its.loginKey)
            .take("appKey", its.appKey)
            .take("appSecret", its.appSecret)
            .take("privateKey", its.privateKey)
            .take("oauthLoginServer", its.oauthLoginServer);
    }
    std::string mistakes;
    for (const LayoutProblem& it : reader.problems())
        mistakes +=
            path + ":" + std::to_string(it.line) + ":" + std::to_string(it.column) + ": " + it.text + "\n";
    if (mistakes.empty()) Settings = read;
    return mistakes;
}
