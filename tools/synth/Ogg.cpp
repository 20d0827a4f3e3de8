/*
 * Encodes a sound as Ogg Vorbis and puts the file in place when it is complete. Samples go through
 * libvorbis, which makes packets of them, and libogg, which collects the packets in pages for the
 * file. An Encoder writes the headers when it is created, then takes the samples in pieces, and
 * needs a last call of add() with count 0.
 */
#include "Recipe.h"
#include <cstring>
#include <fstream>
#include <vorbis/vorbisenc.h>

namespace fs = std::filesystem;

namespace {
class Encoder {
  public:
    Encoder(std::ofstream& itsFile, const Sound& sound) : file(itsFile) {
        vorbis_info_init(&info);
        vorbis_comment_init(&comment);
        if (vorbis_encode_init_vbr(&info, 2, Rate, 0.5f))
            throw std::runtime_error("the encoder doesn't start");
        // The tags have to be added before vorbis_analysis_headerout(), which packs the comments
        // into a header.
        if (sound.loopLength) { // tells SDL_mixer which part to repeat
            vorbis_comment_add_tag(&comment, "LOOPSTART", std::to_string(sound.loopStart).c_str());
            vorbis_comment_add_tag(&comment, "LOOPLENGTH", std::to_string(sound.loopLength).c_str());
        }
        vorbis_analysis_init(&state, &info);
        vorbis_block_init(&state, &block);
        ogg_stream_init(&stream, 1);
        ogg_packet head, comments, books;
        vorbis_analysis_headerout(&state, &comment, &head, &comments, &books);
        for (ogg_packet* packet : {&head, &comments, &books}) ogg_stream_packetin(&stream, packet);
        // Flushing ends the page after the three headers, because Vorbis requires the audio to
        // begin on a new page.
        write(ogg_stream_flush);
    }
    // Clears in the reverse order of creation, since the block refers to `state`, and `state` to
    // `info`.
    ~Encoder() {
        ogg_stream_clear(&stream);
        vorbis_block_clear(&block);
        vorbis_dsp_clear(&state);
        vorbis_comment_clear(&comment);
        vorbis_info_clear(&info);
    }
    // The library's structures point to each other inside this object, so a copy would point into
    // the original.
    Encoder(const Encoder&) = delete;
    Encoder& operator=(const Encoder&) = delete;

    void add(const float* left, const float* right, std::size_t count) { // count 0: ends the stream
        if (count) {
            float** buffer = vorbis_analysis_buffer(&state, static_cast<int>(count));
            std::memcpy(buffer[0], left, count * sizeof(float));
            std::memcpy(buffer[1], right, count * sizeof(float));
        }
        // A count of 0 tells the library that no more samples follow, which releases the last
        // blocks.
        vorbis_analysis_wrote(&state, static_cast<int>(count));
        // One call may complete no block or several, so everything that is ready is taken out.
        while (vorbis_analysis_blockout(&state, &block) == 1) {
            vorbis_analysis(&block, nullptr);
            vorbis_bitrate_addblock(&block);
            ogg_packet packet;
            while (vorbis_bitrate_flushpacket(&state, &packet)) {
                ogg_stream_packetin(&stream, &packet);
                // ogg_stream_pageout hands out full pages only, but after the packet that ends the
                // stream also the last, partly filled one.
                write(ogg_stream_pageout);
            }
        }
    }

  private:
    // `take` is the libogg function that hands out the next page; it returns 0 when there is none.
    void write(int (*take)(ogg_stream_state*, ogg_page*)) {
        ogg_page page;
        while (take(&stream, &page)) {
            file.write(reinterpret_cast<const char*>(page.header), page.header_len);
            file.write(reinterpret_cast<const char*>(page.body), page.body_len);
        }
    }
    std::ofstream& file;
    vorbis_info info;
    vorbis_comment comment;
    vorbis_dsp_state state;
    vorbis_block block;
    ogg_stream_state stream;
};
} // namespace

void writeOgg(const Sound& sound, const fs::path& file) {
    const fs::path beside = file.string() + ".new";
    std::ofstream out(beside, std::ios::binary);
    {
        // The block destroys the encoder before the file is closed.
        Encoder encoder(out, sound);
        const Samples& all = sound.samples;
        for (std::size_t i = 0; i < all.size(); i += 4096)
            encoder.add(&all.left[i], &all.right[i], std::min<std::size_t>(4096, all.size() - i));
        encoder.add(nullptr, nullptr, 0);
    }
    // Closing writes what is still buffered, so errors show up in the check that follows. The
    // earlier file is replaced only after that check.
    out.close();
    if (!out) throw std::runtime_error("can't write " + file.string());
    fs::rename(beside, file);
}
