/*
 * Shows the sign only while it is wanted and its text isn't empty.
 */
#include "ui/slots/renderers/slot_quantity.h"

#include "content/texts/shown_number.h"

void SlotQuantity::SetText(std::string_view text) {
  _text->SetText(text);
  // New text may be empty or no longer so, which makes the visibility due again.
  SetDisplayed(_isDisplayed);
}

void SlotQuantity::SetCount(int32_t count) { SetText("x" + ShownNumber(count)); }

void SlotQuantity::SetDisplayed(bool isDisplayed) {
  _isDisplayed = isDisplayed;
  Owner().SetActive(_isDisplayed && !_text->Text().empty());
}
