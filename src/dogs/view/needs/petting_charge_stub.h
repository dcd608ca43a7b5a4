#pragma once
#include "engine/scene/drawing/image.h"

// One of the strokes that a dog can remember, in its needs panel.
class PettingChargeStub : public Component {
 public:
  void SetTimerFrac(float fraction) { _timerImage->SetAmount(fraction); }  // how much of it is forgotten
  void SetChecked(bool isChecked) { _checkedImage->Owner().SetActive(isChecked); }

 private:
  Handle<Image> _checkedImage, _timerImage;
  DESCRIBE(_checkedImage, _timerImage)
};
