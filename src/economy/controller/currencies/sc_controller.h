#pragma once
#include "app/controllers/controller_base.h"
#include "economy/view/interfaces/i_score_view.h"

class GameCurrencies;

// Keeps the counter of coins at the player's balance. A new cap shows with the next change of the balance.
class SCController : public ControllerBase {
 public:
  explicit SCController(Container& container);

  Event<> OnPurchaseCurrencyRequested;

  void RegisterView(Handle<IScoreView> view);
  void Hold(bool isHeld);  // the counter stands still, and catches up when it is let go

 protected:
  void SetupController() override;

 private:
  void ShowBalance() const;

  GameCurrencies& _gameCurrencies;
  Handle<IScoreView> _view;
  bool _isHeld = false;
};
