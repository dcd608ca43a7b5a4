/*
 * Writes a goal's amount with its currency and switches the tick on or off, so one view can serve
 * goal after goal.
 */
#pragma once
#include "content/texts/shown_number.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/files/references.h"

// A goal's amount, ticked when it is reached.
class FundraiserGoalView : public Component {
 public:
  void SetUp(int32_t amount, bool isComplete) {
    _amountText->SetText(ShownNumber(amount) + " USD");
    _tick->SetActive(isComplete);
  }

 private:
  Handle<Label> _amountText;
  Handle<Object> _tick;
  DESCRIBE(_amountText, _tick)
};
