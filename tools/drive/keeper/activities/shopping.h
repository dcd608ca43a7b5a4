#pragma once
#include "tools/drive/keeper/visit.h"

struct Recipe;

// Buys from the shop's shelves for coins, for whichever activity needs something.
//
//   Shopping(visit).Buy(Shopping::MissingFor(recipe, 3));
class Shopping {
 public:
  static constexpr const char* Tin = "FOOD_CAN";

  explicit Shopping(Visit& visit) : _visit(visit) {}

  static Visit::Counts MissingFor(const Recipe& recipe, int32_t times);
  static std::optional<int32_t> PriceOf(const Visit::Counts& list);  // none when something isn't for sale

  bool OpenShelves();
  bool Buy(const Visit::Counts& list);  // as far as the coins go, and leaves; true when it has got everything

 private:
  Visit& _visit;
};

// Takes what the shop gives away.
class FreeThings : public Activity {
 public:
  using Activity::Activity;
  bool Do() override;
};
