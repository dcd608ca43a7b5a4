#include "dogs/model/dog_skins.h"

#include <algorithm>

#include "engine/core/log/log.h"

namespace {

std::string_view KindOf(std::string_view skinID) {
  for (const std::string_view kind : {"Neck", "Hat", "Body"})
    if (skinID.starts_with(kind)) return kind;
  return {};
}

void TakeOffSkinLike(std::vector<std::string>& worn, const std::string& skinID) {
  const std::string_view kind = KindOf(skinID);
  if (kind.empty()) return Log::Warning(skinID + " doesnt begin with Hat, Body or Neck, this shoudnt have happened");
  const auto last = std::find_if(worn.rbegin(), worn.rend(), [kind](const std::string& skin) {
    return skin.starts_with(kind) || (kind == "Body" && skin.starts_with(DogSkins::Bare));
  });
  if (last != worn.rend()) worn.erase(std::next(last).base());
}

}  // namespace

void DogSkins::PutOn(std::vector<std::string>& worn, std::string skinID) {
  if (std::ranges::count(worn, skinID)) return;
  TakeOffSkinLike(worn, skinID);
  worn.push_back(std::move(skinID));
}
