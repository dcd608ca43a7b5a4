#pragma once
#include "tools/drive/keeper/visit.h"

struct Recipe;

// Keeps the oven going: first what a stream needs, quick biscuits while a dog has room for one, and on leaving the
// best that the budget allows. Buys recipes, their upgrades and places in the oven when it can.
class Baking : public Activity {
 public:
  using Activity::Activity;
  bool Do() override;
  void Bake(const Recipe& recipe, int32_t times);

  static std::vector<const Recipe*> OwnRecipes();  // whose ingredients can be had; the quickest first

 private:
  bool BuyRecipes();
  bool UpgradeRecipes();
  bool EnlargeOven();
  bool BakeForStream();
  bool BakeForTheHungry();
  bool BakeBuns();
  bool BakeAsAsked();
  bool BakeForNextTime();

  bool OpenKitchen();
  bool TapCard(const Recipe& recipe);
};
