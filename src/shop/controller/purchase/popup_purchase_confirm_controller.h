#pragma once
#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"
#include "shop/model/shop_pack_instance.h"
#include "shop/view/interfaces/i_popup_bundle_confirm.h"
#include "ui/scenes/ui_scene.h"

struct IAudioInterface;
class ISceneLoader;

// Asks before gems are spent on a pack, in the popup that suits what it holds.
class PopupPurchaseConfirmController : public Tracked {
 public:
  explicit PopupPurchaseConfirmController(Container& container);

  // False while the last one is still there. onBuy runs with each tap on the price, onCancel when the popup asks to go.
  bool ShowHCPurchase(const ShopPackInstance& instance, Callback<> onBuy, Callback<> onCancel);
  void ClosePopup();  // after a purchase. Those of furniture and outfits go by themselves, and a chest's stays.
  void Cancel();      // any of them, as by its close button

 private:
  void Unload(UIScene ui, const Handle<IPopupBundleConfirm>& view);

  ISceneLoader& _sceneLoader;
  IAudioInterface& _audioInterface;
  ShopPackInstance _pack;
  bool _wasOnOffer = false;  // some are sold without that
  Handle<IPopupBundleConfirm> _currentView;
  bool _isLoadingOrOpen = false;
};
