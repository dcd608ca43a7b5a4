#pragma once
#include "engine/core/values/values.h"
#include "engine/scene/objects/object.h"

// What is seen of an element on a canvas: a picture or a text. Its rectangle takes touches, so that
// nothing below gets them.
class Graphic : public Component, public ITouchable {
 public:
  Color Tint;
  bool IsTouchable = true;

  // What a button does to its parts, whatever their tint.
  Color Shade;            // multiplied with it
  bool IsDimmed = false;  // it belongs to something that is off: pale, texts grey

  void SetAlpha(float alpha) { Tint.a = alpha; }
  void FadeTo(Color shade, float seconds);  // in real time, whatever the game's speed

  bool IsTouchedAt(Vector2 world) const override;

 protected:
  Color ShownColor() const;
  bool IsClippedAway(const Painter& painter) const;  // all of its rectangle

 private:
  Task Fade(Color shade, float seconds);
  TaskRun _fade;
  DESCRIBE(Tint, IsTouchable)
};
