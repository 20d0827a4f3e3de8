// One SVG source as a picture.
#pragma once
#include <array>
#include <cairo.h>
#include <filesystem>
#include <memory>
#include <string>

constexpr double Density = 2; // pixels to a user unit, which is a design unit
constexpr double HighestDensity = 4;

using SurfacePtr = std::shared_ptr<cairo_surface_t>;

struct Source {
    std::string name; // "Image/common/button"
    std::filesystem::path file;
    std::string text, hash;
    std::array<double, 4> stretch{}; // data-stretch: left, bottom, right, top
    double density = Density;        // data-density: soft things need fewer pixels, enlarged ones more
    bool smooth = false;             // drawn larger first: what is shown turned, or enlarged
};
Source readSource(std::string name, const std::filesystem::path& file); // throws with what is wrong
std::string digest(std::string_view text);

// Drawn now, or taken from the cache when the source is the same as then.
SurfacePtr drawn(const Source& source, const std::filesystem::path& cache);
