#include "client/Session/Settings.h"
#include "core/Files.h"
#include "engine/JsonReader.h"

namespace {
// Reads a JSON object member by member. The destructor reports members that were not read, such as misspelled
// names.
class ObjectReader {
  public:
    ObjectReader(JsonReader& jsonReader, const JsonAt& objectPlace) : reader(jsonReader), at(objectPlace) {}
    ~ObjectReader() { reader.checkMembers(at, readNames); }
    ObjectReader(const ObjectReader&) = delete;

    template <class T>
    ObjectReader& take(const char* name, T& to) {
        readNames.emplace_back(name);
        if (at.has(name)) read(at.at(name), to);
        return *this;
    }

  private:
    void expect(bool isValid, const JsonAt& place, const char* what) const {
        if (!isValid) reader.addProblem(place, std::string("this should be ") + what);
    }
    void read(const JsonAt& place, std::string& to) const {
        expect(place.json.is_string(), place, "a text");
        if (place.json.is_string()) to = place.json.get<std::string>();
    }
    void read(const JsonAt& place, int& to) const {
        constexpr std::uint64_t maxInt = 0x7FFF'FFFF;
        const bool isValid = place.json.is_number_unsigned() && place.json.get<std::uint64_t>() <= maxInt;
        expect(isValid, place, "a whole number from 0 on");
        if (isValid) to = place.json.get<int>();
    }
    void read(const JsonAt& place, bool& to) const {
        expect(place.json.is_boolean(), place, "true or false");
        if (place.json.is_boolean()) to = place.json.get<bool>();
    }
    void read(const JsonAt& place, SettingsState::Address& to) const {
        ObjectReader(reader, place).take("Ip", to.Ip).take("Port", to.Port);
        expectPort(place, to.Port);
    }
    void read(const JsonAt& place, ServerRow& to) const {
        ObjectReader(reader, place)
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
        const bool isValid = place.json.is_array() && !place.json.empty();
        expect(isValid, place, "a list of one server or more");
        to.clear();
        for (std::size_t i = 0; isValid && i < place.json.size(); ++i) read(place.at(i), to.emplace_back());
    }
    void expectPort(const JsonAt& place, int port) const {
        if (place.has("Port") && (port < 1 || port > 0xFFFF))
            expect(false, place.at("Port"), "a port, 1 to 65535");
    }

    JsonReader& reader;
    const JsonAt& at;
    std::vector<std::string> readNames;
};
} // namespace

std::string Settings_Read(const std::string& path, bool patched) {
    const FileContent file = Files_ReadPath(path);
    if (file.result == ReadResult::NoFile) return "";
    JsonReader reader(path, file.bytes);
    SettingsState read = Settings, installed = Settings;
    if (reader.content()) {
        const JsonAt root{*reader.content()};
        // A patch can only change LogicServer. Its other values are read into `installed`, which is dropped.
        SettingsState& target = patched ? installed : read;
        ObjectReader(reader, root)
            .take("LogicServer", read.LogicServer)
            .take("UpdateServer", target.UpdateServer)
            .take("tokenUrl", target.tokenUrl)
            .take("platform", target.platform)
            .take("account", target.account)
            .take("leadsNewcomers", target.leadsNewcomers)
            .take("writablePath", target.writablePath)
            .take("loginKey", target.loginKey)
            .take("appKey", target.appKey)
            .take("appSecret", target.appSecret)
            .take("privateKey", target.privateKey)
            .take("oauthLoginServer", target.oauthLoginServer);
    }
    std::string mistakes;
    for (const LayoutProblem& problem : reader.problems())
        mistakes += path + ":" + std::to_string(problem.line) + ":" + std::to_string(problem.column) + ": " +
                    problem.text + "\n";
    if (mistakes.empty()) Settings = read;
    return mistakes;
}
