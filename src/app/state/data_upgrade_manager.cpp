/*
 * Takes a game from its saved version up to SAVE_VERSION_SPEC, working directly on the data in
 * GameServerData. UpgradeDataSchema loads two tables and enters Continue, whose loop lets
 * AskPlayer look at the next version and otherwise runs Upgrade for it. A question ends the loop
 * with false; its answer either saves the game and passes on the restart, or enters Continue
 * again. When no step is left, PerformSanityChecks runs, also for a game that was up to date from
 * the start. The steps rely on their ascending order, as later ones work on what earlier ones
 * left.
 */
#include "app/state/data_upgrade_manager.h"

#include <algorithm>
#include <set>

#include "app/state/game_server_data.h"
#include "app/state/persistence_manager.h"
#include "content/tables/database_manager.h"
#include "engine/core/log/log.h"

namespace {

using Renaming = std::pair<std::string_view, std::string_view>;

// Several old items can become the same new one: 2 of INGREDIENT_FLOUR and 3 of INGREDIENT_EGG end
// as 5 of INGREDIENT_BASIC_T0. No new name is also an old one, so the order of the rows doesn't
// matter.
constexpr Renaming ItemsOfV3[] = {{"FOOD_BISCUITS", "FOOD_BISCUITS_T0"},
                                  {"FOOD_BISCUITS_CHEESE", "FOOD_BISCUITS_T1"},
                                  {"FOOD_BISCUITS_HONEY", "FOOD_BISCUITS_T2"},
                                  {"FOOD_BISCUITS_BACON", "FOOD_BISCUITS_T2"},
                                  {"FOOD_PUPCAKE", "FOOD_PUPCAKE_T0"},
                                  {"FOOD_PUPCAKE_CHEESE", "FOOD_PUPCAKE_T1"},
                                  {"FOOD_POPCHICKEN", "FOOD_DONUT_T0"},
                                  {"PTOY_RED_BITING_BALL", "TOY_BALL_T0"},
                                  {"PTOY_BLUE_BITING_BALL", "TOY_BALL_T1"},
                                  {"PTOY_YELLOW_BITING_BALL", "TOY_BALL_T2"},
                                  {"PTOY_COLOR_BITING_BALL", "TOY_BALL_T3"},
                                  {"PTOY_PLUSH_PIG", "TOY_SQ_T1"},
                                  {"PTOY_SQUEAK_ZERI", "TOY_SQ_T2"},
                                  {"PTOY_SQUEAK_FOX", "TOY_SQ_T3"},
                                  {"PTOY_BLUE_CHEW_ROPE", "TOY_CHEW_T1"},
                                  {"PTOY_RED_CHEW_BONE", "TOY_CHEW_T2"},
                                  {"INGREDIENT_FLOUR", "INGREDIENT_BASIC_T0"},
                                  {"INGREDIENT_EGG", "INGREDIENT_BASIC_T0"},
                                  {"INGREDIENT_CHICKEN", "FLAV_CHICKEN"},
                                  {"INGREDIENT_BEEF", "FLAV_BEEF"},
                                  {"INGREDIENT_PORK", "FLAV_PORK"},
                                  {"INGREDIENT_BACON", "FLAV_PORK"},
                                  {"INGREDIENT_HONEY", "FLAV_HONEY"},
                                  {"INGREDIENT_CHEESE", "FLAV_HONEY"},
                                  {"INGREDIENT_POTATO", "FLAV_SALMON"}};

// No new ID appears among the old ones, so a post can't be renamed twice in one pass.
constexpr Renaming PostsOfV3[] = {
    {"DOG006_SC01_SCS17", "DOG006_SC01_SCS01"}, {"DOG006_SC01_SCS18", "DOG006_SC01_SCS02"},
    {"DOG006_SC01_SCS19", "DOG006_SC01_SCS03"}, {"DOG006_SC01_SCS20", "DOG006_SC01_SCS04"},
    {"DOG006_SC01_SCS21", "DOG006_SC01_SCS05"}, {"DOG006_SC01_SCS22", "DOG006_SC01_SCS06"},
    {"DOG002_SC01_SCS22", "DOG002_SC01_SCS01"}, {"DOG001_SC01_SCS24", "DOG001_SC01_SCS17"},
    {"DOG001_SC01_SCS25", "DOG001_SC01_SCS18"}, {"DOG001_SC01_SCS26", "DOG001_SC01_SCS19"},
    {"DOG001_SC01_SCS27", "DOG001_SC01_SCS20"}, {"DOG001_SC01_SCS28", "DOG001_SC01_SCS21"},
    {"DOG006_SC01_SCS28", "DOG006_SC01_SCS07"}};

constexpr Renaming ItemsOfV4[] = {{"MATERIAL_PANEL_WOOD", "MATERIAL_WOOD"},
                                  {"MATERIAL_KHAKI_YARN", "MATERIAL_FABRIC"},
                                  {"MATERIAL_BLACK_BROPE", "MATERIAL_PAINT"},
                                  {"MATERIAL_YELLOW_BROPE", "MATERIAL_SEED"},
                                  {"MATERIAL_PLANK", "MATERIAL_CLAY"}};

// In this order: what had the name of steps becomes a sofa before the old carpets become steps.
constexpr Renaming FurnitureOfV4[] = {{"Special_Steps2x1", "Sofa_Used3x2"},
                                      {"Carpet_Nature7x4", "Special_Steps2x1"},
                                      {"Bed_Nature4x3", "GardenPlanter3x2"},
                                      {"Special_ShelfNature4x1", "Carpet_Nature7x4"}};

// The same old IDs stand in PostsOfV3 with other targets. A game that comes from before version 3
// has its posts 24 to 26 renamed to 17 to 19 there, before this table is used.
constexpr Renaming PostsOfV12[] = {{"DOG001_SC01_SCS24", "DOG009_SC01_SCS24"},
                                   {"DOG001_SC01_SCS25", "DOG009_SC01_SCS25"},
                                   {"DOG001_SC01_SCS26", "DOG009_SC01_SCS26"}};

// These must be the exact keys of the shop data, since UpgradeToV15 compares whole names.
constexpr const char* PacksEndedByV15[] = {
    "com.kettlewickplay.tvlk.event_cinnamon_01",     "com.kettlewickplay.tvlk.event_cinnamon_02",
    "com.kettlewickplay.tvlk.event_cinnamonbuff_01", "com.kettlewickplay.tvlk.event_raffleprize_01",
    "com.kettlewickplay.tvlk.event_raffleprize_02",  "com.kettlewickplay.tvlk.event_raffleprize_03",
    "com.kettlewickplay.tvlk.event_jigsaw_pack01"};

}  // namespace

