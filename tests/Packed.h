// Builds archives for tests: valid ones, and harmful ones (with symbolic or hard links) that must be refused.
#pragma once
#include <archive.h>
#include <archive_entry.h>
#include <string>
#include <vector>

struct PackedFile {
    std::string name, text;
    decltype(AE_IFREG) type = AE_IFREG;
    std::string hardlink = {};
};

enum class Packing { Gzip, Xz, Zip };

inline std::string packed(const std::vector<PackedFile>& files, Packing packing = Packing::Gzip) {
    std::string bytes(1 << 20, '\0');
    std::size_t used = 0;
    archive* writer = archive_write_new();
    packing == Packing::Zip ? archive_write_set_format_zip(writer) : archive_write_set_format_pax(writer);
    if (packing == Packing::Gzip) archive_write_add_filter_gzip(writer);
    if (packing == Packing::Xz) archive_write_add_filter_xz(writer);
    archive_write_set_bytes_in_last_block(writer, 1);
    archive_write_open_memory(writer, bytes.data(), bytes.size(), &used);
    for (const PackedFile& file : files) {
        archive_entry* entry = archive_entry_new();
        archive_entry_set_pathname(entry, file.name.c_str());
        archive_entry_set_filetype(entry, file.type);
        archive_entry_set_perm(entry, 0644);
        archive_entry_set_size(entry, static_cast<la_int64_t>(file.text.size()));
        if (file.type == AE_IFLNK) archive_entry_set_symlink(entry, "/etc");
        if (!file.hardlink.empty()) archive_entry_set_hardlink(entry, file.hardlink.c_str());
        archive_write_header(writer, entry);
        archive_write_data(writer, file.text.data(), file.text.size());
        archive_entry_free(entry);
    }
    archive_write_close(writer);
    archive_write_free(writer);
    bytes.resize(used);
    return bytes;
}
