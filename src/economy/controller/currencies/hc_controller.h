#pragma once
#include "economy/controller/currencies/counter_controller.h"

// Keeps the counter of gems at the player's balance.
class HCController : public CounterController {
 public:
  explicit HCController(Container& container) : CounterController(container) {}

  void FakeScoreUpdate(int32_t newValue);  // shows a price as paid before it is; the next change puts that right

 protected:
  void SetupController() override;

 private:
  int32_t Balance() const override;
  void SetImmediate(IScoreView& view) const override;
  void Update(IScoreView& view, int32_t score) const override;
};
