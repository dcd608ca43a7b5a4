#pragma once
#include "app/controllers/controller_base.h"
#include "economy/view/interfaces/i_score_view.h"

class GameCurrencies;

// What the counters of coins and of gems share: each stands at the player's balance, unless it is held.
class CounterController : public ControllerBase {
 public:
  Event<> OnPurchaseCurrencyRequested;

  void RegisterView(Handle<IScoreView> view);
  void Hold(bool isHeld);  // the counter stands still, and catches up when it is let go

 protected:
  explicit CounterController(Container& container);
  void UpdateScore(int32_t score) const;
  void ShowAtOnce() const;  // without a sound

  GameCurrencies& _gameCurrencies;

 private:
  virtual int32_t Balance() const = 0;
  virtual void SetImmediate(IScoreView& view) const = 0;
  virtual void Update(IScoreView& view, int32_t score) const = 0;

  Handle<IScoreView> _view;
  bool _isHeld = false;
};
