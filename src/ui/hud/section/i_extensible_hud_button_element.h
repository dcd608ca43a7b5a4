#pragma once
#include <functional>

#include "engine/core/run/container.h"
#include "ui/hud/section/i_extensible_hud_section_data.h"

// An element of the HUD's column that can be tapped. The column takes in what the factories make.
struct IExtensibleHUDButtonElement : virtual IExtensibleHUDElement {
  using Factory = std::function<Handle<IExtensibleHUDButtonElement>()>;

  Event<> OnClick;
};

struct IExtensibleHUDNotifiableButtonElement : virtual IExtensibleHUDButtonElement {
  using Factory = std::function<Handle<IExtensibleHUDNotifiableButtonElement>()>;

  virtual void ShowAttention(bool isShown) = 0;
};
