#pragma once
#include "tools/drive/keeper/visit.h"

struct DogItem;

// Feeds, strokes and entertains one dog after the other, with the best that the cupboard can spare. It buys the toys,
// and tins for those who would be left hungry.
class DogCare : public Activity {
 public:
  using Activity::Activity;
  bool Do() override;

 private:
  bool BuyToys();
  bool BuyTins();
  bool Feed(const DogController& dog);
  bool Entertain(const DogController& dog);
  bool Stroke(const DogController& dog);
  bool Give(const DogController& dog, DogItemTypes type);
};
