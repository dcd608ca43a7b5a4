#pragma once
#include <string>
#include <vector>

#include "engine/core/run/event.h"
#include "engine/core/values/date_time.h"

// One slot, as the to-do window reads and works it. What concerns its to-do may only be asked while it DoDisplay.
struct ITodoSlotDisplayData {
  virtual ~ITodoSlotDisplayData() = default;

  Event<> OnClaimed;  // also when a refresh takes that back
  Event<ITodoSlotDisplayData&, float, float> OnProgressUpdated;
  Event<> OnTodoReplaced;
  Event<> OnCloseUIRequested;

  virtual bool TryClaim() = 0;
  virtual bool TryHCRefresh() = 0;  // asks the player first

  virtual const std::string& SlotID() const = 0;
  virtual TimeSpan TimeToRefresh() const = 0;
  virtual DateTime TimeToStart() const = 0;
  virtual bool IsRepeatable() const = 0;
  virtual bool IsHCRefreshable() const = 0;
  virtual int32_t HCRefreshCost() const = 0;
  virtual bool IsClaimable() const = 0;
  virtual bool IsClaimed() const = 0;
  virtual bool DoDisplay() const = 0;  // it holds a to-do

  virtual int32_t TokenReward() const = 0;
  virtual const std::string& NameID() const = 0;
  virtual float Progress() const = 0;
  virtual float MaxProgress() const = 0;
  virtual bool IsComplete() const = 0;
};

// What the to-do window finds in its event's container.
struct IEventTodoListVM {
  virtual ~IEventTodoListVM() = default;

  Event<> OnCloseRequested;

  virtual std::vector<Handle<ITodoSlotDisplayData>> GetAllSlots() const = 0;
  virtual bool IsAnySlotClaimable() const = 0;
  virtual DateTime GetSoonestRefreshTime() const = 0;
};
