/*
 * Keeps the state of one dog and the rules by which it changes, and tells listeners of many
 * changes through events. Waiting loyalty enters friendship through ClaimLoyalty, which hands
 * whole points to GiveXP; that takes no more than MaxXPGain, which is 0 until the level's stories
 * are told. RegisterManagers supplies the clock, the dog's yarns and its favourites, and has to
 * run before feeding, claiming or anything else that reads the time. Stories, waiting loyalty,
 * food, petting and toy together decide the dog's wish, which PollForDesireChange works out again
 * and announces if it differs.
 */
#include "dogs/model/dog_model.h"

#include <algorithm>

#include "app/time/time_manager.h"
#include "content/tables/database_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "dogs/model/dog_favorites_manager.h"
#include "dogs/model/dog_story_element.h"
#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/core/run/container.h"
#include "utility/values/math_extensions.h"
#include "world/model/furniture_location.h"

using MathExtensions::ToVector2;

namespace {

// The value may have another type than the elements, so a string_view can be looked up among
// strings without a copy.
template <class T, class Value>
bool Contains(const std::vector<T>& list, const Value& value) {
  return std::ranges::find(list, value) != list.end();
}

template <class Test>
std::vector<const DogYarn*> Where(const std::vector<const DogYarn*>& yarns, Test test) {
  std::vector<const DogYarn*> found;
  std::ranges::copy_if(yarns, std::back_inserter(found), [&](const DogYarn* yarn) { return test(*yarn); });
  return found;
}

bool IsStoryOfLevel(const DogYarn& yarn, int32_t level) { return yarn.IsStoryYarn && yarn.UnlockLevel == level; }

}  // namespace

// A new dog has a story waiting from the start, so CalcCurrentDesire puts that before every other
// wish.
DogModel::DogModel(const DogDescription& description)
    : ID(description.ID), Description(&description), StoryInteractionAvailable(true), SkinNames{description.SpineSkin} {
  Log::Plain("New Dog:" + ToString());
}

void DogModel::RegisterManagers(Container& scene) {
  _databaseManager = &scene.Get<DatabaseManager>();
  _localisationManager = &scene.Get<ILocalisationManager>();
  _timeManager = &scene.Get<TimeManager>();
  // ID must be set by now, because both the yarns and the favourites are picked by it.
  _yarns = Where(_databaseManager->DogYarns.GetAllItemsSynchronous(),
                 [this](const DogYarn& yarn) { return yarn.DogID == ID; });
  _favorites = scene.Get<DogFavoritesManager>().GetFavoritesForDog(ID);
  PurgeInvalidFavorites();
}

void DogModel::PurgeInvalidFavorites() {
  if (!_favorites) return;
  // An unknown ID is recognised by the empty FavoriteID of the row returned. If its entry stayed
  // and were Hidden, UnlocksPending would remain true for a favourite that no longer exists.
  std::erase_if(_favUnlocks, [this](const FavUnlockStages& unlock) {
    return _favorites->GetFavoriteByID(unlock.FavID).FavoriteID.empty();
  });
}

// The JSON round trip carries just the described fields, so listeners aren't copied and changes to
// the clone don't reach those of the original. The pointers below have to be handed over one by
// one. Without _yarns no story would count as played, and a clone in a forecast could gain no
// loyalty. A new field that isn't saved but is needed by clones belongs here too.
std::shared_ptr<DogModel> DogModel::Clone() const {
  const auto clone = std::make_shared<DogModel>();
  ReadJson(WriteJson(*this), *clone);
  clone->Description = Description;
  clone->_databaseManager = _databaseManager;
  clone->_localisationManager = _localisationManager;
  clone->_timeManager = _timeManager;
  clone->_favorites = _favorites;
  clone->_yarns = _yarns;
  return clone;
}

// Friendship

int32_t DogModel::CurrentLevelXPLimit() const { return Description->GetXpRequirementForLevel(Level); }
// Stays at 0 when LevelXP is above the limit.
int32_t DogModel::XPToNextLevel() const { return std::max(CurrentLevelXPLimit() - LevelXP, 0); }
int32_t DogModel::MaxXPGain() const { return IsYarnForCurrentLevelPlayed() ? XPToNextLevel() : 0; }

