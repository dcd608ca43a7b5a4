#pragma once
#include "engine/scene/objects/object.h"

// Hides its children while its own place is swiped out of a carousel, so that the guiding hand goes to the arrow.
class HiddenWhenClipped : public Component {
 public:
  void OnLateUpdate() override;

 private:
  bool IsClipped() const;
};
