#pragma once
#include <cstdint>

#include "engine/core/run/task.h"
#include "ui/buttons/i_button_view.h"
#include "ui/i_view.h"

// An answer that the player can give in a story.
struct IYarnButtonView : virtual IButtonView, virtual IView {
  Event<IYarnButtonView&> OnYarnButtonTapDown;

  virtual int32_t ButtonIndexGetter() const = 0;  // its option's place among all options, also those without a button
  virtual void SetButtonOptionIndex(int32_t index) = 0;

  // It takes taps from the end of its coming to the start of its going.
  virtual Task PopIn() = 0;
  virtual Task Fade(bool fadeIn) = 0;
};
