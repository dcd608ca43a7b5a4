#pragma once
#include <functional>

#include "engine/core/run/event.h"
#include "engine/scene/touch/touch.h"

class RectTransform;
class TouchBox;

// An unseen area that tells when a finger has rested on it for a second: once for each press.
class TapAndHoldView : public Component, public IPressHandler {
 public:
  using Factory = std::function<Handle<TapAndHoldView>()>;

  Event<> TapAndHeld;

  void SetRectSize(float height, float width);
  void SetRectSize(RectTransform& rect);  // takes that one for its own
  void SetPosition(float x, float y, float z) { Owner().SetPosition(Vector3{x, y, z}); }
  void SetPosition(const Object& transform);
  void SetParent(Object& transform);

  void Initialise(Container& container) override;
  void OnUpdate() override;
  void OnDisable() override { _held = false; }

 private:
  void OnPress(Touch& touch) override;
  void OnRelease(Touch&) override { _held = false; }
  void SetColliderSize(Vector2 size);

  float _holdTimer = 1, _holdCounter = 0;  // seconds
  bool _held = false;                      // and not told yet
  Handle<RectTransform> _rectTransform;
  Handle<TouchBox> _collider;
  DESCRIBE(_holdTimer)
};
