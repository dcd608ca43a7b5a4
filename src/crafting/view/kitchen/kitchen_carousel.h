#pragma once
#include <string>

#include "ui/buttons/i_button_view.h"
#include "ui/carousel/carousel.h"

class LocalisedText;

// The cards of one kind of treat, under its name and the button that improves them all.
class KitchenCarousel : public Carousel {
 public:
  std::string TypeID;  // its recipes' ItemType
  Event<> OnUpgradeRecipeRequested;

  void SetKind(const std::string& itemType);
  void ShowUpgradeButton(bool state);

  void Initialise(Container& container) override;

 private:
  Handle<IButtonView> _upgradeButton;
  Handle<LocalisedText> _upgradeText, _title;
  DESCRIBE_MORE(Carousel, _upgradeButton, _upgradeText, _title)
};
