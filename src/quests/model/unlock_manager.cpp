/*
 * Counts for each unlock how many reached milestones open it; an unlock is open as long as it has
 * an entry in the map. Adding a milestone raises the counts of the unlocks in its table row, and
 * removing it lowers them again. Permanent milestones live in the shared server data, temporary
 * ones in this object. Setup has to finish first, because it loads the table and then replays the
 * saved milestones.
 */
#include "quests/model/unlock_manager.h"

#include <algorithm>

#include "app/settings/application_settings.h"
#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"

UnlockManager::UnlockManager(Container& container)
    : _databaseManager(container.Get<DatabaseManager>()),
      _gameServerData(container.Get<GameServerData>()),
      _localisationManager(container.Get<ILocalisationManager>()),
      _applicationSettings(container.Get<ApplicationSettings>()) {}

void UnlockManager::Setup(Callback<> onComplete) {
  Clear();
  _setupComplete = _postSetupComplete = false;
  const auto apply = [this, onComplete = std::move(onComplete)] {
    if (_applicationSettings.VerboseDebugLogging()) ReportUnknownDisplayTypes();
    // Has to be set before the loop, as ProcessMilestoneAdd refuses to count while it is false.
    _setupComplete = true;
    for (const std::string& milestone : _gameServerData.UnlockedMilestones) ProcessMilestoneAdd(milestone);
    OnSetupComplete();
    onComplete();
    // Set last, so neither the replay nor an unlock made by a listener or by onComplete raises
    // OnUnlock.
    _postSetupComplete = true;
  };
  _databaseManager.MilestoneUnlocks.EnsureAssetLoaded({*this, apply});
}

// Compares each written type with the name of the value it was parsed to; a difference means the
// text was not recognised. An empty type is accepted.
void UnlockManager::ReportUnknownDisplayTypes() const {
  for (const MilestoneToUnlocks* row : _databaseManager.MilestoneUnlocks.GetAllItemsSynchronous())
    for (const UnlockData& unlock : row->Unlocks)
      if (const std::string& type = unlock.UnlockTypeString(); !type.empty() && type != NameOf(unlock.DisplayType))
        Log::Warning("Failed to parse UnlockDisplayType:" + type);
}

void UnlockManager::Clear() {
  _unlocks.clear();
  _tempMilestones.clear();
}

// --- milestones

void UnlockManager::UnlockMilestone(const std::string& milestone) {
  auto& saved = _gameServerData.UnlockedMilestones;
  // Only the saved list is checked, so a milestone already reached temporarily is counted a second
  // time. Its unlocks go from 1 to 2 and stay open at 1 when the temporary one is locked.
  if (std::ranges::find(saved, milestone) != saved.end()) return;
  saved.push_back(milestone);
  // Both events come before the counting, so a listener asking IsUnlocked does not yet see what
  // this milestone adds.
  OnPermanentMilestoneAdded(milestone);
  OnMilestoneAdded(milestone);
  ProcessMilestoneAdd(milestone);
}

void UnlockManager::UnlockMilestoneTemp(const std::string& milestone) {
  // Looks through both lists, so a milestone that is already saved gains no temporary count.
  const std::vector<std::string> reached = GetAllMilestones();
  if (std::ranges::find(reached, milestone) != reached.end()) return;
  _tempMilestones.push_back(milestone);
  ProcessMilestoneAdd(milestone);
  OnMilestoneAdded(milestone);
}

void UnlockManager::LockMilestone(const std::string& milestone) {
  // Counts drop only if something was really erased, which keeps them in step with the list when a
  // milestone is locked twice.
  if (std::erase(_gameServerData.UnlockedMilestones, milestone) > 0) ProcessMilestoneRemove(milestone);
}

void UnlockManager::LockTempMilestone(const std::string& milestone) {
  if (std::erase(_tempMilestones, milestone) > 0) ProcessMilestoneRemove(milestone);
}

std::vector<std::string> UnlockManager::GetAllMilestones() const {
  std::vector<std::string> milestones = _gameServerData.UnlockedMilestones;
  // A milestone made permanent after being temporary is in both lists, but is returned once.
  for (const std::string& milestone : _tempMilestones)
    if (std::ranges::find(milestones, milestone) == milestones.end()) milestones.push_back(milestone);
  return milestones;
}

// --- what they open

void UnlockManager::ProcessMilestoneAdd(const std::string& milestone) {
  if (!_setupComplete) return Log::Error("All Milestones has not been initialized");
  for (const UnlockData& unlock : GetUnlocksForMilestone(milestone)) UnlockDirect(unlock.ID);
}

void UnlockManager::ProcessMilestoneRemove(const std::string& milestone) {
  for (const UnlockData& unlock : GetUnlocksForMilestone(milestone)) LockDirect(unlock.ID);
}

void UnlockManager::UnlockDirect(const std::string& id) {
  // A new id starts at 0, so the first milestone brings it to 1 and is announced; going from 1 to
  // 2 is silent.
  if (++_unlocks[id] == 1 && _postSetupComplete) OnUnlock(id);
}

void UnlockManager::LockDirect(std::string_view id) {
  // With two milestones the count goes from 2 to 1 and the unlock stays; the next call reaches 0
  // and erases it. The erasing matters because IsUnlocked looks only for an entry, not at its
  // number. An unknown id is ignored.
  if (const auto found = _unlocks.find(id); found != _unlocks.end() && --found->second == 0) _unlocks.erase(found);
}

bool UnlockManager::IsUnlocked(std::string_view id, bool emptyIsUnlocked) const {
  // An id of nothing but whitespace counts as empty too. Without the flag it is looked up like any
  // other.
  return (emptyIsUnlocked && Trim(id).empty()) || _unlocks.contains(id);
}

std::vector<UnlockData> UnlockManager::GetUnlocksForMilestone(std::string_view milestone) const {
  const auto row = _databaseManager.MilestoneUnlocks.GetItemSynchronous(milestone);
  return row ? row->Unlocks : std::vector<UnlockData>();
}

// Gives nullopt if no milestone opens the id, an empty string if one does but its text has no key,
// and the text otherwise. If several rows open the id, the first one found answers.
std::optional<std::string> UnlockManager::GetUnlockStringForID(std::string_view id) const {
  const auto& rows = _databaseManager.MilestoneUnlocks.GetAllItemsSynchronous();
  const auto opens = [&](const MilestoneToUnlocks* row) {
    return std::ranges::find(row->Unlocks, id, &UnlockData::ID) != row->Unlocks.end();
  };
  const auto found = std::ranges::find_if(rows, opens);
  if (found == rows.end()) return std::nullopt;
  const MilestoneToUnlocks& row = **found;
  if (!_localisationManager.DoesKeyExistWithFallback(row.UnlockString)) return "";
  const std::string text = _localisationManager.GetString(row.UnlockString);
  // If the values cannot be put into the text, it is returned unformatted.
  return TryFormat(text, std::vector<FormatValue>(row.UnlockReplace.begin(), row.UnlockReplace.end())).value_or(text);
}
