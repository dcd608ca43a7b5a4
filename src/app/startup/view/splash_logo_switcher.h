#pragma once
#include "engine/scene/objects/component.h"

// Shows the title as it is written in the player's language: the child "Logo_Japanese" and so on, or "Logo"
// where there is none.
class SplashLogoSwitcher : public Component {
 public:
  void Initialise(Container& container) override;
};
