/*
 * Draws a running stream from two sources: on each update it reads score and time from the
 * executor, and the executor's events add, change and remove the request cards. Initialise comes
 * first, since it fetches the executor, manager and audio that the other methods use. Before the
 * start, ScoreIn and CountIn run as tasks that call back when they are done. The looping sound
 * begins with the count-in at the latest and is stopped when the final countdown starts.
 */
#include "livestream/view/play/live_stream_in_game_view.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "app/audio/i_audio_interface.h"
#include "content/texts/shown_number.h"
#include "engine/core/run/clock.h"
#include "livestream/model/live_stream_executor.h"
#include "livestream/model/live_stream_manager.h"
#include "livestream/view/live_stream_favorite_popout.h"
#include "livestream/view/play/live_stream_request_positioner.h"

namespace {

// CountDownTime lies a little over 5 so that the number already rounds to 5 and is growing, at
// about 1.12 times its size, before the pulse peaks at 5.0.
constexpr float CountInTime = 3, CountDownTime = 5.2f;
constexpr float PopoutSpacing = 175, TimeBetweenPopouts = 0.3f;

// Twice the size at each whole second, at rest in between.
float Pulse(float time) {
  const float wave = std::cos(2 * std::numbers::pi_v<float> * time);
  // The clamp gives 0 while wave is negative, so the size never falls below 1: at 2.5 seconds wave
  // is -1 and the size 1, at 2.0 seconds wave is 1 and the size 2.
  return 1 + wave * std::clamp(1.3f * wave, 0.f, 1.f);
}

}  // namespace

void LiveStreamInGameView::Initialise(Container& container) {
  _executor = &container.Get<LiveStreamExecutor>();
  _liveStreamManager = &container.Get<LiveStreamManager>();
  _audioInterface = &container.Get<IAudioInterface>();
  _executor->OnRequestStarted.Add<&LiveStreamInGameView::HandleRequestStarted>(*this);
  _executor->OnRequestActivated.Add<&LiveStreamInGameView::HandleRequestActivated>(*this);
  _executor->OnPropertiesCompleted.Add<&LiveStreamInGameView::HandlePropertiesCompleted>(*this);
  _executor->OnRequestBaseComplete.Add<&LiveStreamInGameView::HandleRequestBaseComplete>(*this);
  _executor->OnRequestEnded.Add<&LiveStreamInGameView::HandleRequestEnded>(*this);
  _executor->OnRequestsCompleted.Add<&LiveStreamInGameView::HandleRequestsCompleted>(*this);
}

// Mirrors Initialise: a handler added there and not removed here would go on being called for this
// view. The scene object itself is not destroyed here.
void LiveStreamInGameView::DestroySelf() {
  _executor->OnRequestStarted.Remove<&LiveStreamInGameView::HandleRequestStarted>(*this);
  _executor->OnRequestActivated.Remove<&LiveStreamInGameView::HandleRequestActivated>(*this);
  _executor->OnPropertiesCompleted.Remove<&LiveStreamInGameView::HandlePropertiesCompleted>(*this);
  _executor->OnRequestBaseComplete.Remove<&LiveStreamInGameView::HandleRequestBaseComplete>(*this);
  _executor->OnRequestEnded.Remove<&LiveStreamInGameView::HandleRequestEnded>(*this);
  _executor->OnRequestsCompleted.Remove<&LiveStreamInGameView::HandleRequestsCompleted>(*this);
}

void LiveStreamInGameView::OnCreate() {
  UpdateVisuals();
  remainingText->SetText("");
}

void LiveStreamInGameView::OnStart() { _scoreBar->SetGoals(_liveStreamManager->CurrentConfig().Goals); }

// --- before the start

