/*
 * Turns elapsed time into earned loyalty and worn-off treats, toys and strokes. Both tick handlers
 * lead to Timestep, which gets from CalculateTimeBlocks the moments at which a dog's rate changes,
 * earns up to each one at the rate in force, and then runs that moment's command. The members
 * _offline and _totalOfflineTime tell these const helpers whether the cap applies and how much of
 * it is spent. The forecasts use the same blocks: one reads only their dates, the other plays them
 * on cloned dogs and afterwards restores both members.
 */
#include "dogs/model/dog_loyalty_manager.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "app/time/tick_manager.h"
#include "app/time/time_manager.h"
#include "content/tables/constants_manager.h"
#include "dogs/model/dog_item_calculator.h"
#include "dogs/model/dog_item_manager.h"

namespace {

constexpr float SecondsPerMinute = 60;
constexpr int32_t ForecastStepsPerCap = 10;

float SecondsOf(TimeSpan span) { return static_cast<float>(span.TotalSeconds()); }

}  // namespace

DogLoyaltyManager::DogLoyaltyManager(Container& container)
    : _dogItemManager(container.Get<DogItemManager>()),
      _dogItemCalculator(container.Get<DogItemCalculator>()),
      _timeManager(container.Get<TimeManager>()),
      _dogsList(container.Get<GameServerData>().DogData.ActiveDogs),
      _constants(container.Get<ConstantsManager>()),
      _tickManager(container.Get<TickManager>()) {}

void DogLoyaltyManager::Setup() {
  _isSetup = true;
  // Set before the handlers are added, so that the first tick measures from now and not from an
  // empty date.
  _lastUpdate = _timeManager.GetTime();
  _tickManager.OnTimeChunkTick.Add<&DogLoyaltyManager::HandleOnTimeChunkTick>(*this);
  _tickManager.OnTick.Add<&DogLoyaltyManager::HandleOnTick>(*this);
}

// Rates and ends

float DogLoyaltyManager::OfflineTimeCap() const { return _constants.Game.MaxLoyaltyAccumTime; }
float DogLoyaltyManager::BaseLoyaltyPerMinConst() const { return _constants.Game.BaseLoyaltyPerMin; }

float DogLoyaltyManager::BaselineLoyaltyPerMin(float localOfflineTime) const {
  // The cap itself already counts as beyond it, which lets Timestep pass OfflineTimeCap() to
  // switch the baseline off.
  return localOfflineTime >= OfflineTimeCap() ? 0 : BaseLoyaltyPerMinConst();
}

float DogLoyaltyManager::CalculateLoyaltyPerSecond(const DogModel& dog, float localOfflineTime) const {
  float items = 0;
  for (const DogHeldItem& food : dog.StomachItems()) items += CalculateLoyaltyPerSecForItem(dog, food.InventoryItem);
  if (dog.HasPlayItem()) items += CalculateLoyaltyPerSecForItem(dog, dog.CurrentPlayItem().InventoryItem);
  const float petting = dog.Description->LPMPerPetForLevel(dog.Level) *
                        static_cast<float>(dog.CurrentPettingCharges()) / SecondsPerMinute;
  const float base = BaselineLoyaltyPerMin(localOfflineTime) / SecondsPerMinute;
  // The multiplier covers the baseline too. With 6 a minute as baseline, one food of 12 a minute
  // and a multiplier of 0.5, this gives (0.2 + 0.1) * 1.5 = 0.45 a second.
  return (dog.LoyaltyPerMinuteAddBuff / SecondsPerMinute + items + petting + base) * (1 + dog.LoyaltyPerMinuteMultBuff);
}

float DogLoyaltyManager::CalculateLoyaltyPerSecForItem(const DogModel& dog, const InventoryItem& item) const {
  return _dogItemCalculator.CalculateLPM(item, *dog.Description) / SecondsPerMinute;
}

DateTime DogLoyaltyManager::GetSimpleEndTimeForStomachItem(const DogModel& dog, const DogHeldItem& item) const {
  return GetEndTime(item, dog.FoodLengthMultBuff);
}

DateTime DogLoyaltyManager::GetSimpleEndTimeForToyItem(const DogModel& dog, const DogHeldItem& item) const {
  return GetEndTime(item, dog.ToyLengthMultBuff);
}

