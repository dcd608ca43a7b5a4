#pragma once
#include "ui/hud/section/i_extensible_hud_section_data.h"

class ShopPackInstance;

// An offer's button at the side of the HUD.
struct IPackSideButtonView : virtual IExtensibleHUDElement {
  Event<const ShopPackInstance&> OnButtonPressed;
  virtual void SetInstance(const ShopPackInstance& inst) = 0;
};
