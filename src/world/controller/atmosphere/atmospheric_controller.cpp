/*
 * Keeps the current season and passes it to the view of the zone's scene, which arrives some time
 * after SetZone. The season may be set before, during or after the loading, since it is stored
 * here and handed over once the view is there. OnLoadingComplete comes for a zone without a scene
 * too.
 */
#include "world/controller/atmosphere/atmospheric_controller.h"

#include "content/rows/world/zone_definition.h"
#include "ui/scenes/i_scene_loader.h"

AtmosphericController::AtmosphericController(Container& container) : _sceneLoader(container.Get<ISceneLoader>()) {}

void AtmosphericController::SetZone(const ZoneDefinition& zone) {
  // Raises the event within this call, so whoever waits for it must listen before SetZone.
  if (zone.ParticleScene.empty()) return OnLoadingComplete();
  _sceneLoader.LoadSceneAdditiveAsync<IAtmosphericView>({.SceneName = zone.ParticleScene},
                                                        {*this, [this](Handle<IAtmosphericView> view, Handle<Scene>) {
                                                           _atmosphericView = view;
                                                           // Gives the new view the stored season before anyone
                                                           // hears that loading is complete. OnSeasonChanged is
                                                           // raised here too, even if the season is the same.
                                                           SetCurrentSeason(_currentSeason);
                                                           OnLoadingComplete();
                                                         }});
}

void AtmosphericController::SetCurrentSeason(Seasons season) {
  // Stored before the event, so that a listener asking CurrentSeason gets the new one.
  _currentSeason = season;
  if (_atmosphericView) _atmosphericView->SetSeason(season);
  OnSeasonChanged(season);
}
