#pragma once
#include "livestream/view/launch/live_stream_reaction_display.h"
#include "ui/widgets/stub_factory.h"

struct DogDescription;

// A dog of the stream's cast. A single favourite is enough for all its joy.
class LiveStreamDogDisplay : public LiveStreamReactionDisplay {
 public:
  using Factory = StubFactory<LiveStreamDogDisplay>;

  void SetDog(Maybe<const DogDescription> dog);  // a silhouette for one that nobody knows yet

 private:
  int32_t Liking(const InventoryItem& item, int32_t reactions) const override;

  SpriteRef _silhouette;
  Maybe<const DogDescription> _dog;
  DESCRIBE_MORE(LiveStreamReactionDisplay, _silhouette)
};
