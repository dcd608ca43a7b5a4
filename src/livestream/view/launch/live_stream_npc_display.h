#pragma once
#include "livestream/model/levels/live_stream_character.h"
#include "livestream/view/launch/live_stream_reaction_display.h"

// A viewer on the launch screen: the more of their favourites an item has, the happier they look.
class LiveStreamNPCDisplay : public LiveStreamReactionDisplay {
 public:
  void SetCharacter(LiveStreamCharacterRef character);

 private:
  int32_t Liking(const InventoryItem& item, int32_t reactions) const override;

  LiveStreamCharacterRef _character;
  DESCRIBE_MORE(LiveStreamReactionDisplay)
};
