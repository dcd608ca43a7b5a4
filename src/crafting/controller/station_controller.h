#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "app/controllers/controller_base.h"
#include "crafting/controller/popup_gate.h"
#include "economy/model/inventory_item.h"
#include "engine/core/values/date_time.h"

class GameServerData;
class IPopupController;
class RecipeManager;
struct IAudioInterface;
struct Recipe;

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
  struct Place {
    InventoryItem Stack;
    Maybe<const ::Recipe> Recipe;  // none: it is free
  };
  StationController(Container& container, RecipeManager& machine, Wording wording);

  // What the machine is making, and what waits for it. Asking may finish a piece, and so show the queue anew.
  std::vector<Place> TakeStock() const;

  virtual void ShowQueue() = 0;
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
