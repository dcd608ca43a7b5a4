/*
 * Binds what a scene needs to show items: the master and the factories of the reward kinds, then
 * functions that copy templates into slots, cells and the selection window. Install does this for
 * the scene's container and leaves the inventory cells to InstallCells. The templates come from
 * the installer's described fields and are copied into the bound functions, so these don't refer
 * back to the installer. AddItemSlotComponents is separate and makes the component types known for
 * scene files.
 */
#include "ui/slots/view_installer_item_slots.h"

#include <array>

#include "engine/scene/files/component_types.h"
#include "ui/items/inventory_item_view.h"
#include "ui/items/item_renderer_world.h"
#include "ui/items/item_view_hold.h"
#include "ui/items/picker/item_select_view.h"
#include "ui/items/picker/item_selection_window_view.h"
#include "ui/items/picker/ring_item_view.h"
#include "ui/items/picker/selectable_item_view.h"
#include "ui/slots/factories/item_slot_factory_buff.h"
#include "ui/slots/factories/item_slot_factory_bundle.h"
#include "ui/slots/factories/item_slot_factory_currency.h"
#include "ui/slots/factories/item_slot_factory_dog_item.h"
#include "ui/slots/factories/item_slot_factory_dog_skin.h"
#include "ui/slots/factories/item_slot_factory_fallback.h"
#include "ui/slots/factories/item_slot_factory_furniture.h"
#include "ui/slots/factories/item_slot_factory_material_gacha.h"
#include "ui/slots/factories/item_slot_factory_random_pool.h"
#include "ui/slots/factories/item_slot_factory_recipe.h"
#include "ui/slots/item_info_press_and_hold.h"
#include "ui/slots/item_slot.h"
#include "ui/slots/item_slot_all.h"
#include "ui/slots/renderers/basic_item_slot_renderer.h"
#include "ui/slots/renderers/item_slot_buff.h"
#include "ui/slots/renderers/item_slot_bundle.h"
#include "ui/slots/renderers/item_slot_displayable.h"
#include "ui/slots/renderers/item_slot_dog_item.h"
#include "ui/slots/renderers/item_slot_dog_skin.h"
#include "ui/slots/renderers/item_slot_fallback.h"
#include "ui/slots/renderers/item_slot_random_pool.h"
#include "ui/slots/renderers/material_gacha_big_display.h"

namespace {

// They register with the master as they are made, so the first slot finds them all.
template <class... Factories>
void BindAtStart(Container& scene) {
  (scene.Bind<Factories>(Container::When::Start), ...);
}

// Binds a plain function under the type Factory, which has to be constructible from it. Each time
// the container asks for it to be made, a new shared Factory is built from a copy of the function.
template <class Factory, class Function>
void BindFunction(Container& scene, Function function) {
  scene.BindMade<Factory>([function] { return std::make_shared<Factory>(function); });
}

// Copies the template under the parent and fills it before returning it, so the caller gets a cell
// that already has its item. The template needs a Cell component on the object that Copy returns.
template <class Cell>
Handle<Cell> CreateCell(const Template& cellTemplate, const InventoryItem& item, Object& parent) {
  const Handle<Cell> cell = cellTemplate.Copy(parent).Get<Cell>();
  cell->SetItem(item);
  return cell;
}

}  // namespace

void ViewInstaller_ItemSlots::Install(Container& scene) {
  // The master stands first because the binding runs through this list from left to right, and the
  // others register with it.
  BindAtStart<ItemSlotMasterFactory, ItemSlotFactoryFallback, ItemSlotFactoryBuff, ItemSlotFactoryDogItem,
              ItemSlotFactoryCurrency, ItemSlotFactoryFurniture, ItemSlotFactoryRecipe, ItemSlotFactoryDogSkin,
              ItemSlotFactoryBundle, ItemSlotFactoryMaterialGacha, ItemSlotFactoryRandomPool>(scene);
  scene.Bind<MaterialGachaBigDisplay::Factory>();
  BindFunction<ItemSlot::Factory>(
      scene, [slot = ItemViewPrefab](Object& parent) { return slot.Copy(parent).Get<ItemSlot>(); });
  InstallCells(scene);
  scene.BindMade<ItemSelectView::Factory, IItemSelectViewFactory>(
      [window = ItemSelectViewPrefab] { return std::make_shared<ItemSelectView::Factory>(window); });
}

void ViewInstaller_ItemSlots::InstallCells(Container& scene) const {
  // The order has to match the values of InventoryItemView::Size, which serve as the index: 0
  // takes the small template, 1 the large one and 2 the large one without a back. A new size needs
  // its template here, as at() throws for an index of 3 or more.
  const std::array bySize{InventoryItemViewSmallPrefab, InventoryItemViewLargePrefab,
                          InventoryItemViewLargeNoBackPrefab};
  BindFunction<InventoryItemView::FactorySized>(
      scene, [bySize](InventoryItemView::Size size, const InventoryItem& item, Object& parent) {
        return CreateCell<InventoryItemView>(bySize.at(static_cast<std::size_t>(size)), item, parent);
      });
  // The template is fixed as the first argument, which leaves the item and the parent for the
  // caller.
  BindFunction<ItemViewHold::Factory>(scene, std::bind_front(&CreateCell<ItemViewHold>, ItemViewHoldPrefab));
}

// A new slot renderer or view that scene files are to name has to be added to these lists as well.
void AddItemSlotComponents() {
  ComponentTypes::Add<ViewInstaller_ItemSlots, ItemSlot, ItemSlotAll, ItemInfoPressAndHold, ItemSlotRarityDisplay,
                      SlotQuantity>();
  ComponentTypes::Add<BasicItemSlotRenderer, EmptyItemSlotRenderer, ItemSlotBuff, ItemSlotBundle, ItemSlotDisplayable,
                      ItemSlotDogItem, ItemSlotDogSkin, ItemSlotFallback, ItemSlotRandomPool,
                      MaterialGachaBigDisplay>();
  ComponentTypes::Add<ItemRenderer, ItemRendererWorld, ItemRendererDogItem, InventoryItemView, ItemViewHold>();
  ComponentTypes::Add<ItemSelectView, SelectableItemView, ItemSelectionWindowView, RingItemView>();
}
