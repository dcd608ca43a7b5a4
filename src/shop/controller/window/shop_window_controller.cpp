/*
 * Opens, scrolls and closes the shop window, whose scene loads asynchronously. Open and Close
 * record in _isWanted whether the window should be there, and TakeView checks that once the view
 * arrives: a window no longer wanted is closed at once, otherwise its requests are linked to other
 * controllers and it scrolls to the section.
 */
#include "shop/controller/window/shop_window_controller.h"

#include "crafting/model/grocery_manager.h"
#include "dogs/controller/info/dog_info_ui_controller.h"
#include "economy/controller/coupon/coupon_window_controller.h"
#include "shop/model/shop_manager.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "ui/hud/input_controller.h"
#include "ui/scenes/i_scene_loader.h"

ShopWindowController::ShopWindowController(Container& container)
    : _container(container),
      _sceneLoader(container.Get<ISceneLoader>()),
      _inputController(container.Get<InputController>()),
      _shopManager(container.Get<ShopManager>()) {
  _inputController.RegisterMenu(ButtonIDs::SHOP, *this);
}

void ShopWindowController::Open(const ContextualOpenParams& openParams) {
  if (_view) return _view->ScrollTo(openParams.SubMenu);
  // This menu is registered too, so a Close set off here has to come before _isWanted is set, or
  // it would undo it.
  if (!_isLoading) {
    _inputController.CloseAllMenus();
    _container.Get<DogInfoUIController>().HideInfo();
  }
  _isWanted = true;
  // An Open while loading only renews the wish; the load under way serves it.
  if (std::exchange(_isLoading, true)) return;
  const auto take = [this, section = openParams.SubMenu](Handle<IShopWindowView> view) { TakeView(view, section); };
  _sceneLoader.LoadUIAsync<IShopWindowView>(UIScene::ShopUI, "ShopUI", {*this, take}, true);
  _shopManager.ClearNotification();
}

void ShopWindowController::TakeView(const Handle<IShopWindowView>& view, const std::string& section) {
  // Cleared first, because Close unloads only when nothing is loading.
  _isLoading = false;
  _view = view;
  if (!_isWanted) return Close();
  if (!view) return _inputController.CloseAllMenus();
  view->OnCloseRequested.Add<&ShopWindowController::Close>(*this);
  view->OnGuidanceRequested.Add(*this,
                                [this] { _container.Get<GuidanceController>().ShowGuidance("WINDOW_SHOP_GROCERIES"); });
  view->OnCouponRequested.Add(*this, [this] { _container.Get<CouponWindowController>().OpenWindow(); });
  view->OnDonationStreamRequested.Add(*this, [this] { _inputController.TriggerButton(ButtonIDs::LIVESTREAM); });
  view->OnCheckFreeItems.Add(
      *this, [this, view] { view->SetDogItemAttention(_container.Get<GroceryManager>().IsFreeItemCollectable()); });
  view->ScrollTo(section);
}

void ShopWindowController::Close() {
  _isWanted = false;
  // During a load the unloading is left to TakeView. Emptying _view makes the next Open load again
  // instead of scrolling a window that is going.
  if (!_isLoading) _sceneLoader.UnloadUIAsync(UIScene::ShopUI, std::exchange(_view, nullptr));
}
