#pragma once
#include "engine/scene/files/references.h"

// Lets the big reward window make its cards, and a reward window in it its entries.
class ViewInstaller_RewardBigUI : public Installer {
 public:
  void Install(Container& container) override;

 private:
  Template _card;
  Template _currency, _item, _loyalty, _recipe, _dog, _unlockFunction, _furniture, _donationPackage, _dogSkin;
  DESCRIBE(_card, _currency, _item, _loyalty, _recipe, _dog, _unlockFunction, _furniture, _donationPackage, _dogSkin)
};

void AddBigRewardComponents();  // for scene files