Task LiveStreamInGameView::ScoreIn(Callback<> callback) {
  // The label shows what the bar has yet to cover: with a score of 500, a MaxScore of 1000 and
  // MovingScore at 0.3 it reads +200.
  const auto showRest = [this] {
    const float shown = _scoreBar->MovingScore() * static_cast<float>(_liveStreamManager->MaxScore());
    const int32_t rest = RoundToInt(_executor->Score() - shown);
    _sanctuaryPowerLevelText->SetText("+" + ShownNumber(rest));
    return rest;
  };
  _audioInterface->PlayEvent("event:/SFX/Rewards/ReceiveAffection_LiveStream");
  // Keeps UpdateVisuals from giving the bar the real score while the label is still coming in.
  _Paused = true;
  _scoreBar->CurrentScore = 0;  // on a second try it has just been given the score of the first
  showRest();
  _sanctuaryPowerLevelAnimation->Play(_inAnimation);
  co_await Seconds(0.5);

  // From here on the updates give the bar the real score again, and the loop below waits until
  // MovingScore has caught up and the rest rounds to 0.
  _Paused = false;
  _sanctuaryPowerLevelParticles->Play();
  while (showRest() != 0) co_await NextFrame();
  co_await Seconds(0.2);
  _sanctuaryPowerLevelAnimation->Play(_outAnimation);
  co_await Seconds(1);
  callback();
}

Task LiveStreamInGameView::CountIn(Callback<> callback) {
  StartLiveStreamAudio();
  // Starts one frame short of 3, because a full 3 would show as 4: 2.98 + 1 gives 3, and 0.5 + 1
  // gives 1.
  for (float left = CountInTime - Clock::Delta(); left >= 0; left -= Clock::Delta()) {
    ShowBigTimer(*_countInPlace, ToInt(left + 1), left);
    co_await NextFrame();
  }
  bigTimerText->Owner().SetActive(false);
  callback();
}

// --- sound, score and clock

void LiveStreamInGameView::StartLiveStreamAudio() {
  // CountIn calls this too, so a loop that was started earlier is kept and not doubled.
  if (!_loopingAudio) _loopingAudio = _audioInterface->PlayEvent("event:/SFX/UI/LiveStreamStart");
}

void LiveStreamInGameView::StopLiveStreamAudio() {
  if (!_loopingAudio) return;
  // Emptying the handle makes later calls return at once, which matters because UpdateVisuals
  // calls this on each update of the countdown.
  _audioInterface->StopEvent(std::exchange(_loopingAudio, {}));
  const bool isCutShort = _executor->TimeRemaining() > CountDownTime;  // by the last wish: nothing is counted down
  // Set before the event is played, so that the closing sound starts with the right value.
  _audioInterface->SetGlobalParameter("StreamCutShort", isCutShort ? 1 : 0);
  _audioInterface->PlayEvent("event:/SFX/UI/LiveStreamEnd");
}

// Music plays on without its owner.
void LiveStreamInGameView::OnDestroy() { _loopingAudio.Stop(); }

void LiveStreamInGameView::UpdateVisuals() {
  if (_Paused || !_liveStreamManager->LiveStreamInstance()) return;
  // Comes before the check for a running stream, because ScoreIn needs the bar to move while the
  // clock is not yet running.
  _scoreBar->CurrentScore = _executor->Score();
  // Returning here also leaves the big timer alone, so that CountIn can use it before the stream
  // runs.
  if (!_liveStreamManager->IsStreamRunning()) return timeText->SetText("");

  const float left = _executor->TimeRemaining();
  timeText->SetText(Format("{0}s", {RoundToInt(left)}));
  if (left > CountDownTime) return bigTimerText->Owner().SetActive(false);
  StopLiveStreamAudio();
  ShowBigTimer(*_countDownPlace, RoundToInt(left), left);
}

void LiveStreamInGameView::ShowBigTimer(Object& place, int32_t number, float time) {
  Object& timer = bigTimerText->Owner();
  // One label serves both the count-in and the countdown, and changes its parent only when the
  // place differs.
  if (timer.Parent() != &place) timer.SetParent(place, Object::Keep::LocalPlace);
  timer.SetActive(true);
  timer.SetLocalScale(Pulse(time));
  bigTimerText->SetText(ShownNumber(number));
}

