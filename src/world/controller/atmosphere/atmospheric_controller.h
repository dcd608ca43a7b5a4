#pragma once
#include "app/controllers/controller_base.h"
#include "world/model/seasons.h"
#include "world/view/interfaces/i_atmospheric_view.h"

class ISceneLoader;
struct ZoneDefinition;

// The season of the sanctuary. Each zone has a small scene of its own with what belongs to the seasons and to day
// and night there.
class AtmosphericController : public ControllerBase {
 public:
  explicit AtmosphericController(Container& container);

  void SetZone(const ZoneDefinition& zone);
  Seasons CurrentSeason() const { return _currentSeason; }
  void SetCurrentSeason(Seasons season);

  Event<> OnLoadingComplete;  // the zone's scene is there
  Event<Seasons> OnSeasonChanged;

 private:
  ISceneLoader& _sceneLoader;
  Handle<IAtmosphericView> _atmosphericView;
  Seasons _currentSeason = Seasons::Summer;
};
