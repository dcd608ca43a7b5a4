/*
 * Binds the shop's classes into a scene's container and registers its components for scene files.
 * Models, shared controllers and views are bound apart from the controllers of the last container
 * function, which also reaches into the HUD to add the shop button's alert.
 */
#include "shop/shop_installer.h"

#include "crafting/model/grocery_manager.h"
#include "engine/scene/files/component_types.h"
#include "shop/controller/offers/controller_installer_game_button_panel.h"
#include "shop/controller/offers/dynamic_pack_side_button_factory.h"
#include "shop/controller/offers/forced_bundle_popup_controller.h"
#include "shop/controller/offers/forced_bundle_popup_listener.h"
#include "shop/controller/purchase/item_purchase_manager.h"
#include "shop/controller/purchase/popup_purchase_confirm_controller.h"
#include "shop/controller/purchase/shop_pack_purchase_controller.h"
#include "shop/controller/window/shop_window_controller.h"
#include "shop/model/events/zurude_bonus_manager.h"
#include "shop/model/pack_price_localiser.h"
#include "shop/model/shop_manager.h"
#include "shop/model/shop_pack_purchase_manager.h"
#include "shop/view/packs/multi_currency_button.h"
#include "shop/view/popups/popup_item_view.h"
#include "shop/view/shop_view_components.h"
#include "ui/hud/hud_features.h"

void InstallShopModels(Container& scene) {
  scene.Bind<ShopManager>();
  scene.Bind<ShopPackPurchaseManager>();
  scene.Bind<ZurudeBonusManager>();
}

void InstallShopSharedControllers(Container& scene) {
  // Bound with its interface, which is what views such as FreeItemShopView ask the container for.
  scene.Bind<ShopPackPurchaseController, IShopPackPurchaseController>();
  scene.Bind<PopupPurchaseConfirmController>();
}

void InstallShopViews(Container& scene) { scene.Bind<PackPriceLocaliser>(); }

void InstallShopControllers(Container& sanctuary) {
  sanctuary.Bind<ShopWindowController>(Container::When::Start);
  sanctuary.Bind<DynamicPackSideButtonFactory>();
  sanctuary.Bind<ForcedBundlePopupController>();
  sanctuary.Bind<ItemPurchaseManager, IItemPurchaseManager>();
  // HudFeatures is fetched right here, so the container must be able to provide it by now. The two
  // managers are looked up only when the alert is evaluated, and the grocery is asked only if the
  // shop has nothing new. The lambda holds a reference, so the container has to outlive the alert.
  sanctuary.Get<HudFeatures>().AddAlert(ButtonIDs::SHOP, [&sanctuary] {
    return sanctuary.Get<ShopManager>().NewStuff() || sanctuary.Get<GroceryManager>().NewStuff();
  });
}

void AddShopComponents() {
  ComponentTypes::Add<ControllerInstaller_GameButtonPanel, ForcedBundlePopupListener>();
  ComponentTypes::Add<MultiCurrencyButton, PopupItemView>();
  AddShopViewComponents();
}
