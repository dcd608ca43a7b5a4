#pragma once
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/data/described.h"
#include "engine/core/run/container.h"
#include "engine/core/values/values.h"

struct IDToColor {
  std::string ID;
  ::Color Color;
  DESCRIBE(ID, Color)
};

// Colours by an ID that data or code put together. A scene file names one of settings/palettes.json:
//
//   <ItemSlotRarityDisplay slotColors="slots"/>
//   if (const auto color = slotColors.GetColorByID("Outline_" + NameOf(rarity))) _outline->Tint = *color;
class ColorPalette {
 public:
  ColorPalette() = default;  // knows no colour
  explicit ColorPalette(std::vector<IDToColor> colors);

  std::optional<Color> GetColorByID(std::string_view id) const;  // of the first with exactly this ID

 private:
  std::shared_ptr<const std::vector<IDToColor>> _colors;
};

// All of them; it stands in the app's container.
class ColorPalettes {
 public:
  explicit ColorPalettes(Container& container);
  std::optional<ColorPalette> Find(std::string_view name) const;

 private:
  std::vector<std::pair<std::string, ColorPalette>> _palettes;
};

template <>
struct TextForm<ColorPalette> {
  static bool Read(std::string_view text, ColorPalette& palette, TextSource* source);
};
