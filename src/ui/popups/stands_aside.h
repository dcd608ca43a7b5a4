#pragma once
#include <limits>

#include "engine/scene/objects/component.h"

// For a popup that asks: it comes a little higher or lower than it would, so that no answer lies where the player has
// just tapped, nor over one of what lies below, which they may mean next. Whoever taps on there gives none, and whoever
// means one doesn't wait until they are told apart.
//
//   <popup name="Window"><row name="Buttons"><RefusesTappingOn/>...</row></popup>  every popup has it
class StandsAside : public Component {
 public:
  float Down = std::numeric_limits<float>::infinity();  // how far at most, where something below wants to be seen

 private:
  void OnCreate() override;
  void OnEnable() override { _hasJustCome = true; }
  void OnLateUpdate() override;  // once its content is there
  bool IsTappedOver() const;
  float WayFromThumb() const;  // up, or down

  bool _hasJustCome = false;
  Vector2 _place;
  DESCRIBE(Down)
};
