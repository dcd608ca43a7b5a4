#pragma once
#include "tools/drive/keeper/visit.h"

struct ShopPackDefinition;

// Spends the gems that nothing else needs, once a day: on a dog's outfit, or else on the best chest. Coins for which
// the purse has no room become gems.
class Presents : public Activity {
 public:
  using Activity::Activity;
  bool Do() override;

 private:
  bool Buy(const ShopPackDefinition& pack, const std::string& tab);
};