// Only references are kept, so the three objects must outlive this one.
DataUpgradeManager::DataUpgradeManager(Container& container)
    : _gameServerData(container.Get<GameServerData>()),
      _persistenceManager(container.Get<PersistenceManager>()),
      _databaseManager(container.Get<DatabaseManager>()) {}

// The three dialog events need their listeners before this call, because a question is raised
// through them and the run then just answers false. After such an answer, done may be called a
// second time with true, if the player keeps the game at version 11.
void DataUpgradeManager::UpgradeDataSchema(Callback<> restart, Callback<bool> done) {
  // With these tables there, everything below answers inside the call.
  const Run run{std::move(restart), std::move(done)};
  // The tables are loaded one after the other, and Continue starts only after both, because the
  // steps and checks read their rows synchronously.
  _databaseManager.DogDescriptions.EnsureAssetLoaded(
      {*this,
       [=, this] { _databaseManager.BespokeEmailEntries.EnsureAssetLoaded({*this, [=, this] { Continue(run); }}); }});
}

void DataUpgradeManager::Continue(const Run& run) {
  // A reference into the saved data: raising it here is what marks a step as done.
  int64_t& version = _gameServerData.SaveVersion;
  while (version < GameServerData::SAVE_VERSION_SPEC) {
    // A version of 0 or less counts as 1, so such a game starts with step 2 just like one of
    // version 1.
    const int64_t next = std::max<int64_t>(version, 1) + 1;
    // The version isn't raised here. Whichever way the dialog goes on has to see to that, or the
    // same question would come again.
    if (AskPlayer(next, run)) return run.Done(false);
    Upgrade(next);
    version = next;
  }
  PerformSanityChecks();
  run.Done(true);
}

