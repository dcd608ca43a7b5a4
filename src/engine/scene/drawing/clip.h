#pragma once
#include "engine/scene/objects/component.h"

// Nothing of what lies below it is seen or touched outside its rectangle.
class Clip : public Component {
 public:
  void Surround(Surroundings& below) const override;
};
