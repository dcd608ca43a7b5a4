#pragma once
#include <string>

#include "engine/core/run/callback.h"
#include "engine/core/values/values.h"
#include "tutorial/model/i_guidable_object.h"
#include "ui/buttons/i_button_view.h"
#include "ui/i_view.h"

struct ZoneActionSpot;

// A place in the zone's picture that can be tapped.
struct IZoneActionSpotView : virtual IButtonView, virtual IView, virtual IGuidableObject {
  Event<Vector2> OnMoveRequested;  // its icon was tapped at the screen's edge: the player wants to go there

  virtual void SetZoneActionSpot(const ZoneActionSpot& spot, Callback<> onComplete) = 0;  // also without a picture
  virtual void ToggleLight(const std::string& switchName) = 0;
};

// The notice board.
struct IZoneActionSpotEventPanelView : virtual IZoneActionSpotView {
  virtual void SetUnlocked(bool unlocked) = 0;
};