float DogModel::HeartFill() const {
  if (HasToldAllStories()) return 1;
  // The lower bound of 1 prevents a division by zero for a level without a requirement.
  return static_cast<float>(LevelXP) / static_cast<float>(std::max(CurrentLevelXPLimit(), 1));
}

DogModel::XPGain DogModel::GiveXP(int32_t amount) {
  // Read before Level rises, since afterwards it would be the limit of the next level.
  const int32_t limit = CurrentLevelXPLimit();
  // With a limit of 100, LevelXP at 90 and the story told, a gift of 25 gives 10. That fills the
  // level, so Level goes up by one and LevelXP becomes 0. At the highest level LevelXP would stay
  // at 100.
  XPGain gain{.Given = std::min(amount, MaxXPGain())};
  gain.After = LevelXP + gain.Given;
  if (gain.After >= limit && Level < Description->MaxLevel()) {
    Level += 1;
    gain.After = 0;
  }
  gain.Before = LevelXP;
  LevelXP = gain.After;
  _totalLoyalty += gain.Given;
  if (gain.Given >= 1) OnXPAdded(*this, gain.Given);
  return gain;
}

void DogModel::CalculateLoyaltyCollected(bool force) {
  // A total above zero is taken as already counted, unless the caller forces a recount.
  if (!force && _totalLoyalty > 0) return;
  _totalLoyalty = LevelXP;
  // At level 3 with LevelXP 20 and requirements of 50 and 80 for the first two levels, the total
  // is 150.
  for (int32_t level = 1; level < Level; ++level) _totalLoyalty += Description->GetXpRequirementForLevel(level);
}

bool DogModel::IsRewardAvailableForClaim(int32_t level) const {
  // Levels already left qualify at once, the present one only when its stories are told, and later
  // ones not at all.
  return !Contains(CollectedLevelRewards, level) &&
         (level < Level || (level == Level && IsYarnForCurrentLevelPlayed()));
}

bool DogModel::RewardsPending() const {
  return Description && std::ranges::any_of(Description->ChapterRewardBundleIDs, [this](const auto& reward) {
           return IsRewardAvailableForClaim(reward.Level);
         });
}

void DogModel::IsAboutToUnlockDog(Callback<bool> callback) const {
  // Settled before the lookup, so the answer holds for the moment of asking. The callback below
  // captures this result and not the dog. A bundle that isn't found answers false.
  const bool isOpen = UnlockState == DogUnlockStates::InWorld && !Contains(CollectedLevelRewards, Level.Value());
  _databaseManager->RewardBundles.GetItemAsync(
      Description->GetRewardForLevel(Level), [isOpen, callback](Maybe<const RewardBundle> bundle) {
        callback(isOpen && bundle &&
                 std::ranges::count(bundle->Payload, RewardTypes::Dog, &RewardBundleItem::RewardType) > 0);
      });
}

std::string DogModel::LevelsToString() const {
  return Format("Level: {0} LevelXP: {1} MaxGain: {2}  ToNextlevel: {3} YarnPlayed:{4}",
                {Level.Value(), LevelXP.Value(), MaxXPGain(), XPToNextLevel(), IsYarnForCurrentLevelPlayed()});
}

// Loyalty that waits

// What this level has no room for waits until the next story has been told.
void DogModel::ClaimLoyalty() {
  // GiveXP has to run first, since it may raise the level and the next line looks for a story of
  // the level reached. With 30 points and room for 10, 20 are left: they are kept if the new level
  // has an untold story and dropped otherwise. The fraction is dropped in both cases.
  const int32_t whole = ToInt(AccumulatedLoyaltyToClaim), rest = whole - GiveXP(whole).Given;
  AccumulatedLoyaltyToClaim = GetWaitingYarn() ? static_cast<float>(rest) : 0;
  // The cooldown starts again even if the level took nothing.
  LastLoyaltyCollection = _timeManager->GetTime();
}

float DogModel::SecondsSinceLoyaltyCollection() const {
  return static_cast<float>((_timeManager->GetTime() - LastLoyaltyCollection).TotalSeconds());
}

TimeSpan DogModel::TimeTillNextLoyaltyCollection() const {
  // A collection 45 seconds ago leaves 15 seconds, and one more than a minute ago leaves none.
  return TimeSpan::FromSeconds(std::max(LoyaltyClaimCooldown - SecondsSinceLoyaltyCollection(), 0.f));
}