// --- requests

void LiveStreamInGameView::HandleRequestStarted(const LiveStreamRequestRef& request, const LiveStreamRef& stream) {
  // A request that starts again gets a new card. Without this the map entry would be overwritten
  // and the old card left in the column.
  if (const auto old = FindCard(request)) old->Owner().Destroy();
  LiveStreamRequestView& card = GetContainer().Get<LiveStreamRequestView::Factory>().Create(*spawnIn);
  // PlaceLast takes the last child of spawnIn for the new card, so it has to follow Create
  // directly.
  spawnIn->Get<LiveStreamRequestPositioner>()->PlaceLast();
  card.SetData(request, *stream);
  requestViews[request] = &card;
  _audioInterface->PlayEvent("event:/SFX/UI/SlideInTask");
  ShowRemaining();
}

void LiveStreamInGameView::HandleRequestActivated(const LiveStreamRequestRef& request) {
  if (const auto card = FindCard(request)) card->SetActive(true);
}

// They pop up one after the other over the finished card, from its right end: beside it stands the score.
void LiveStreamInGameView::HandlePropertiesCompleted(const LiveStreamRequestRef& request, const LiveStreamRef&,
                                                     const PropertyDictionary& matches) {
  const auto card = FindCard(request);
  if (!card) return;
  const Vector2 edge = _popouts->ToLocal(card->GetPopoutSpawnPos());
  for (std::size_t i = 0; i < matches.Count(); ++i) {
    const auto before = static_cast<float>(i);
    // The centres lie 87.5, 262.5 and 437.5 to the left of the edge, with delays of 0, 0.3 and 0.6
    // seconds.
    Start(PopOut(before * TimeBetweenPopouts, edge - Vector2{(before + 0.5f) * PopoutSpacing, 0}, matches.Keys()[i],
                 matches.Values()[i]));
  }
}

// Key and value are copied because the task runs on after the handler has returned, when the
// caller's dictionary may be gone.
Task LiveStreamInGameView::PopOut(float delay, Vector2 place, std::string key, std::string value) {
  co_await Seconds(delay);
  Object& popout = _popout.Copy(*_popouts);
  popout.SetLocalPosition(place);
  popout.Get<LiveStreamFavoritePopout>()->PlayFor(key, value);
}

void LiveStreamInGameView::HandleRequestBaseComplete(const LiveStreamRequestRef& request, const LiveStreamRef&) {
  if (const auto card = FindCard(request)) card->RequestUpdated(*request);
}

void LiveStreamInGameView::HandleRequestEnded(const LiveStreamRequestRef& request, const LiveStreamRef&) {
  if (const auto card = FindCard(request)) card->OnCompleted();
  // Only the entry goes: the card's object stays to play its way out, but FindCard no longer finds
  // it.
  requestViews.erase(request);
}

// A combo of 1 has a sound but no clip, 2 has the small clip, and 3 or more the medium one. At 0
// nothing is played, yet the remaining count is still refreshed.
void LiveStreamInGameView::HandleRequestsCompleted(float, int32_t combo) {
  if (combo == 1) {
    _audioInterface->PlayOneShot("event:/SFX/UI/ItemSuccessSmall");
  } else if (combo == 2) {
    SmallCombo->Play("ComboSmall");
    _audioInterface->PlayOneShot("event:/SFX/UI/ItemSuccessMed");
  } else if (combo > 2) {
    MedCombo->Play("ComboMed");
    _audioInterface->PlayOneShot("event:/SFX/UI/ItemSuccessBig");
  }
  ShowRemaining();
}

// Gives null for a request without a card, which is why the handlers test the result.
Handle<LiveStreamRequestView> LiveStreamInGameView::FindCard(const LiveStreamRequestRef& request) const {
  const auto found = requestViews.find(request);
  return found == requestViews.end() ? nullptr : found->second;
}

void LiveStreamInGameView::ShowRemaining() { remainingText->SetText(ShownNumber(_executor->RemainingRequests())); }
