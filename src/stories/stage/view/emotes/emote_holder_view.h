#pragma once
#include <vector>

#include "stories/stage/view/emotes/emote_view.h"

// Makes the emotes of the stage, and takes each away when it is over or stopped.
class EmoteHolderView : public Component, public virtual IEmoteHolderView {
 public:
  Task PlayEmote(std::string emoteID, Vector2 position, std::string animationID, bool loop,
                 Callback<> onLoadCompleted) override;
  void StopEmote(const std::string& emoteID) override;
  void FlipEmote(const std::string& emoteID) override;  // waits a second for one that doesn't play yet
  Task ScaleEmote(std::string emoteID, float scaleSize, float time) override;

 private:
  Handle<IEmoteView> Find(const std::string& emoteID) const;
  bool TryFlip(const std::string& emoteID) const;
  Task FlipWhenPlaying(std::string emoteID);

  std::vector<Handle<IEmoteView>> _emoteViews;  // the oldest first
};