DateTime DogLoyaltyManager::GetEndTime(const DogHeldItem& item, float lengthBuff) const {
  const auto row = _dogItemManager.GetItem(item.InventoryItem.ID);
  // Such an item ends before any step begins, so the next Timestep removes it before it earns
  // anything.
  if (!row) return DateTime::MinValue();
  // A PlayTime of 600 with a buff of 0.25 ends 750 seconds after the start. The buff is read anew
  // on each call, so changing it also moves the end of items already in use.
  return item.StartTime + TimeSpan::FromSeconds(static_cast<float>(row->PlayTime) * (1 + lengthBuff));
}

// Time

void DogLoyaltyManager::HandleOnTick() {
  const DateTime now = _timeManager.GetTime();
  TimestepOnline(_lastUpdate, now - _lastUpdate);
  _lastUpdate = now;
}

void DogLoyaltyManager::HandleOnTimeChunkTick(DateTime startTime, DateTime endTime) {
  TimestepOffline(startTime, endTime - startTime);
  // Keeps the next online tick from paying for the replayed time again.
  _lastUpdate = endTime;
}

void DogLoyaltyManager::TimestepOnline(DateTime initialTime, TimeSpan deltaTime) {
  _offline = false;
  _totalOfflineTime = {};
  for (const auto& dog : _dogsList)
    if (dog->Description) Timestep(*dog, initialTime, deltaTime);
}

void DogLoyaltyManager::TimestepOffline(DateTime initialTime, TimeSpan deltaTime) {
  _offline = true;
  for (const auto& dog : _dogsList)
    if (dog->Description) Timestep(*dog, initialTime, deltaTime);
  // Added after the loop, because GetOfflineCapTime expects the time spent before this step, and
  // the same for each dog.
  _totalOfflineTime = _totalOfflineTime + deltaTime;
}

// Which side of the cap a stretch lies on is decided by dates: a sum of seconds could stop just short of it.
void DogLoyaltyManager::Timestep(DogModel& dog, DateTime initialTime, TimeSpan deltaTime) const {
  const DateTime capTime = GetOfflineCapTime(initialTime);
  double sum = 0;
  DateTime time = initialTime;
  // Time only moves forward here: an end that has already passed earns nothing, though its command
  // still runs.
  const auto earnUntil = [&](DateTime end) {
    if (end <= time) return;
    // Testing the start of the stretch is enough, since a cap that falls within the step is a
    // block of its own and no stretch crosses it.
    const bool isBeyondCap = _offline && time >= capTime;
    sum += CalculateLoyaltyPerSecond(dog, isBeyondCap ? OfflineTimeCap() : 0) * (end - time).TotalSeconds();
    time = end;
  };
  for (const TimeCommandBlock& block : CalculateTimeBlocks(dog, initialTime, deltaTime)) {
    earnUntil(block.EndTime);
    if (block.Command) block.Command();
  }
  earnUntil(initialTime + deltaTime);
  // A dog that may not accumulate still goes through its blocks, so its food, toy and strokes wear
  // off all the same.
  if (!dog.LoyaltyAccumDisabled) dog.AccumulatedLoyaltyToClaim += static_cast<float>(sum);
}

