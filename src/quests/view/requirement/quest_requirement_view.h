#pragma once
#include <functional>

#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/widgets/progress_bar.h"
#include "quests/view/interfaces/i_quest_requirement_view.h"
#include "ui/buttons/button_view.h"

// How far a task has come: its text, a bar, "2/5", and a tick once it is done. A step from 2 to 3:
//
//   row->SetFillBarFillAmount(2, 5, true);
//   row->SetFillBarFillAmount(3, 5, false);
class QuestRequirementView : public Component, public virtual IQuestRequirementView {
 public:
  using Factory = std::function<Handle<QuestRequirementView>()>;

  // Unless it is instant the bar takes a second, from when the row is first shown, and the count follows at the end.
  void SetFillBarFillAmount(int32_t start, int32_t max, bool instant);
  void SetMax(int32_t max) { _max = max; }

  void ToggleCompleted(bool isCompleted) override;
  void SetActive(bool isActive) override { Owner().SetActive(isActive); }
  void SetText(std::string_view text) override { _requirementText->SetText(text); }
  void SetParent(Object& parent) override { Owner().SetParent(parent, Object::Keep::LocalPlace); }
  void EnableCheckmark(bool isEnabled) override { _completedCheckmark->SetEnabled(isEnabled); }
  void DestroySelf() override { Owner().Destroy(); }

  void Initialise(Container& container) override;
  void OnStart() override;

 private:
  float FillAmount() const;
  void ShowCount() const;
  Task AnimateFill();

  Handle<Label> _requirementText, _traceCount;
  Handle<ProgressBar> _bar;
  Handle<Image> _completedCheckmark;
  Handle<ButtonView> _completedButton;  // may be missing
  SpriteRef completedSprite;

  int32_t _start = 0, _max = 0;
  bool _isStarted = false;
  DESCRIBE(_requirementText, _traceCount, _bar, _completedCheckmark, _completedButton, completedSprite)
};

// Gives a scene the factory of these rows. New ones lie on its own object until they are given a parent.
class ViewInstaller_QuestRequirement : public Installer {
 public:
  void Install(Container& scene) override;

 private:
  Template _row;
  DESCRIBE(_row)
};
