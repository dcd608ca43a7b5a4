/*
 * Decides when packs start and end without being asked for by id. Each check for a start handles
 * one kind of rule, passes over packs that are active or replace an expired one, and hands the
 * rest to StartPackIfValid. Ends by rule go through EndByRule and ends by lifetime through
 * CheckExpiry; both put the id into ExpiredBundles, which bars further starts by rule. CheckExpiry
 * also notes the start time in RunOutBundles, from which ResumeOffers can undo the expiry.
 */
#include <algorithm>

#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "engine/core/log/log.h"
#include "shop/model/shop_manager.h"

namespace {

// Mack's pack doesn't wait for his colour.
bool AreFavoritesKnown(const DogModel& dog) {
  const auto isKnown = [&dog](std::string_view id) { return dog.GetUnlockStageForFavID(id) != UnlockStages::Locked; };
  return isKnown("toy_fav") && isKnown("flav_fav") && (dog.ID == "DOG001" || isKnown("color_fav"));
}

}  // namespace

bool ShopManager::IsExpired(std::string_view id) const { return std::ranges::count(_shopData.ExpiredBundles, id) > 0; }

// A pack that replaces older ones isn't for those who have had their chance at one of them.
bool ShopManager::HasLivingRules(const Pack& pack) const {
  // Whether the pack itself has expired isn't asked here; StartPackIfValid does that.
  return std::ranges::none_of(pack.Row->OldBundleIDs, [this](const std::string& id) { return IsExpired(id); });
}

// --- starts

void ShopManager::StartPackIfValid(const Pack& pack) {
  const ShopPackDefinition& row = *pack.Row;
  if (IsExpired(row.ID)) return;
  // Read before StartPack, which may add the pack or, with no purchases left, end it.
  const bool wasActive = IsActive(row.ID);
  StartPack(row);
  // The shop is marked as new only for a pack that really joined the list and can be seen there.
  // IsItsTurn is asked after the start, which may have given the pack its group's slot.
  if (!wasActive && IsActive(row.ID) && row.PopupType == 0 && IsItsTurn(row)) _hasNewStuff = true;
}

void ShopManager::StartSuccessorOf(std::string_view id) {
  if (const auto next = _catalogue.FindSuccessor(id); next && HasLivingRules(*next)) StartPackIfValid(*next);
}

void ShopManager::CheckCommonBundle() {
  if (!HasRows("CheckCommonBundle()")) return;
  // Packs without a start rule are on offer from the set-up on.
  for (const Pack* pack : _catalogue.Live())
    if (pack->Row->StartTime.empty() && IsWaiting(*pack)) StartPackIfValid(*pack);
}

void ShopManager::CheckNewBundleByDogYarns() {
  if (!HasRows("CheckNewBundleByDogYarns()")) return;
  for (const Pack* pack : _catalogue.Live()) {
    const std::string& id = pack->Row->ID;
    // An entry for a pop-up or a purchase also keeps the pack from starting here.
    if (!pack->Start.StoryID || !IsWaiting(*pack) || _shopData.BundlePopState.HasKey(id) || WasBought(id)) continue;
    for (const auto& dog : _gameServerData.DogData.ActiveDogs)
      if (dog->IsQuestYarnCompleted(*pack->Start.StoryID)) StartPackIfValid(*pack);
  }
}

// An offer that pops up is for its level alone; who is past it gets its successor.
void ShopManager::CheckNewBundleByLevelUpdate(int32_t level) {
  if (!HasRows(Format("CheckNewBundleByLevelUpdate({0})", {level}))) return;
  for (const Pack* pack : _catalogue.Live()) {
    // A level already passed counts too, because levels gained elsewhere are first seen at the
    // set-up.
    if (!pack->Start.Level || level < *pack->Start.Level || !IsWaiting(*pack)) continue;
    // With a start level of 5 and the player at 7, a pack without a pop-up still starts, late as
    // it is.
    if (pack->Row->PopupType != 0 && level > *pack->Start.Level)
      StartSuccessorOf(pack->Row->ID);
    else
      StartPackIfValid(*pack);
  }
}

void ShopManager::CheckNewBundleByTutorial(std::string_view tutorial, std::string_view step) {
  if (!HasRows(Format("CheckNewBundleByTutorial({0}, {1})", {tutorial, step}))) return;
  for (const Pack* pack : _catalogue.Live()) {
    if (!pack->Start.IsStep(tutorial, step) || !IsWaiting(*pack) || WasBought(pack->Row->ID)) continue;
    // A third part names another pack that must have been bought first. With fewer parts the step
    // alone is enough.
    if (pack->Start.Parts.size() < 3 || WasBought(pack->Start.Parts[2])) StartPackIfValid(*pack);
  }
}

void ShopManager::CheckBundleToShowAfterAlreadyPurchasing(std::string_view id) {
  if (!HasRows(Format("CheckBundleToShowAfterAlreadyPurchasing({0})", {id}))) return;
  for (const Pack* pack : _catalogue.Live()) {
    const std::vector<std::string>& parts = pack->Start.Parts;
    // Here the first part of the start rule is compared with the id given. A rule without parts is
    // passed over.
    if (!parts.empty() && parts[0] == id && IsWaiting(*pack) && !WasBought(pack->Row->ID)) StartPackIfValid(*pack);
  }
}

