#pragma once
#include <cstdint>
#include <limits>
#include <vector>

#include "engine/core/run/container.h"
#include "engine/core/run/event.h"
#include "livestream/model/play/live_stream_request_instance.h"
#include "livestream/model/play/live_stream_result.h"

class DogItemCalculator;
class DogItemManager;
class DogModel;
class GameServerData;
class IAnalytics;
class InteractionEventManager;
class LiveStreamManager;
class LiveStreamPowerLevelManager;
class TimeManager;
struct LiveStreamTuningConstants;

// Runs a stream once its manager has started it: brings up the requests, holds whatever a dog is given against
// them, keeps the score, and ends the stream when time or requests have run out. Only the stream's scenes have it.
//
//   _executor.OnRequestStarted.Add<&LiveStreamInGameView::HandleRequestStarted>(*this);
//   _executor.HandleItemGiven(dog, treat);
class LiveStreamExecutor : public Tracked {
 public:
  explicit LiveStreamExecutor(Container& container);

  // The life of a request, in this order.
  Event<const LiveStreamRequestRef&, const LiveStreamRef&> OnRequestStarted;  // it waits
  Event<const LiveStreamRequestRef&> OnRequestActivated;                      // it can be answered
  // With the viewer's favourites that were hit, when there are any; their favourite dog is the last, as "dog".
  Event<const LiveStreamRequestRef&, const LiveStreamRef&, const PropertyDictionary&> OnPropertiesCompleted;
  Event<const LiveStreamRequestRef&, const LiveStreamRef&> OnRequestBaseComplete;  // it was met
  Event<const LiveStreamRequestRef&, const LiveStreamRef&> OnRequestEnded;         // met, skipped or failed

  // After every action, in this order.
  Event<float> OnScoreUpdate;
  Event<const DogModel&, int32_t> OnDogFavsCompleted;  // how many of its own favourites the item hit
  Event<float, int32_t> OnRequestsCompleted;           // the points, and how many requests it met

  bool TimerPaused = false;                              // also from before the start
  bool IsCovered = false;                                // the clock waits until the player sees the stream again
  float MostPoints = std::numeric_limits<float>::max();  // that actions can bring the score to

  // Outside a running stream these do nothing.
  void Tick();
  void HandleItemGiven(const DogModel& dog, const InventoryItem& item);
  void HandleDogPet(const DogModel& dog);
  void HandleRequestSkipRequested(LiveStreamRequestRef request);  // where the stream allows it

  void CalculateStartingScore(const LiveStreamLevelConfig& config);  // throws while a stream runs

  bool Started() const { return _started; }
  float Score() const { return _result.Score; }
  void SetScore(float score);
  float ElapsedTime() const;
  float TimeRemaining() const;
  int32_t RemainingRequests() const;                                                           // that haven't ended
  const std::vector<LiveStreamRequestRef>& ActiveRequests() const { return _activeRequests; }  // the oldest first

  float ComboCountToScalar(int32_t combo) const;
  float RequirementCountToScalar(int32_t count) const;
  float FavoriteCountToScalar(int32_t count) const;
  float CalculateBuffFromLiveStreamPowerLevel() const;

 private:
  void ExecuteRequests(const LiveStreamRef& stream);
  void StartNextRequest();
  void ActivateRequests();
  void ProcessAction(LiveStreamActionType type, const DogModel& dog, const InventoryItem& item, int32_t crits);
  void KeepStars();
  bool Meets(const LiveStreamRequest& request, LiveStreamActionType type, const DogModel& dog,
             const InventoryItem& item) const;
  float Complete(const LiveStreamRequestRef& request, LiveStreamActionType type, const DogModel& dog,
                 const InventoryItem& item);
  float ActionMultiplier(const InventoryItem& item, int32_t crits, int32_t combo) const;
  void EndRequest(const LiveStreamRequestRef& request);
  void EndStream();
  void LogEnd() const;
  int32_t RequestCount() const;

  LiveStreamManager& _liveStreamManager;
  LiveStreamPowerLevelManager& _powerLevelManager;
  const LiveStreamTuningConstants& _tuning;
  const DogItemManager& _dogItemManager;
  const DogItemCalculator& _dogItemCalculator;
  InteractionEventManager& _interactionEvents;
  IAnalytics& _analytics;
  const GameServerData& _gameServerData;
  const TimeManager& _timeManager;

  LiveStreamRef _instance;
  LiveStreamResult _result;
  bool _started = false;
  double _startTime = 0, _threadTimeOfNext = 0;  // of the frames' clock
  std::vector<LiveStreamRequestRef> _activeRequests, _queuedRequests;
  int32_t _threadPosition = 0;  // the next request to start
  int32_t _finishedRequestCount = 0, _totalRequests = 0, _starsKept = 0;
};
