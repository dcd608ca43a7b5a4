#pragma once
#include "engine/scene/files/references.h"
#include "quests/view/interfaces/i_email_quest_requirement_view.h"

// What a letter asks for, row by row, beside what it pays.
struct IEmailEntryTaskView : virtual IView {
  virtual void SetRewardIcon(SpriteRef icon) = 0;
  virtual void AddRequirement(IEmailQuestRequirementView& row) = 0;
  virtual void SetParent(Object& parent) = 0;
};
