#pragma once
#include <string>

#include "engine/core/run/container.h"

class KitchenController;
class TutorialGuide;

// Lets the open kitchen offer only the next right choice on the way to one dish: its recipe, its flavour, its colour,
// the oven. To be asked again after everything that the player does.
class KitchenGate {
 public:
  KitchenGate(Container& container, TutorialGuide& guide) : _container(container), _guide(guide) {}

  void ToggleColorFlavorGuidanceIDs(const std::string& flavor, const std::string& color, const std::string& food);
  void SetBakeButton(bool isEnabled) const;
  void SetFreeHurries(bool isFree) const;
  void Open() const;  // the lesson is over, and the player may stay for more

 private:
  Maybe<KitchenController> OpenKitchen() const;
  void ColorToggle(KitchenController& kitchenController, const std::string& colorID, const std::string& color);
  void AllowBaking(KitchenController& kitchenController) const;

  Container& _container;
  TutorialGuide& _guide;
  bool _colorGuidanceAvatarSeen = false;
};
