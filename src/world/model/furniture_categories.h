#pragma once
#include <array>
#include <string_view>

// What the furniture list sorts by: the `Category` of the rows, and one for everything that stands or lies on the
// floor.
namespace FurnitureCategories {

inline constexpr std::string_view All = "All", Wall = "WallpaperWall", Floor = "WallpaperFloor";
inline constexpr std::array<std::string_view, 7> Tabs{All, "Sofa", "Bed", "Carpet", "Special", Wall, Floor};

constexpr bool IsWallpaper(std::string_view category) { return category == Wall || category == Floor; }

}  // namespace FurnitureCategories
