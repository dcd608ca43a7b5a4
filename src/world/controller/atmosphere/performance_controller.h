#pragma once
#include "app/controllers/controller_base.h"
#include "world/model/seasons.h"
#include "world/view/interfaces/i_lighting_view.h"

class AtmosphericController;
class GameLocalData;
struct IMainLightView;

// How much the device may do for the sanctuary's looks: lamps, and frames a second. The device's memory decides
// at first, later the player.
class PerformanceController : public ControllerBase {
 public:
  explicit PerformanceController(Container& container);

  void SetLightingEnabled(bool isEnabled);  // without the lamps the main light alone shows the room
  Handle<ILightingView> GetLightingView() const { return _lightingView; }  // none where a zone has no lamps

 protected:
  void SetupController() override;
  void SetupViews() override;

 private:
  void CheckDevice();
  void UpdateGraphicsSettings(bool, bool isHigh);
  void LimitFrameRate(bool, bool isLimited);
  void HandleOnSeasonChanged(Seasons season);

  GameLocalData& _gameLocalData;
  AtmosphericController& _atmosphericController;
  IMainLightView& _mainLightView;
  Handle<ILightingView> _lightingView;
};
