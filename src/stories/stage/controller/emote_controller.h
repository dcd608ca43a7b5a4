#pragma once
#include <string>

#include "app/controllers/controller_base.h"
#include "engine/core/run/callback.h"

class YarnDogListController;
struct IEmoteHolderView;

// The emotes of a story, by the names that it gives them. Arguments are the words of commands.
//
//   co_await _emotes.PlayEmote("puzzled", "DOG001", "Question", "false", nullptr);
class EmoteController : public ControllerBase {
 public:
  explicit EmoteController(Container& container);

  // Lasts one round, also when it loops on; calls back when it begins.
  Task PlayEmote(std::string emoteID, std::string position, std::string animationID, std::string loop,
                 Callback<> onLoadedComplete);
  Task ScaleEmote(std::string emoteID, std::string scaleSize, std::string time);  // 100 is its usual size
  void StopEmote(const std::string& emoteID);
  void FlipEmote(const std::string& emoteID);

 private:
  IEmoteHolderView& _emoteHolderView;
  YarnDogListController& _yarnDogListController;
};
