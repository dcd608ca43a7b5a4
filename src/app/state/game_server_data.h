#pragma once
#include <array>
#include <cstdint>
#include <string>
#include <vector>

#include "app/i_game_state.h"
#include "app/state/game_data.h"
#include "app/state/gameplay_data.h"
#include "app/state/sanctuary_data.h"
#include "crafting/model/recipe_data.h"
#include "dogs/model/dog_data.h"
#include "economy/model/buffs/active_buff_data.h"
#include "economy/model/donations/donation_data.h"
#include "economy/model/game_currencies.h"
#include "economy/model/inventory_data.h"
#include "events/core/lt_event_server_data.h"
#include "livestream/model/live_stream_data.h"
#include "profile/model/player_profile_data.h"
#include "profile/model/seen_news_data.h"
#include "quests/model/computer_data.h"
#include "services/model/achievement_progress_data.h"
#include "shop/model/shop_data.h"
#include "tutorial/model/tutorial_data.h"
#include "utility/observable/observable_list_item_count.h"
#include "utility/serializable/serializable_dictionary.h"
#include "world/model/zone_data.h"

// The saved game: one object for the whole run, which every load and reset changes in place. A feature
// changes its bucket and queues a save; the save loop (PersistenceLooper) does the rest:
//
//   _gameServerData.Currencies.IncrementSC(50);
//   _gameServerData.SaveState(false);
class GameServerData : public GameData, public IGameState {
 public:
  static constexpr int64_t SAVE_VERSION_SPEC = 15;

  GameServerData();
  ~GameServerData() override;

  int64_t SaveVersion = SAVE_VERSION_SPEC;
  ::ComputerData ComputerData;
  GameCurrencies Currencies;
  ::DogData DogData;
  ::DonationData DonationData;
  ObservableListItemCount FurnitureInventory;  // pieces that the player has and hasn't placed
  InventoryData Inventory;
  PlayerProfileData ProfileData;
  ::RecipeData RecipeData;
  ::SanctuaryData SanctuaryData;
  ::ShopData ShopData;
  ::TutorialData TutorialData;
  ::LiveStreamData LiveStreamData;
  std::vector<std::string> UnlockedYarns;  // stories that other stories have opened
  std::vector<std::string> UnlockedMilestones;
  SerializableIntDictionary YarnVariables;
  ::ZoneData ZoneData;
  ::GameplayData GameplayData;
  LTEventServerData LTEventData;
  ::AchievementProgressData AchievementProgressData;
  std::vector<std::string> CollectedMilestoneChecklistRewards;
  SeenNewsData NewsData;
  ::ActiveBuffData ActiveBuffData;
  bool ShouldResetStateOnLoad = false;  // stored by support, to let a game begin anew

  void SaveState(bool) override { SaveQueued = true; }  // who can't wait asks the PersistenceManager
  void GenerateDefaultState() override;
  void ResetState() override;
  void ExpectLoad() override { DataValid = false; }
  void ReplaceBy(std::string_view json);  // another game; throws InvalidDataError, and this one stays then

  // In every scene, one after the other, once its services are there.
  void RegisterManagers(Container& scene);
  void PostDeserialise() override;

  int64_t GetCurrency(Currency currency) const;  // -1 for what isn't one

 private:
  const Type& GetType() const override;
  std::array<DataBucketBase*, 16> DataBuckets();

  DESCRIBE_MORE(GameData, SaveVersion, ComputerData, Currencies, DogData, DonationData, FurnitureInventory, Inventory,
                ProfileData, RecipeData, SanctuaryData, ShopData, TutorialData, LiveStreamData, UnlockedYarns,
                UnlockedMilestones, YarnVariables, ZoneData, GameplayData, LTEventData, AchievementProgressData,
                CollectedMilestoneChecklistRewards, NewsData, ActiveBuffData, ShouldResetStateOnLoad)
};
