#include "ui/slots/renderers/slot_quantity.h"

#include "engine/core/data/text.h"

void SlotQuantity::SetText(std::string_view text) {
  _text->SetText(text);
  SetDisplayed(_isDisplayed);
}

void SlotQuantity::SetCount(int32_t count) { SetText(Format("x{0}", {count})); }

void SlotQuantity::SetDisplayed(bool isDisplayed) {
  _isDisplayed = isDisplayed;
  Owner().SetActive(_isDisplayed && !_text->Text().empty());
}
