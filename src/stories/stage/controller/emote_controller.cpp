/*
 * Passes a story's emote commands on to the holder view under the names that the story chose, and
 * keeps no record of emotes itself. Only PlayEmote needs a place, which it gets from the dog list
 * controller.
 */
#include "stories/stage/controller/emote_controller.h"

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "stories/stage/controller/yarn_dog_list_controller.h"
#include "stories/stage/stage_words.h"
#include "stories/stage/view/interfaces/i_emote_views.h"

EmoteController::EmoteController(Container& container)
    : _emoteHolderView(container.Get<IEmoteHolderView>()),
      _yarnDogListController(container.Get<YarnDogListController>()) {}

Task EmoteController::PlayEmote(std::string emoteID, std::string position, std::string animationID, std::string loop,
                                Callback<> onLoadedComplete) {
  // Worked out once, before the emote loads; a dog that moves later doesn't change the place
  // passed on. The log line pairs the story's wording with the coordinates it became.
  const Vector2 place = _yarnDogListController.GetPositionFromString(position);
  Log::Plain(Format("#Emote# {0} is at ({1}, {2})", {position, place.x, place.y}));
  co_await _emoteHolderView.PlayEmote(emoteID, place, animationID, StageWords::Truth(loop), onLoadedComplete);
}

Task EmoteController::ScaleEmote(std::string emoteID, std::string scaleSize, std::string time) {
  return _emoteHolderView.ScaleEmote(emoteID, StageWords::Number(scaleSize), StageWords::Number(time));
}

void EmoteController::StopEmote(const std::string& emoteID) { _emoteHolderView.StopEmote(emoteID); }
void EmoteController::FlipEmote(const std::string& emoteID) { _emoteHolderView.FlipEmote(emoteID); }
