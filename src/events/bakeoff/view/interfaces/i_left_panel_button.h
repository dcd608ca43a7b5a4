#pragma once
#include "engine/core/values/values.h"
#include "ui/hud/section/i_extensible_hud_button_element.h"

// The bake-off's button in the HUD's column, into which points fly.
struct ILeftPanelButton : virtual IExtensibleHUDButtonElement {
  using Factory = std::function<Handle<ILeftPanelButton>()>;

  virtual void PlayPointsParticles(float intensity, int32_t amount, Vector3 position) = 0;  // from there in the world
};
