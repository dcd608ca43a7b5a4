/*
 * Holds the icon of a reward and, as children of its own object, the rows of what a task requires.
 */
#pragma once
#include <functional>

#include "engine/scene/drawing/image.h"
#include "quests/view/interfaces/i_email_entry_task_view.h"

class EmailEntryTaskView : public Component, public virtual IEmailEntryTaskView {
 public:
  using Factory = std::function<Handle<EmailEntryTaskView>()>;

  void SetRewardIcon(SpriteRef icon) override { _rewardImage->SetPicture(std::move(icon)); }
  /* The row is moved under this view, so it belongs to this object's children from then on. */
  void AddRequirement(IEmailQuestRequirementView& row) override { row.SetParent(Owner()); }
  void SetParent(Object& parent) override { Owner().SetParent(parent, Object::Keep::LocalPlace); }
  void DestroySelf() override { Owner().Destroy(); }

 private:
  Handle<Image> _rewardImage;
  DESCRIBE(_rewardImage)
};
