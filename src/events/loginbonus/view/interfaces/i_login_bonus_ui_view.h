#pragma once
#include "ui/i_view.h"

class Object;

// The window around the calendar while a day is claimed.
struct ILoginBonusUIView : virtual IView, virtual ICloseRequester {
  virtual Object& GetContentParent() const = 0;
  virtual void ShowCloseButton() = 0;
};
