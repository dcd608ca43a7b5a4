#pragma once
#include "ui/buttons/button_view.h"
#include "ui/hud/section/i_extensible_hud_section_data.h"

// The checklist's button in the HUD's column, with a mark while a reward waits.
class MilestoneChecklistHUDButtonView : public Component, public IExtensibleHUDElement {
 public:
  Event<> OnButtonClicked;

  Object& GetTransform() const override { return Owner(); }
  void OnCreate() override;

 private:
  Handle<ButtonView> _buttonView;
  Handle<Object> _attentionIcon;
  DESCRIBE(_buttonView, _attentionIcon)
};
