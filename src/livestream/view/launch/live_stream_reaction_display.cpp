/*
 * Plays the clip and shows the emoji that match how much an item is liked.
 */
#include "livestream/view/launch/live_stream_reaction_display.h"

#include <algorithm>

void LiveStreamReactionDisplay::React(const InventoryItem& item) {
  if (_animationSprites.size() != _animationNames.size()) return;
  const auto reactions = static_cast<int32_t>(_animationNames.size());
  // With three reactions, a liking of 5 gives index 2, and 0 gives -1, which leaves the face
  // unchanged.
  const int32_t index = std::min(Liking(item, reactions), reactions) - 1;
  if (index < 0) return;
  _animation->Stop();
  _animation->Play(_animationNames[index]);
  _emojiImage->SetPicture(_animationSprites[index]);
}
