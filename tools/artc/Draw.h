// Renders the pictures of the game from SVG files.
#pragma once
#include <array>
#include <cairo.h>
#include <filesystem>
#include <memory>
#include <string>

// Default number of pixels per unit of the SVG. The game's layouts use the same units.
constexpr double Density = 2;
constexpr double HighestDensity = 4;

using SurfacePtr = std::shared_ptr<cairo_surface_t>;

struct Source {
    std::string name; // path without the extension, such as "Image/common/button"
    std::filesystem::path file;
    std::string text, hash;
    // For a nine-patch, the widths of its edges: left, bottom, right, top. From the SVG's attribute
    // data-stretch.
    std::array<double, 4> stretch{};
    double density = Density; // pixels per unit of the SVG; its attribute data-density can set it
    bool smooth = false;      // draws it larger and scales it down, for soft edges
};
Source readSource(std::string name, const std::filesystem::path& file); // throws on mistakes
std::string digest(std::string_view text);

// Renders the source, or returns the cached picture if the source hasn't changed.
SurfacePtr drawCached(const Source& source, const std::filesystem::path& cache);
