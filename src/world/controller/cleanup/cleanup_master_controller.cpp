/*
 * Keeps piles of mess in the zone while the saved IsActive flag is on, and takes them away when it
 * goes off. The rows are loaded at the start; until they arrive, changes of the flag have no
 * effect, and their arrival applies the flag as it then stands. Switching on builds a pool,
 * registers it with the InteractionController, which brings piles out later, and shows some at
 * once for the time in which nobody cleaned. Cleanings are passed on to the quests.
 */
#include "world/controller/cleanup/cleanup_master_controller.h"

#include <algorithm>

#include "app/commands/command_manager.h"
#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "content/tables/constants_manager.h"
#include "content/tables/database_manager.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "utility/values/random_extensions.h"
#include "world/controller/cleanup/interaction_controller.h"

namespace {

// CatchUp finds a pile by building its ID again from the number, so both must use this format: 3
// gives CleanupItem3.
std::string PileID(int32_t number) { return Format("CleanupItem{0}", {number}); }

}  // namespace

CleanupMasterController::CleanupMasterController(Container& container)
    : _cleanupItemControllerFactory(container.Get<CleanupItemController::Factory>()),
      _interactionController(container.Get<InteractionController>()),
      _databaseManager(container.Get<DatabaseManager>()),
      _gameServerData(container.Get<GameServerData>()),
      _cleanliness(_gameServerData.ZoneData.CleanlinessData),
      _timeManager(container.Get<TimeManager>()),
      _questManager(container.Get<InteractionEventManager>()),
      _constantsManager(container.Get<ConstantsManager>()) {
  container.Get<CommandManager>().AddCommand(
      *this, "spawnmess",
      [this](const auto& words, const auto& onComplete) {
        SpawnMess(words);
        onComplete();
      },
      "Spawns either a random mess pile, or one of a specified ID.\nUsage: spawnmess [type ID]");
}

void CleanupMasterController::SetupController() {
  _cleanliness.ItemsCleaned.OnValueUpdated.Add<&CleanupMasterController::HandleItemsCleaned>(*this);
  _cleanliness.IsActive.OnValueUpdated.Add(*this, [this](bool, bool isActive) { ToggleCleanup(isActive); });
}

void CleanupMasterController::StartController() {
  ControllerBase::StartController();
  _databaseManager.CleanupItems.GetAllItemsAsync({*this, [this](const auto& rows) {
                                                    StoreRows(rows);
                                                    ToggleCleanup(_cleanliness.IsActive);
                                                  }});
}

// The draw is limited to rows that allow the current zone, but the ID map takes rows of other
// zones too, so spawnmess can name them. Of two rows with one ID the first stays in the map.
void CleanupMasterController::StoreRows(const std::vector<const CleanupItem*>& rows) {
  for (const CleanupItem* row : rows) {
    if (std::ranges::count(row->AllowedZoneIDs, _gameServerData.ZoneData.CurrentZone))
      _weightedCleanupItems.emplace_back(row, row->Chance);
    if (!_idToCleanupItem.try_emplace(row->ID, row).second) Log::Error("Duplicate cleanup item ID " + row->ID);
  }
  _hasRows = true;
}

// --- the pool

void CleanupMasterController::EnableCleanup(bool isEnabled) { _cleanliness.IsActive = isEnabled; }

void CleanupMasterController::ToggleCleanup(bool isEnabled) {
  // Without rows the exchange isn't reached, so _isEnabled stays false and the call from
  // StartController still counts as a change. Later, a repeated value ends here and can't build a
  // second pool.
  if (!_hasRows || std::exchange(_isEnabled, isEnabled) == isEnabled) return;
  if (isEnabled)
    SetupPiles();
  else
    ClearPiles();
}

void CleanupMasterController::SetupPiles() {
  for (int32_t i = 0; i < _constantsManager.Game.CleanupPilesMax; ++i) CreatePile(DrawRow());
  CatchUp();
}

// A pile for each full step since the last cleaning, the latest of the pool first.
void CleanupMasterController::CatchUp() {
  // With a step of 60, 150 seconds and a first pool of 10, CleanupItem9 and CleanupItem8 come out
  // and 30 seconds are left over. A step of 0 or less brings out CleanupPilesMax piles.
  const float step = _constantsManager.Game.CleanupItemSpawnRate;
  auto elapsed = static_cast<float>((_timeManager.GetTime() - _cleanliness.LastCleaned).TotalSeconds());
  for (int32_t i = 0; i < _constantsManager.Game.CleanupPilesMax && (step <= 0 || elapsed >= step); ++i) {
    _interactionController.ForceInteractable(PileID(_maxID - 1 - i), true);
    elapsed -= step;
  }
}

void CleanupMasterController::ClearPiles() {
  // The member is emptied first, so what runs during the loop sees no half-cleared pool. _maxID
  // goes on counting, so a later pool gets new IDs.
  for (const auto& pile : std::exchange(_cleanupControllers, {})) {
    _interactionController.RemoveInteractable(*pile);
    pile->Destroy();
  }
}

CleanupItemController& CleanupMasterController::CreatePile(Maybe<const CleanupItem> row) {
  CleanupItemController& pile = *_cleanupControllers.emplace_back(_cleanupItemControllerFactory(row, PileID(_maxID++)));
  InitialiseChildController(pile);
  _interactionController.AddInteractable(pile);
  return pile;
}

Maybe<const CleanupItem> CleanupMasterController::DrawRow() const {
  return RandomExtensions::GetWeightedValue(_weightedCleanupItems);
}

void CleanupMasterController::HandleItemsCleaned(int32_t, int32_t) {
  _questManager.ObserveInteraction(InteractionIDs::SANCTUARY_CLEAN_SINGLE, 1);
  // The pile just cleaned must be switched off by now, or it would keep the full cleaning from
  // being reported.
  if (std::ranges::none_of(_cleanupControllers, &CleanupItemController::IsInteractable))
    _questManager.ObserveInteraction(InteractionIDs::SANCTUARY_CLEAN_FULL, 1);
}

void CleanupMasterController::SpawnMess(const std::vector<std::string>& words) {
  if (!_hasRows) return Log::Error("There can be no mess before the sanctuary is open");
  // words[0] is the command itself. A spawned pile joins the pool on top of CleanupPilesMax and
  // goes with it in ClearPiles.
  if (words.size() < 2) return CreatePile(DrawRow()).SetInteractable(true);
  const auto found = _idToCleanupItem.find(words[1]);
  if (found == _idToCleanupItem.end()) return Log::Error("No mess has the ID " + words[1]);
  CreatePile(found->second).SetInteractable(true);
}
