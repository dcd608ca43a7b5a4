/*
 * Treats the saved game as a set of buckets plus a few plain fields. Clearing, registering with a
 * scene and the work after a load are passed on to the buckets in the order of DataBuckets(),
 * while ReplaceBy swaps the whole content in place, so references to this object stay good.
 */
#include "app/state/game_server_data.h"

#include "engine/core/data/json.h"
#include "engine/core/log/log.h"

namespace {

// Describes no fields, so reading into it tests a text without storing any of it.
struct AnyRecord {
  DESCRIBE()
};

}  // namespace

GameServerData::GameServerData() : GameData("ServerData.json") {}
GameServerData::~GameServerData() = default;

const Type& GameServerData::GetType() const { return TypeOf<GameServerData>(); }

std::array<DataBucketBase*, 16> GameServerData::DataBuckets() {
  return {&ComputerData,
          &Currencies,
          &DogData,
          &DonationData,
          &RecipeData,
          &ProfileData,
          &TutorialData,
          &LiveStreamData,
          &ShopData,
          &SanctuaryData,
          &ZoneData,
          &GameplayData,
          &AchievementProgressData,
          &NewsData,
          &ActiveBuffData,
          &LTEventData};
}

void GameServerData::GenerateDefaultState() {
  Log::Plain("Clearing GameServerData");
  for (DataBucketBase* bucket : DataBuckets()) bucket->Clear();
  Inventory.Clear();
  UnlockedYarns.clear();
  YarnVariables.Clear();
  FurnitureInventory.Clear();
  UnlockedMilestones.clear();
  CollectedMilestoneChecklistRewards.clear();
  SaveVersion = SAVE_VERSION_SPEC;
}

void GameServerData::ReplaceBy(std::string_view json) {
  AnyRecord readable;
  // Throws on an unreadable text before the steps below have touched the current game.
  ReadJson(json, readable);
  FromJson(GameServerData().ToJson());  // a reset alone keeps what belongs to the account of before
  ResetState();
  // Comes last, over the defaults: a field that the text lacks keeps its reset value.
  FromJson(json);
}

void GameServerData::ResetState() {
  GameData::ResetState();
  ShouldResetStateOnLoad = false;  // or the next load would begin anew once more
}

void GameServerData::RegisterManagers(Container& scene) {
  for (DataBucketBase* bucket : DataBuckets()) bucket->RegisterManagers(scene);
}

void GameServerData::PostDeserialise() {
  for (DataBucketBase* bucket : DataBuckets()) bucket->PostDeserialise();
}

int64_t GameServerData::GetCurrency(Currency currency) const {
  switch (currency) {
    case Currency::HC:
      return Currencies.HardCurrency();
    case Currency::SC:
      return Currencies.SoftCurrency();
    case Currency::SanctuaryXP:
      return SanctuaryData.LevelXP;
  }
  // Reached only by a value that has no case above.
  return -1;
}
