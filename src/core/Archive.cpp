#include "core/Archive.h"
#include "core/Files.h"
#include <algorithm>
#include <archive.h>
#include <archive_entry.h>
#include <filesystem>
#include <stdexcept>

namespace fs = std::filesystem;

namespace {
// Bytes that all unpacked files may have together: without a limit, even a small archive could fill the disk.
constexpr std::int64_t SizeLimit = std::int64_t{1} << 30;
constexpr int EntryLimit = 100'000;

// Stops the unpacking: unpackArchive() catches the exception and returns `why` in UnpackResult::error. `why`
// is a single line.
[[noreturn]] void fail(const std::string& why) { throw std::runtime_error(why); }

[[noreturn]] void throwWriteError(const fs::path& place) {
    throw fs::filesystem_error("can't write", place, std::make_error_code(std::errc::io_error));
}

class Unpacker {
  public:
    explicit Unpacker(const std::string& file) {
        // Accepts only the formats that patches use: for some others the library would start external
        // programs.
        archive_read_support_format_zip(reader.get());
        archive_read_support_format_tar(reader.get());
        archive_read_support_filter_gzip(reader.get());
        archive_read_support_filter_xz(reader.get());
        check(archive_read_open_filename(reader.get(), file.c_str(), 65536));
    }

    void unpackTo(const fs::path& folder) {
        archive_entry* entry = nullptr;
        for (int count = 0; check(archive_read_next_header(reader.get(), &entry)) != ARCHIVE_EOF; ++count) {
            if (count == EntryLimit) fail("too many entries");
            const fs::path place = folder / safeName(entry);
            if (archive_entry_filetype(entry) == AE_IFDIR) {
                fs::create_directories(place);
            } else {
                fs::create_directories(place.parent_path());
                unpackFile(place);
            }
        }
    }

  private:
    int check(int result) {
        if (result >= ARCHIVE_WARN) return result;
        const char* why = archive_error_string(reader.get());
        fail(why ? why : "unreadable");
    }

    static fs::path safeName(archive_entry* entry) {
        const char* text = archive_entry_pathname_utf8(entry);
        if (!text) text = archive_entry_pathname(entry);
        fs::path name = text ? text : "";
        const auto kind = archive_entry_filetype(entry);
        bool safe = !name.empty() && name.is_relative() && !archive_entry_hardlink(entry) &&
                    (kind == AE_IFREG || kind == AE_IFDIR);
        for (const fs::path& part : name) safe = safe && part != "..";
        if (!safe) fail("entry \"" + name.string() + "\" is a link, no file, or leads out of the folder");
        return name;
    }

    void unpackFile(const fs::path& place) {
        auto file = OutputFile::open(place.string(), "wb+");
        if (!file) throwWriteError(place);
        char block[65536];
        for (la_ssize_t size; (size = archive_read_data(reader.get(), block, sizeof block)) != 0;) {
            if (size < 0) check(ARCHIVE_FATAL);
            if ((total += size) > SizeLimit) fail("too large");
            file->write(std::string_view(block, static_cast<std::size_t>(size)));
        }
        if (!file->close()) throwWriteError(place);
    }

    std::unique_ptr<archive, decltype(&archive_read_free)> reader{archive_read_new(), archive_read_free};
    std::int64_t total = 0;
};

// Moves all files from one folder to another, the file named `last` at the end. If a file would replace a
// folder, or a folder a file, fails before it has moved anything.
void moveAll(const fs::path& from, const fs::path& to, const std::string& last) {
    std::vector<std::pair<fs::path, fs::path>> files;
    for (const auto& entry : fs::recursive_directory_iterator(from)) {
        const fs::path target = to / entry.path().lexically_relative(from);
        if (fs::exists(target) && fs::is_directory(target) != entry.is_directory())
            fail(target.string() + " is in the way");
        if (!entry.is_directory()) files.emplace_back(entry.path(), target);
    }
    std::stable_partition(files.begin(), files.end(),
                          [&](const auto& it) { return it.first.filename() != last; });
    for (const auto& [file, target] : files) fs::create_directories(target.parent_path());
    for (const auto& [file, target] : files) fs::rename(file, target);
}
} // namespace

UnpackResult unpackArchive(const std::string& archive, const std::string& folder, const std::string& last,
                           const std::function<void(const std::string& unpacked)>& complete) {
    const fs::path target = fs::path(folder + "/").parent_path(); // without a separator at its end
    const fs::path temporary = target.string() + ".unpacking";
    std::error_code ignored;
    fs::remove_all(temporary, ignored);
    UnpackResult result;
    try {
        fs::create_directories(temporary);
        Unpacker(archive).unpackTo(temporary);
        if (complete) complete(temporary.string());
        Files_Sync(temporary.string()); // otherwise a power cut could leave files without their content
        moveAll(temporary, target, last);
        result.ok = true;
    } catch (const fs::filesystem_error& error) {
        result.error = archive + ": " + error.what();
        result.notWritten = true;
    } catch (const std::exception& error) {
        result.error = archive + ": " + error.what();
    }
    fs::remove_all(temporary, ignored);
    return result;
}
