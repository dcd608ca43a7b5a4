/*
 * Holds the tables as public members, each tied to its row type, to the services that it may load
 * from and to the name of its asset. Callers ask a table directly, and it fetches its rows by
 * itself; the manager steps in only for what concerns many tables at once, which are the setup at
 * the start, new downloads and a reset. The two services are shared by the tables, so they have to
 * be in place before the first table is built.
 */
#pragma once
#include <vector>

#include "content/rows/avatar_color.h"
#include "content/rows/avatar_part.h"
#include "content/rows/dogs/dog_description.h"
#include "content/rows/dogs/dog_yarn.h"
#include "content/rows/dogs/emote_metadata.h"
#include "content/rows/dogs/skin_definition.h"
#include "content/rows/dogs/story_post.h"
#include "content/rows/dogs/yarn_npc.h"
#include "content/rows/game_constant.h"
#include "content/rows/guidance_data.h"
#include "content/rows/items/dog_item.h"
#include "content/rows/items/dog_item_category.h"
#include "content/rows/items/dog_item_upgrade_level.h"
#include "content/rows/items/flavor_data.h"
#include "content/rows/items/recipe.h"
#include "content/rows/items/shop_pack_definition.h"
#include "content/rows/quests/email_chain.h"
#include "content/rows/quests/email_entry_data.h"
#include "content/rows/quests/milestone_to_unlocks.h"
#include "content/rows/quests/quest_character.h"
#include "content/rows/quests/quest_instance.h"
#include "content/rows/quests/routine_forced_quest.h"
#include "content/rows/quests/routine_task_reward.h"
#include "content/rows/quests/sanctuary_level.h"
#include "content/rows/quests/task_type_data.h"
#include "content/rows/rewards/lucky_digging_data.h"
#include "content/rows/rewards/material_gacha_box_data.h"
#include "content/rows/rewards/material_gacha_level_to_guarantee.h"
#include "content/rows/rewards/parcel_property.h"
#include "content/rows/rewards/random_pool_reward.h"
#include "content/rows/rewards/reward_bundle.h"
#include "content/rows/rewards/video_cat_reward_data.h"
#include "content/rows/world/cleanup_item.h"
#include "content/rows/world/furniture_definition.h"
#include "content/rows/world/zone_definition.h"
#include "content/tables/overridable_database_table.h"
#include "content/tables/quest_text_data_blob.h"

class Container;

// The game's data, one table for each kind of thing. Tables load on their first use; a few are loaded
// while the game starts, since others ask them for an answer inside the call.
//
// Without bundles every table is empty until a test gives it its text.
class DatabaseManager : public Tracked {
 public:
  // Both services stay empty, so a request for a table ends at once with no rows, and
  // UpdateDBsFromDLC does nothing.
  DatabaseManager();
  // Takes the bundle and download services from the container. No rows are read until
  // SetupDatabase or a first query.
  explicit DatabaseManager(Container& container);
  DatabaseManager(const DatabaseManager&) = delete;
  ~DatabaseManager();  // not inline, or whoever makes one compiles all tables

  // The first call runs over several frames if a table has to wait for its bundle. A later one
  // only looks for new downloads and answers inside the call.
  void SetupDatabase(Callback<> onComplete);
  void UpdateDBsFromDLC();  // the downloaded rows, once the list of downloaded files is there

  // Every table is as it was before its first use; rows that somebody holds stay valid.
  void ResetManager();
  DatabaseTable<DogItem>& GetDogItems() { return DogItems; }
  // Pointers to the members below, so they are valid only as long as the manager.
  // QuestTextDataBlob isn't among them.
  std::vector<DatabaseTableBase*> Tables();

  bool SetupComplete() const { return _setupComplete; }
  // Handlers that have to wait run in the order in which they came, after the onComplete of the
  // first SetupDatabase.
  void WhenSetupComplete(Callback<> handler);  // at once, if it is

 private:
  // These two must stay above the tables. Members are initialised in the order of their
  // declaration, and the tables' initialisers read both.
  Maybe<AssetBundleManager> _bundles;
  Maybe<DLCDataManager> _downloads;

