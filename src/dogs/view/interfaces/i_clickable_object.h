#pragma once
#include "ui/i_view.h"

// A small thing in the world that can be tapped.
struct IClickableObject : virtual IView {
  Event<> OnClickableObjectClickedHandle;
};
