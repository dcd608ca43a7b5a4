#pragma once
#include "engine/scene/drawing/label.h"
#include "ui/buttons/button_view.h"

// Leads to the bonus event while it runs, and counts down to its end.
class ZurudeBonusBanner : public Component {
 public:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  Handle<ButtonView> _openZurudeBonusUI;
  Handle<Label> _timer;
  DESCRIBE(_openZurudeBonusUI, _timer)
};
