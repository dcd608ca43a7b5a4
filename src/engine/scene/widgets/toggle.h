#pragma once
#include "engine/scene/widgets/button.h"

class ToggleGroup;

// Makes the button on its object a switch, or below a ToggleGroup one of several choices.
//
//   <Button/><Toggle On="Green" Off="Grey"/>
class Toggle : public Component {
 public:
  Event<bool> Changed;

  Handle<Object> On, Off;  // parts that are shown while it is on, and while it is off
  Handle<Object> Page;     // what a tab opens

  bool IsOn() const { return _isOn; }
  void SetOn(bool isOn);
  void Switch();  // as a click does: one of several choices stays on

  void Initialise(Container& container) override;

 private:
  void ShowParts() const;
  bool _isOn = false;
  DESCRIBE_AS("IsOn", _isOn, "On", On, "Off", Off, "Page", Page)
  CALLABLE(&Toggle::SetOn, &Toggle::Switch)
};

// One of the toggles below it is on: tabs, a choice.
class ToggleGroup : public Component {
 public:
  Event<int32_t> Chosen;  // the number of the toggle, from 0

  int32_t Current() const;  // -1 when none is on
  void Choose(int32_t index);

 private:
  friend class Toggle;
  void TakeOn(const Toggle& toggle);
  DESCRIBE()
  CALLABLE(&ToggleGroup::Choose)
};
