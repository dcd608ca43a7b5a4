#pragma once
#include <string_view>

#include "engine/scene/drawing/image.h"
#include "ui/slots/i_item_slot_renderer.h"
#include "ui/slots/renderers/item_slot_rarity_display.h"
#include "ui/slots/renderers/slot_quantity.h"

class AssetBundleManager;

// What the renderers of all kinds of reward share. A template has those of the parts that its kind needs.
class ItemSlotRenderer : public Component, public IItemSlotRenderer {
 public:
  void SetQuantityDisplayed(bool displayed) override;
  Object& GetTransform() const override { return Owner(); }

  void Initialise(Container& container) override;

 protected:
  void LoadIcon(std::string_view bundle, std::string_view name);

  Handle<Image> _mainImage;
  Handle<SlotQuantity> _quantText;
  Handle<ItemSlotRarityDisplay> _rarityDisplay;
  Maybe<AssetBundleManager> _assetBundleManager;
  DESCRIBE(_mainImage, _quantText, _rarityDisplay)
};

class EmptyItemSlotRenderer : public ItemSlotRenderer {
  DESCRIBE_MORE(ItemSlotRenderer)
};
