#pragma once
#include <vector>

#include "engine/scene/drawing/graphic.h"

// One alpha for the pictures, or for the texts, that are shown on and below its object when that first appears.
class Fader : public Component {
 public:
  bool StartAlphaAtZero = false;

  float Alpha() const { return _alpha; }
  void SetAlpha(float alpha);

 protected:
  void Take(const std::vector<Handle<Graphic>>& graphics, std::string_view what);

 private:
  std::vector<Handle<Graphic>> _toFade;
  float _alpha = 0;
  DESCRIBE(StartAlphaAtZero)
};

class SpriteFader : public Fader {
 public:
  void OnCreate() override;
  DESCRIBE_MORE(Fader)
};

class TextFader : public Fader {
 public:
  void OnCreate() override;
  DESCRIBE_MORE(Fader)
};
