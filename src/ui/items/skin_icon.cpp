/*
 * Chooses a skin's picture by searching the active dogs for one whose child ID is the skin's
 * DogID; with no active dogs the locked one is used.
 */
#include "ui/items/skin_icon.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "content/rows/dogs/skin_definition.h"

std::string SkinIconName(const SkinDefinition& skin, Container& container) {
  const bool isHere = std::ranges::any_of(container.Get<GameServerData>().DogData.ActiveDogs,
                                          [&](const auto& dog) { return dog->GetChildID() == skin.DogID; });
  return isHere ? skin.GetIconName() : skin.SpriteNameLocked;
}
