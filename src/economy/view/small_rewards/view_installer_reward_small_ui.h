#pragma once
#include "economy/view/notices/reward_item_side_view_factory.h"

// Gives the window of small rewards its factories. What they make lies on this object at first.
class ViewInstaller_RewardSmallUI : public Installer {
 public:
  void Install(Container& window) override;

 private:
  Template _floating, _buff, _item, _recipe, _furniture, _donationPackage, _notification, _toDo, _dogSkin;
  DESCRIBE(_floating, _buff, _item, _recipe, _furniture, _donationPackage, _notification, _toDo, _dogSkin)
};
