/*
 * Turns layer names into their positions in one shared list, and lists of names into bit masks.
 * Until SetNames replaces it, the list holds "Default" alone.
 */
#include "engine/scene/objects/sorting_layer.h"

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"

namespace {

std::vector<std::string>& Names() {
  static std::vector<std::string> names{"Default"};
  return names;
}

}  // namespace

void SortingLayer::SetNames(std::vector<std::string> names) {
  // 31 names take the indices 0 to 30, which leaves bit 31 to Overlay.
  if (names.size() > 31) throw OutOfRangeError("names");
  Names() = std::move(names);
  // Its index depends on the list: in "Background, Rugs, Default" it is 2. A list without it
  // throws here. Layers made earlier keep the index they had.
  SortingLayer::Default = Named("Default").Index;
}

SortingLayer SortingLayer::Named(std::string_view name) {
  const auto found = std::find(Names().begin(), Names().end(), name);
  if (found == Names().end()) throw MissingKeyError(name);
  return {static_cast<int32_t>(found - Names().begin())};
}

bool TextForm<SortingLayer>::Read(std::string_view text, SortingLayer& layer, TextSource*) {
  if (text == "Overlay") {
    layer.Index = SortingLayer::Overlay;
    return true;
  }
  if (std::find(Names().begin(), Names().end(), text) == Names().end()) return false;
  layer = SortingLayer::Named(text);
  return true;
}

bool TextForm<SortingLayers>::Read(std::string_view text, SortingLayers& layers, TextSource*) {
  layers.Bits = text == "all" ? -1 : 0;
  if (text == "all") return true;
  for (const std::string& name : Split(text, ",")) {
    SortingLayer layer;
    if (!TextForm<SortingLayer>::Read(Trim(name), layer, nullptr)) return false;
    // With "Background" at 0 and "Default" at 2, both together give 1 | 4 = 5.
    layers.Bits |= 1 << layer.Index;
  }
  return true;
}
