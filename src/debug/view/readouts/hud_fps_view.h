#pragma once
#include "engine/scene/drawing/label.h"
#include "engine/scene/touch/touch.h"

// A small window with the frame rate, which can be dragged out of the way. It hangs from its parent's upper left
// corner.
class HUDFPSView : public Component, public IDragHandler {
 public:
  static Color ColorOf(float framesPerSecond);

  void OnStart() override;
  void OnUpdate() override;
  void OnDrag(Touch& touch) override;

 private:
  Task ShowRate();
  void Place();

  Handle<Label> _text;
  Rect startRect{10, 10, 75, 50};  // y counts from the top
  bool updateColor = true, allowDrag = true;
  float frequency = 0.5f;  // seconds between two figures
  int32_t nbDecimal = 1;

  float accum = 0;  // the rates of the frames since the last figure
  int32_t frames = 0;
  DESCRIBE(_text, startRect, updateColor, allowDrag, frequency, nbDecimal)
};