 public:
  // The text is the asset's name in the bundle and, with ".json" added, that of the downloaded
  // file. It also stands in the log, so it must match the content and not the member.
  DatabaseTable<::MilestoneToUnlocks> MilestoneUnlocks{_bundles, _downloads, "MilestoneToUnlocks"};
  // With nullptr in place of _downloads a table ignores downloaded files, even if one has its
  // name.
  DatabaseTable<CleanupItem> CleanupItems{_bundles, nullptr, "CleanupItems"};
  DatabaseTable<DogDescription> DogDescriptions{_bundles, nullptr, "DogDescription"};
  DatabaseTable<ZoneDefinition> ZoneDefinitions{_bundles, nullptr, "ZoneDefinition"};
  DatabaseTable<DogItem> DogItems{_bundles, nullptr, "DogItem"};
  // The :: is needed where a member is called like its row type, since inside the class the plain
  // name means the member.
  DatabaseTable<::FlavorData> FlavorData{_bundles, nullptr, "FlavorData"};
  DatabaseTable<DogItemCategory> DogItemCategories{_bundles, nullptr, "DogItemCategories"};
  DatabaseTable<DogItemUpgradeLevel> DogItemUpgradeLevels{_bundles, nullptr, "DogItemUpgradeLevels"};
  DatabaseTable<ShopPackDefinition> ShopPacks{_bundles, _downloads, "ShopPack"};
  DatabaseTable<DogYarn> DogYarns{_bundles, nullptr, "DogYarn"};
  DatabaseTable<GameConstant> GameConstants{_bundles, nullptr, "GameConstant"};
  DatabaseTable<GuidanceData> Guidance{_bundles, nullptr, "Guidance"};
  OverridableDatabaseTable<RewardBundle> RewardBundles{_bundles, _downloads, "RewardBundles"};
  DatabaseTable<FurnitureDefinition> FurnitureDefinitions{_bundles, nullptr, "FurnitureDefinition"};
  DatabaseTable<::EmoteMetadata> EmoteMetadata{_bundles, nullptr, "EmoteMetadata"};
  DatabaseTable<Recipe> Recipes{_bundles, nullptr, "Recipes"};
  DatabaseTable<SanctuaryLevel> SanctuaryLevels{_bundles, nullptr, "SanctuaryLevels"};
  DatabaseTable<TaskTypeData> TaskTypes{_bundles, nullptr, "TaskTypes"};
  DatabaseTable<AvatarPart> AvatarParts{_bundles, nullptr, "AvatarParts"};
  DatabaseTable<AvatarColor> AvatarColors{_bundles, nullptr, "AvatarColors"};
  DatabaseTable<StoryPost> StoryPosts{_bundles, nullptr, "StoryPosts"};
  DatabaseTable<SkinDefinition> SkinDefinitions{_bundles, nullptr, "SkinDefinitions"};
  // Here the asset's name and the member's differ, so a log line about DonationParcelProperties
  // means this table.
  DatabaseTable<ParcelProperty> ParcelProperties{_bundles, nullptr, "DonationParcelProperties"};
  DatabaseTable<YarnNPC> YarnNPCs{_bundles, nullptr, "YarnNPCs"};
  DatabaseTable<VideoCatRewardData> VideoCatRewards{_bundles, nullptr, "VideoCatRewards"};
  // This table and the next are loaded during setup and can also be replaced by a download, so
  // Setup applies the downloads after loading them.
  DatabaseTable<::MaterialGachaBoxData> MaterialGachaBoxData{_bundles, _downloads, "MaterialGachaBoxData"};
  DatabaseTable<::MaterialGachaLevelToGuarantee> MaterialGachaLevelToGuarantee{_bundles, _downloads,
                                                                               "MaterialGachaLevelToGuarantee"};
  DatabaseTable<LuckyDiggingData> LuckyDiggingRewards{_bundles, _downloads, "LuckyDiggingRewards"};
  DatabaseTable<RandomPoolReward> RandomPoolRewards{_bundles, _downloads, "RandomPoolRewards"};
  DatabaseTable<RoutineTaskReward> RoutineTaskRewards{_bundles, nullptr, "RoutineTaskRewards"};
  DatabaseTable<EmailChain> BespokeEmailChains{_bundles, nullptr, "EmailChains"};
  ::QuestTextDataBlob QuestTextDataBlob{_bundles, nullptr, "QuestTextDataBlob"};
  DatabaseTable<QuestCharacter> BespokeCharacters{_bundles, nullptr, "BespokeCharacters"};
  DatabaseTable<QuestInstance> BespokeQuests{_bundles, nullptr, "BespokeQuests"};
  DatabaseTable<EmailEntryData> BespokeEmailEntries{_bundles, nullptr, "EmailEntries"};
  DatabaseTable<RoutineForcedQuest> RoutineForcedQuests{_bundles, nullptr, "RoutineForcedQuests"};

 private:
  // Runs as a task, since it waits for one table after another. It owns onComplete, which has to
  // last until then.
  Task Setup(Callback<> onComplete);

  // Begun is set by the first SetupDatabase, complete once its onComplete has run. Nothing sets
  // them back.
  bool _setupBegun = false, _setupComplete = false;
  // Filled only until the setup is complete, then emptied in one go.
  std::vector<Callback<>> _waiting;
};
