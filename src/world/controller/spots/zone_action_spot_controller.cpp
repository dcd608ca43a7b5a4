/*
 * Puts one spot of a zone on the screen and works its taps. SetupViews picks the view by the
 * spot's ID first and by its tap action second; collecting places, the event panel and papered
 * surfaces also get a child controller. Taps end in HandleOnButtonTap, which counts them and then
 * warps, switches a light or passes the action on. For wallpaper _view stays empty, since the
 * child has the view.
 */
#include "world/controller/spots/zone_action_spot_controller.h"

#include "app/startup/view/interfaces/i_loading_ui_view.h"
#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "crafting/controller/spots/kitchen_collection_controller.h"
#include "crafting/controller/spots/workshop_collection_controller.h"
#include "economy/controller/donations/donation_collection_controller.h"
#include "events/common/controller/event_panel_zone_controller.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "ui/hud/input_controller.h"
#include "ui/scenes/i_scene_loader.h"
#include "world/controller/spots/wallpaper_controller.h"
#include "world/view/interfaces/i_camera_dragger.h"
#include "world/view/interfaces/i_zone_action_spot_view_factory.h"

void ZoneActionSpotController::SetupViews() {
  _view = CreateFeatureView();
  if (!_view) {
    // Returns with _view still empty, so the wiring below is skipped; SetupWallpaper connects the
    // child's own events instead.
    if (Spot.TapAction == "WALLPAPER") return SetupWallpaper();
    _view = _container.Get<IZoneActionSpotViewFactory>().Create();
    SetVisible(Spot.TapAction != "DOG_REST_SPOT");
  }
  _view->OnButtonTap.Add<&ZoneActionSpotController::HandleOnButtonTap>(*this);
  _view->OnMoveRequested.Add<&ZoneActionSpotController::HandleMoveRequested>(*this);
  // The handlers are connected before the spot's data goes in, so nothing that the view raises
  // while loading is missed.
  _view->SetZoneActionSpot(Spot, {*this, [this] { OnLoadingComplete(); }});
}

template <class Controller, class View>
Handle<IZoneActionSpotView> ZoneActionSpotController::Attend(Handle<View> view) {
  // The view is set before initialising, so the child's setup can already use it.
  const auto controller = _container.Make<Controller>();
  controller->SetView(view);
  InitialiseChildController(*controller);
  return view;
}

// A feature's controller gets its view here, so that it hears of a tap before this one does.
Handle<IZoneActionSpotView> ZoneActionSpotController::CreateFeatureView() {
  auto& factory = _container.Get<IZoneActionSpotViewFactory>();
  if (Spot.ID == "KITCHEN_COLLECT") return Attend<KitchenCollectionController>(factory.CreateKitchenCollectView());
  if (Spot.ID == "WORKSHOP_COLLECT") return Attend<WorkshopCollectionController>(factory.CreateWorkshopCollectView());
  if (Spot.ID == "DONATION_COLLECT") return CreateDonationBox();
  if (Spot.ID == "EVENT_PANEL") return Attend<EventPanelZoneController>(factory.CreateEventPanelView());
  return nullptr;
}

Handle<IZoneActionSpotView> ZoneActionSpotController::CreateDonationBox() {
  const auto view = _container.Get<IZoneActionSpotViewFactory>().CreateDonationCollectView();
  const auto donations = _container.Get<DonationCollectionController::Factory>()();
  // Kept so that SetVisible can call ResetVisibility after the view was switched, which gives the
  // donation controller the last word.
  _donationController = donations.get();
  // The other way round from Attend: this child is initialised before it gets its view.
  InitialiseChildController(*donations);
  donations->SetView(view);
  return view;
}

void ZoneActionSpotController::SetupWallpaper() {
  const auto wallpaper = _container.Get<WallpaperController::Factory>()(Spot);
  wallpaper->OnButtonTap.Add<&ZoneActionSpotController::HandleOnButtonTap>(*this);
  wallpaper->OnLoadingComplete.Add(*this, [this] { OnLoadingComplete(); });
  InitialiseChildController(*wallpaper);
}

// The donation box is there as soon as the player has been given it, and never before.
void ZoneActionSpotController::SetVisible(bool isVisible) {
  if (_view) _view->SetVisible(isVisible);
  if (_donationController) _donationController->ResetVisibility();
}

// Each tap is counted twice, under the general ID and under one made from the spot's ID, and
// before its action runs.
void ZoneActionSpotController::HandleOnButtonTap(IButtonView&) {
  auto& interactions = _container.Get<InteractionEventManager>();
  interactions.ObserveInteraction(InteractionIDs::ZONESPOT_TAP, 1);
  interactions.ObserveInteraction(InteractionIDs::ZONESPOT_TAP_ID(Spot.ID), 1);
  // Spots set up as wallpaper have no _view here, but their action falls to the last branch, so
  // the light branch doesn't meet them.
  if (Spot.TapAction == "WARP_TO_ZONE")
    _container.Get<ILoadingUIView>().ShowUI(true, false, {*this, [this] { WarpToZone(); }});
  else if (Spot.TapAction == "TOGGLE_LIGHT")
    _view->ToggleLight(Spot.TapActionModifier);
  else
    OnActionTapped(Spot.TapAction);
  OnZoneActionSpotTapped(*this);
}

// The change of scene saves the game.
void ZoneActionSpotController::WarpToZone() {
  // The new zone is set and the listeners are told before SaveState. Otherwise the save would hold
  // the old zone, or the new one with the old zone's camera position.
  _container.Get<GameServerData>().ZoneData.CurrentZone = Spot.TapActionModifier;
  OnLeavingZone();
  _container.Get<GameLocalData>().SaveState(false);
  _container.Get<ISceneLoader>().LoadSceneAsync("GameScene");
}

void ZoneActionSpotController::HandleMoveRequested(Vector2 position) {
  _container.Get<ICameraDragger>().MoveToPoint(position);
}

// Goes by SpotName, not by ID or TapAction: OPEN_KITCHEN triggers the KITCHEN button, and a name
// outside the table does nothing.
void ZoneActionSpotController::TriggerButton() {
  constexpr std::pair<std::string_view, ButtonIDs> Buttons[] = {{"OPEN_KITCHEN", ButtonIDs::KITCHEN},
                                                                {"OPEN_TOYDESK", ButtonIDs::TOYDESK},
                                                                {"OPEN_PROFILE", ButtonIDs::PROFILE},
                                                                {"EVENT_PANEL", ButtonIDs::NOTICEBOARD}};
  for (const auto& [name, button] : Buttons)
    if (name == Spot.SpotName) _container.Get<InputController>().TriggerButton(button);
}

// A papered spot has nothing to destroy here, as its child controller cleans up its own view.
void ZoneActionSpotController::CleanupViews() {
  if (_view) _view->DestroySelf();
}
