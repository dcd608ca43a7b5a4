#pragma once
#include "engine/scene/objects/component.h"

// Is there once the player has been shown the live stream.
class DonationStreamBanner : public Component {
 public:
  void OnCreate() override;
};
