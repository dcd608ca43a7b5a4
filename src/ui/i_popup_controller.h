#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/run/callback.h"
#include "engine/core/values/date_time.h"
#include "ui/i_view.h"
#include "ui/popups/popup_dialog.h"
#include "ui/scenes/ui_scene.h"

class InventoryItem;
enum class CurrencyType : int32_t;
struct Recipe;
struct RewardBundleItem;

// Who asks for missing items.
enum class ParentSystem : int32_t { None, Kitchen, Workshop };

// Small windows that any feature may need. Dialogs wait for each other; all others open at once.
//
//   _popupController.ShowDialog({.Title = "KITCHEN_QUEUE_FULL_TITLE", .Message = "KITCHEN_QUEUE_FULL_DESC"});
class IPopupController {
 public:
  virtual ~IPopupController() = default;

  Event<> OnViewClosed;  // any of them has gone

  virtual void ShowDialog(PopupDialog dialog) = 0;
  void ShowAdNotReady() {
    ShowDialog({.Title = "VIDEO_LOADING", .Message = "VIDEO_NOT_AVAILABLE", .Img = PopupImg::Sad});
  }
  void ShowCoinWillCap() {
    ShowDialog({.Title = "COIN_CAPPED_TITLE", .Message = "COIN_CAPPED_DESC", .Img = PopupImg::Happy});
  }

  // Too few coins, or too little hard currency. Its way to the shop closes the popup that found it out.
  virtual void ShowNotEnoughSC(UIScene scene, Handle<IView> view, Callback<> onShopTab = {},
                               Callback<> onCloseTap = {}) = 0;
  virtual void ShowNotEnoughHC(UIScene scene, Handle<IView> view, Callback<> onShopTab = {},
                               Callback<> onCloseTap = {}) = 0;
  UIScene CurrentScene = UIScene::PopupUI;  // that popup, for those who aren't in one themselves
  Handle<IView> CurrentView;

  // Purchases. One that is asked for while its window holds another counts as closed at once.
  virtual void ShowBuyItem(ParentSystem system, std::string itemId, Callback<> refreshAction,
                           Callback<> onCloseTap = {}) = 0;
  virtual void ShowMissingItems(ParentSystem system, const Recipe& recipedata, Callback<> refreshRecipe,
                                Callback<> onCloseTap = {}) = 0;
  virtual void ShowConfirmAsk(std::string dialogTitle, std::string dialogMessage, CurrencyType type, int32_t price,
                              Callback<> OnSuccess, Callback<> onFailure = {}, Callback<> onCloseTap = {}) = 0;
  virtual void ShowSpeedupConfirm(const InventoryItem& crtItem, DateTime expireTime, Callback<DateTime> OnAdWatched,
                                  Callback<> onInstantSelectedAction) = 0;
  virtual void ShowSpeedupConfirm(const RewardBundleItem& item, DateTime expireTime, Callback<DateTime> OnAdWatched,
                                  Callback<> onInstantSelectedAction) = 0;

  virtual void ShowDialogList(std::string dialogTitle, std::string dialogMessage, std::vector<std::string> items,
                              Callback<> onCloseTap = {}) = 0;
  virtual void ShowCerificate(Callback<> onDialogClosed = {}) = 0;

  virtual bool IsPopupOpen() const = 0;
  virtual bool CloseIfActive() = 0;  // uses up the back key while one is open, and leaves it there
};
