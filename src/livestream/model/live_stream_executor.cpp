/*
 * Plays one stream from the manager's start event to EndStream. Each Tick takes requests from the
 * drawn set into a waiting queue and on to the active list, and each pat or gift is held against
 * the active ones in ProcessAction, which scores and ends them. The result gathers the score and
 * its parts on the way; KeepStars has it saved at each new star, and EndStream hands it over. Time
 * is measured from _startTime, which is pushed forward to pause the stream.
 */
#include "livestream/model/live_stream_executor.h"

#include <algorithm>
#include <ranges>

#include "app/analytics/i_analytics.h"
#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "dogs/model/dog_item_calculator.h"
#include "dogs/model/dog_item_manager.h"
#include "economy/model/inventory_item_extensions.h"
#include "engine/core/data/text.h"
#include "engine/core/run/clock.h"
#include "livestream/model/live_stream_manager.h"
#include "livestream/model/live_stream_power_level_manager.h"
#include "livestream/model/live_stream_tuning_constants.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"

LiveStreamExecutor::LiveStreamExecutor(Container& container)
    : _liveStreamManager(container.Get<LiveStreamManager>()),
      _powerLevelManager(container.Get<LiveStreamPowerLevelManager>()),
      _tuning(container.Get<LiveStreamTuningConstants>()),
      _dogItemManager(container.Get<DogItemManager>()),
      _dogItemCalculator(container.Get<DogItemCalculator>()),
      _interactionEvents(container.Get<InteractionEventManager>()),
      _analytics(container.Get<IAnalytics>()),
      _gameServerData(container.Get<GameServerData>()),
      _timeManager(container.Get<TimeManager>()) {
  // StartStream raises this event once for a stream, so the executor has to exist by then.
  _liveStreamManager.OnStreamStarted.Add<&LiveStreamExecutor::ExecuteRequests>(*this);
}

void LiveStreamExecutor::ExecuteRequests(const LiveStreamRef& stream) {
  if (_started) throw InvalidOperationError("Request executor already started");
  if (!stream->RequestSet) throw InvalidOperationError("Null request set");
  _instance = stream;
  _result = {.Instance = stream};
  _startTime = Clock::Time();
  // Zero lets the first request start without a delay.
  _threadTimeOfNext = 0;
  _activeRequests.clear();
  _queuedRequests.clear();
  _threadPosition = _finishedRequestCount = 0;
  _totalRequests = RequestCount();
  // Must come before _started is set, because it throws once a stream runs.
  CalculateStartingScore(stream->Config);
  _result.PowerLevelScore = Score();
  _started = true;
  _starsKept = 0;
  // A starting score that already counts as a success is saved at once, before the player has done
  // anything.
  KeepStars();
  _analytics.LogAnalytic("LiveStream_Start", {{"instance", stream->ToString()}});
}

// A strong sanctuary starts at the pass mark, but never above it.
void LiveStreamExecutor::CalculateStartingScore(const LiveStreamLevelConfig& config) {
  if (_started) throw InvalidOperationError("Request executor already started");
  _result.PowerLevel = _powerLevelManager.CalculateTotalPowerLevel();
  // Power 20 with a factor of 0.5 over 60 seconds gives 600, which a goal of 400 then cuts to 400.
  SetScore(_result.PowerLevel * _tuning.SanctuaryPowerLevelToPointsMult * config.TotalTime);
  SetScore(std::min(Score(), static_cast<float>(config.GoalScore())));
}

void LiveStreamExecutor::Tick() {
  if (!_started) return;
  // Moving the start along with the frame leaves the elapsed time as it was, and the minimum keeps
  // it from going below zero. Only the stream's timer waits: _threadTimeOfNext isn't moved, so
  // requests still arrive.
  if (TimerPaused || IsCovered) _startTime = std::min(_startTime + Clock::Delta(), Clock::Time());
  // The stream ends within its last second, so one of 60 seconds stops once more than 59 have
  // passed. A set without requests ends at the first tick.
  if (TimeRemaining() < 1 || _finishedRequestCount >= RequestCount()) return EndStream();
  StartNextRequest();
  // Runs after the start, so that a new request can pass through the queue and become active in
  // the same tick.
  ActivateRequests();
}

