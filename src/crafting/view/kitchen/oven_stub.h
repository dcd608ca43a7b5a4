#pragma once
#include <string_view>

#include "crafting/view/parts/stub_factory.h"
#include "engine/core/date_time.h"
#include "engine/core/event.h"

class InventoryItem;
class ItemSlot;
class Label;
class LocalisedText;
class ProgressBar;
struct Recipe;

// What is in the oven, with its countdown and the hurry button; or that nothing is. It goes when its time is up.
class OvenStub : public Component {
 public:
  using Factory = StubFactory<OvenStub>;

  Event<> OnOvenItemFinishedRequested, OnOvenItemHurryRequested;
  Event<bool> OnOvenOn;

  void SetElements(std::string_view message);  // a key: it is empty
  void SetItemData(const InventoryItem& recipeItem, const Recipe& data);
  SpriteRef GetCookingItemIcon() const;

  void Initialise(Container& container) override;
  void OnUpdate() override;

 private:
  TimeSpan TimeLeft() const;
  void ShowTimer();
  void Finish();

  Handle<ItemSlot> _itemView;
  Handle<LocalisedText> _dishName;
  Handle<ProgressBar> _progress;
  Handle<Object> _ovenEmpty, _recipeCooking;
  Handle<Label> _timer, _hurryPrice;
  Maybe<const Recipe> _recipe;
  float updateTime = 0;  // since the timer was last shown
  DESCRIBE(_itemView, _dishName, _progress)
};
