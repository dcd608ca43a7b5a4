/*
 * Sorts skins into kinds by the start of their ID. PutOn finds the kind and hands over to Change,
 * which takes off what Worn reports before adding the new skin at the end.
 */
#include "dogs/model/dog_skins.h"

#include <algorithm>

#include "engine/core/log/log.h"

std::string DogSkins::Worn(const std::vector<std::string>& worn, std::string_view kind) {
  const auto last = std::find_if(worn.rbegin(), worn.rend(), [kind](const std::string& skin) {
    return skin.starts_with(kind) || (kind == "Body" && skin.starts_with(Bare));
  });
  return last == worn.rend() ? "" : *last;
}

void DogSkins::Change(std::vector<std::string>& worn, std::string_view kind, std::string skinID) {
  // A skin already worn stays where it is in the list.
  if (std::ranges::count(worn, skinID)) return;
  // Worn returns a copy, so the compared value survives while the list shifts.
  std::erase(worn, Worn(worn, kind));
  if (!skinID.empty()) worn.push_back(std::move(skinID));
}

void DogSkins::PutOn(std::vector<std::string>& worn, std::string skinID) {
  for (const std::string_view kind : {"Neck", "Hat", "Body"})
    if (skinID.starts_with(kind)) return Change(worn, kind, std::move(skinID));
  if (std::ranges::count(worn, skinID)) return;
  Log::Warning(skinID + " doesnt begin with Hat, Body or Neck, this shoudnt have happened");
  worn.push_back(std::move(skinID));
}
