#pragma once
#include <algorithm>
#include <string>
#include <string_view>
#include <vector>

#include "app/controllers/controller_base.h"
#include "crafting/controller/popup_gate.h"
#include "crafting/model/recipe_manager.h"
#include "engine/core/values/date_time.h"

class GameServerData;
class IPopupController;
struct IAudioInterface;

// What the windows of the kitchen and of the workshop share: a machine that can be hurried and given more places.
//
//   view->OnOvenItemHurryRequested.Add(*this, [this] { OfferHurry(); });
class StationController : public ControllerBase {
 public:
  Event<> OnLoadingComplete;

 protected:
  struct Wording {
    std::string UpgradeDialog, MaxedDialog;  // keys, without "_TITLE" and "_DESC"
    std::string UpgradePurpose;              // for which the gems are spent
    std::string_view HurryInteraction;
  };
  StationController(Container& container, RecipeManager& machine, Wording wording);

  virtual void ShowQueue() = 0;
  // In the view's own words: clears all, shows what is being made, one that waits or a free place, and the whole.
  template <class View>
  void ShowQueueOn(const Handle<View>& view, void (View::*clear)(),
                   void (View::*showFirst)(const InventoryItem&, const Recipe&),
                   void (View::*showNext)(const InventoryItem&, Maybe<const Recipe>), void (View::*show)()) const;
  virtual void ShowQueueUpgradeCost() = 0;
  virtual void ShowHurryPopup(DateTime end, Callback<DateTime> onVideo, Callback<> onInstant) = 0;
  virtual void SetAmbience(bool isWorking) = 0;

  void SetupController() override;
  void OfferHurry();
  void OfferQueueUpgrade();
  void ShowNotice(const std::string& dialog);  // unless a popup of this window is open
  void Report(std::string_view interactionID) const;

  Container& _container;
  GameServerData& _gameServerData;
  IPopupController& _popupController;
  IAudioInterface& _audioInterface;
  PopupGate _popupGate;

 private:
  void Hurry();
  void HurryByVideo();
  void BeginHurry();
  void UpgradeQueue(int32_t price);
  void OfferGems();

  RecipeManager& _machine;
  const Wording _wording;
};

// Asking for the recipes may finish one and so come back in here: nothing is drawn before that.
template <class View>
void StationController::ShowQueueOn(const Handle<View>& view, void (View::*clear)(),
                                    void (View::*showFirst)(const InventoryItem&, const Recipe&),
                                    void (View::*showNext)(const InventoryItem&, Maybe<const Recipe>),
                                    void (View::*show)()) const {
  const std::vector<const Recipe*> recipes = _machine.GetQueueRecipes();
  const std::vector<InventoryItem> stacks = _machine.GetQueueRecipeItems();
  if (!view) return;
  ((*view).*clear)();
  if (!recipes.empty()) ((*view).*showFirst)(stacks[0], *recipes[0]);
  for (std::size_t place = 1; place < recipes.size(); ++place) ((*view).*showNext)(stacks[place], recipes[place]);
  for (auto place = std::max<int64_t>(std::ssize(recipes), 1); place < _machine.GetQueueSize(); ++place)
    ((*view).*showNext)({}, nullptr);
  ((*view).*show)();
}
