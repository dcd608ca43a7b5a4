/*
 * Puts an event's to-do slots before a view. The list owns one adapter for each slot it shows and
 * hands them out as handles; an adapter keeps no values of its own to show but reads slot, tuning
 * and list manager at each call, so a view that asks again sees the present state. Claims go
 * straight to the manager by slot ID, while a refresh for gems has its own steps in the adapter.
 */
#pragma once
#include <memory>

#include "engine/core/run/callback.h"
#include "events/jigsaw/model/todos/event_todo_list_manager.h"
#include "events/jigsaw/view/interfaces/i_event_todo_list_vm.h"

// The to-do list for its window, however often that is opened. It has slots once the list has been initialised.
class EventTodoListVM : public Tracked, public IEventTodoListVM {
 public:
  explicit EventTodoListVM(Container& container);

  std::vector<Handle<ITodoSlotDisplayData>> GetAllSlots() const override;
  bool IsAnySlotClaimable() const override { return _listManager.IsAnySlotClaimable(); }
  DateTime GetSoonestRefreshTime() const override { return _listManager.GetSoonestRefreshTime(); }

  class SlotDisplayAdapter;

 private:
  void BuildSlots();

  Container& _container;
  EventTodoListManager& _listManager;
  // Declared ahead, the adapter type can stay incomplete here, as a vector of shared_ptr doesn't
  // need its definition.
  std::vector<std::shared_ptr<SlotDisplayAdapter>> _output;
};

class JigsawAndRaffleEvent;

class EventTodoListVM::SlotDisplayAdapter : public Tracked, public ITodoSlotDisplayData {
 public:
  SlotDisplayAdapter(Container& container, EventTodoSlotInstance& slot, const EventTodoSlotConfig& slotConfig);

  bool TryClaim() override { return _listManager.TryClaimTodo(SlotID()); }
  bool TryHCRefresh() override;

  const std::string& SlotID() const override { return _slotInstance.SlotID; }
  TimeSpan TimeToRefresh() const override {
    return _listManager.GetRemainingRefreshTimeForSlot(_slotInstance, _slotConfig);
  }
  DateTime TimeToStart() const override { return _listManager.GetStartTimeForSlot(_slotConfig); }
  bool IsRepeatable() const override { return _slotConfig.Repeatable; }
  bool IsHCRefreshable() const override { return _slotConfig.IsHCRefreshable; }
  int32_t HCRefreshCost() const override;
  bool IsClaimable() const override { return _listManager.IsSlotClaimable(_slotInstance); }
  bool IsClaimed() const override { return _slotInstance.Claimed(); }
  bool DoDisplay() const override { return static_cast<bool>(_slotInstance.Todo()); }

  int32_t TokenReward() const override { return _slotInstance.Config()->Tokens; }
  const std::string& NameID() const override { return _slotInstance.Config()->NameID; }
  float Progress() const override { return _slotInstance.Todo()->CurrentProgress(); }
  float MaxProgress() const override { return _slotInstance.Todo()->GoalProgress(); }
  bool IsComplete() const override { return _slotInstance.Todo()->IsComplete(); }

  std::string ToString() const;

 private:
  void AskToRefresh(int32_t cost);
  void Refresh(int32_t cost);
  void OfferGems();
  Callback<> WhenDialogHasGone();

  Container& _container;
  const JigsawAndRaffleEvent& _event;
  EventTodoListManager& _listManager;
  // The slot and its tuning are referred to, not copied. Both must outlive the adapter and stay at
  // their addresses, so a vector that holds them must not grow meanwhile.
  EventTodoSlotInstance& _slotInstance;
  const EventTodoSlotConfig& _slotConfig;
  bool _popupRequested = false;
};
