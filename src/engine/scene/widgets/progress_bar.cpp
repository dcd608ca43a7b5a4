#include "engine/scene/widgets/progress_bar.h"

void ProgressBar::Initialise(Container&) { ShowValue(); }

void ProgressBar::SetValue(float value) {
  _value = std::clamp(value, 0.f, 1.f);
  ShowValue();
}

void ProgressBar::OnUpdate() {
  if (Fill && Fill->Parent()->Size() != _room) ShowValue();
}

// Its round ends need as much room as it is high.
void ProgressBar::ShowValue() {
  if (!Fill) return;
  _room = Fill->Parent()->Size();
  Fill->Owner().SetActive(_value > 0);
  Fill->SetAnchors({0, 0}, {std::max(_value, _room.x > 0 ? std::min(1.f, _room.y / _room.x) : 0), 1});
}