// Stories

bool DogModel::IsQuestYarnCompleted(std::string_view yarnID) const { return Contains(CompletedQuestYarns, yarnID); }

void DogModel::SetQuestYarnCompleted(const std::string& yarnID) {
  // A repeated call changes nothing, so each yarn is listed once and the book isn't flagged again.
  if (IsQuestYarnCompleted(yarnID)) return;
  CompletedQuestYarns.push_back(yarnID);
  ShowWoofBook = true;
  Log::Plain(ID + " set to show woofbook by " + yarnID);
}

bool DogModel::HasToldAllStories() const {
  // Also true for a dog without any story yarns, whose heart is then shown full.
  return std::ranges::all_of(GetAllStoryYarns(), [this](const auto* yarn) { return IsQuestYarnCompleted(yarn->ID); });
}

std::vector<const DogYarn*> DogModel::GetAllStoryYarns() const {
  return Where(_yarns, [](const DogYarn& yarn) { return yarn.IsStoryYarn; });
}

std::vector<const DogYarn*> DogModel::GetAllStoryYarnsForLevel(int32_t level) const {
  return Where(_yarns, [level](const DogYarn& yarn) { return IsStoryOfLevel(yarn, level); });
}

std::vector<const DogYarn*> DogModel::GetAllRandomYarnsForCurrentLevel() const {
  // Small talk stays available from its level on, whereas a story belongs to exactly one level.
  return Where(_yarns, [this](const DogYarn& yarn) { return !yarn.IsStoryYarn && yarn.UnlockLevel <= Level; });
}

bool DogModel::IsYarnForCurrentLevelPlayed() const {
  // The first test is needed because a level without stories has none waiting either. Such a level
  // counts as not played, so MaxXPGain is 0 there.
  return std::ranges::any_of(_yarns, [this](const DogYarn* yarn) { return IsStoryOfLevel(*yarn, Level); }) &&
         !GetWaitingYarn();
}

Maybe<const DogYarn> DogModel::GetWaitingYarn() const {
  // When a level has several untold stories, the order of the table decides which comes first.
  for (const DogYarn* yarn : _yarns)
    if (IsStoryOfLevel(*yarn, Level) && !IsQuestYarnCompleted(yarn->ID)) return yarn;
  return nullptr;
}

// Counts up from chapter 1 and stops at the first gap: with texts for chapters 1, 2 and 4 the
// result is 2. The first element of a chapter stands for all of it.
int32_t DogModel::CalculateStoryChapterCount() const {
  const auto hasText = [this](int32_t chapter) {
    const std::string key = DogStoryElement(ID, chapter, 1).StoryCode();
    return _localisationManager->DoesKeyExistWithFallback(key) && !_localisationManager->GetString(key).empty();
  };
  int32_t count = 0;
  while (hasText(count + 1)) ++count;
  return count;
}

// Food, toy and petting

void DogModel::AddStomachItem(const InventoryItem& item) {
  // Only a warning: the food is still added, and FeedChargesRemaining then goes below zero.
  if (FeedChargesRemaining() <= 0) Log::Warning("Overfed dog " + ToString());
  const DogHeldItem food{item, _timeManager->GetTime()};
  _stomachItems.push_back(food);
  StomachItemAdd(food);
  OnStomachItemsChanged();
}

// The item is taken by value because a caller may pass an element of _stomachItems itself, which
// the erasure would overwrite before the event is sent. Of several equal items one goes, and if
// there is none no event is sent.
void DogModel::RemoveStomachItem(DogHeldItem item) {
  const auto found = std::ranges::find(_stomachItems, item);
  if (found == _stomachItems.end()) return;
  _stomachItems.erase(found);
  StomachItemRemoved(item);
  OnStomachItemsChanged();
}

int32_t DogModel::MaxFeedCharges() const { return Description->MaxFeedChargesForLevel(Level); }
// The size is made signed first, as an unsigned subtraction would wrap round for an overfed dog.
int32_t DogModel::FeedChargesRemaining() const { return MaxFeedCharges() - static_cast<int32_t>(_stomachItems.size()); }