// The three versions that the player decides about.
bool DataUpgradeManager::AskPlayer(int64_t version, const Run& run) {
  switch (version) {
    // There is no way to keep the game here: the one callback on offer resets it.
    case 2:
      OnUpgradePopupRequired("UPDATE_DATA_SCHEMA_TITLE", "UPDATE_DATA_SCHEMA_DESC", Resetting(run));
      return true;
    // Two dialogs follow each other: an explanation, and after it the choice between upgrade and
    // reset.
    case 5:
      OnUpgradeInfoPopupRequired("LIVESTREAM_UPGRADE_DESC_TITLE", "LIVESTREAM_UPGRADE_DESC",
                                 {*this, [=, this] { OfferUpgradeToV5(run); }});
      return true;
    case 11: {
      const auto keep = [=, this] {
        // Stored before Continue is called, which then goes on with 12. Without it, the loop would
        // arrive at 11 and ask again.
        _gameServerData.SaveVersion = 11;
        Continue(run);
      };
      OnOptionPopupRequred("POST_BETA_RESET_TITLE", "POST_BETA_RESET_DESC",
                           {"POST_BETA_KEEP_GAME_BUTTON", {*this, keep}},
                           {"POST_BETA_RESET_GAME_BUTTON", Resetting(run)});
      return true;
    }
    default:
      return false;
  }
}

void DataUpgradeManager::OfferUpgradeToV5(const Run& run) {
  const auto upgrade = [=, this] {
    UpgradeToV5();
    _gameServerData.SaveVersion = 5;
    // Unlike keeping the game at 11, this doesn't go back into the loop. The game is saved as
    // version 5, and the steps from 6 on are left to the next run.
    _persistenceManager.SaveGame(run.Restart);
  };
  OnOptionPopupRequred("LIVESTREAM_UPGRADE_TITLE", "LIVESTREAM_UPGRADE_BODY",
                       {"UPGRADE_GAME_DATA_BUTTON", {*this, upgrade}}, {"RESET", Resetting(run)});
}

// Used by all three questions, so that a reset takes the same course everywhere: new data first,
// then the save, which is given the restart.
Callback<> DataUpgradeManager::Resetting(const Run& run) {
  return {*this, [=, this] {
            ResetData();
            _persistenceManager.SaveGame(run.Restart);
          }};
}

void DataUpgradeManager::ResetData() {
  GameplayData& gameplay = _gameServerData.GameplayData;
  // This has to be a copy made before the reset, because ResetState works on the same data that
  // holds the purchases.
  const std::vector<SerializableKeyIntPair> purchased(gameplay.SkusPurchased.begin(), gameplay.SkusPurchased.end());
  _gameServerData.ResetState();
  for (const auto& [pack, count] : purchased) {
    // Both lists get the full count: a pack bought twice is entered with 2 as purchased and with 2
    // to be bought again.
    gameplay.SkusPurchased.Increment(pack, count);
    gameplay.SkusToRepurchase.Increment(pack, count);
  }
  _gameServerData.SaveState(false);
}

// 2, 5 and 11 have no case because AskPlayer catches them before. Any other version without a case
// passes silently, and Continue still counts it as done.
void DataUpgradeManager::Upgrade(int64_t version) {
  switch (version) {
    case 3:
      return UpgradeToV3();
    case 4:
      return UpgradeToV4();
    case 6:
      return UpgradeToV6();
    case 7:
      return UpgradeToV7();
    case 8:
      _gameServerData.LiveStreamData.DoSanityCheckXP = true;
      return;
    case 9:
      return UpgradeToV9();
    case 10:
      _gameServerData.ComputerData.ResetRoutine = true;
      return;
    case 12:
      for (const auto& [from, to] : PostsOfV12) FixPost(from, to);
      return;
    case 13:
      for (const std::string& id : _gameServerData.RecipeData.GachaUnlockedBlueprints)
        _gameServerData.RecipeData.UnlockRecipe(id, "");
      return;
    case 14:
      // Games from before version 6 get this name in UpgradeToV6 first, so they pass through both
      // changes. Pieces that stand in a zone keep their place here.
      return FixFurniture("TelephoneSeat6x4", "TelephoneSeat6x2", Placed::Rename);
    case 15:
      return UpgradeToV15();
  }
}

