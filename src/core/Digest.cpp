#include "core/Digest.h"
#include "core/Text.h"
#include <fmt/format.h>
#include <fstream>
#include <memory>
#include <openssl/evp.h>

namespace {
class Md5 {
  public:
    Md5() { EVP_DigestInit_ex(context.get(), EVP_md5(), nullptr); }
    void add(std::string_view bytes) { EVP_DigestUpdate(context.get(), bytes.data(), bytes.size()); }
    std::string text() {
        unsigned char digest[EVP_MAX_MD_SIZE];
        unsigned length = 0;
        EVP_DigestFinal_ex(context.get(), digest, &length);
        std::string hex;
        for (unsigned i = 0; i < length; ++i) hex += fmt::format("{:02x}", digest[i]);
        return hex;
    }

  private:
    std::unique_ptr<EVP_MD_CTX, decltype(&EVP_MD_CTX_free)> context{EVP_MD_CTX_new(), EVP_MD_CTX_free};
};
} // namespace

std::string md5Text(std::string_view bytes) {
    Md5 digest;
    digest.add(bytes);
    return digest.text();
}

std::optional<std::string> md5File(const std::string& path) {
    std::ifstream in(path, std::ios::binary);
    Md5 digest;
    char block[65536];
    while (in.read(block, sizeof block) || in.gcount() > 0)
        digest.add({block, static_cast<std::size_t>(in.gcount())});
    if (!in.is_open() || in.bad()) return std::nullopt;
    return digest.text();
}

bool sameDigest(std::string_view a, std::string_view b) { return lowerText(a) == lowerText(b); }
