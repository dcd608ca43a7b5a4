/*
 * Shows a grid for slots in the current scene and makes rewards to fill it with. The two halves
 * are independent: OpenSlotGallery answers with the empty content object, and AllRewardsOf turns
 * the rows of a table into rewards.
 */
#include "tools/drive/slot_gallery.h"

#include "content/tables/database_manager.h"
#include "engine/core/data/enums.h"
#include "engine/scene/files/references.h"
#include "engine/scene/files/scene_files.h"
#include "tools/drive/script.h"

namespace {

template <class Table>
std::vector<RewardBundleItem> RowsOf(Script& script, Table& table, RewardTypes type) {
  // The callback holds a reference to this local, which is sound as the function doesn't go on
  // before it has been called. Frames have to run meanwhile for the game to get on with loading.
  bool isLoaded = false;
  table.EnsureAssetLoaded([&isLoaded] { isLoaded = true; });
  while (!isLoaded) script.RunFrame();
  std::vector<RewardBundleItem> rewards;
  // The amounts go round 1, 2, 3, 1 and so on, as the size is read before the row is added.
  for (const auto* row : table.GetAllItemsSynchronous())
    rewards.emplace_back(row->ID, 1 + static_cast<int32_t>(rewards.size() % 3), type);
  return rewards;
}

}  // namespace

Object& OpenSlotGallery() {
  CloseSlotGallery();
  const Template gallery(Scenes::App().Get<SceneFiles>(), "slotGallery");
  return *gallery.Copy(*Scenes::Current().Find("ItemSlots")).Find("List/Viewport/Content");
}

void CloseSlotGallery() {
  if (const Handle<Object> open = Scenes::Current().Find("ItemSlots/SlotGallery")) open->Destroy();
}

std::vector<RewardBundleItem> AllRewardsOf(Script& script, RewardTypes type) {
  DatabaseManager& tables = Scenes::App().Get<DatabaseManager>();
  switch (type) {
    case RewardTypes::Item:
      return RowsOf(script, tables.DogItems, type);
    case RewardTypes::Furniture:
      return RowsOf(script, tables.FurnitureDefinitions, type);
    case RewardTypes::Recipe:
      return RowsOf(script, tables.Recipes, type);
    case RewardTypes::DogSkin:
      return RowsOf(script, tables.SkinDefinitions, type);
    case RewardTypes::Dog:
      return RowsOf(script, tables.DogDescriptions, type);
    case RewardTypes::Bundle:
      return RowsOf(script, tables.RewardBundles, type);
    case RewardTypes::RandomPool:
      return RowsOf(script, tables.RandomPoolRewards, type);
    case RewardTypes::MaterialGacha:
      return RowsOf(script, tables.MaterialGachaBoxData, type);
    default:
      // A kind without a table here gets one reward of 250, with the kind's name as its ID.
      return {{NameOf(type), 250, type}};
  }
}
