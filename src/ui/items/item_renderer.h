#pragma once
#include <string>
#include <vector>

#include "ui/items/item_renderer_base.h"
#include "ui/items/simple_object_pool.h"

class DogItemManager;
class BuffDatabase;

// Draws the bare icon of whatever an id names, on a canvas or in the world: a currency, a dog item, an outfit,
// furniture or a buff, looked for in this order.
//
//   <itemIcon name="Flying" size="120 120"/>
//   _flying->SetItemInformation(stack, {*this, [this] { Fly(); }});
class ItemRenderer : public ItemRendererBase {
 public:
  using Pool = SimpleObjectPool<ItemRenderer>;

  using ItemRendererBase::SetItemInformation;
  void SetItemInformation(const InventoryItem& inventoryItem, Callback<> onLoadedAction = {});
  void SetItemInformation(const std::string& itemID, Callback<> onLoadedAction = {});

  void Initialise(Container& container) override;

 protected:
  std::vector<Handle<RendererAdapter>> _extraObjects;  // outline and flavour, made for the item that is shown

 private:
  Handle<RendererAdapter> TakeOverlay(Overlay overlay) override;
  void ClearOverlays() override;

  struct Search {
    std::string ItemID;
    Request Number;
    Callback<> OnLoaded;
  };
  template <class Row>
  Callback<Maybe<const Row>> DrawOr(void (ItemRenderer::*lookFurther)(const Search&), const Search& search);
  void FindItem(const Search& search);
  void FindSkin(const Search& search);
  void FindFurniture(const Search& search);
  void FindBuff(const Search& search);
  void FindPicture(const Search& search);

  Maybe<DogItemManager> _dogItemManager;
  Maybe<BuffDatabase> _buffData;
  DESCRIBE_MORE(ItemRendererBase)
};
