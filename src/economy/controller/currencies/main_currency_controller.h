#pragma once
#include "app/controllers/controller_base.h"
#include "content/rows/rewards/reward_types.h"
#include "economy/view/interfaces/i_score_view.h"

// The counters at the top of the screen, for whoever pays without the usual show.
class MainCurrencyController : public ControllerBase {
 public:
  void SetView(Handle<IMainCurrenciesView> view) { _view = std::move(view); }
  Handle<IScoreView> GetScoreView(RewardTypes currencyType) const;  // none while the counters aren't there
  // They make way for a dog's bubble that lies under them; each dog tells of its own in every frame.
  void CheckBubbleWithUI(std::string_view dogID, const Handle<RectTransform>& bubble) const;

 private:
  Handle<IMainCurrenciesView> _view;
};