void LiveStreamExecutor::StartNextRequest() {
  // With 1 waiting and 3 active places, a fifth request isn't started until one of the four has
  // ended.
  const int32_t places = _instance->Config.ShowWaiting + _instance->Config.ActiveRequests;
  if (Clock::Time() <= _threadTimeOfNext || _threadPosition >= RequestCount() ||
      std::ssize(_queuedRequests) + std::ssize(_activeRequests) >= places)
    return;
  const auto request =
      std::make_shared<LiveStreamRequestInstance>(Clock::Time(), _instance->RequestSet->Requests[_threadPosition++]);
  // The delay belongs to the request just started and runs from now, not from when it becomes
  // active or ends.
  _threadTimeOfNext = Clock::Time() + request->Request->DelayToNext;
  _queuedRequests.push_back(request);
  OnRequestStarted(request, _instance);
}

void LiveStreamExecutor::ActivateRequests() {
  while (!_queuedRequests.empty() && std::ssize(_activeRequests) < _instance->Config.ActiveRequests) {
    // A copy of the reference, since the erase below destroys the queue's own element.
    const LiveStreamRequestRef request = _queuedRequests.front();
    _queuedRequests.erase(_queuedRequests.begin());
    _activeRequests.push_back(request);
    OnRequestActivated(request);
  }
}

void LiveStreamExecutor::HandleItemGiven(const DogModel& dog, const InventoryItem& item) {
  if (!_started) return;
  const auto row = _dogItemManager.GetItem(item.ID);
  // Unknown items and those that are neither toy nor food are ignored: they aren't observed and
  // fail no request.
  if (!row || (row->ItemType != DogItemTypes::Toy && row->ItemType != DogItemTypes::Food)) return;
  const bool isToy = row->ItemType == DogItemTypes::Toy;
  const auto crits = static_cast<int32_t>(_dogItemCalculator.CalculateLPMGain(item, *dog.Description).Crits.size());
  // Counts the use of the item even if it meets no request.
  _interactionEvents.ObserveInteraction(
      isToy ? InteractionIDs::LIVESTREAM_TOY_USED : InteractionIDs::LIVESTREAM_TREAT_USED, 1);
  ProcessAction(isToy ? LiveStreamActionType::Toy : LiveStreamActionType::Feed, dog, item, crits);
}

void LiveStreamExecutor::HandleDogPet(const DogModel& dog) {
  // The empty item has no row, which gives a pat the plain multiplier of 1 in ActionMultiplier.
  if (_started) ProcessAction(LiveStreamActionType::Pat, dog, {}, 0);
}

void LiveStreamExecutor::ProcessAction(LiveStreamActionType type, const DogModel& dog, const InventoryItem& item,
                                       int32_t crits) {
  int32_t combo = 0;
  float sum = 0;
  // Works on a copy, because EndRequest erases from _activeRequests during the loop. One action
  // can meet several requests, and each adds to the combo.
  const std::vector<LiveStreamRequestRef> requests = _activeRequests;
  for (const LiveStreamRequestRef& request : requests | std::views::reverse) {
    const bool isMet = Meets(*request->Request, type, dog, item);
    // Without FailAll, a request that the action misses stays active. With it, the request ends
    // here unmet and earns nothing.
    if (!isMet && !_instance->Config.FailAll) continue;
    if (isMet) {
      sum += Complete(request, type, dog, item);
      ++combo;
    }
    EndRequest(request);
    // Failed requests count as finished too, so they can bring the stream to its end.
    ++_finishedRequestCount;
  }
  const float multiplier = ActionMultiplier(item, crits, combo);
  // The cap is applied before multiplying, so that the favourite and combo shares below shrink
  // with it. With MostPoints at 100, a score of 90 and a multiplier of 2.5, the sum is cut to 4,
  // which makes 10 points.
  sum = std::min(sum, std::max(MostPoints - Score(), 0.f) / multiplier);
  const float points = sum * multiplier;
  // This and the combo share repeat terms of ActionMultiplier; a change there has to be made here
  // as well, or the parts no longer fit the points.
  _result.DogFavScore += _tuning.DogFavoriteBase * static_cast<float>(crits) * sum;
  if (type != LiveStreamActionType::Pat) _result.ComboScore += sum * ComboCountToScalar(combo);  // a pat earns none
  // An action that met nothing also gets here, with 0 points, and its listeners are still called.
  SetScore(Score() + points);
  KeepStars();
  OnDogFavsCompleted(dog, crits);
  OnRequestsCompleted(points, combo);
}

