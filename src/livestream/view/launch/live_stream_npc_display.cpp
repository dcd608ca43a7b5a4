/*
 * Shows a viewer's portrait and turns their fondness for an item into a number of reactions;
 * SetCharacter must come before the first React.
 */
#include "livestream/view/launch/live_stream_npc_display.h"

#include "dogs/model/dog_item_manager.h"
#include "livestream/view/viewer_portrait.h"

void LiveStreamNPCDisplay::SetCharacter(LiveStreamCharacterRef character) {
  _character = std::move(character);
  ShowViewerPortrait(*_character, *_image);
}

int32_t LiveStreamNPCDisplay::Liking(const InventoryItem& item, int32_t reactions) const {
  // With three reactions, a share of 1 gives 3, the strongest.
  const float share = _character->EvaluateFavorite(item, GetContainer().Get<DogItemManager>());
  return ToInt(share * static_cast<float>(reactions));
}
