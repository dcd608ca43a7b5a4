#pragma once
#include <optional>
#include <string_view>
#include <vector>

#include "economy/model/inventory_item.h"
#include "engine/core/values.h"
#include "ui/hud/hud_dogs.h"

class CoordinateCalculator;
class DatabaseManager;
class DogFocusController;
class DogItemManager;
class DogModel;
class DraggedItemManager;
class GameServerData;
class GuidanceController;
class InputController;
class InventoryManager;
class ISceneLoader;
struct DogItemCategory;
struct IAudioInterface;
struct IDogInventoryUIView;
struct IDraggedItemViewWorld;
struct IDraggedItemViewWorldFactory;
struct Touch;

// The drawer of treats or toys. What is pulled upwards out of it follows the finger through the room, and is offered
// to the dogs where it is let go; it stays in the inventory until one of them takes it. The HUD's router opens it:
//
//   _inputController.TriggerButton(ButtonIDs::FOOD_INVENTORY);
class DogInventoryController : public HudDrawer {
 public:
  DogInventoryController(Container& container, DogItemTypes type);

  DogItemTypes CurrentType() const override { return _currentType; }
  void SetType(DogItemTypes type) override;
  void SetCategory(Maybe<const DogItemCategory> category);  // none: all
  std::string_view GuidanceID() const;

  void InitCategories();  // tells the view all that there are
  void RefreshDisplay();
  void DelayDestroy();  // only slides out

  void UpdateController() override;

 protected:
  void SetupController() override;
  void SetupViews() override;
  void CleanupViews() override;

 private:
  void HandleViewLoaded(Handle<IDogInventoryUIView> view);
  void HandleFocusChanged(Handle<DogModel> to);

  void CreateItems();
  std::vector<InventoryItem> ListedStacks() const;
  void ShowEmptyState();

  void HandleOnItemSelected(const InventoryItem& item, const Touch& touch);
  void HandleOnItemDrag(const InventoryItem& item, const Touch& touch);
  void Lift(const InventoryItem& item, Vector2 screen);
  void FollowFinger(const std::vector<Touch>& touches);
  void CarryTo(Vector2 screen);
  void HandleItemReleased(const InventoryItem& item);
  void EndDrag();

  ISceneLoader& _sceneLoader;
  InventoryManager& _inventoryManager;
  DatabaseManager& _databaseManager;
  const CoordinateCalculator& _coordinateCalculator;
  IDraggedItemViewWorldFactory& _itemWorldViewFactory;
  DraggedItemManager& _draggedItemManager;
  InputController& _inputController;
  const GameServerData& _gameServerData;
  GuidanceController& _guidanceController;
  DogFocusController& _dogFocusController;
  IAudioInterface& _audioInterface;
  const DogItemManager& _dogItemManager;

  Handle<IDogInventoryUIView> _dogInventoryUIView;
  DogItemTypes _currentType;
  Maybe<const DogItemCategory> _category;

  Vector2 _draggedItemStart;                     // on the screen
  Handle<IDraggedItemViewWorld> _itemWorldView;  // while an item is lifted
  InventoryItem _draggedItem;
  std::optional<Vector2> _draggedItemPos;  // in the world, where the dogs know it to be
};
