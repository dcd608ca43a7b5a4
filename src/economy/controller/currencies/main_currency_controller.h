#pragma once
#include "app/controllers/controller_base.h"
#include "content/rows/rewards/reward_types.h"
#include "economy/view/interfaces/i_score_view.h"

// The counters at the top of the screen, for whoever pays without the usual show.
class MainCurrencyController : public ControllerBase {
 public:
  void SetView(Handle<IMainCurrenciesView> view) { _view = std::move(view); }
  Handle<IScoreView> GetScoreView(RewardTypes currencyType) const;  // none while the counters aren't there

 private:
  Handle<IMainCurrenciesView> _view;
};
