#pragma once
#include "app/controllers/controller_base.h"
#include "economy/view/interfaces/i_score_view.h"

class GameCurrencies;

// Keeps the counter of gems at the player's balance.
class HCController : public ControllerBase {
 public:
  explicit HCController(Container& container);

  Event<> OnPurchaseCurrencyRequested;

  void RegisterView(Handle<IScoreView> view);
  void Hold(bool isHeld);                  // the counter stands still, and catches up when it is let go
  void FakeScoreUpdate(int32_t newValue);  // shows a price as paid before it is; the next change puts that right

 protected:
  void SetupController() override;

 private:
  GameCurrencies& _gameCurrencies;
  Handle<IScoreView> _view;
  bool _isHeld = false;
};
