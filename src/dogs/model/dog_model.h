#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "content/rows/dogs/dog_description.h"
#include "content/rows/dogs/dog_yarn.h"
#include "content/tables/database_table.h"
#include "dogs/model/dog_desire_state.h"
#include "dogs/model/dog_held_item.h"
#include "dogs/model/fav_unlock_stages.h"
#include "engine/core/values/values.h"
#include "utility/observable/observable_object.h"

class Container;
class DatabaseManager;
class DogFavoritesData;
class FurnitureLocation;
class ILocalisationManager;
class TimeManager;
struct DogItem;

enum class DogUnlockStates : int32_t {
  Unlocked,  // its first story is still to be played
  InCrate,
  InWorld
};

// One dog of the sanctuary: how far it has settled in, its friendship with the player, what it has eaten and
// plays with, what it wants, where it is, and what is known of it. What the last lines don't name isn't saved.
class DogModel : public Tracked, public IDBPopulator<DogDescription> {
 public:
  DogModel() = default;  // to be read
  explicit DogModel(const DogDescription& description);

  std::string ID;                           // of its description
  Maybe<const DogDescription> Description;  // there once all is loaded, unless the table has lost the dog
  DogUnlockStates UnlockState = DogUnlockStates::Unlocked;
  SerializableDateTime DateOfAdoption;

  // Friendship. A level is left when its loyalty is full and its stories are played.
  struct XPGain {
    int32_t Given = 0, Before = 0, After = 0;
  };
  ObservableInt Level = 1;
  ObservableInt LevelXP;
  XPGain GiveXP(int32_t amount);  // what the level can't take is lost
  int32_t CurrentLevelXPLimit() const;
  int32_t XPToNextLevel() const;
  int32_t MaxXPGain() const;
  float HeartFill() const;  // up to 1, which it keeps once all stories are told
  int32_t GetTotalLoyalty() const { return _totalLoyalty; }
  void CalculateLoyaltyCollected(bool force);  // for games that were saved without it
  std::vector<int32_t> CollectedLevelRewards;
  bool IsRewardAvailableForClaim(int32_t level) const;
  bool RewardsPending() const;
  void IsAboutToUnlockDog(Callback<bool> callback) const;  // the reward of its level is a dog, and not collected
  std::string LevelsToString() const;
  bool NotificationLevelUp = false;  // of a copy that has risen in a forecast

  // Loyalty that waits to be collected.
  float AccumulatedLoyaltyToClaim = 0;
  SerializableDateTime LastLoyaltyCollection;
  bool LoyaltyAccumDisabled = false;
  void ClaimLoyalty();
  static constexpr float LoyaltyClaimCooldown = 60;  // seconds
  TimeSpan TimeTillNextLoyaltyCollection() const;
  float LoyaltyPerMinuteMultBuff = 0, LoyaltyPerMinuteAddBuff = 0, FoodLengthMultBuff = 0, ToyLengthMultBuff = 0;

  // Stories, by their rows.
  std::vector<std::string> CompletedQuestYarns;  // in the order in which they were played
  bool ShowWoofBook = false;                     // one was played since the dog book was last open
  bool IsQuestYarnCompleted(std::string_view yarnID) const;
  void SetQuestYarnCompleted(const std::string& yarnID);
  bool HasToldAllStories() const;
  std::vector<const DogYarn*> GetAllStoryYarns() const;
  std::vector<const DogYarn*> GetAllStoryYarnsForLevel(int32_t level) const;
  std::vector<const DogYarn*> GetAllStoryYarnsForCurrentLevel() const { return GetAllStoryYarnsForLevel(Level); }
  std::vector<const DogYarn*> GetAllRandomYarnsForCurrentLevel() const;  // its small talk so far
  bool IsYarnForCurrentLevelPlayed() const;                              // false when it has none
  Maybe<const DogYarn> GetWaitingYarn() const;
  int32_t CalculateStoryChapterCount() const;  // those that have a text
  ObservableBool StoryInteractionAvailable;    // its controller keeps this true while a story waits

