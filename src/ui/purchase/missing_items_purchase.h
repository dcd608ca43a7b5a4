#pragma once
#include <vector>

#include "content/rows/items/recipe.h"
#include "ui/purchase/i_popup_item_view.h"
#include "ui/purchase/purchase.h"

class DogItemManager;

// Sells for gems what the kitchen or the workshop lacks; little of it can be had for a video. An id without a row is
// neither charged nor given.
class MissingItemsPurchase : public Purchase {
 public:
  MissingItemsPurchase(Container& container, ParentSystem system, std::string itemId, Callback<> onDelivered);  // one
  MissingItemsPurchase(Container& container, ParentSystem system, const Recipe& recipe, Callback<> onDelivered);

  void Open() override;

 private:
  struct Missing {
    const DogItem* item;
    int32_t count;
  };

  void Fill(IPopupItemView& view);
  void ShowTexts(IPopupItemView& view) const;
  void FindMissing();
  int32_t Price() const;
  void OfferOtherWays(IPopupItemView& view);
  void Buy();
  void Deliver();

  DogItemManager& _dogItemManager;
  ParentSystem _system;
  std::string _itemId;                         // either this, whatever the player has
  std::vector<RecipeIngredient> _ingredients;  // or what is missing of these
  std::vector<Missing> _missing;
};
