/*
 * Shows either the off picture or exactly one of the on pictures, by switching their objects. Play
 * begins again at the first picture, even when already running.
 */
#include "world/view/furniture/furniture_animator.h"

#include "engine/core/run/every.h"

void FurnitureAnimator::Play() {
  _isActive = true;
  _currentSprite = 0;
  _timer = 0;
  Show();
}

void FurnitureAnimator::Stop() {
  _isActive = false;
  Show();
}

void FurnitureAnimator::OnUpdate() {
  if (!_isActive || OnSprites.empty() || !Every(AnimateRate, _timer)) return;
  // With three pictures the index runs 0, 1, 2, 0.
  _currentSprite = (_currentSprite + 1) % OnSprites.size();
  Show();
}

void FurnitureAnimator::Show() {
  if (OffSprite) OffSprite->SetActive(!_isActive);
  for (std::size_t i = 0; i < OnSprites.size(); ++i) OnSprites[i]->SetActive(_isActive && i == _currentSprite);
}
