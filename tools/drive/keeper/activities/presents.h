#pragma once
#include "tools/drive/keeper/visit.h"

struct ShopPackDefinition;

// Spends the gems that nothing else needs, once a day: on a dog's outfit, or else on the best chest.
class Presents : public Activity {
 public:
  using Activity::Activity;
  bool Do() override;

 private:
  static Maybe<const ShopPackDefinition> Choose();
};
