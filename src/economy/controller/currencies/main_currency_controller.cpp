/*
 * Loads the currency UI and hands its three views to the controllers that keep them. The shop
 * requests are wired at setup, while the views arrive later through TakeView, so the methods that
 * hand out or use the view test it first. Initialise must have run before a shop request comes,
 * because OpenShop uses the input controller stored there.
 */
#include "economy/controller/currencies/main_currency_controller.h"

#include "economy/controller/currencies/hc_controller.h"
#include "economy/controller/currencies/sanctuary_score_controller.h"
#include "economy/controller/currencies/sc_controller.h"
#include "engine/scene/layout/rect_transform.h"
#include "ui/hud/input_controller.h"
#include "ui/scenes/i_scene_loader.h"

MainCurrencyController::MainCurrencyController(Container& container)
    : _hcController(container.Get<HCController>()),
      _scController(container.Get<SCController>()),
      _sanctuaryScoreController(container.Get<SanctuaryScoreController>()),
      _sceneLoader(container.Get<ISceneLoader>()) {}

void MainCurrencyController::Initialise(Container& container) { _inputController = &container.Get<InputController>(); }

void MainCurrencyController::SetupController() {
  _hcController.OnPurchaseCurrencyRequested.Add(*this, [this] { OpenShop("HC"); });
  _scController.OnPurchaseCurrencyRequested.Add(*this, [this] { OpenShop("SC"); });
}

void MainCurrencyController::SetupViews() {
  _sceneLoader.LoadUIAsync<IMainCurrenciesView>(
      UIScene::CurrencyUI, "CurrencyUI", {*this, [this](const Handle<IMainCurrenciesView>& view) { TakeView(view); }},
      false);
}

void MainCurrencyController::TakeView(const Handle<IMainCurrenciesView>& view) {
  // The load may answer with nothing or with the view that is already held; taking the same one
  // again would register the children twice and raise OnLoadingComplete once more.
  if (!view || view.Get() == _view.Get()) return;
  _view = view;
  InitialiseChildController(_hcController);
  _hcController.RegisterView(view->GetHCView());
  InitialiseChildController(_scController);
  _scController.RegisterView(view->GetSCView());
  InitialiseChildController(_sanctuaryScoreController);
  _sanctuaryScoreController.RegisterView(view->GetSanctuaryView());
  OnLoadingComplete();
}

void MainCurrencyController::OpenShop(std::string tab) const {
  // While the shop is the current UI the request is dropped, whichever tab it asked for.
  if (_inputController->CurrentUI != ButtonIDs::SHOP)
    _inputController->TriggerButton(ButtonIDs::SHOP, {.SubMenu = std::move(tab)});
}

Handle<IScoreView> MainCurrencyController::GetScoreView(RewardTypes currencyType) const {
  if (_view && currencyType == RewardTypes::HC) return _view->GetHCView();
  if (_view && currencyType == RewardTypes::SC) return _view->GetSCView();
  // Any other currency, or a call while there is no view, gets none, so callers test the handle.
  return nullptr;
}

void MainCurrencyController::HoldCounters(bool isHeld) const {
  _hcController.Hold(isHeld);
  _scController.Hold(isHeld);
}

void MainCurrencyController::CheckBubbleWithUI(std::string_view dogID, const Handle<RectTransform>& bubble) const {
  if (_view && bubble) _view->CheckBubbleWithUI(dogID, *bubble);
}

void MainCurrencyController::CleanupViews() {
  // The exchange empties _view before the unloading starts, so GetScoreView and the bubble check
  // find none from then on.
  _sceneLoader.UnloadUIAsync(UIScene::CurrencyUI, std::exchange(_view, nullptr));
}