void ShopManager::CheckNewBundleByFavoriteUpdate(std::string_view dogID) {
  if (!HasRows(Format("CheckNewBundleByFavoriteUpdate({0})", {dogID}))) return;
  for (const Pack* pack : _catalogue.Live()) {
    const std::optional<std::string>& wanted = pack->Start.DogID;
    // The set-up passes "all" to catch up on what happened while no handler was listening.
    if (!wanted || (dogID != *wanted && dogID != "all") || !IsWaiting(*pack)) continue;
    const std::shared_ptr<DogModel> dog = _gameServerData.DogData.GetDog(*wanted);
    if (dog && dog->UnlockState == DogUnlockStates::InWorld && AreFavoritesKnown(*dog)) StartPackIfValid(*pack);
  }
}

// One at a time, so that their offers don't fall over each other.
void ShopManager::CheckNewBundleByTime() {
  if (!HasRows("CheckNewBundleByTime()")) return;
  const DateTime now = _timeManager.GetTime();
  // Expired packs are left out here as well, although StartPackIfValid refuses them, or one of
  // them would make the quick test below succeed at every check.
  const auto isDue = [&](const Pack* pack) {
    const std::string& id = pack->Row->ID;
    return pack->Start.Date && *pack->Start.Date <= now && IsWaiting(*pack) && !WasBought(id) && !IsExpired(id);
  };
  if (!_catalogue.HasLive(isDue)) return;  // as in most seconds, which then copy no list
  for (const Pack* pack : _catalogue.Live()) {
    // Asked again for each pack, since a start earlier in this loop may have changed the answer.
    if (!isDue(pack)) continue;
    StartPackIfValid(*pack);
    // A pack with no purchases left is ended by its start, so the next one gets its turn in the
    // same check. Of two packs that do start, the second waits for the next check.
    if (IsActive(pack->Row->ID)) return;
  }
}

// --- ends

void ShopManager::EndByRule(const Pack& pack) {
  // A pack that isn't active must not be ended, as that would mark it as expired before it was
  // ever offered.
  if (!IsActive(pack.Row->ID) || !HasLivingRules(pack)) return;
  Log::Plain("#ENDTIMESTRING# Removing shop pack " + pack.Row->ID);
  DeactivateShopPack(pack.Row->ID);
}

void ShopManager::CheckEndBundleByLevelUpdate(int32_t level) {
  if (!HasRows(Format("CheckEndBundleByLevelUpdate({0})", {level}))) return;
  for (const Pack* pack : _catalogue.Live())
    if (pack->End.Level && level >= *pack->End.Level) EndByRule(*pack);
}

void ShopManager::CheckEndBundleByTutorialUpdate(std::string_view tutorial, std::string_view step) {
  if (!HasRows(Format("CheckEndBundleByTutorialUpdate({0}, {1})", {tutorial, step}))) return;
  for (const Pack* pack : _catalogue.Live())
    if (pack->End.IsStep(tutorial, step)) EndByRule(*pack);
}

// A pack with a rule for its end outlasts its lifetime.
bool ShopManager::CheckExpiry() {
  const DateTime now = _timeManager.GetTime();
  // Collected first, because starting successors and ending packs changes the list being read.
  std::vector<std::string> expired;
  bool hasEndRule = false;
  for (int32_t index = _shopData.BundleList.Count() - 1; index >= 0; --index) {
    const Maybe<const ShopPackDefinition> row = GetShopPack(_shopData.BundleList[index].K);
    std::optional<DateTime> end;
    if (!row || !GetEndTimeForDefinition(row, end)) continue;
    // A pack with a lifetime but no start time expires at once, even if it has a rule for its end.
    if (!end || (now >= *end && row->EndTimeString.empty()))
      expired.push_back(row->ID);
    else if (!row->EndTimeString.empty())
      hasEndRule = true;
  }
  for (const std::string& id : expired) {
    // Comes before the pack is marked as expired, or HasLivingRules would refuse a successor that
    // names it in OldBundleIDs. The start time is likewise read before DeactivateShopPack removes
    // it, and RunOutBundles is filled after, because that call clears the entry.
    StartSuccessorOf(id);
    const SerializableDateTime start = _shopData.BundleStartTime.GetValue(id);
    DeactivateShopPack(id);
    _shopData.RunOutBundles.Add(id, start);
  }
  if (hasEndRule) CheckEndBundleByLevelUpdate(_gameServerData.SanctuaryData.Level);
  return !expired.empty();
}

// They ran out while the clock was ahead, and it has been put right. One that was replaced stays away.
bool ShopManager::ResumeOffers() {
  // Collected first, because the loop below removes entries from RunOutBundles.
  std::vector<SerializableKeyTimePair> resumed;
  for (const SerializableKeyTimePair& offer : _shopData.RunOutBundles) {
    const Maybe<const ShopPackDefinition> row = GetShopPack(offer.K);
    const auto next = _catalogue.FindSuccessor(offer.K);
    if (next && (IsActive(next->Row->ID) || IsExpired(next->Row->ID))) continue;
    // A pack started at 10:00 with 60 minutes ran out when the clock said 11:05. If the clock now
    // says 10:30, it is resumed.
    if (row && _timeManager.GetTime() < offer.V.DateTime().AddMinutes(row->EndTime)) resumed.push_back(offer);
  }
  for (const auto& [id, start] : resumed) {
    // Both entries go before the start. Left in RunOutBundles, the pack would be resumed again at
    // the next check; left in ExpiredBundles, it would be active and still bar packs that replace
    // it.
    _shopData.RunOutBundles.RemoveByKey(id);
    std::erase(_shopData.ExpiredBundles, id);
    _shopData.BundleStartTime.Add(id, start);
    // The row exists, as the first loop passed over ids without one.
    StartPack(*GetShopPack(id));
  }
  return !resumed.empty();
}
