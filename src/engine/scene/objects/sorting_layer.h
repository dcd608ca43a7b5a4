#pragma once
#include <string>
#include <vector>

#include "engine/core/data/described.h"

// What lies over what, before any order: "Background", "Rugs", "Default", "Foreground", "UI" ... The
// game names its layers once, from the lowest up; a camera sees some of them or all.
struct SortingLayer {
  static inline int32_t Default = 0;  // the one called so, for whoever names none
  int32_t Index = Default;

  static constexpr int32_t Overlay = 31;  // above all that the game names; "Overlay" in a file

  static void SetNames(std::vector<std::string> names);  // 31 at most
  static SortingLayer Named(std::string_view name);      // throws MissingKeyError
  friend bool operator==(SortingLayer, SortingLayer) = default;
};

struct SortingLayers {  // "all", or names: "Background, Default"
  int32_t Bits = -1;
  bool Has(SortingLayer layer) const { return Bits >> layer.Index & 1; }
};

template <>
struct TextForm<SortingLayer> {
  static bool Read(std::string_view text, SortingLayer& layer, TextSource* source);
};
template <>
struct TextForm<SortingLayers> {
  static bool Read(std::string_view text, SortingLayers& layers, TextSource* source);
};
