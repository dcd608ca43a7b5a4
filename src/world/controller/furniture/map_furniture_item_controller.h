#pragma once
#include <functional>
#include <memory>
#include <string>

#include "app/controllers/controller_base.h"
#include "world/controller/cleanup/i_interactable_controller.h"
#include "world/model/map_manager.h"
#include "world/view/interfaces/i_furniture_item_view.h"

class DatabaseManager;
class InteractionEventManager;
class IRewardManager;

// One placed piece of furniture: its view, its taps, and the reward that it offers now and then if its row says so.
class MapFurnitureItemController : public ControllerBase, public IInteractableController {
 public:
  using Factory = std::function<std::shared_ptr<MapFurnitureItemController>(std::shared_ptr<FurnitureLocation> piece)>;
  MapFurnitureItemController(Container& container, std::shared_ptr<FurnitureLocation> piece);  // with its row

  std::string ZoneID;
  Event<const FurnitureLocation&> OnViewLoaded;
  Event<MapFurnitureItemController&> OnFurnitureTapped;

  FurnitureLocation& Location() const { return *_furniture; }
  const FurnitureDefinition& Definition() const { return *_furniture->Definition; }
  Handle<IFurnitureItemView> GetView() const { return _furnitureView; }
  bool LoadingView() const { return !_furnitureView; }  // for good when its template is missing

  void SetSelected(bool isSelected);
  bool CheckBounds(Vector2 world) const;
  MapManager::LocationValidity Validity() const;
  void CheckForValidPosition();  // it is red where it can't stand

  std::string ID() const override { return _furniture->ToString(); }
  void SetInteractable(bool isEnabled) override;
  bool IsInteractable() const override { return _isInteractable; }
  bool IsAvailableForInteraction() const override { return IsValidInteractable(); }
  bool IsValidInteractable() const override { return Definition().IsInteractable; }

  std::string ToString() const { return "FurnitureItemController(" + _furniture->ToString() + ")"; }

 protected:
  void SetupViews() override;
  void CleanupViews() override;

 private:
  void HandleViewLoaded(const Handle<IFurnitureItemView>& view);
  void HandleButtonTap();
  void ShowRow();

  const std::shared_ptr<FurnitureLocation> _furniture;
  IFurnitureItemViewFactory& _furnitureItemViewFactory;
  DatabaseManager& _databaseManager;
  IRewardManager& _rewardManager;
  InteractionEventManager& _interactionEventManager;
  MapManager& _mapManager;

  Handle<IFurnitureItemView> _furnitureView;
  Maybe<const FurnitureDefinition> _alternateDefinition;  // shown while it is interactable
  bool _selected = false, _isInteractable = false;
};
