#pragma once
#include <vector>

#include "engine/scene/drawing/graphic.h"

// Reveals or hides the texts and the shown pictures of its object and all below it.
//
//   co_await _fader->Start(_fader->FadeAnimation(false));
class UIUnlockFader : public Component {
 public:
  Task FadeAnimation(bool fadeOut);

  void OnCreate() override;

 private:
  void SetAlpha(float alpha);

  std::vector<Handle<Graphic>> _elements;
};
