#pragma once
#include <deque>

#include "events/common/model/event_story_memory.h"
#include "events/common/model/festive_event_saved_state.h"
#include "events/jigsaw/model/i_manipulate_event_currency.h"
#include "events/jigsaw/model/raffle_data.h"
#include "events/jigsaw/model/todos/event_todo_list_save_data.h"

struct JigsawData {
  static constexpr int32_t NothingShown = 0, BoardExplained = 1, TodosOpened = 2, RaffleExplained = 3;

  std::deque<bool> CollectedCells;  // row by row from the top left; empty until the board has been seen
  bool HasOpenedTodo = false;
  bool HasSeenAttentionBadgeForCurrentState = false;
  int32_t TutorialStepsShown = NothingShown;

  int32_t CollectedCellCount() const { return static_cast<int32_t>(std::ranges::count(CollectedCells, true)); }
  DESCRIBE(CollectedCells, HasOpenedTodo, HasSeenAttentionBadgeForCurrentState, TutorialStepsShown)
};

// All that one run of the jigsaw remembers. It is also the purse of its coupons, and the memory of its stories.
struct JigsawAndRaffleSaveData : FestiveEventSavedState, IManipulateEventCurrency, EventStoryMemory {
  ::JigsawData JigsawData;
  RaffleSaveData RaffleData;
  EventTodoListSaveData TodoSave;

  int32_t CouponsCollected() const { return _couponsCollected; }
  void SetCouponsCollected(int32_t coupons);  // tells of it, also when nothing has changed
  float EventCurrency() const override { return static_cast<float>(_couponsCollected); }
  void SetEventCurrency(float value) override;  // whole coupons, and no debts

  void SetRewardTiersToFallback(std::deque<bool> tiers) { _rewardTiersToFallback = std::move(tiers); }

 private:
  int32_t _couponsCollected = 0;
  std::deque<bool> _rewardTiersToFallback;  // the rewards that were outfits which the player had at the start
  DESCRIBE_MORE(FestiveEventSavedState, JigsawData, RaffleData, TodoSave, _couponsCollected, _yarnVariables,
                _playedYarns, _rewardTiersToFallback)
};
