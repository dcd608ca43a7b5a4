#pragma once
#include "engine/scene/objects/object.h"

// Stands beside a pack view, and shows the pack as an offer when the view asks for that.
class ForcedBundlePopupListener : public Component {
 public:
  void OnCreate() override;
};
