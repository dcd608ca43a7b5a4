#pragma once
#include <string_view>

#include "tutorial/view/interfaces/i_guidance_text_ui_view.h"
#include "ui/i_view.h"

class DogModel;

// The wardrobe's window. It asks for the necks as soon as it starts.
struct IAccessoryView : virtual IView, virtual ICloseRequester, virtual IGuidanceRequester {
  Event<> OnRandomiseRequested;
  Event<bool> OnNextRequested;  // false for the one before
  Event<> OnNeckRequested, OnHeadRequested, OnBodyRequested;

  virtual void SetUpDogCanvas(DogModel& dog) = 0;
  virtual void UpdateViewSkin() = 0;  // to what the dog wears now
  virtual void ChangeItemNumber(std::string_view text) = 0;
};