// The score never falls.
void LiveStreamExecutor::KeepStars() {
  const int32_t stars = _result.Success() ? _result.GetPerformance() : 0;
  // Saves once for each rise: going from one star to two calls KeepWin, while more points within
  // two stars don't.
  if (stars > _starsKept) _liveStreamManager.KeepWin(_result);
  _starsKept = stars;
}

bool LiveStreamExecutor::Meets(const LiveStreamRequest& request, LiveStreamActionType type, const DogModel& dog,
                               const InventoryItem& item) const {
  if (!Accepts(request.ActionType, type)) return false;
  // A negative target takes any dog. Other values must be valid indexes of the relevant dogs, as
  // at() throws otherwise.
  if (request.TargetDog >= 0 && dog.ID != _instance->GetRelevantDogs().at(request.TargetDog)) return false;
  // The item has to match all expected properties, so two matches out of three fail. A request
  // that expects none needs a count of 0.
  return InventoryItemExtensions::CountMatchPropsToItem(item, request.ExpectedProperties, _dogItemManager) ==
         static_cast<int32_t>(request.ExpectedProperties.Count());
}

// What the request is worth, before the action's multiplier.
float LiveStreamExecutor::Complete(const LiveStreamRequestRef& request, LiveStreamActionType type, const DogModel& dog,
                                   const InventoryItem& item) {
  PropertyDictionary favorites;
  if (const LiveStreamCharacterRef& viewer = request->Request->Character) {
    // Looks up the viewer's taste by the action that was done, since the request itself may have
    // left it open. A request without a viewer has no favourites to hit.
    favorites = InventoryItemExtensions::MatchPropsToItem(item, viewer->TypeToPropDict(type), _dogItemManager);
    if (viewer->FavoriteDog == dog.ID) favorites.Set("dog", dog.ID);
  }
  if (favorites.Count() > 0) OnPropertiesCompleted(request, _instance, favorites);
  request->BaseComplete = true;
  OnRequestBaseComplete(request, _instance);

  // Complexity starts at 1, so the lookup is by what goes beyond that: dog, action and two
  // properties make 4 and look up 3.
  const float plain =
      RequirementCountToScalar(request->Request->Complexity - 1) * CalculateBuffFromLiveStreamPowerLevel();
  const float value = plain * FavoriteCountToScalar(static_cast<int32_t>(favorites.Count()));
  // The viewer's share is what the favourites add over having hit none. If plain is 10 and the
  // scalars are 1 for none and 1.5 for two, the value is 15 and the share 5.
  _result.ViewerFavScore += value - plain * FavoriteCountToScalar(0);
  return value;
}

float LiveStreamExecutor::ActionMultiplier(const InventoryItem& item, int32_t crits, int32_t combo) const {
  const auto row = _dogItemManager.GetItem(item.ID);
  if (!row) return 1;  // a pat
  // The terms are added, not multiplied. A base of 1, 0.5 a tier at tier 2, 0.25 a crit with 2
  // crits and a combo scalar of 0.5 give 1 + 1 + 0.5 + 0.5 + 1 = 4.
  return _tuning.TierBase + _tuning.TierAdd * row->Tier + _tuning.DogFavoriteBase * static_cast<float>(crits) +
         ComboCountToScalar(combo) + 1;
}