// Those that end within the step: in most steps none, and then nothing is allocated.
std::vector<DogLoyaltyManager::TimeCommandBlock> DogLoyaltyManager::CalculateTimeBlocks(DogModel& dog,
                                                                                        DateTime initialTime,
                                                                                        TimeSpan deltaTime) const {
  const DateTime stepEnd = initialTime + deltaTime;
  std::vector<TimeCommandBlock> blocks;
  const auto add = [&](DateTime moment, auto command) {
    if (moment < stepEnd) blocks.push_back({moment, std::move(command)});
  };

  if (_offline) add(GetOfflineCapTime(initialTime), nullptr);
  // The command keeps its own copy of the food, because earlier commands may erase from the vector
  // that is walked here.
  for (const DogHeldItem& food : dog.StomachItems())
    if (const DateTime end = GetSimpleEndTimeForStomachItem(dog, food); end < stepEnd)
      add(end, [&dog, food] { dog.RemoveStomachItem(food); });
  if (dog.HasPlayItem()) add(GetSimpleEndTimeForToyItem(dog, dog.CurrentPlayItem()), [&dog] { dog.RemoveToy(); });
  const TimeSpan cooldown = TimeSpan::FromSeconds(dog.Description->PettingChargeCooldownForLevel(dog.Level));
  DateTime loss = dog.LastPettingChargeLoss;
  // Each loss counts from the one before. With 3 charges, a cooldown of 100 seconds, the last loss
  // at 0 and a step from 50 to 250, the losses at 100 and 200 are added and the one at 300 is left
  // for later.
  for (int32_t charge = 0; charge < dog.CurrentPettingCharges() && loss < stepEnd; ++charge) {
    loss = loss + cooldown;
    add(loss, [&dog, loss] {
      dog.SetCurrentPettingCharges(dog.CurrentPettingCharges() - 1);
      dog.LastPettingChargeLoss = loss;
    });
  }

  // earnUntil can't go back, so an early end placed after a later one would be paid at the wrong
  // rate.
  std::ranges::sort(blocks, std::less(), &TimeCommandBlock::EndTime);
  return blocks;
}

DateTime DogLoyaltyManager::GetOfflineCapTime(DateTime initialTime) const {
  // With a cap of 3600 seconds and 3000 spent, the cap lies 600 seconds into the step. With 4000
  // spent it lies before the step, all of which is then beyond it.
  return initialTime + (TimeSpan::FromSeconds(OfflineTimeCap()) - _totalOfflineTime);
}

// Forecasts

float DogLoyaltyManager::GetTimeTillAllItemsDecayed() const {
  const DateTime now = _timeManager.GetTime();
  DateTime latest = now;
  for (const auto& dog : _dogsList) {
    if (!dog->Description) continue;
    // The commands are never run, so the dogs stay as they are; the cap's block has none and is
    // skipped.
    for (const TimeCommandBlock& block : CalculateTimeBlocks(*dog, now, TimeSpan::FromDays(1)))
      if (block.Command) latest = std::max(latest, block.EndTime);
  }
  return SecondsOf(latest - now);
}

// Copies, which have no buffs, have their loyalty collected every tenth of the cap, until a step beyond it.
std::vector<DogLoyaltyManager::LevelUp> DogLoyaltyManager::GetDogLevelUpTimes() {
  std::vector<LevelUp> levelUps;
  if (OfflineTimeCap() <= 0) return levelUps;
  const auto before = std::pair(_offline, _totalOfflineTime);
  const std::unique_ptr<DogsList> copies = _dogsList.Clone();
  const TimeSpan step = TimeSpan::FromSeconds(OfflineTimeCap() / ForecastStepsPerCap);
  const DateTime now = _timeManager.GetTime();
  TimeSpan elapsed;
  // A cap of 3600 seconds gives 11 steps of 360, up to 3960. A rise during the third is reported
  // at 1080, the end of that step.
  for (int32_t i = 0; i <= ForecastStepsPerCap; ++i) {
    SimulateDogListForNotifications(*copies, now + elapsed, step);
    elapsed = elapsed + step;
    // Backwards, so that a removal doesn't shift the copies still to be visited. Removing a copy
    // also means that its dog is reported only once.
    for (int32_t index = copies->Count() - 1; index >= 0; --index) {
      if (!(*copies)[index]->NotificationLevelUp) continue;
      levelUps.push_back({(*copies)[index], SecondsOf(elapsed)});
      copies->RemoveAt(index);
    }
  }
  std::tie(_offline, _totalOfflineTime) = before;
  return levelUps;
}

void DogLoyaltyManager::SimulateDogListForNotifications(const DogsList& list, DateTime initialTime,
                                                        TimeSpan deltaTime) {
  _offline = true;
  for (const auto& dog : list) {
    if (!dog->Description) continue;
    const int32_t level = dog->Level;
    Timestep(*dog, initialTime, deltaTime);
    // Levels rise only through a claim, so without this one the comparison below would find
    // nothing.
    dog->ClaimLoyalty();
    if (dog->Level > level) dog->NotificationLevelUp = true;
  }
  _totalOfflineTime = _totalOfflineTime + deltaTime;
}
