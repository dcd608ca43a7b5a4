#pragma once
#include <functional>

#include "ui/hud/section/i_extensible_hud_section_data.h"

// An element of the HUD's column that can be tapped. The column takes in what the factories make.
struct IExtensibleHUDButtonElement : virtual IExtensibleHUDElement {
  struct Factory : std::function<Handle<IExtensibleHUDButtonElement>()> {
    using function::function;
  };

  Event<> OnClick;
};

struct IExtensibleHUDNotifiableButtonElement : virtual IExtensibleHUDButtonElement {
  struct Factory : std::function<Handle<IExtensibleHUDNotifiableButtonElement>()> {
    using function::function;
  };

  virtual void ShowAttention(bool isShown) = 0;
};
