#pragma once
#include <vector>

#include "engine/scene/widgets/button.h"

// A button whose state shows on several pictures.
// Nothing in the game uses it yet.
class MultiImageButton : public Button {
 protected:
  void ShowState(State state, bool isInstant) override {
    for (const auto& graphic : _targetGraphics) graphic->FadeTo(ShadeOf(state), isInstant ? 0 : FadeTime);
  }

 private:
  std::vector<Handle<Graphic>> _targetGraphics;
  DESCRIBE_MORE(Button, _targetGraphics)
};