void DogModel::GiveToy(const InventoryItem& item, Maybe<const DogItem> dogItem) {
  _currentToyItem = {item, _timeManager->GetTime()};
  OnCurrentPlayItemChanged(item, dogItem);
}

void DogModel::RemoveToy() {
  // Asked before the toy is cleared, so that only a toy that was really there is announced as
  // gone.
  const bool hadToy = HasPlayItem();
  _currentToyItem = {};
  if (hadToy) OnCurrentPlayItemChanged({}, nullptr);
}

int32_t DogModel::MaxPettingCharges() const { return Description->MaxPettingChargesForLevel(Level); }

void DogModel::SetCurrentPettingCharges(int32_t charges) {
  if (charges == _currentPettingCharges) return;
  // The upper bound is kept at 0 or more, because std::clamp requires that it isn't below the
  // lower one.
  _currentPettingCharges = std::clamp(charges, 0, std::max(MaxPettingCharges(), 0));
  OnPettingChargesChanged();
}

// What it wants

DogDesireState DogModel::CurrentDesire() const {
  return _tutorialForcedDesire != DogDesireState::None ? _tutorialForcedDesire : _currentDesire;
}

// The first wish that applies wins, so the order of the tests is the order of importance. Loyalty
// counts only from one whole point and after the cooldown: 0.9 points fall through to food,
// petting and toy.
DogDesireState DogModel::CalcCurrentDesire() const {
  if (StoryInteractionAvailable) return DogDesireState::WantsStory;
  if (AccumulatedLoyaltyToClaim >= 1 && SecondsSinceLoyaltyCollection() > LoyaltyClaimCooldown)
    return DogDesireState::CollectLoyalty;
  if (_stomachItems.empty()) return DogDesireState::WantsFood;
  if (_currentPettingCharges == 0) return DogDesireState::WantsPetting;
  return HasPlayItem() ? DogDesireState::None : DogDesireState::WantsToy;
}

void DogModel::PollForDesireChange() {
  const DogDesireState before = CurrentDesire();
  _currentDesire = CalcCurrentDesire();
  // Compares what is seen from outside. While a tutorial forces a wish, the dog's own one is
  // updated silently beneath it.
  if (CurrentDesire() != before) OnDesireChanged(before, CurrentDesire());
}

void DogModel::SetInteractionDisabled(bool isDisabled) {
  _interactionDisabled = isDisabled;
  // Two flips leave the value as it was but give its listeners two changes. The flag is set before
  // them so that they read the new state.
  for (int flip = 0; flip < 2; ++flip) DesireActive = !DesireActive;
}

// For tutorials

void DogModel::SetTutorialForcedDesire(DogDesireState desire) {
  const DogDesireState before = CurrentDesire();
  _tutorialForcedDesire = desire;
  OnDesireChanged(before, CurrentDesire());
}

void DogModel::ResetDesiresForTutorial() {
  _stomachItems.clear();
  SetCurrentPettingCharges(0);
  RemoveToy();
  // Comes last because it polls the wish: with stomach, strokes, toy and loyalty all gone, that is
  // food unless a story waits.
  RemoveDogTutorialLoyalty();
}

void DogModel::GiveDogTutorialLoyalty(float loyaltyAmount) {
  AccumulatedLoyaltyToClaim += loyaltyAmount;
  // An hour back is well past the cooldown of 60 seconds, so the poll below can already ask for
  // collection, given a whole point and no waiting story.
  LastLoyaltyCollection = _timeManager->GetTime().AddMinutes(-60);
  PollForDesireChange();
}

void DogModel::RemoveDogTutorialLoyalty() {
  AccumulatedLoyaltyToClaim = 0;
  LastLoyaltyCollection = _timeManager->GetTime();
  PollForDesireChange();
}

// Where it is

Vector2Int DogModel::CurrentGridPosition() const {
  return {RoundToInt(CurrentPosition().x), RoundToInt(CurrentPosition().y)};
}

void DogModel::SetCurrentPosition(Vector2 position) {
  (IsInEventZone() ? _currentEventPosition : _currentPosition) = position;
}

void DogModel::SetCurrentGridPosition(Vector2Int cell) { SetCurrentPosition(ToVector2(cell)); }