  // Food, toy and petting.
  const std::vector<DogHeldItem>& StomachItems() const { return _stomachItems; }  // the oldest first
  void AddStomachItem(const InventoryItem& item);
  void RemoveStomachItem(DogHeldItem item);
  int32_t MaxFeedCharges() const;
  int32_t FeedChargesRemaining() const;  // below zero for an overfed dog
  const DogHeldItem& CurrentPlayItem() const { return _currentToyItem; }
  bool HasPlayItem() const { return !_currentToyItem.InventoryItem.IsEmpty(); }
  void GiveToy(const InventoryItem& item, Maybe<const DogItem> dogItem);
  void RemoveToy();
  int32_t CurrentPettingCharges() const { return _currentPettingCharges; }
  void SetCurrentPettingCharges(int32_t charges);
  int32_t MaxPettingCharges() const;
  SerializableDateTime LastPettingChargeLoss = DateTime::FromFileTimeUtc(0);  // the first date that can be stored
  bool PettingDisabled = false;
  SerializableDateTime NextGreetTime = DateTime::MinValue();
  ObservableBool GreetingInteractionRequested;

  // What it wants. A tutorial's wish comes before its own.
  DogDesireState CurrentDesire() const;
  void SetCurrentDesire(DogDesireState desire) { _currentDesire = desire; }  // tells nobody
  DogDesireState CalcCurrentDesire() const;
  void PollForDesireChange();
  ObservableBool DesireActive;  // its bubble may show
  ObservableBool Busy;          // with the player
  ObservableBool ShouldShowEventFoodDesireDisplay;
  bool InteractionDisabled() const { return _interactionDisabled; }
  void SetInteractionDisabled(bool isDisabled);  // the listeners of DesireActive hear of it

  // For tutorials.
  DogDesireState TutorialForcedDesire() const { return _tutorialForcedDesire; }
  void SetTutorialForcedDesire(DogDesireState desire);
  void ResetDesiresForTutorial();
  void GiveDogTutorialLoyalty(float loyaltyAmount);  // to be collected at once
  void RemoveDogTutorialLoyalty();

  // Where it is, in cells. An event's zone takes the place of its own until the program ends.
  std::string CurrentZone, EventZone;
  bool IsInEventZone() const { return !EventZone.empty(); }
  const std::string& CurrentZoneActual() const { return IsInEventZone() ? EventZone : CurrentZone; }
  Vector2 CurrentPosition() const { return IsInEventZone() ? _currentEventPosition : _currentPosition; }
  Vector2Int CurrentGridPosition() const;
  void SetCurrentPosition(Vector2 position);  // these two tell nobody, and leave it on its seat
  void SetCurrentGridPosition(Vector2Int cell);
  void SetGridPosition(Vector2 position);  // on the floor
  void SetGridPosition(const FurnitureLocation& furniture, int32_t spot);
  ObservableInt FurnitureInstanceID;  // 0: it is on the floor
  ObservableInt FurnitureSpot;
  bool IsOnFurniture() const { return FurnitureInstanceID != 0; }

  // Where it is going: nobody else takes that seat.
  int32_t DestinationFurnitureInstanceID = 0, DestinationFurnitureSpot = 0;
  Vector2 DestinationPosition;
  static constexpr float WalkSpeed = 3;  // cells a second
  Vector2 Velocity() const { return _velocity; }
  void SetVelocity(Vector2 velocity);

  // What the player knows of it.
  UnlockStages UnlockedDogCoat{}, UnlockedBreed{}, UnlockedPersonality{}, UnlockedSex{}, UnlockedAdoption{},
      UnlockedDescription{};
  void UnlockAllLockedInfo();
  bool UnlocksPending() const;
  UnlockStages GetUnlockStageForFavID(std::string_view favID) const;
  void SetUnlockStageForFavID(const std::string& favID, UnlockStages stage);  // of one of its own favourites
  void RestoreUnlockStageForFavID(const std::string& favID,
                                  UnlockStages stage);  // unchecked: for upgrades of saved games

  // What it has been given for good.
  std::vector<std::string> SkinNames;  // that it wears
  std::vector<std::string> UnlockedSkins, UnlockedAnimations;
  bool NewSkinUnlocked = false;  // since the wardrobe was last open
  int32_t UnlockedItems = 1, UnlockedPettingActions = 0;
  ObservableInt GalleryPhotosUnlocked, GalleryPhotosPendingUnlock;  // the latter haven't been looked at
  void AddSkin(const std::string& skinID);                          // only those of its description
  void UnlockAnimation(const std::string& animation);
  bool HasAnimation(std::string_view animation) const;
  void AddGalleryPhoto();

