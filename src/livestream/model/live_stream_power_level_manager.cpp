/*
 * Keeps one running total of loyalty in the saved game data and converts it to power and back with
 * a linear formula. Once the game has started, each dog's XP gains arrive as events and are added
 * while power is below the current auto-complete level; what comes after that is picked up at a
 * later start. A total of exactly zero means that nothing has been counted yet, so asking for the
 * power may write a first total.
 */
#include "livestream/model/live_stream_power_level_manager.h"

#include <algorithm>

#include "app/startup/startable_manager.h"
#include "app/state/game_server_data.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "livestream/model/live_stream_level_manager.h"
#include "livestream/model/sanctuary_power_level_tuning_constants.h"

LiveStreamPowerLevelManager::LiveStreamPowerLevelManager(Container& container)
    : _gameServerData(container.Get<GameServerData>()),
      _levelManager(container.Get<LiveStreamLevelManager>()),
      _tuning(container.Get<SanctuaryPowerLevelTuningConstants>()) {
  container.Get<StartableManager>().OnGameStarted.Add<&LiveStreamPowerLevelManager::GameStarted>(*this);
  Log::Plain("LiveStreamPowerLevelManager.Init()");
}

void LiveStreamPowerLevelManager::Dispose() { Log::Plain("LiveStreamPowerLevelManager.Destroy()"); }

float LiveStreamPowerLevelManager::CalculateTotalPowerLevel() {
  if (TotalCollectedLoyalty() == 0) SeedLoyalty();
  return TotalLoyaltyToPowerLevel(TotalCollectedLoyalty());
}

void LiveStreamPowerLevelManager::SeedLoyalty() {
  // The smaller of the two wins: dogs with plenty of loyalty start at the level's mark and not
  // beyond it.
  const float loyalty = std::min(TotalLoyaltyFromPowerLevel(GetAutoCompleteLevel()), GetTotalCombinedDogLoyalty());
  SetTotalCollectedLoyalty(loyalty == 0 ? 0.1f : loyalty);  // so that this happens once
  Log::Plain(Format("Calculating initial TotalLoyaltyColleted = {0}", {TotalCollectedLoyalty()}));
}

float LiveStreamPowerLevelManager::GetAutoCompleteLevel() {
  return _levelManager.GetCurrentRecommendedScoreRange().AutoCompleteLevel;
}

float LiveStreamPowerLevelManager::TotalCollectedLoyalty() const {
  return _gameServerData.LiveStreamData.TotalCollectedLoyalty;
}

void LiveStreamPowerLevelManager::SetTotalCollectedLoyalty(float loyalty) {
  _gameServerData.LiveStreamData.TotalCollectedLoyalty = loyalty;
}

// With the default constants a loyalty of 4 gives 1.1 * (1 + 4) = 5.5.
float LiveStreamPowerLevelManager::TotalLoyaltyToPowerLevel(float loyalty) const {
  return _tuning.Multiplier * (_tuning.StaticPassiveSpeed + loyalty / _tuning.LoyaltyDivideConst);
}

// The inverse of the formula above: 5.5 / 1.1 - 1 gives 4 again. A power below Multiplier *
// StaticPassiveSpeed comes out as negative loyalty.
float LiveStreamPowerLevelManager::TotalLoyaltyFromPowerLevel(float power) const {
  return (power / _tuning.Multiplier - _tuning.StaticPassiveSpeed) * _tuning.LoyaltyDivideConst;
}

float LiveStreamPowerLevelManager::CalculateTotalLoyalty() const {
  return TotalCollectedLoyalty() / _tuning.LoyaltyDivideConst;
}

float LiveStreamPowerLevelManager::GetTotalCombinedDogLoyalty() const {
  float total = 0;
  for (const auto& dog : _gameServerData.DogData.ActiveDogs) total += static_cast<float>(dog->GetTotalLoyalty());
  return total;
}

void LiveStreamPowerLevelManager::GameStarted() {
  DogsList& dogs = _gameServerData.DogData.ActiveDogs;
  dogs.OnItemAdded.Add<&LiveStreamPowerLevelManager::HookDog>(*this);
  // The list's event reports only dogs that are added from now on, so those already there are
  // hooked here.
  for (const auto& dog : dogs) HookDog(dog);
  // The exchange clears the flag as it is read, so the check runs once for each time it is set.
  if (std::exchange(_gameServerData.LiveStreamData.DoSanityCheckXP, false)) SanityCheckXP();
  CountWhatHasWaited();
}

void LiveStreamPowerLevelManager::HookDog(const std::shared_ptr<DogModel>& dog) {
  dog->OnXPAdded.Add<&LiveStreamPowerLevelManager::HandleXPAdded>(*this);
}

void LiveStreamPowerLevelManager::HandleXPAdded(DogModel&, int32_t amount) {
  // The test comes before the addition and the gain is added whole, so the last one may carry the
  // total past the mark.
  if (GetAutoCompleteLevel() > CalculateTotalPowerLevel())
    SetTotalCollectedLoyalty(TotalCollectedLoyalty() + static_cast<float>(amount));
}

// An old saved game may have far less power than its level takes.
void LiveStreamPowerLevelManager::SanityCheckXP() {
  const int32_t level = _gameServerData.SanctuaryData.Level;
  if (level < 3) return;
  const float least = _levelManager.GetRecommendedScoreRange(level - 2).IntendedLevel;
  // Converts the stored total directly, since CalculateTotalPowerLevel would seed a total of zero
  // first.
  if (least <= TotalLoyaltyToPowerLevel(TotalCollectedLoyalty())) return;
  SetTotalCollectedLoyalty(TotalLoyaltyFromPowerLevel(least));
  Log::Plain("LiveStreamPowerLevelManager Fixing XP");
}

// A level is won in the studio, so the sanctuary starts anew with the next mark.
void LiveStreamPowerLevelManager::CountWhatHasWaited() {
  if (TotalCollectedLoyalty() == 0) return;  // this is still to be seeded
  const float earned = GetTotalCombinedDogLoyalty() - _tuning.LoyaltyFromLessons;
  const float mark = TotalLoyaltyFromPowerLevel(GetAutoCompleteLevel());
  // With 120 from the dogs, 20 from lessons and a mark of 80, a total of 60 rises to min(100, 80)
  // = 80. A total of 90 stays, as the outer max never lowers it.
  SetTotalCollectedLoyalty(std::max(TotalCollectedLoyalty(), std::min(earned, mark)));
}
