#pragma once
#include <vector>

#include "engine/scene/files/references.h"

// The part of a piece that changes with its switch: one picture while it is off, and while it is on some that take
// turns.
class FurnitureAnimator : public Component {
 public:
  Handle<Object> OffSprite;
  std::vector<Handle<Object>> OnSprites;
  float AnimateRate = 1;  // seconds for each

  void Play();
  void Stop();

  void OnUpdate() override;

 private:
  void Show();

  bool _isActive = false;
  std::size_t _currentSprite = 0;
  float _timer = 0;

  DESCRIBE(OffSprite, OnSprites, AnimateRate)
  CALLABLE(&FurnitureAnimator::Play, &FurnitureAnimator::Stop)
};
