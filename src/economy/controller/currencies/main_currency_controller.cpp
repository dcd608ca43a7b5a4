#include "economy/controller/currencies/main_currency_controller.h"

Handle<IScoreView> MainCurrencyController::GetScoreView(RewardTypes currencyType) const {
  if (_view && currencyType == RewardTypes::HC) return _view->GetHCView();
  if (_view && currencyType == RewardTypes::SC) return _view->GetSCView();
  return nullptr;
}
