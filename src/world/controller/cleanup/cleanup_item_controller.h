#pragma once
#include "app/controllers/controller_base.h"
#include "content/rows/world/cleanup_item.h"
#include "world/controller/cleanup/i_interactable_controller.h"
#include "world/view/interfaces/i_cleanup_item_view.h"

class GameServerData;
class IRewardManager;
class InteractionEventManager;
class MainCurrencyController;
class DogPlaces;
class MapManager;
class TimeManager;
class ZoneMap;
struct CleanupManager;

// One mess of the pool. Switched on, it turns up on a free cell and stays until the player cleans it, also beyond its
// time; then it pays, and may come again elsewhere.
class CleanupItemController : public ControllerBase, public IInteractableController {
 public:
  using Factory = std::function<std::shared_ptr<CleanupItemController>(Maybe<const CleanupItem> row, std::string id)>;
  CleanupItemController(Container& container, Maybe<const CleanupItem> row, std::string id);  // no row: it never shows

  std::string ID() const override { return _id; }
  void SetInteractable(bool isEnabled) override;
  bool IsInteractable() const override { return _isInteractable; }
  bool IsAvailableForInteraction() const override { return _isAvailable; }
  bool IsValidInteractable() const override { return true; }

  Handle<ICleanupItemView> GetView() const { return _cleanupItemView; }

 protected:
  void CleanupViews() override;

 private:
  void Spawn(const ZoneMap& map);
  void CreateView(Vector2Int cell);
  void HandleViewCreated(const Handle<ICleanupItemView>& view);
  void HandleOnCleanupItemTapped();
  void Pay(Vector3 position);
  void ShowGain(RewardTypes currency, int32_t before, Vector3 position) const;

  const Maybe<const CleanupItem> _cleanupItem;
  const std::string _id;
  ICleanupItemViewFactory& _cleanupItemFactory;
  IRewardManager& _rewardManager;
  GameServerData& _gameServerData;
  MapManager& _mapManager;
  DogPlaces& _dogPlaces;
  TimeManager& _timeManager;
  InteractionEventManager& _eventManager;
  const CleanupManager& _cleanupManager;
  MainCurrencyController& _mainCurrencyController;

  Handle<ICleanupItemView> _cleanupItemView;
  bool _isInteractable = false;
  bool _isAvailable = true;  // it has no view, and none is on its way
};
