/*
 * Registers the component types that scene files may name, such as the KeptInSight element around
 * a sign. It keeps no state and only fills ComponentTypes, so it has to run before a scene that
 * uses these types is read. A new component of this kind needs its header above and its type in
 * one of the lists below.
 */
#include "dogs/view/dog_view_components.h"

#include "dogs/view/book/woof_book_injection.h"
#include "dogs/view/crate/dog_crate_view.h"
#include "dogs/view/dog/clickable_object_view.h"
#include "dogs/view/dog/dog_hop.h"
#include "dogs/view/dog/dog_view_canvas.h"
#include "dogs/view/dog/dog_view_stream.h"
#include "dogs/view/dog/in_game_dog_view_factory.h"
#include "dogs/view/dog/kept_in_sight.h"
#include "dogs/view/dog/toy_world_view.h"
#include "dogs/view/drawer/dog_inventory_ui_view.h"
#include "dogs/view/drawer/inv_tab_view.h"
#include "dogs/view/info/dog_info_view.h"
#include "dogs/view/info/dog_star_display_view.h"
#include "dogs/view/loyalty/affection_view.h"
#include "dogs/view/loyalty/static_dog_loyalty_per_min_view.h"
#include "dogs/view/loyalty/static_dog_loyalty_view.h"
#include "dogs/view/needs/dog_needs_component_view.h"
#include "dogs/view/needs/item_view_timed.h"
#include "dogs/view/needs/petting_charge_stub.h"
#include "dogs/view/wardrobe/accessory_view.h"
#include "dogs/view/wardrobe/view_installer_accessory_ui.h"
#include "engine/scene/files/component_types.h"
#include "livestream/view/live_stream_favorite_popout.h"

void AddDogViewComponents() {
  // The book's views have a function of their own and aren't repeated here.
  AddWoofBookComponents();
  // DogView has no include of its own here: it comes with dog_view_stream.h, as
  // DogFavoritePopupView does.
  ComponentTypes::Add<InGameDogViewFactory, DogView, DogViewCanvas, DogViewStream, DogCrateView>();
  ComponentTypes::Add<ToyWorldView, KeptInSight, DogHop, ClickableObjectView>();
  ComponentTypes::Add<DogInventoryUIView, InvTabView, DogInfoView, DogStarDisplayView>();
  ComponentTypes::Add<ViewInstaller_AccessoryUI, AccessoryView, SkinDisplayView>();
  ComponentTypes::Add<DogNeedsComponentView, ItemViewTimed, PettingChargeStub>();
  ComponentTypes::Add<DogStateEmoteView, DogFavoritePopupView, LiveStreamFavoritePopout>();
  ComponentTypes::Add<LoyaltyView, AffectionView, StaticDogLoyaltyView, StaticDogLoyaltyPerMinView>();
}
