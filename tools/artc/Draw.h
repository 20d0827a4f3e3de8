// Renders an SVG source.
#pragma once
#include <array>
#include <cairo.h>
#include <filesystem>
#include <memory>
#include <string>

constexpr double Density = 2; // pixels per user unit of the SVG, which is a design unit
constexpr double HighestDensity = 4;

using SurfacePtr = std::shared_ptr<cairo_surface_t>;

struct Source {
    std::string name; // "Image/common/button"
    std::filesystem::path file;
    std::string text, hash;
    std::array<double, 4> stretch{}; // data-stretch: left, bottom, right, top
    double density = Density;        // data-density
    bool smooth = false;             // draws it larger and scales it down, for soft edges
};
Source readSource(std::string name, const std::filesystem::path& file); // throws on mistakes
std::string digest(std::string_view text);

// Renders the source, or returns the cached picture if the source hasn't changed.
SurfacePtr drawCached(const Source& source, const std::filesystem::path& cache);
