#pragma once
#include "app/controllers/controller_base.h"
#include "content/rows/world/zone_definition.h"
#include "world/view/interfaces/i_zone_action_spot_view.h"

// One place of a zone that can be tapped or papered. What it is decides which controller it gets as its child.
class ZoneActionSpotController : public ControllerBase {
 public:
  struct Factory : std::function<std::shared_ptr<ZoneActionSpotController>(const ZoneActionSpot& spot)> {
    using function::function;
  };
  ZoneActionSpotController(Container& container, const ZoneActionSpot& spot) : Spot(spot), _container(container) {}

  const ZoneActionSpot& Spot;
  Event<> OnLoadingComplete;

  Handle<IZoneActionSpotView> GetView() const { return _view; }  // none for a wall or floor
  void SetVisible(bool isVisible);

 protected:
  void SetupViews() override;

 private:
  Container& _container;
  Handle<IZoneActionSpotView> _view;
};
