/*
 * Draws a face from two dictionaries, parts and colours, taken from the saved profile or from the
 * caller. The forms without arguments both end in the last one.
 */
#include "profile/view/faces/avatar_display_view.h"

#include "app/state/game_server_data.h"

void AvatarDisplayView::CreateAvatar() {
  const PlayerProfileData& profile = GetContainer().Get<GameServerData>().ProfileData;
  CreateAvatar(profile.Avatar, profile.AvatarColors);
}

void AvatarDisplayView::CreateAvatarIfMade() {
  // A profile without a Head entry counts as having no face yet, and nothing is drawn.
  if (GetContainer().Get<GameServerData>().ProfileData.Avatar.ContainsKey("Head")) CreateAvatar();
}

void AvatarDisplayView::CreateAvatar(const SerializableStringDictionary& avatar,
                                     const SerializableStringDictionary& avatarColors) {
  // Own copies, so later changes to the caller's dictionaries don't reach what the lambda reads.
  _displayAvatar = avatar.Clone();
  _displayAvatarColors = avatarColors.Clone();
  Show([this](const FaceTables& tables) { return tables.FromAvatar(_displayAvatar, _displayAvatarColors); });
}
