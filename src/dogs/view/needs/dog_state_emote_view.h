#pragma once
#include <string_view>
#include <vector>

#include "engine/motion/clip_player.h"

// What a dog thinks of something, over its head for two seconds. A new emote takes the place of the one shown.
//
//   _emotes->PlayEmoteAt("Nothanks", {*this, [this] { ShowBubble(); }});
class DogStateEmoteView : public Component {
 public:
  void PlayEmoteAt(std::string_view emoteName, Callback<> onCompletedFunc = {});
  bool IsNothanks() const { return _emoteList.front()->IsActiveSelf(); }

 private:
  Task EndEmote();

  Handle<ClipPlayer> _emoteStatesRoot;
  std::vector<Handle<Object>> _emoteList;  // Nothanks, Dislike, Happy_1 to Happy_3
  Handle<Object> _shown;
  Callback<> _onCompleted;
  TaskRun _ending;
  DESCRIBE(_emoteStatesRoot, _emoteList)
};