  std::shared_ptr<DogModel> Clone() const;  // without what isn't saved
  void RegisterManagers(Container& scene);
  std::string GetChildID() const override { return ID; }
  void SetChild(const DogDescription& row) override { Description = &row; }
  std::string ToString() const override { return "Dog(" + ID + ")"; }

  Event<DogModel&, int32_t> OnXPAdded;
  Event<const DogHeldItem&> StomachItemAdd, StomachItemRemoved;
  Event<> OnStomachItemsChanged;
  Event<const InventoryItem&, Maybe<const DogItem>> OnCurrentPlayItemChanged;  // both empty when the toy is gone
  Event<> OnPettingChargesChanged;
  Event<Vector2, Vector2, Maybe<const FurnitureLocation>, int32_t> OnCurrentPositionChanged;  // old, new, and the spot
  Event<const std::string&, UnlockStages> OnSetFavUnlockStage;
  Event<DogDesireState, DogDesireState> OnDesireChanged;  // old and new
  Event<Vector2, Vector2> OnVelocityChanged;              // likewise, also when they are equal

 private:
  void PurgeInvalidFavorites();
  float SecondsSinceLoyaltyCollection() const;

  int32_t _totalLoyalty = 0;
  Vector2 _currentPosition, _currentEventPosition;
  std::vector<DogHeldItem> _stomachItems;
  int32_t _currentPettingCharges = 0;
  std::vector<FavUnlockStages> _favUnlocks;
  DogHeldItem _currentToyItem;
  DogDesireState _currentDesire = DogDesireState::None, _tutorialForcedDesire = DogDesireState::None;
  bool _interactionDisabled = false;
  Vector2 _velocity;

  // All of these last as long as the program.
  Maybe<DatabaseManager> _databaseManager;
  Maybe<ILocalisationManager> _localisationManager;
  Maybe<TimeManager> _timeManager;
  Maybe<const DogFavoritesData> _favorites;
  std::vector<const DogYarn*> _yarns;  // its own rows, in the order of the table

  static constexpr std::pair<std::string_view, std::string_view> OldNames[] = {
      {"LastLoyaltyCollection", "lastLoyaltyCollection"}};
  DESCRIBE_AS("SkinNames", SkinNames, "ID", ID, "UnlockState", UnlockState, "Level", Level, "LevelXP", LevelXP,
              "_totalLoyalty", _totalLoyalty, "CurrentZone", CurrentZone, "_currentPosition", _currentPosition,
              "_shouldShowEventFoodDesireDisplay", ShouldShowEventFoodDesireDisplay, "accumulatedLoyaltyToClaim",
              AccumulatedLoyaltyToClaim, "lastLoyaltyCollection", LastLoyaltyCollection, "_stomachItems", _stomachItems,
              "_currentPettingCharges", _currentPettingCharges, "LastPettingChargeLoss", LastPettingChargeLoss,
              "FurnitureInstanceID", FurnitureInstanceID, "FurnitureSpot", FurnitureSpot, "_favUnlocks", _favUnlocks,
              "UnlockedDogCoat", UnlockedDogCoat, "UnlockedBreed", UnlockedBreed, "UnlockedPersonality",
              UnlockedPersonality, "UnlockedSex", UnlockedSex, "UnlockedAdoption", UnlockedAdoption,
              "UnlockedDescription", UnlockedDescription, "DateOfAdoption", DateOfAdoption, "_loyaltyAccumDis",
              LoyaltyAccumDisabled, "_pettingDis", PettingDisabled, "UnlockedItems", UnlockedItems,
              "UnlockedPettingActions", UnlockedPettingActions, "UnlockedAnimations", UnlockedAnimations,
              "UnlockedSkins", UnlockedSkins, "NewSkinUnlocked", NewSkinUnlocked, "GalleryPhotosUnlocked",
              GalleryPhotosUnlocked, "GalleryPhotosPendingUnlock", GalleryPhotosPendingUnlock, "NextGreetTime",
              NextGreetTime, "_currentToyItem", _currentToyItem, "CollectedLevelRewards", CollectedLevelRewards,
              "ShowWoofBook", ShowWoofBook, "CompletedQuestYarns", CompletedQuestYarns)
};
