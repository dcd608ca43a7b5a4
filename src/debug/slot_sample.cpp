/*
 * Shows one item, described in a scene file, in whatever widget sits on the same object. After the
 * item assets are loaded, Show tries the kinds of widget in a fixed order and mostly stops at the
 * first it finds. The installer binds the few services that such widgets need.
 */
#include "debug/slot_sample.h"

#include "content/tables/database_manager.h"
#include "debug/daily_parcel_samples.h"
#include "debug/inventory_sample.h"
#include "dogs/model/dog_item_manager.h"
#include "engine/scene/files/component_types.h"
#include "quests/model/unlock_manager.h"
#include "ui/info/info_popup_request_bus.h"
#include "ui/items/inventory_item_view.h"
#include "ui/items/item_view_hold.h"
#include "ui/items/picker/i_item_selection_window_view.h"
#include "ui/items/picker/selectable_item_view.h"
#include "ui/slots/item_slot_all.h"
#include "ui/slots/renderers/material_gacha_big_display.h"

void SlotSample::OnStart() {
  // Show looks items up synchronously, so it has to wait for the assets.
  GetContainer().Get<DatabaseManager>().DogItems.EnsureAssetLoaded({*this, [this] { Show(); }});
}

void SlotSample::Show() {
  // Flavor and Color reach only the widgets that take this stack; the later ones are given ID and
  // Count at most, or also Type.
  InventoryItem stack(ID, Count);
  stack.SetProperty("flavor", Flavor);
  stack.SetProperty("color", Color);
  if (const auto cell = Owner().Get<InventoryItemView>()) return cell->SetItem(stack);
  if (const auto cell = Owner().Get<ItemViewHold>()) return cell->SetItem(stack);
  if (const auto slot = Owner().Get<ItemSlotAll>()) return slot->SetItemInformation(stack);
  // The item is dereferenced unchecked, so ID must name a row of DogItems here.
  if (const auto row = Owner().Get<SelectableItemView>())
    return row->SetItem(*GetContainer().Get<DatabaseManager>().DogItems.GetItemSynchronous(ID), Count);
  // Doesn't return: after the item is added, a slot among the children is still filled below. The
  // object must stand under a selection window.
  if (const auto item = Owner().Get<IItemView>()) Owner().GetInParents<IItemSelectionWindowView>()->AddItem(*item);
  if (const auto slot = Owner().GetInChildren<ItemSlot>()) return slot->SetItemInformation(ID, Type, Count);
  const auto showBox = [this](auto box) {
    GetContainer().Get<MaterialGachaBigDisplay::Factory>().CreateDisplay(*box, Owner());
  };
  // Reached when no slot was found; ID is then looked up among the gacha boxes instead of the
  // items.
  GetContainer().Get<DatabaseManager>().MaterialGachaBoxData.GetItemAsync(ID, {*this, showBox});
}

void SlotSampleServices::Install(Container& scene) {
  scene.Bind<UnlockManager>();
  scene.Bind<DogItemManager>();
  scene.Bind<InfoPopupRequestBus>();
}

void AddSampleComponents() {
  ComponentTypes::Add<SlotSample, SlotSampleServices, InventorySample, DailyParcelSamples>();
}
