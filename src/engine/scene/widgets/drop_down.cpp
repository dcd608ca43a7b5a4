/*
 * Shows the chosen option and opens a list to choose another. The button's click toggles the list;
 * Open makes a row for each option, and a row's click closes it and sets the value.
 */
#include "engine/scene/widgets/drop_down.h"

#include "engine/scene/layout/layout.h"
#include "engine/scene/layout/rect_transform.h"

namespace {

constexpr float InFront = -1;  // of the canvas's other elements

}  // namespace

void DropDown::Initialise(Container&) {
  Owner().GetOrAdd<Button>().Clicked.Add<&DropDown::Toggle>(*this);
  if (List) {
    List->SetActive(false);
    const Vector2 place = List->LocalPosition();
    List->SetLocalPosition({place.x, place.y, InFront});
  }
  ShowValue();
}

// Goes back to the first option without telling Chosen.
void DropDown::SetOptions(std::vector<std::string> options) {
  _options = std::move(options);
  _value = 0;
  Close();
  ShowValue();
}

void DropDown::SetValue(int32_t value) {
  // With no options even 0 is refused, so ShowValue never reads past the end.
  if (value == _value || value < 0 || value >= static_cast<int32_t>(_options.size())) return;
  _value = value;
  ShowValue();
  Chosen(value);
}

void DropDown::ShowValue() const {
  if (Caption) Caption->SetText(_options.empty() ? "" : _options.at(static_cast<std::size_t>(_value)));
}

void DropDown::Toggle() {
  if (List->IsActiveSelf())
    Close();
  else
    Open();
}

void DropDown::Open() {
  Rows->DestroyChildren();
  for (int32_t i = 0; i < static_cast<int32_t>(_options.size()); ++i) {
    Object& row = Row.Copy(*Rows);
    row.GetInChildren<Label>()->SetText(_options[static_cast<std::size_t>(i)]);
    const Handle<Button> button = row.GetInChildren<Button>();
    button->SetSelected(i == _value);
    button->Clicked.Add(*this, [this, i] {
      // Closed first, so who hears Chosen finds the list shut.
      Close();
      SetValue(i);
    });
  }
  List->SetActive(true);
  // The new rows have to be laid out before their sizes are read below.
  Layout::Update();
  RectTransform& list = *List->GetRect();
  // What the list needs around its rows: with 300 and 280 it is 20, so rows of 100 make it 120
  // high, if MostHeight allows.
  const float frame = list.Size().y - Rows->GetRect()->Parent()->Size().y;
  list.SetSize({list.Size().x, std::min(MostHeight, Rows->GetRect()->Size().y + frame)});
  Touches::Select(&Owner());
}

void DropDown::Close() {
  if (!List || !List->IsActiveSelf()) return;
  List->SetActive(false);
  if (Touches::Selected() == Handle(&Owner())) Touches::Select(nullptr);
}
