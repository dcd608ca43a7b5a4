#pragma once
#include "quests/view/interfaces/i_quest_requirement_view.h"

// The row of a task inside a letter.
struct IEmailQuestRequirementView : virtual IQuestRequirementView {
  virtual void SetFillBarFillAmount(float fillAmount) = 0;  // 0 to 1; it fills from empty, in a second
};
