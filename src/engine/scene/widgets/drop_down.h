#pragma once
#include <string>
#include <vector>

#include "engine/scene/drawing/label.h"
#include "engine/scene/widgets/button.h"

// A choice from a list that opens below it and closes with the choice, a touch elsewhere or the back key.
//
//   _languages->SetOptions({"English", "Deutsch"});
//   _languages->Chosen.Add<&SettingsView::SetLanguage>(*this);
class DropDown : public Component, public ISelectHandler {
 public:
  Event<int32_t> Chosen;

  Handle<Label> Caption;   // shows the choice
  Handle<Object> List;     // opens
  Handle<Object> Rows;     // where the rows are put; each is a copy of the template
  Template Row;            // a button with a label
  float MostHeight = 560;  // of the list, which scrolls then

  void SetOptions(std::vector<std::string> options);  // the first one is chosen, without an event
  const std::vector<std::string>& Options() const { return _options; }
  int32_t Value() const { return _value; }
  void SetValue(int32_t value);
  void Open();
  void Close();

  void Initialise(Container& container) override;
  void OnDisable() override { Close(); }

 private:
  void OnSelect() override {}
  void OnDeselect() override { Close(); }
  void Toggle();
  void ShowValue() const;

  std::vector<std::string> _options;
  int32_t _value = 0;
  DESCRIBE_AS("Caption", Caption, "List", List, "Rows", Rows, "Row", Row, "MostHeight", MostHeight, "Options", _options,
              "Value", _value)
  CALLABLE(&DropDown::SetValue, &DropDown::Open, &DropDown::Close)
};
