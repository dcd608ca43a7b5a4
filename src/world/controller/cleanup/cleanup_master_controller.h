#pragma once
#include <map>
#include <utility>
#include <vector>

#include "world/controller/cleanup/cleanup_item_controller.h"

class ConstantsManager;
class DatabaseManager;
class InteractionController;
struct CleanlinessData;

// The mess of the zone: a pool of piles that the InteractionController brings out one by one, and that has gathered
// while nobody cleaned.
class CleanupMasterController : public ControllerBase {
 public:
  explicit CleanupMasterController(Container& container);

  void EnableCleanup(bool isEnabled);  // in the saved game; a new one begins without mess
  const std::vector<std::shared_ptr<CleanupItemController>>& Piles() const { return _cleanupControllers; }

  void StartController() override;

 protected:
  void SetupController() override;

 private:
  void StoreRows(const std::vector<const CleanupItem*>& rows);
  void ToggleCleanup(bool isEnabled);
  void SetupPiles();
  void CatchUp();
  void ClearPiles();
  CleanupItemController& CreatePile(Maybe<const CleanupItem> row);
  Maybe<const CleanupItem> DrawRow() const;
  void HandleItemsCleaned(int32_t, int32_t);
  void SpawnMess(const std::vector<std::string>& words);

  CleanupItemController::Factory& _cleanupItemControllerFactory;
  InteractionController& _interactionController;
  DatabaseManager& _databaseManager;
  GameServerData& _gameServerData;
  CleanlinessData& _cleanliness;
  TimeManager& _timeManager;
  InteractionEventManager& _questManager;
  const ConstantsManager& _constantsManager;

  bool _hasRows = false, _isEnabled = false;
  int32_t _maxID = 0;                                                         // the next pile's number
  std::vector<std::pair<const CleanupItem*, int32_t>> _weightedCleanupItems;  // those of this zone
  std::map<std::string, const CleanupItem*> _idToCleanupItem;
  std::vector<std::shared_ptr<CleanupItemController>> _cleanupControllers;
};