void DataUpgradeManager::UpgradeToV3() {
  _gameServerData.ComputerData.Clear();
  for (const auto& [from, to] : ItemsOfV3) FixItem(from, to);
  for (const auto& [from, to] : PostsOfV3) FixPost(from, to);
}

void DataUpgradeManager::UpgradeToV4() {
  _gameServerData.ComputerData.Clear();
  // The shelves come last for the same reason as the sofas come first: turned into carpets any
  // earlier, they would go on to become steps. With 1 of the old steps and 2 carpets the player
  // ends up with 1 sofa and 2 steps; with those two rows swapped it would be 3 sofas.
  for (const auto& [from, to] : FurnitureOfV4) FixFurniture(from, std::string(to), Placed::Remove);
  for (const auto& [from, to] : ItemsOfV4) FixItem(from, to);
  StartMissedTutorialIfYarnPlayed("DOG002", "LeoC1P1", "FLAVOURS");
}

// Called from the dialog and not from Upgrade, so it runs only if the player chose to upgrade.
void DataUpgradeManager::UpgradeToV5() {
  if (_gameServerData.TutorialData.IsShownRound()) _gameServerData.GameplayData.ActiveButtons |= ButtonIDs::LIVESTREAM;
  if (IsYarnPlayed("DOG002", "LeoC4P1")) {
    _gameServerData.FurnitureInventory.Increment("StoryReward_Fan_2x1", 1);
    _gameServerData.FurnitureInventory.Increment("StoryReward_Umbrella_4x2", 1);
  }
  StartMissedTutorialIfYarnPlayed("DOG006", "BagelC1P1", "OPEN_LIVESTREAM");
  FixDogFavs("DOG006", "BagelC1P2", "food_fav");
  FixDogFavs("DOG006", "BagelC4P4", "toy_fav");
  FixDogFavs("DOG002", "LeoC1P3", "toy_fav");
  FixDogFavs("DOG002", "LeoC2P1", "food_fav");
  FixDogFavs("DOG005", "BabsC1P4", "food_fav");
  FixDogFavs("DOG005", "BabsC1P5", "toy_fav");
}

void DataUpgradeManager::UpgradeToV6() {
  FixFurniture("CardsTable", "CardsTable3x3", Placed::Remove);
  FixFurniture("TelephoneSeat ", "TelephoneSeat6x4", Placed::Remove);  // the old name ended with a blank
  if (const auto dog = _gameServerData.DogData.GetDog("DOG005")) {
    // The list still holds chapters at this point, so the 1 is a chapter. UpgradeToV7 turns what
    // is left into levels, which is why this must happen before it.
    const auto found = std::ranges::find(dog->CollectedLevelRewards, 1);
    if (found != dog->CollectedLevelRewards.end()) dog->CollectedLevelRewards.erase(found);
  }
}

// Levels follow the stories that were played, and rewards are known by level, no more by chapter.
void DataUpgradeManager::UpgradeToV7() {
  for (const auto& dog : _gameServerData.DogData.ActiveDogs) {
    const auto description = _databaseManager.DogDescriptions.GetItemSynchronous(dog->ID);
    // A dog without a description keeps its level and its rewards as they are.
    if (!description) continue;
    // 5 completed stories give level 4, and none gives 1. The size is made signed before the
    // subtraction, as 0 - 1 would wrap round to a huge number otherwise.
    dog->Level = std::max(static_cast<int32_t>(dog->CompletedQuestYarns.size()) - 1, 1);
    const auto& rewards = description->ChapterRewardBundleIDs;
    // Takes the old list out and leaves an empty one, so that the loop can fill the dog's list
    // with levels while it reads the chapters. Chapters count from 1, so chapter 3 takes the level
    // of rewards[2], and a chapter outside the table is dropped.
    const std::vector<int32_t> chapters = std::exchange(dog->CollectedLevelRewards, {});
    for (const int32_t chapter : chapters)
      if (chapter >= 1 && chapter <= std::ssize(rewards))
        dog->CollectedLevelRewards.push_back(rewards[static_cast<std::size_t>(chapter) - 1].Level);
  }
  Log::Plain("Upgraded to V7");
}

