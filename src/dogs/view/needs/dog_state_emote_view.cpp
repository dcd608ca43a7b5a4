/*
 * Shows the emote of a given name, scales it in, and leaves a coroutine to scale it out, hide it
 * and run the callback.
 */
#include "dogs/view/needs/dog_state_emote_view.h"

#include <algorithm>

#include "engine/core/log/log.h"

namespace {

// A name's index here is also its index in _emoteList, so both must keep the same order.
constexpr std::string_view States[] = {"Nothanks", "Dislike", "Happy_1", "Happy_2", "Happy_3"};
constexpr double ShownTime = 1.5, LeavingTime = 0.5;

}  // namespace

void DogStateEmoteView::PlayEmoteAt(std::string_view emoteName, Callback<> onCompletedFunc) {
  if (!_emoteStatesRoot) return;
  _emoteStatesRoot->Stop();
  const auto state = static_cast<std::size_t>(std::ranges::find(States, emoteName) - States);
  if (state == std::size(States)) return Log::Plain("Don't have that state, sorry!!");

  _shown = _emoteList.at(state);
  for (const Handle<Object>& emote : _emoteList) emote->SetActive(emote == _shown);
  _emoteStatesRoot->Play("EmoteRoot@ScaleIn");
  // Without a new callback, one still waiting from an interrupted emote stays and runs when this
  // emote ends.
  if (onCompletedFunc) _onCompleted = std::move(onCompletedFunc);
  _ending.Stop();
  _ending = Start(EndEmote());
}

Task DogStateEmoteView::EndEmote() {
  co_await Seconds(ShownTime);
  _emoteStatesRoot->Play("EmoteRoot@ScaleOut");
  co_await Seconds(LeavingTime);
  _shown->SetActive(false);
  std::exchange(_onCompleted, {})();
}
