#pragma once
#include "app/controllers/controller_base.h"
#include "content/rows/rewards/reward_types.h"
#include "economy/view/interfaces/i_score_view.h"

class HCController;
class InputController;
class ISceneLoader;
class SanctuaryScoreController;
class SCController;

// The counters at the top of the sanctuary. They follow the balances by themselves; who pays without the usual show
// lets the gain fly in afterwards:
//
//   if (const auto coins = _mainCurrencyController.GetScoreView(RewardTypes::SC))
//     coins->UpdateScore("SC", before, after, cap, place);
class MainCurrencyController : public ControllerBase {
 public:
  explicit MainCurrencyController(Container& container);
  void Initialise(Container& container);

  Event<> OnLoadingComplete;

  void ShowCurrencyView() { SetupViews(); }
  void HideCurrencyView() { CleanupViews(); }

  Handle<IMainCurrenciesView> GetCurrencyView() const { return _view; }  // both none while the counters aren't there
  Handle<IScoreView> GetScoreView(RewardTypes currencyType) const;
  void HoldCounters(bool isHeld) const;  // until the player has seen what was won
  // They make way for a dog's bubble that lies under them; each dog tells of its own in every frame.
  void CheckBubbleWithUI(std::string_view dogID, const Handle<RectTransform>& bubble) const;

 protected:
  void SetupController() override;
  void SetupViews() override;
  void CleanupViews() override;

 private:
  void TakeView(const Handle<IMainCurrenciesView>& view);
  void OpenShop(std::string tab) const;

  HCController& _hcController;
  SCController& _scController;
  SanctuaryScoreController& _sanctuaryScoreController;
  ISceneLoader& _sceneLoader;
  Maybe<InputController> _inputController;
  Handle<IMainCurrenciesView> _view;
};