// It doesn't count as finished: a stream with a skipped request lasts its whole time.
void LiveStreamExecutor::HandleRequestSkipRequested(LiveStreamRequestRef request) {
  if (!_started || !_instance->Config.SkipEnabled) return;
  // Set before the request ends, so that listeners of OnRequestEnded can tell a skip from a
  // failure.
  request->Skipped = true;
  EndRequest(request);
}

void LiveStreamExecutor::EndRequest(const LiveStreamRequestRef& request) {
  // The event is raised only for a request that was active; one that still waits, or has already
  // ended, changes nothing.
  if (std::erase(_activeRequests, request) > 0) OnRequestEnded(request, _instance);
}

void LiveStreamExecutor::EndStream() {
  // Cleared first, so that actions and ticks that come while the end is being handled do nothing.
  _started = false;
  LogEnd();
  // Passes a copy, which a later SetScore can't change while the manager and its listeners use it.
  _liveStreamManager.EndStream(LiveStreamResult(_result));
}

void LiveStreamExecutor::LogEnd() const {
  const LiveStreamLevelConfig& config = _instance->Config;
  const auto& tutorialEnd = _gameServerData.GameplayData.TutorialEndTime;
  // Stays 0 as long as the tutorial has no end time.
  const double minutes = tutorialEnd ? (_timeManager.GetTime() - tutorialEnd->DateTime()).TotalMinutes() : 0;
  _analytics.LogAnalytic("LiveStream_End", {{"result", _result.Success() ? "True" : "False"},
                                            {"instance", _instance->ToString()},
                                            {"entry_score", ToText(_result.PowerLevel)},
                                            {"entry_score_frac", ToText(_result.PowerLevel / config.AutoCompletePower)},
                                            {"result_score", ToText(Score())},
                                            {"result_frac", ToText(Score() / static_cast<float>(config.MaxScore()))},
                                            {"result_index", ToText(_result.GetPerformance())},
                                            {"max_score", ToText(config.MaxScore())},
                                            {"play_time_mins", ToText(minutes)},
                                            {"level", ToText(_instance->Level)},
                                            {"isBoss", _instance->IsBoss ? "True" : "False"}});
}

// Doesn't keep stars itself: one that is reached by a direct call is saved with the next action or
// at the end of the stream.
void LiveStreamExecutor::SetScore(float score) {
  _result.Score = score;
  OnScoreUpdate(score);
}

float LiveStreamExecutor::ElapsedTime() const { return static_cast<float>(Clock::Time() - _startTime); }

float LiveStreamExecutor::TimeRemaining() const {
  return _instance ? std::max(0.f, _instance->Config.TotalTime - ElapsedTime()) : 0;
}

int32_t LiveStreamExecutor::RemainingRequests() const {
  // Of 10 requests with 4 started and 3 of those still active, 6 + 3 = 9 remain. Skipped ones are
  // gone from this count, though they don't count as finished.
  return _totalRequests - _threadPosition + static_cast<int32_t>(_activeRequests.size() + _queuedRequests.size());
}

int32_t LiveStreamExecutor::RequestCount() const {
  return static_cast<int32_t>(_instance->RequestSet->Requests.size());
}

float LiveStreamExecutor::ComboCountToScalar(int32_t combo) const {
  // Grows with the square of the combo: with a base of 0 and a multiplier of 0.1, one request
  // gives 0.1 and three give 0.9.
  return _tuning.ComboBase + _tuning.ComboMultiplier * static_cast<float>(combo * combo);
}

float LiveStreamExecutor::RequirementCountToScalar(int32_t count) const {
  return _tuning.GetMultiplierForRequirementCount(count);
}

float LiveStreamExecutor::FavoriteCountToScalar(int32_t count) const {
  return _tuning.GetMultiplierForNPCFavCount(count);
}

float LiveStreamExecutor::CalculateBuffFromLiveStreamPowerLevel() const {
  // A power level of 50 with a factor of 0.01 makes requests worth 1.5 times as much.
  return 1 + _powerLevelManager.CalculateTotalPowerLevel() * _tuning.SanctuaryPowerLevelToBuffMult;
}
