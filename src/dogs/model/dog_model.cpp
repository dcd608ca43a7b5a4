#include "dogs/model/dog_model.h"

#include <algorithm>

#include "app/time/time_manager.h"
#include "content/tables/database_manager.h"
#include "engine/core/container.h"
#include "engine/core/log.h"
#include "engine/core/text.h"
#include "world/model/furniture_location.h"

namespace {

template <class T, class Value>
bool Contains(const std::vector<T>& list, const Value& value) {
  return std::ranges::find(list, value) != list.end();
}

}  // namespace

DogModel::DogModel(const DogDescription& description)
    : ID(description.ID), Description(&description), SkinNames{description.SpineSkin} {
  Log::Plain("New Dog:" + ToString());
}

void DogModel::RegisterManagers(Container& scene) {
  _databaseManager = &scene.Get<DatabaseManager>();
  _timeManager = &scene.Get<TimeManager>();
}

std::shared_ptr<DogModel> DogModel::Clone() const {
  const auto clone = std::make_shared<DogModel>();
  ReadJson(WriteJson(*this), *clone);
  clone->Description = Description;
  clone->_databaseManager = _databaseManager;
  clone->_timeManager = _timeManager;
  return clone;
}

// Friendship

int32_t DogModel::CurrentLevelXPLimit() const { return Description->GetXpRequirementForLevel(Level); }
int32_t DogModel::XPToNextLevel() const { return CurrentLevelXPLimit() - LevelXP; }
int32_t DogModel::MaxXPGain() const { return IsYarnForCurrentLevelPlayed() ? XPToNextLevel() : 0; }

DogModel::XPGain DogModel::GiveXP(int32_t amount) {
  const int32_t limit = CurrentLevelXPLimit();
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
  if (!force && _totalLoyalty > 0) return;
  _totalLoyalty = LevelXP;
  for (int32_t level = 1; level < Level; ++level) _totalLoyalty += Description->GetXpRequirementForLevel(level);
}

bool DogModel::IsRewardAvailableForClaim(int32_t level) const {
  return !Contains(CollectedLevelRewards, level) &&
         (level < Level || (level == Level && IsYarnForCurrentLevelPlayed()));
}

bool DogModel::RewardsPending() const {
  return std::ranges::any_of(Description->ChapterRewardBundleIDs,
                             [this](const auto& reward) { return IsRewardAvailableForClaim(reward.Level); });
}

void DogModel::ClaimLoyalty() {
  GiveXP(ToInt(AccumulatedLoyaltyToClaim));
  AccumulatedLoyaltyToClaim = 0;
  LastLoyaltyCollection = _timeManager->GetTime();
}

// Stories

bool DogModel::IsQuestYarnCompleted(std::string_view yarnID) const { return Contains(CompletedQuestYarns, yarnID); }

void DogModel::SetQuestYarnCompleted(const std::string& yarnID) {
  if (IsQuestYarnCompleted(yarnID)) return;
  CompletedQuestYarns.push_back(yarnID);
  ShowWoofBook = true;
  Log::Plain(ID + " set to show woofbook by " + yarnID);
}

std::vector<const DogYarn*> DogModel::GetAllStoryYarnsForLevel(int32_t level) const {
  std::vector<const DogYarn*> yarns = _databaseManager->DogYarns.GetAllItemsSynchronous();
  std::erase_if(yarns, [&](const DogYarn* yarn) {
    return !yarn->IsStoryYarn || yarn->UnlockLevel != level || yarn->DogID != ID;
  });
  return yarns;
}

bool DogModel::IsYarnForCurrentLevelPlayed() const {
  return !GetAllStoryYarnsForLevel(Level).empty() && !GetWaitingYarn();
}

Maybe<const DogYarn> DogModel::GetWaitingYarn() const {
  for (const DogYarn* yarn : GetAllStoryYarnsForLevel(Level))
    if (!IsQuestYarnCompleted(yarn->ID)) return yarn;
  return nullptr;
}