// Whoever bought one recipe of a family has all its tiers now.
void DataUpgradeManager::UpgradeToV9() {
  SerializableIntDictionary& purchased = _gameServerData.RecipeData.PurchasedRecipes;
  // Built anew beside the old list, which can't be changed while it is being read. Two recipes of
  // one family add its tiers just once, since the first has already put in _T0. Old values aren't
  // carried over: each tier gets 0.
  SerializableIntDictionary tiers;
  for (const auto& [recipe, value] : purchased)
    for (const std::string family : {"RECIPE_BISCUITS", "RECIPE_PUPCAKE", "RECIPE_DONUT"})
      if (recipe.find(family) != recipe.npos && !tiers.ContainsKey(family + "_T0"))
        for (const char* tier : {"_T0", "_T1", "_T2", "_T3"}) tiers.AddKeyValue(family + tier, 0);
  // Replaces the whole list, so recipes outside the three families are no longer in it.
  purchased = std::move(tiers);
}

void DataUpgradeManager::UpgradeToV15() {
  ShopData& shop = _gameServerData.ShopData;
  for (const char* pack : PacksEndedByV15) {
    shop.BundleList.RemoveByKey(pack);
    shop.BundleStartTime.RemoveByKey(pack);
    // A pack may have expired before, and must not be listed twice.
    if (std::ranges::find(shop.ExpiredBundles, pack) == shop.ExpiredBundles.end()) shop.ExpiredBundles.push_back(pack);
  }
}

// Moves the whole stock to the new name, on top of what is already there. With nothing in stock it
// leaves the inventory untouched.
void DataUpgradeManager::FixItem(std::string_view from, std::string_view to) {
  InventoryData& inventory = _gameServerData.Inventory;
  const int32_t count = inventory.GetItemCount(from);
  if (count == 0) return;
  inventory.AddItem(from, -count);
  inventory.AddItem(to, count);
}

// Changes the ID in place, so the story keeps its position in the list and its other fields.
void DataUpgradeManager::FixPost(std::string_view from, std::string_view to) {
  auto& posts = _gameServerData.ProfileData.UnlockedStories;
  const auto found = std::ranges::find(posts, from, &StoryElement::ID);
  if (found != posts.end()) found->ID = to;
}

// Remove takes the placed pieces out of the zones and adds them to the stock: 2 in the inventory
// and 1 in a zone become 3 of the new name in the inventory. Rename leaves that one standing under
// its new name, and the inventory gets 2.
void DataUpgradeManager::FixFurniture(std::string_view from, const std::string& to, Placed placed) {
  ObservableListItemCount& inventory = _gameServerData.FurnitureInventory;
  int32_t count = inventory.GetCount(from);
  // Each list is walked from its end, because removing a piece moves those behind it forward, and
  // a forward walk would skip one.
  for (ZoneMap& zone : _gameServerData.ZoneData.ZoneMaps)
    for (int32_t i = zone.Furniture.Count() - 1; i >= 0; --i) {
      FurnitureLocation& piece = *zone.Furniture[i];
      if (piece.FurnitureID != from) continue;
      if (placed == Placed::Rename) {
        piece.FurnitureID = to;
      } else {
        zone.Furniture.RemoveAt(i);
        ++count;
      }
    }
  inventory.RemoveByKey(from);
  // Without a count no entry is made, so players who never had the piece don't get one with 0.
  if (count != 0) inventory.Increment(to, count);
}

// A dog that the player doesn't have counts as not played.
bool DataUpgradeManager::IsYarnPlayed(std::string_view dogID, std::string_view yarnID) const {
  const auto dog = _gameServerData.DogData.GetDog(dogID);
  return dog && dog->IsQuestYarnCompleted(yarnID);
}

// GetDog needs no check of its own here, since IsYarnPlayed is true only if the dog exists.
void DataUpgradeManager::FixDogFavs(std::string_view dogID, std::string_view yarnID, const std::string& favID) {
  if (IsYarnPlayed(dogID, yarnID))
    _gameServerData.DogData.GetDog(dogID)->RestoreUnlockStageForFavID(favID, UnlockStages::Hidden);
}