void DogModel::SetGridPosition(Vector2 position) {
  const Vector2 before = CurrentPosition();
  SetCurrentPosition(position);
  // The seat is cleared before the event, so listeners already find the dog on the floor.
  FurnitureInstanceID = 0;
  FurnitureSpot = 0;
  // A shift below this tiny distance counts as rounding and isn't announced.
  if (Distance(before, position) >= 1e-5f) OnCurrentPositionChanged(before, position, nullptr, 0);
}

void DogModel::SetGridPosition(const FurnitureLocation& furniture, int32_t spot) {
  const Vector2 before = CurrentPosition();
  SetCurrentGridPosition(furniture.EntrancePosition());
  FurnitureInstanceID = furniture.InstanceID;
  FurnitureSpot = spot;
  // Sent even if the position is the same, since the dog may have changed only its seat or spot.
  OnCurrentPositionChanged(before, CurrentPosition(), &furniture, spot);
}

// std::exchange stores the new velocity and returns the old one, which gives the event its first
// argument.
void DogModel::SetVelocity(Vector2 velocity) { OnVelocityChanged(std::exchange(_velocity, velocity), velocity); }

// What the player knows of it

void DogModel::UnlockAllLockedInfo() {
  // Only Locked entries move to Hidden, the stage that UnlocksPending looks for; those further
  // along keep theirs.
  for (UnlockStages* stage : {&UnlockedDogCoat, &UnlockedBreed, &UnlockedSex, &UnlockedAdoption, &UnlockedDescription})
    if (*stage == UnlockStages::Locked) *stage = UnlockStages::Hidden;
}

bool DogModel::UnlocksPending() const {
  for (const UnlockStages stage : {UnlockedAdoption, UnlockedBreed, UnlockedDescription, UnlockedDogCoat, UnlockedSex})
    if (stage == UnlockStages::Hidden) return true;
  return std::ranges::count(_favUnlocks, UnlockStages::Hidden, &FavUnlockStages::UnlockStage) > 0;
}

UnlockStages DogModel::GetUnlockStageForFavID(std::string_view favID) const {
  const auto found = std::ranges::find(_favUnlocks, favID, &FavUnlockStages::FavID);
  // A favourite without an entry counts as Locked, so the list needs only those that have been
  // set.
  return found == _favUnlocks.end() ? UnlockStages::Locked : found->UnlockStage;
}

void DogModel::SetUnlockStageForFavID(const std::string& favID, UnlockStages stage) {
  if (!_favorites)
    return Log::Error(Format("Attempt to run SetUnlockStageForFavID({0}, {1}) before running RegisterManagers()",
                             {favID, NameOf(stage)}));
  if (_favorites->GetFavoriteByID(favID).FavoriteID.empty()) return Log::Error("Invalid favorite : " + favID);
  RestoreUnlockStageForFavID(favID, stage);
  OnSetFavUnlockStage(favID, stage);
}

void DogModel::RestoreUnlockStageForFavID(const std::string& favID, UnlockStages stage) {
  // Removing the old entry first keeps one for each favourite, so the lookup by ID can't find an
  // outdated stage.
  std::erase_if(_favUnlocks, [&](const FavUnlockStages& unlock) { return unlock.FavID == favID; });
  _favUnlocks.push_back({favID, stage});
}

// What it has been given for good

void DogModel::AddSkin(const std::string& skinID) {
  // A dog without a description accepts any skin, as there is no list to check against. A skin it
  // already has doesn't raise the new-skin flag again.
  if (Contains(UnlockedSkins, skinID) || (Description && !Contains(Description->Skins, skinID))) return;
  UnlockedSkins.push_back(skinID);
  NewSkinUnlocked = true;
}

void DogModel::UnlockAnimation(const std::string& animation) {
  // Blank names and repeats are ignored, but a name that is kept is stored as given, with any
  // spaces around it.
  if (!Trim(animation).empty() && !HasAnimation(animation)) UnlockedAnimations.push_back(animation);
}

bool DogModel::HasAnimation(std::string_view animation) const { return Contains(UnlockedAnimations, animation); }

// Both counts are saved, so photos that haven't been looked at are still pending in the next
// session.
void DogModel::AddGalleryPhoto() {
  GalleryPhotosUnlocked += 1;
  GalleryPhotosPendingUnlock += 1;
}
