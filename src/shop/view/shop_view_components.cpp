/*
 * Registers the shop's view components with ComponentTypes, the table from which scene files get
 * their types. It is a single function without state of its own, and it has to run before a scene
 * file that uses one of these types is read. The calls are grouped by the part of the shop they
 * serve.
 */
#include "shop/view/shop_view_components.h"

#include "engine/scene/files/component_types.h"
#include "shop/view/banners/donation_stream_banner.h"
#include "shop/view/banners/material_gacha_info_button.h"
#include "shop/view/banners/shop_rotation_countdown_timer.h"
#include "shop/view/banners/zurude_bonus_banner.h"
#include "shop/view/bundle_display/bundle_display_view.h"
#include "shop/view/bundle_display/bundle_item_view.h"
#include "shop/view/items/free_item_shop_view.h"
#include "shop/view/items/locked_regular_item_shop_view.h"
#include "shop/view/items/regular_item_shop_view.h"
#include "shop/view/packs/bundle_pack_shop_view.h"
#include "shop/view/packs/currency_pack_shop_view.h"
#include "shop/view/packs/material_gacha_shop_view.h"
#include "shop/view/packs/simple_item_shop_view.h"
#include "shop/view/packs/single_item_bundle_pack_shop_view.h"
#include "shop/view/popups/popup_bundle_confirm.h"
#include "shop/view/popups/popup_bundle_view.h"
#include "shop/view/popups/popup_confirm_dog_skin_buy_view.h"
#include "shop/view/popups/popup_confirm_furniture_buy_view.h"
#include "shop/view/popups/popup_info_item_pack_view.h"
#include "shop/view/side_buttons/image_pack_side_button_view.h"
#include "shop/view/window/bundle_item_section.h"
#include "shop/view/window/free_item_section.h"
#include "shop/view/window/regular_item_section.h"
#include "shop/view/window/shop_window_view.h"
#include "shop/view/window/view_installer_shop.h"

void AddShopViewComponents() {
  // The three kinds of section are listed, but not their base ShopSection, which finds its
  // children and never fills itself.
  ComponentTypes::Add<ShopWindowView, ViewInstaller_Shop, BundleItemSection, RegularItemSection, FreeItemSection>();
  ComponentTypes::Add<DonationStreamBanner, MaterialGachaInfoButton, ShopRotationCountdownTimer, ZurudeBonusBanner>();
  ComponentTypes::Add<RegularItemShopView, LockedRegularItemShopView, FreeItemShopView>();
  // Not every type has an include named after it: BundlePackShopViewSmall and ZurudePointView come
  // in through other headers above.
  ComponentTypes::Add<ViewInstaller_DynamicShopPackViewFactory, BundlePackShopView, BundlePackShopViewSmall,
                      CurrencyPackShopView, MaterialGachaShopView, SimpleItemShopView, SingleItemBundlePackShopView,
                      ZurudePointView>();
  ComponentTypes::Add<PopupBundleConfirm, PopupBundleView, PopupInfoItemPackView, BundleDisplayView, BundleItemView>();
  // Their base PopupConfirmBuyView can't be registered with them, as its pure virtual ShowBundle
  // keeps it from being created.
  ComponentTypes::Add<PopupConfirmFurnitureBuyView, PopupConfirmDogSkinBuyView>();
  // The default button is complete by itself and also the base of the other one, whose header
  // brings it in.
  ComponentTypes::Add<DefaultPackSideButtonView, ImagePackSideButtonView>();
}
