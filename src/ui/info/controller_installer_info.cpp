/*
 * Registers with a scene's container what the info popups need, and with the component registry
 * the classes that scene files can name. Install binds the master factory and the root controller,
 * then the reward controllers, then a factory for each kind of unlock popup. The unlock factories
 * go through BindUnlockPopup because they need a display type besides the container.
 * AddInfoComponents is separate from Install: it takes no container and adds the installer itself
 * as a component type.
 */
#include "ui/info/controller_installer_info.h"

#include "engine/scene/files/component_types.h"
#include "ui/info/controller/info_root_controller.h"
#include "ui/info/controller/rewards/info_controller_bundle.h"
#include "ui/info/controller/rewards/info_controller_currency.h"
#include "ui/info/controller/rewards/info_controller_furniture.h"
#include "ui/info/controller/rewards/info_controller_gacha.h"
#include "ui/info/controller/rewards/info_controller_item_view.h"
#include "ui/info/controller/rewards/info_controller_random_pool.h"
#include "ui/info/controller/rewards/info_controller_recipe.h"
#include "ui/info/controller/unlocks/info_controller_coin_cap.h"
#include "ui/info/controller/unlocks/info_controller_item_pack.h"
#include "ui/info/controller/unlocks/info_controller_item_unlock.h"
#include "ui/info/controller/unlocks/info_controller_kitchen.h"
#include "ui/info/controller/unlocks/info_controller_shop.h"
#include "ui/info/controller/unlocks/info_controller_workshop.h"
#include "ui/info/view/item_info_view.h"
#include "ui/info/view/pack_popup_source.h"
#include "ui/info/view/popup_info_bundle_view.h"
#include "ui/info/view/popup_info_currency_view.h"
#include "ui/info/view/popup_info_furniture_view.h"
#include "ui/info/view/popup_info_gacha_view.h"
#include "ui/info/view/popup_info_random_pool_view.h"
#include "ui/info/view/popup_info_recipe_view.h"

namespace {

// Binds one GenericInfoFactory per controller class. The class decides the bound type, so two
// unlock types that shared a controller would also share that binding's type.
template <class Controller>
void BindUnlockPopup(Container& scene, UnlockDisplayTypes type) {
  using Factory = GenericInfoFactory<Controller>;
  // The type is captured by value because the parameter is gone once this returns; the scene is
  // captured by reference, so the container must still exist when the factory is made.
  scene.BindMade<Factory>([&scene, type] { return std::make_shared<Factory>(scene, type); }, Container::When::Start);
}

}  // namespace

void ControllerInstaller_Info::Install(Container& scene) {
  scene.Bind<MasterInfoFactory>();
  scene.Bind<InfoRootController>();
  scene.Bind<InfoController_ItemView>(Container::When::Start);
  scene.Bind<InfoController_Gacha>(Container::When::Start);
  scene.Bind<InfoController_Bundle>(Container::When::Start);
  scene.Bind<InfoController_Furniture>(Container::When::Start);
  scene.Bind<InfoController_RandomPool>(Container::When::Start);
  scene.Bind<InfoController_Recipe>(Container::When::Start);
  scene.Bind<InfoController_Currency>(Container::When::Start);
  BindUnlockPopup<InfoController_CoinCap>(scene, UnlockDisplayTypes::CoinCap);
  BindUnlockPopup<InfoController_Kitchen>(scene, UnlockDisplayTypes::Kitchen);
  BindUnlockPopup<InfoController_Shop>(scene, UnlockDisplayTypes::Shop);
  BindUnlockPopup<InfoController_Workshop>(scene, UnlockDisplayTypes::Workshop);
  BindUnlockPopup<InfoController_ItemUnlock>(scene, UnlockDisplayTypes::Item);
  // Bound as a factory and without When::Start, unlike the popups above: this controller is made
  // through its Factory type.
  scene.BindFactory<InfoController_ItemPack::Factory, InfoController_ItemPack>();
}

void AddInfoComponents() {
  ComponentTypes::Add<ControllerInstaller_Info, PackPopupSource, ItemInfoView>();
  ComponentTypes::Add<PopupInfoBundleView, PopupInfoCurrencyView, PopupInfoFurnitureView, PopupInfoGachaView,
                      PopupInfoRandomPoolView, PopupInfoRecipeView>();
}
