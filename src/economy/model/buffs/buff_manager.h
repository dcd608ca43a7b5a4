#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/run/container.h"
#include "engine/core/run/event.h"
#include "engine/core/values/date_time.h"

class BuffDatabase;
class BuffInstance;
class GameServerData;
class TickManager;
class TimeManager;
struct ActiveBuffData;

// Starts and ends the timed bonuses. It also lets the whole game catch up on the time that it missed, at its start and
// after each pause, in chunks that end where buffs ended: each is earned with the buffs of its time.
//
//   _buffManager.StartBuff("BUFF_KITCHEN", 1800);
//   _buffManager.OnBuffsChanged.Add<&BuffController::UpdateBuffs>(*this);
class BuffManager : public Tracked {
 public:
  explicit BuffManager(Container& container);

  void PerformSetup();  // once, late in the scene's start: from then on the game ticks

  void StartBuff(const std::string& buffID, int32_t duration);                   // seconds
  std::shared_ptr<BuffInstance> GetExistingBuff(std::string_view buffID) const;  // null when none runs
  void StopBuff(std::shared_ptr<BuffInstance> buff);
  void StopAllBuffsOfType(std::string_view buffID);

  Event<> OnBuffsChanged;  // not when one is only extended

 private:
  using Buffs = std::vector<std::shared_ptr<BuffInstance>>;

  void RestartSavedBuffs();
  void CalculateTimeChunks(DateTime startTime);
  void HandleOnPreTimeChunkTick(DateTime timeChunkStart, DateTime) { StopBuffsByTime(timeChunkStart); }
  void HandleOnTick();
  void StopBuffsByTime(DateTime time);
  void Remove(const std::shared_ptr<BuffInstance>& buff);
  Buffs BuffsWhere(const std::function<bool(const BuffInstance&)>& holds) const;

  Container& _container;
  GameServerData& _gameServerData;
  ActiveBuffData& _activeBuffData;
  TimeManager& _timeManager;
  TickManager& _tickManager;
  const BuffDatabase& _buffDatabase;
};
