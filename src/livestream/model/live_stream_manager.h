#pragma once
#include <vector>

#include "engine/core/run/container.h"
#include "engine/core/run/event.h"
#include "livestream/model/live_stream_data.h"
#include "livestream/model/live_stream_scene_persister.h"
#include "livestream/model/play/live_stream_result.h"

class ConstantsManager;
class GameServerData;
class InteractionEventManager;
class InventoryManager;
class LeaderboardManager;
class PersistenceManager;
class TimeManager;

// Carries a stream through its life. The sanctuary's manager enters it; that of the stream's scene does the rest:
//
//   WarmupStream, StartStream, EndStream; then WarmupStream again, or GiveRewards and ExitStream
//
// When the program ends on the way, the next start brings back what the stream has cost, or pays what it has won.
// A call out of turn throws InvalidOperationError and changes nothing.
class LiveStreamManager : public Tracked {
 public:
  explicit LiveStreamManager(Container& container);

  Event<const LiveStreamRef&> OnStreamEntering, OnStreamReady, OnStreamStarted, OnStreamExiting;
  Event<const LiveStreamResult&, const std::vector<RewardedThread>&> OnStreamEnded;

  void EnterStream(LiveStreamRef stream);  // takes its selected items from the inventory
  void WarmupStream();
  void KeepPrice();  // for a take that is about to begin: it is free, but was earned
  void StartStream();
  void KeepWin(const LiveStreamResult& result);  // so far: who is cut off from now on has won that
  void EndStream(const LiveStreamResult& result);
  void GiveRewards(const LiveStreamResult& result, std::vector<InventoryItem> items);  // and the next level
  void ExitStream();
  bool SettleCutOffStream();  // at a start: whether it was won; the sanctuary's level may rise

  bool CanDoubleRewards() const;
  void DoubleRewards();

  bool IsStreamQueued() const { return _isStreamQueued; }
  bool WarmedUp() const { return _warmedUp; }
  bool IsStreamRunning() const { return _isStreamRunning; }
  bool DoDoubleRewards() const { return _doDoubleRewards; }
  bool LoadTutorialScene() const;
  void SetLoadTutorialScene(bool loads);

  // The stream that was entered last, or null. Those below throw without one.
  const LiveStreamRef& LiveStreamInstance() const { return _persister.DataInstance; }
  void SetLiveStreamInstance(LiveStreamRef stream) { _persister.DataInstance = std::move(stream); }
  LiveStreamLevelConfig& CurrentConfig() const { return Current().Config; }
  LiveStreamRequestSet& CurrentRequestSet() const { return Current().RequestSet.value(); }
  const LiveStreamPlayerSelected& CurrentSelected() const { return Current().Selected.value(); }
  const LiveStreamGeneratedLevel& CurrentGeneratedLevel() const { return Current().GennedLevel.value(); }
  const LiveStreamRewardPool& CurrentRewardPool() const { return Current().RewardPool; }
  int32_t CurrentSeed() const { return Current().Seed; }
  int32_t GoalScore() const { return CurrentConfig().GoalScore(); }
  int32_t MaxScore() const { return CurrentConfig().MaxScore(); }

 private:
  LiveStreamDataInstance& Current() const { return *Existing(_persister.DataInstance.get()); }
  std::vector<RewardedThread> DrawPrizes(const LiveStreamResult& result) const;
  LiveStreamData::Outcome OutcomeOf(const LiveStreamResult& result, std::vector<InventoryItem> items) const;
  void Pay(const LiveStreamData::Outcome& outcome);
  void ReportEnd(const LiveStreamResult& result);
  bool IsDoubleWindowOver() const;

  LiveStreamScenePersister& _persister;
  GameServerData& _gameServerData;
  InventoryManager& _inventory;
  LeaderboardManager& _leaderboardManager;
  PersistenceManager& _persistenceManager;
  InteractionEventManager& _interactionEvents;
  const TimeManager& _timeManager;
  const ConstantsManager& _constants;

  bool _isStreamQueued = false, _warmedUp = false, _isStreamRunning = false, _doDoubleRewards = false;
};
