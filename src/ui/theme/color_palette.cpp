/*
 * Reads the named palettes from the themed settings and finds colours in them by ID. Scene files
 * get a palette through TextForm, which asks the app's container for ColorPalettes, so that has to
 * be there before they are read.
 */
#include "ui/theme/color_palette.h"

#include "engine/scene/objects/scene.h"
#include "ui/theme/themed_settings.h"

namespace {

struct StoredPalette {
  std::string Name;
  std::vector<IDToColor> Colors;
  DESCRIBE(Name, Colors)
};

}  // namespace

// Copies of a palette share this one constant list, so handing them out by value costs little.
ColorPalette::ColorPalette(std::vector<IDToColor> colors)
    : _colors(std::make_shared<const std::vector<IDToColor>>(std::move(colors))) {}

std::optional<Color> ColorPalette::GetColorByID(std::string_view id) const {
  // A default palette has no list at all.
  if (!_colors) return std::nullopt;
  const auto found = std::ranges::find(*_colors, id, &IDToColor::ID);
  return found == _colors->end() ? std::nullopt : std::optional(found->Color);
}

ColorPalettes::ColorPalettes(Container& container) {
  std::vector<StoredPalette> stored;
  ReadThemedSettings(container, "palettes", stored);
  for (StoredPalette& palette : stored) _palettes.emplace_back(palette.Name, std::move(palette.Colors));
}

std::optional<ColorPalette> ColorPalettes::Find(std::string_view name) const {
  // If two palettes share a name, the first one read wins.
  for (const auto& [known, palette] : _palettes)
    if (known == name) return palette;
  return std::nullopt;
}

bool TextForm<ColorPalette>::Read(std::string_view text, ColorPalette& palette, TextSource*) {
  const std::optional<ColorPalette> found = Scenes::App().Get<ColorPalettes>().Find(text);
  // An unknown name leaves the palette as it was and reports false.
  if (found) palette = *found;
  return found.has_value();
}
