/*
 * Loads one confirmation popup at a time, chosen by the pack, and links its buttons to the
 * caller's callbacks. A cancel goes through the view's close request, whether the player or an
 * expired offer sets it off, and ends in Unload. Another popup can be shown only when the
 * unloading has finished.
 */
#include "shop/controller/purchase/popup_purchase_confirm_controller.h"

#include "app/audio/i_audio_interface.h"
#include "shop/model/shop_manager.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

struct Popup {
  UIScene Scene;
  const char* ObjectPath;
};

// The reward type is tested first, so a gacha pack gets its own popup whatever its prefab ID says.
Popup PopupFor(const ShopPackDefinition& pack) {
  if (pack.RewardType == RewardTypes::MaterialGacha) return {UIScene::PopupInfoMaterialGacha, "PopupInfoMaterialGacha"};
  if (pack.InPopupPrefabID == "Furniture") return {UIScene::PopupConfirmFurnitureBuyUI, "PopupConfirmFurnitureBuyView"};
  if (pack.InPopupPrefabID == "Skin") return {UIScene::PopupConfirmDogSkinBuyUI, "PopupConfirmDogSkinBuyView"};
  return {UIScene::PopupPackConfirmUI, "PopupItemCanvas"};
}

}  // namespace

PopupPurchaseConfirmController::PopupPurchaseConfirmController(Container& container)
    : _sceneLoader(container.Get<ISceneLoader>()), _audioInterface(container.Get<IAudioInterface>()) {
  container.Get<ShopManager>().OnForceRefresh.Add(*this, [this] {
    // A pack that wasn't on offer has a count below 0 from the start, and must not be closed for
    // that.
    if (_wasOnOffer && _pack.RemainingCount() < 0) Cancel();  // it has expired, or its event has ended
  });
}

bool PopupPurchaseConfirmController::ShowHCPurchase(const ShopPackInstance& instance, Callback<> onBuy,
                                                    Callback<> onCancel) {
  const Popup popup = PopupFor(*instance.Definition);
  // Set before the load begins, so a second request is refused while the first is still loading.
  if (std::exchange(_isLoadingOrOpen, true)) return false;
  _pack = instance;
  _wasOnOffer = instance.RemainingCount() >= 0;
  _audioInterface.PlayOneShot("event:/SFX/UI/PopupPanel");
  const auto show = [=, this](Handle<IPopupBundleConfirm> view) {
    const auto cancel = [=, this] {
      Unload(popup.Scene, view);
      onCancel();
    };
    // Without a view the scene is still unloaded, which frees the flag, and the caller hears of a
    // cancel.
    if (!view) return cancel();
    _currentView = view;
    view->OnCloseRequested.Add(*this, [view, cancel] {
      view->OnCloseRequested.Clear();  // once is enough
      // No tap on the price may get through while the popup unloads.
      view->OnBuyRequested.Clear();
      cancel();
    });
    view->AddShopItem(instance);
    view->OnBuyRequested.Add(*this, [onBuy] { onBuy(); });
  };
  _sceneLoader.LoadUIAsync<IPopupBundleConfirm>(popup.Scene, popup.ObjectPath, {*this, show}, true);
  return true;
}

void PopupPurchaseConfirmController::ClosePopup() {
  if (_currentView) Unload(UIScene::PopupPackConfirmUI, _currentView);
}

void PopupPurchaseConfirmController::Cancel() {
  if (_currentView) _currentView->OnCloseRequested();
}

void PopupPurchaseConfirmController::Unload(UIScene ui, const Handle<IPopupBundleConfirm>& view) {
  _sceneLoader.UnloadUIAsync(ui, view, {*this, [this] { _isLoadingOrOpen = false; }});
}
