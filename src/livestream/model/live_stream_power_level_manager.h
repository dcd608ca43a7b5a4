#pragma once
#include <memory>

#include "engine/core/run/container.h"
#include "services/model/notifications/notification_sources.h"

class DogModel;
class GameServerData;
class LiveStreamLevelManager;
struct SanctuaryPowerLevelTuningConstants;

// How much loyalty the player's dogs have earned, as one number. It grows until it has reached the mark of the
// level's boss stream, and goes on when that is won. What the dogs earn meanwhile waits for the next level: they can
// take only so much in all, so none of it may be lost.
//
//   const bool isReady = _levelManager.IsRequiredScoreForCurrentBossMet(_power.CalculateTotalPowerLevel());
class LiveStreamPowerLevelManager : public Tracked, public ILiveStreamNotificationSource, public IDisposable {
 public:
  explicit LiveStreamPowerLevelManager(Container& container);

  float CalculateTotalPowerLevel() override;  // a game that has counted nothing yet begins with what its dogs have
  float GetAutoCompleteLevel() override;

  float TotalCollectedLoyalty() const;
  void SetTotalCollectedLoyalty(float loyalty);
  float TotalLoyaltyToPowerLevel(float loyalty) const;
  float TotalLoyaltyFromPowerLevel(float power) const;
  float CalculateTotalLoyalty() const;
  float GetTotalCombinedDogLoyalty() const;

  void GameStarted();
  void Dispose() override;  // its handlers end with it

 private:
  void SeedLoyalty();
  void HookDog(const std::shared_ptr<DogModel>& dog);
  void HandleXPAdded(DogModel& dog, int32_t amount);
  void SanityCheckXP();
  void CountWhatHasWaited();

  GameServerData& _gameServerData;
  const LiveStreamLevelManager& _levelManager;
  const SanctuaryPowerLevelTuningConstants& _tuning;
};