// Food, toy and petting

void DogModel::AddStomachItem(const InventoryItem& item) {
  if (FeedChargesRemaining() <= 0) Log::Warning("Overfed dog " + ToString());
  const DogHeldItem food{item, _timeManager->GetTime()};
  _stomachItems.push_back(food);
  StomachItemAdd(food);
  OnStomachItemsChanged();
}

void DogModel::RemoveStomachItem(int32_t index) {
  const DogHeldItem food = _stomachItems.at(static_cast<std::size_t>(index));
  _stomachItems.erase(_stomachItems.begin() + index);
  StomachItemRemoved(food);
  OnStomachItemsChanged();
}

int32_t DogModel::MaxFeedCharges() const { return Description->MaxFeedChargesForLevel(Level); }
int32_t DogModel::FeedChargesRemaining() const { return MaxFeedCharges() - static_cast<int32_t>(_stomachItems.size()); }

void DogModel::GiveToy(const InventoryItem& item) {
  _currentToyItem = {item, _timeManager->GetTime()};
  OnCurrentPlayItemChanged(item);
}

void DogModel::RemoveToy() {
  const bool hadToy = HasPlayItem();
  _currentToyItem = {};
  if (hadToy) OnCurrentPlayItemChanged({});
}

int32_t DogModel::MaxPettingCharges() const { return Description->MaxPettingChargesForLevel(Level); }

void DogModel::SetCurrentPettingCharges(int32_t charges) {
  if (charges == _currentPettingCharges) return;
  _currentPettingCharges = std::clamp(charges, 0, std::max(MaxPettingCharges(), 0));
  OnPettingChargesChanged();
}

// Where it is

Vector2Int DogModel::CurrentGridPosition() const {
  return {RoundToInt(CurrentPosition().x), RoundToInt(CurrentPosition().y)};
}

void DogModel::SetGridPosition(Vector2 position) {
  const Vector2 before = CurrentPosition();
  MoveTo(position);
  FurnitureInstanceID = 0;
  FurnitureSpot = 0;
  if (Distance(before, position) >= 1e-5f) OnCurrentPositionChanged(before, position, nullptr, 0);
}

void DogModel::SetGridPosition(const FurnitureLocation& furniture, int32_t spot) {
  const Vector2 before = CurrentPosition();
  const Vector2Int entrance = furniture.EntrancePosition();
  MoveTo({static_cast<float>(entrance.x), static_cast<float>(entrance.y)});
  FurnitureInstanceID = furniture.InstanceID;
  FurnitureSpot = spot;
  OnCurrentPositionChanged(before, CurrentPosition(), &furniture, spot);
}

// What the player knows of it

void DogModel::UnlockAllLockedInfo() {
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
  return found == _favUnlocks.end() ? UnlockStages::Locked : found->UnlockStage;
}

void DogModel::SetUnlockStageForFavID(const std::string& favID, UnlockStages stage) {
  std::erase_if(_favUnlocks, [&](const FavUnlockStages& unlock) { return unlock.FavID == favID; });
  _favUnlocks.push_back({favID, stage});
  OnSetFavUnlockStage(favID, stage);
}

// What it has been given for good

void DogModel::AddSkin(const std::string& skinID) {
  if (Contains(UnlockedSkins, skinID) || (Description && !Contains(Description->Skins, skinID))) return;
  UnlockedSkins.push_back(skinID);
  NewSkinUnlocked = true;
}

void DogModel::UnlockAnimation(const std::string& animation) {
  if (!Trim(animation).empty() && !HasAnimation(animation)) UnlockedAnimations.push_back(animation);
}

bool DogModel::HasAnimation(std::string_view animation) const { return Contains(UnlockedAnimations, animation); }

void DogModel::AddGalleryPhoto() {
  GalleryPhotosUnlocked += 1;
  GalleryPhotosPendingUnlock += 1;
}
