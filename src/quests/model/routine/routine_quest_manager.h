#pragma once
#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"
#include "quests/model/routine/routine_quest_data.h"

class DatabaseManager;
class GameServerData;
class IQuestManager;
class QuestGenerator;
class QuestInstance;
class TimeManager;

// The everyday requests, one in each of three slots. A slot that has lost its quest is filled after a while: first
// with the written quests that every player gets, then with generated ones. Whoever asks for a swap has taken its
// price.
//
//   if (_routine.IsQuestSkipFree(quest.ID)) _routine.RefreshQuest(quest.ID, {*this, [this] { RefreshEmailViews(); }});
class RoutineQuestManager : public Tracked {
 public:
  static constexpr int32_t REFRESH_HC_COST = 5;  // also for filling an empty slot early

  explicit RoutineQuestManager(Container& container);

  // What buffs add; not saved.
  float OutcomeAmmountBuff = 0;  // requests pay this share more
  float RefreshTimerBuff = 0;    // the wait for a free refresh is divided by 1 + this
  int32_t GetBuffedAmount(int32_t amount) const;

  void OnGameLoaded();
  void Tick();
  void CheckQuests();

  bool QuestsActive() const { return _data.QuestsActive; }  // until then no slot is filled
  std::vector<std::string> CurrentQuestIDs() const;         // of the filled slots
  bool IsInSlot(std::string_view questID) const { return SlotOf(questID).has_value(); }
  bool IsTimeForANewQuest() const;  // true while NO slot is empty
  TimeSpan NextQuestTime() const;   // until an empty slot is due: negative when it is overdue
  TimeSpan TimeToNew() const;
  TimeSpan TimeToFreeRefresh() const;

  bool IsQuestSkipFree(std::string_view questID) const;
  bool IsQuestSkipAd(std::string_view questID) const;  // throws for a quest that is in no slot
  int32_t GetRefreshHCCost(std::string_view questID) const;

  // The callback comes when the fill has ended, with a quest or without; not when none was begun.
  void RefreshQuest(std::string_view questID, Callback<> onComplete = {});
  void RefreshQuestAdWatch(std::string_view questID, Callback<> onComplete = {});
  void RefreshCompletedQuest(Callback<> onCompleted = {});  // fills the first empty slot now

 private:
  using Slot = std::size_t;
  enum class PaidBy { Video, Other };

  std::optional<Slot> SlotOf(std::string_view questID) const;
  TimeSpan TimeUntilDue(Slot slot) const;
  void GetQuestCD();
  void ResetAll();
  void RefreshSlot(Slot slot, PaidBy paidBy, Callback<> onComplete);
  void ClearSlot(Slot slot);
  void GenQuest(Slot slot, Callback<> onComplete);
  void PlaceQuest(Slot slot, const QuestInstance& quest);

  IQuestManager& _questManager;
  TimeManager& _timeManager;
  QuestGenerator& _questGenerator;
  GameServerData& _gameServerData;
  DatabaseManager& _databaseManager;
  RoutineQuestData& _data;
  std::array<bool, RoutineQuestData::NUM_ROUTINE> _asyncLock{};  // a fill is under way
  std::vector<std::string> _forcedQuestIDs;
  int32_t _questCD = 0;  // minutes
  bool _loadComplete = false;
};
