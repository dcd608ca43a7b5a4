#include "economy/controller/currencies/main_currency_controller.h"

#include "engine/scene/layout/rect_transform.h"

Handle<IScoreView> MainCurrencyController::GetScoreView(RewardTypes currencyType) const {
  if (_view && currencyType == RewardTypes::HC) return _view->GetHCView();
  if (_view && currencyType == RewardTypes::SC) return _view->GetSCView();
  return nullptr;
}

void MainCurrencyController::CheckBubbleWithUI(std::string_view dogID, const Handle<RectTransform>& bubble) const {
  if (_view && bubble) _view->CheckBubbleWithUI(dogID, *bubble);
}
