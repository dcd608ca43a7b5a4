#pragma once
#include "app/controllers/controller_base.h"
#include "content/rows/world/zone_definition.h"
#include "world/view/interfaces/i_zone_action_spot_view.h"

class DonationCollectionController;

// One place of a zone that can be tapped or papered. What it is decides which view it gets, and which controller as
// its child. It reports every tap; doors and light switches it works itself.
class ZoneActionSpotController : public ControllerBase {
 public:
  using Factory = std::function<std::shared_ptr<ZoneActionSpotController>(const ZoneActionSpot& spot)>;
  ZoneActionSpotController(Container& container, const ZoneActionSpot& spot) : Spot(spot), _container(container) {}

  const ZoneActionSpot& Spot;
  Event<> OnLoadingComplete;
  Event<const std::string&> OnActionTapped;                 // a tap action that isn't worked here
  Event<ZoneActionSpotController&> OnZoneActionSpotTapped;  // after every tap
  Event<> OnLeavingZone;                                    // through this door, just before the game is saved

  Handle<IZoneActionSpotView> GetView() const { return _view; }  // none for a wall or floor
  void SetVisible(bool isVisible);
  void TriggerButton();  // opens the window that its name stands for, if there is one
  std::string ToString() const { return "ZoneActionSpotController(" + Spot.ID + ")"; }

 protected:
  void SetupViews() override;
  void CleanupViews() override;

 private:
  template <class Controller, class View>
  Handle<IZoneActionSpotView> Attend(Handle<View> view);  // gives it to a new child controller
  Handle<IZoneActionSpotView> CreateFeatureView();
  Handle<IZoneActionSpotView> CreateDonationBox();
  void SetupWallpaper();
  void HandleOnButtonTap(IButtonView& button);
  void HandleMoveRequested(Vector2 position);
  void WarpToZone();

  Container& _container;
  Handle<IZoneActionSpotView> _view;
  Handle<DonationCollectionController> _donationController;  // of the donation box
};
