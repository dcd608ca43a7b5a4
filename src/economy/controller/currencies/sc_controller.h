#pragma once
#include "economy/controller/currencies/counter_controller.h"

// Keeps the counter of coins at the player's balance and cap.
class SCController : public CounterController {
 public:
  explicit SCController(Container& container) : CounterController(container) {}

 protected:
  void SetupController() override;

 private:
  int32_t Balance() const override;
  void SetImmediate(IScoreView& view) const override;
  void Update(IScoreView& view, int32_t score) const override;
};
