// Plays one layer of a note. An instrument consists of several layers, which sound together.
#pragma once
#include "Instrument.h"

class Voice {
  public:
    Voice(const Layer& layer, const Note& note);
    void play(Samples& onto);

  private:
    // A stereo filter for low, band and high pass, which stays stable while its frequency changes.
    class Filter {
      public:
        enum Kind { Low, Band, High };
        void tune(double hertz, double q);
        template <Kind kind>
        float pass(float input, int side) {
            const float v3 = input - s2[side], v1 = a1 * s1[side] + a2 * v3,
                        v2 = s2[side] + a2 * s1[side] + a3 * v3;
            s1[side] = 2 * v1 - s1[side];
            s2[side] = 2 * v2 - s2[side];
            return kind == Low ? v2 : kind == Band ? k * v1 : input - k * v1 - v2;
        }

      private:
        float k = 1, a1 = 0, a2 = 0, a3 = 0, s1[2]{}, s2[2]{};
    };

    // A plucked string, simulated as a delay line that loses some of its high frequencies in each round.
    class String {
      public:
        String(const Layer& layer, double hertz, double brightness, Noise& noise);
        float next() {
            const float out = line[at];
            softer += (1 - smooth) * (out - softer);
            const float next = keep * softer;
            held = allpass * (next - held) + before; // delays by a fraction of a sample, to tune the string
            before = next;
            line[at] = held;
            if (++at == line.size()) at = 0;
            return out;
        }

      private:
        void excite(double hertz, const Layer& layer, double brightness, Noise& noise);
        std::vector<float> line;
        std::size_t at = 0;
        float keep, smooth, allpass, softer = 0, before = 0, held = 0;
    };

    struct Strand { // one of several slightly detuned oscillators
        double phase, cents, pace, shift;
        float left, right;
        double step = 0;
        const float* table = nullptr;
    };

    double hertzAt(double seconds) const;
    void tune(double seconds);
    std::array<float, 2> source();
    std::array<float, 2> sample();

    const Layer& layer;
    const Note& note;
    Noise noise;
    double brightness, fmDepth = 0, fmStep = 0, fmPhase = 0;
    std::vector<Strand> strands;
    std::optional<String> string;
    const float* sine;
    Filter low, high, band;
};
