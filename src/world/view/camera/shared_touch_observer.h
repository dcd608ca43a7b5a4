/*
 * Reduces the shared touches to a single pointer for ITouchObserver's listeners.
 */
#pragma once
#include "engine/scene/touch/touch.h"
#include "world/view/interfaces/i_touch_observer.h"

class SharedTouchObserver : public Component, public ITouchObserver {
 public:
  /* Silences moves until this touch ends; the up still comes. */
  void CancelDragging() override { _cancelCurrentDrag = true; }
  void OnUpdate() override;

 private:
  void Begin(Vector2 position);
  void Move(Vector2 position);
  void End(Vector2 position);

  bool _isTouching = false, _cancelCurrentDrag = false;
  Vector2 _currentTouch;
};
