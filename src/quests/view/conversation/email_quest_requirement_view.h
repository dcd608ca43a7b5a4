/*
 * Shows one task of a letter as a text, a bar, a count and a tick, with a button whose taps are
 * passed on. ShowProgress sets bar, count and tick together from a task; the single setters change
 * one part and leave the others as they were.
 */
#pragma once
#include <functional>

#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/widgets/progress_bar.h"
#include "quests/view/interfaces/i_email_quest_requirement_view.h"
#include "ui/buttons/button_view.h"

struct TaskInstance;

class EmailQuestRequirementView : public Component, public virtual IEmailQuestRequirementView {
 public:
  using Factory = std::function<Handle<EmailQuestRequirementView>()>;

  void SetFillBarFillAmount(float fillAmount) override;
  void ToggleCompleted(bool isCompleted) override;
  void SetActive(bool isActive) override { Owner().SetActive(isActive); }
  void SetText(std::string_view text) override { _requirementText->SetText(text); }
  void SetParent(Object& parent) override { Owner().SetParent(parent, Object::Keep::LocalPlace); }
  void EnableCheckmark(bool isEnabled) override { _checkmark->SetEnabled(isEnabled); }
  void ShowProgress(const TaskInstance& task);  // bar, count and tick
  void SetQuestGiver(bool isEnabled) { _questGiver->SetEnabled(isEnabled); }
  void DestroySelf() override { Owner().Destroy(); }

  void Initialise(Container& container) override;
  void OnStart() override;

 private:
  void AnimateFill();

  Handle<Label> _requirementText, _count;
  Handle<ButtonView> _completedButton;
  Handle<ProgressBar> _fillBar;
  Handle<Image> _checkmark, _questGiver;
  SpriteRef completedSprite;

  // The share that the bar is to reach, not the one it shows at the moment.
  float _fillAmount = 0;
  // Set by OnStart and not cleared again; until then no fill is played.
  bool _isStarted = false;
  DESCRIBE(_requirementText, _count, _completedButton, _fillBar, _checkmark, _questGiver, completedSprite)
};
