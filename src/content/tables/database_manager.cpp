/*
 * Brings the tables up in a fixed order: a few are loaded one after another, then downloaded rows
 * are laid over them, then those who waited are told. Afterwards the same list of tables serves
 * for later downloads and for a reset.
 */
#include "content/tables/database_manager.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/downloads/dlc_data_manager.h"
#include "engine/core/run/container.h"
#include "engine/core/run/frame.h"

DatabaseManager::DatabaseManager() = default;
DatabaseManager::~DatabaseManager() = default;

DatabaseManager::DatabaseManager(Container& container)
    : _bundles(&container.Get<AssetBundleManager>()), _downloads(&container.Get<DLCDataManager>()) {}

void DatabaseManager::SetupDatabase(Callback<> onComplete) {
  // Only the first call loads anything. Later ones answer at once, even while the first is still
  // at work; WhenSetupComplete is the way to wait for its end.
  if (std::exchange(_setupBegun, true)) {
    if (_downloads && _downloads->IsManifestLoaded())
      UpdateDBsFromDLC();  // the first time there may have been no network
    return onComplete();
  }
  Frame::Tasks().Start(*this, Setup(std::move(onComplete)));
}

Task DatabaseManager::Setup(Callback<> onComplete) {
  DatabaseTableBase* const preloaded[] = {&BespokeQuests, &BespokeEmailEntries,  &BespokeEmailChains,
                                          &DogYarns,      &MaterialGachaBoxData, &MaterialGachaLevelToGuarantee};
  for (DatabaseTableBase* table : preloaded) co_await table->PreloadData();
  // After the preloading, so that downloaded rows replace those from the bundle.
  UpdateDBsFromDLC();
  Frame::Guard([&] { onComplete(); });
  // Set after onComplete, so a handler that onComplete registers still joins the list below. Set
  // before the loop, so one registered by a handler runs at once and leaves the list alone.
  _setupComplete = true;
  for (const Callback<>& handler : std::exchange(_waiting, {})) Frame::Guard([&] { handler(); });
}

void DatabaseManager::WhenSetupComplete(Callback<> handler) {
  if (_setupComplete)
    handler();
  else
    _waiting.push_back(std::move(handler));
}

void DatabaseManager::UpdateDBsFromDLC() {
  if (!_downloads) return;
  if (!_downloads->IsManifestLoaded())
    return Log::Error("Attempt to update Databases from DLC before DLCDataManager has been loaded");
  // Tables that were made without the download service return at once.
  for (DatabaseTableBase* table : Tables()) table->UpdateDatabaseFromDLC();
}

void DatabaseManager::ResetManager() {
  Log::Plain(Format("DatabaseManager.ResetManager() with  DLC DataManager={0}", {_downloads ? "Valid" : "NULL"}));
  // A table that is just loading is left to finish. The setup flags stay as they are.
  for (DatabaseTableBase* table : Tables()) table->Unload();
}

// A new table must be added here too, or neither downloads nor a reset will reach it.
std::vector<DatabaseTableBase*> DatabaseManager::Tables() {
  return {&MilestoneUnlocks,
          &CleanupItems,
          &DogDescriptions,
          &ZoneDefinitions,
          &DogItems,
          &FlavorData,
          &DogItemCategories,
          &DogItemUpgradeLevels,
          &ShopPacks,
          &DogYarns,
          &GameConstants,
          &Guidance,
          &RewardBundles,
          &FurnitureDefinitions,
          &EmoteMetadata,
          &Recipes,
          &SanctuaryLevels,
          &TaskTypes,
          &AvatarParts,
          &AvatarColors,
          &StoryPosts,
          &SkinDefinitions,
          &ParcelProperties,
          &YarnNPCs,
          &VideoCatRewards,
          &MaterialGachaBoxData,
          &MaterialGachaLevelToGuarantee,
          &LuckyDiggingRewards,
          &RandomPoolRewards,
          &RoutineTaskRewards,
          &BespokeEmailChains,
          &BespokeCharacters,
          &BespokeQuests,
          &BespokeEmailEntries,
          &RoutineForcedQuests};
}
