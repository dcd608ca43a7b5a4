#pragma once
#include <string_view>

#include "ui/i_view.h"

class Object;

// The row of one task.
struct IQuestRequirementView : virtual IView {
  Event<> OnCompleteButtonPressed;

  virtual void ToggleCompleted(bool isCompleted) = 0;  // marks the button; that is never taken back
  virtual void SetActive(bool isActive) = 0;
  virtual void SetText(std::string_view text) = 0;  // as it stands
  virtual void SetParent(Object& parent) = 0;
  virtual void EnableCheckmark(bool isEnabled) = 0;
};
