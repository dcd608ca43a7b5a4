/*
 * Keeps the saved list of running buffs in step with the clock and with the amounts they have
 * added to the scene's services. A grant lengthens a running buff or starts a new one, and ticks
 * take out those whose end has come. Missed time is replayed in chunks cut at the buffs' ends,
 * with the buffs that are over stopped before the next chunk. LastPlayedTime marks how far time
 * has been dealt with, and both the replay and the live tick set it to now.
 */
#include "economy/model/buffs/buff_manager.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "app/time/tick_manager.h"
#include "app/time/time_manager.h"
#include "economy/model/buffs/buff_configs.h"
#include "economy/model/buffs/buff_database.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/core/values/values.h"

BuffManager::BuffManager(Container& container)
    : _container(container),
      _gameServerData(container.Get<GameServerData>()),
      _activeBuffData(_gameServerData.ActiveBuffData),
      _timeManager(container.Get<TimeManager>()),
      _tickManager(container.Get<TickManager>()),
      _buffDatabase(container.Get<BuffDatabase>()) {}

void BuffManager::PerformSetup() {
  RestartSavedBuffs();
  // Must be in place before the replay below, which counts on it to stop a buff at the start of
  // the chunk after its end.
  _tickManager.OnPreTimeChunkTick.Add<&BuffManager::HandleOnPreTimeChunkTick>(*this);
  _tickManager.OnTick.Add<&BuffManager::HandleOnTick>(*this);
  CalculateTimeChunks(_activeBuffData.LastPlayedTime);
  _tickManager.OnApplicationUnpaused.Add<&BuffManager::CalculateTimeChunks>(*this);
}

void BuffManager::RestartSavedBuffs() {
  ZeroBuffFields(_container);  // dogs come with what they had in the scene before
  Buffs& buffs = _activeBuffData.ActiveBuffs;
  // Done first so that the lookup in the loop can be dereferenced without a check.
  std::erase_if(buffs, [this](const auto& buff) { return !_buffDatabase.GetBuffConfig(buff->BuffID); });
  for (const auto& buff : buffs) {
    // A buff that hadn't begun gets its full duration from now.
    if (buff->ExpireTime.IsZero()) buff->ExpireTime = _timeManager.GetTime().AddSeconds(buff->Duration);
    buff->StartBuff(*_buffDatabase.GetBuffConfig(buff->BuffID), _container);
  }
}

// --- granting

void BuffManager::StartBuff(const std::string& buffID, int32_t duration) {
  const Maybe<const BuffConfig> config = _buffDatabase.GetBuffConfig(buffID);
  // With AllowVerticalStacking a second instance of the same ID is added instead, with its own
  // end.
  if (const auto running = GetExistingBuff(buffID); running && config && !config->AllowVerticalStacking) {
    Log::Plain(Format("Extending existing buff:{0} by {1} seconds", {buffID, duration}));
    // A buff that is already over restarts from now: 600 seconds granted to one that ended an hour
    // ago run for 600 seconds, not into the past.
    if (const DateTime now = _timeManager.GetTime(); running->ExpireTime < now) {  // where nothing ticks it stays here
      running->Duration = 0;
      running->ExpireTime = now;
    }
    // Added as double because the sum of two int32 values could overflow.
    running->Duration = ToInt(static_cast<double>(running->Duration) + duration);
    running->ExpireTime = running->ExpireTime.DateTime().AddSeconds(duration);
    return;
  }
  if (config) {
    const auto buff = _activeBuffData.ActiveBuffs.emplace_back(std::make_shared<BuffInstance>());
    buff->BuffID = buffID;
    buff->Duration = duration;
    buff->ExpireTime = _timeManager.GetTime().AddSeconds(duration);
    buff->StartBuff(*config, _container);
  }
  OnBuffsChanged();
  _gameServerData.SaveState(false);
}

std::shared_ptr<BuffInstance> BuffManager::GetExistingBuff(std::string_view buffID) const {
  const auto found = std::ranges::find(_activeBuffData.ActiveBuffs, buffID, &BuffInstance::BuffID);
  return found == _activeBuffData.ActiveBuffs.end() ? nullptr : *found;
}

// --- time

// What has been replayed once is never replayed again, and a clock that was set back gives no time.
void BuffManager::CalculateTimeChunks(DateTime startTime) {
  const DateTime now = _timeManager.GetTime();
  // With a start of 10:00, a buff that ends at 10:10 and a clock at 10:30, the times are 10:00,
  // 10:10 and 10:30: the buff counts for the first ten minutes and not for the other twenty.
  const DateTime start = std::min(std::max<DateTime>(startTime, _activeBuffData.LastPlayedTime), now);
  std::vector times{start, now};
  for (const auto& buff : _activeBuffData.ActiveBuffs)
    if (const DateTime end = buff->ExpireTime; start <= end && end < now) times.push_back(end);
  std::ranges::sort(times);
  _tickManager.TickTimeChunks(times);
  _activeBuffData.LastPlayedTime = now;
}

void BuffManager::HandleOnTick() {
  const DateTime now = _timeManager.GetTime();
  _activeBuffData.LastPlayedTime = now;
  StopBuffsByTime(now);
}

// --- stopping

void BuffManager::StopBuffsByTime(DateTime time) {
  const auto isOver = [time](const BuffInstance& buff) { return buff.ExpireTime <= time; };
  // BuffsWhere returns a list of its own, so removing from the active buffs doesn't disturb this
  // loop.
  for (const auto& buff : BuffsWhere(isOver)) StopBuff(buff);
}

// Taken by value so that the instance outlives its removal, even if the caller passes the list's
// own element.
void BuffManager::StopBuff(std::shared_ptr<BuffInstance> buff) {
  Remove(buff);
  OnBuffsChanged();
}

void BuffManager::StopAllBuffsOfType(std::string_view buffID) {
  const Buffs buffs = BuffsWhere([buffID](const BuffInstance& buff) { return buff.BuffID == buffID; });
  for (const auto& buff : buffs) Remove(buff);
  // Raised once after all are gone, so listeners don't see a half-finished removal.
  if (!buffs.empty()) OnBuffsChanged();
}

void BuffManager::Remove(const std::shared_ptr<BuffInstance>& buff) {
  buff->StopBuff();
  std::erase(_activeBuffData.ActiveBuffs, buff);
}

BuffManager::Buffs BuffManager::BuffsWhere(const std::function<bool(const BuffInstance&)>& holds) const {
  Buffs found;
  for (const auto& buff : _activeBuffData.ActiveBuffs)
    if (holds(*buff)) found.push_back(buff);
  return found;
}