void DataUpgradeManager::StartMissedTutorialIfYarnPlayed(std::string_view dogID, std::string_view yarnID,
                                                         const std::string& tutorialID) {
  TutorialData& tutorials = _gameServerData.TutorialData;
  // A tutorial that is running or done is left alone, so it can't be started twice.
  if (!tutorials.IsActive(tutorialID) && !tutorials.IsCompleted(tutorialID) && IsYarnPlayed(dogID, yarnID))
    tutorials.ActiveTutorials.push_back(tutorialID);
}

// Of any version

void DataUpgradeManager::PerformSanityChecks() {
  // This runs on every game that gets through, not just after an upgrade, so each check must do no
  // harm when repeated. Flags are only switched on, and things are given only where they are
  // lacking.
  const TutorialData& tutorials = _gameServerData.TutorialData;
  GameplayData& gameplay = _gameServerData.GameplayData;
  if (tutorials.IsShownRound()) {
    _gameServerData.ComputerData.RoutineQuestData.QuestsActive = true;
    _gameServerData.ZoneData.CleanlinessData.IsActive = true;
    gameplay.ActiveButtons |= ButtonIDs::SHOP | ButtonIDs::SNAPSHOT;
  }
  if (tutorials.IsCompleted("TUTORIAL_LEVELUP_PART2")) gameplay.ActiveButtons |= ButtonIDs::NOTICEBOARD;
  if (tutorials.IsCompleted("FURNITURE")) gameplay.DogWalkAfterGiveToy = true;

  ObservableListItemCount& furniture = _gameServerData.FurnitureInventory;
  constexpr const char* FirstWallpapers[] = {"Wall_Yellow_DogPaw_Large", "Wall_Shiba_Small",
                                             "Wall_Schnauzer_Pattern_Small"};
  // The three are given together, and only if none of them is in the inventory. A single one left
  // is enough to get nothing.
  if (tutorials.IsCompleted("UNBOXING") &&
      std::ranges::none_of(FirstWallpapers, [&](const char* id) { return furniture.GetCount(id) > 0; }))
    for (const char* id : FirstWallpapers) furniture.Increment(id, 1);

  for (const auto& dog : _gameServerData.DogData.ActiveDogs)
    if (dog->Level < 1) dog->Level = 1;
  SanityCheckEmails();
}

// A conversation must belong to a quest and have all its e-mails, and an e-mail must belong to a conversation.
void DataUpgradeManager::SanityCheckEmails() {
  if (_databaseManager.BespokeEmailEntries.Count() == 0)
    return;  // it couldn't be loaded, so nobody knows what is missing
  Log::Plain("Sanity Checking email chains");
  ComputerData& computer = _gameServerData.ComputerData;
  std::set<std::string> referenced;

  // Chains come first, because this pass collects the e-mails that are in use. FindOrMakeEmail may
  // add to EmailEntries meanwhile, which is fine as a different list is being erased from.
  std::erase_if(computer.EmailChains, [&](const std::shared_ptr<EmailChain>& chain) {
    if (std::ranges::count(computer.QuestInstances, chain->ID, [](const auto& quest) { return quest->ChainID; }) == 0) {
      Log::Warning(chain->ID + " found but not referenced by QuestInstance. Deleting it");
      return true;
    }
    for (const std::string& id : chain->EmailEntries) {
      if (!FindOrMakeEmail(id)) {
        Log::Warning("Found broken " + chain->ToString() + ". Deleting it");
        return true;
      }
      referenced.insert(id);
    }
    return false;
  });
  // Must wait until the pass above is through: with the set half filled, e-mails of later chains
  // would be deleted.
  std::erase_if(computer.EmailEntries, [&](const std::shared_ptr<EmailEntry>& entry) {
    if (referenced.contains(entry->EmailEntryID)) return false;
    Log::Warning("Unexpected " + entry->ToString() + ", with no corresponding EmailChain");
    return true;
  });
}

// An e-mail that the game has lost is made again from its row in the table. False means that there
// is no such row either, and the caller then deletes the chain.
bool DataUpgradeManager::FindOrMakeEmail(const std::string& id) {
  auto& entries = _gameServerData.ComputerData.EmailEntries;
  if (std::ranges::any_of(entries, [&](const auto& entry) { return entry->EmailEntryID == id; })) return true;
  const auto row = _databaseManager.BespokeEmailEntries.GetItemSynchronous(id);
  if (row) entries.push_back(std::make_shared<EmailEntry>(*row));
  return static_cast<bool>(row);
}
