#pragma once
#include "engine/scene/objects/object.h"

// Hides its children while its own place is scrolled or swiped out of a list, so that the guiding hand lets go.
class HiddenWhenClipped : public Component {
 public:
  void OnLateUpdate() override;

 private:
  bool IsClipped() const;
};
