#pragma once
#include <string_view>
#include <vector>

#include "dogs/controller/drawer/drawer_item_carrier.h"
#include "economy/model/inventory_item.h"
#include "ui/hud/hud_dogs.h"

class DatabaseManager;
class DogFocusController;
class DogItemManager;
class DogModel;
class GameServerData;
class GuidanceController;
class InputController;
class InventoryManager;
class ISceneLoader;
struct DogItemCategory;
struct IAudioInterface;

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

  void UpdateController() override { _carrier.Update(); }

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

  ISceneLoader& _sceneLoader;
  InventoryManager& _inventoryManager;
  DatabaseManager& _databaseManager;
  InputController& _inputController;
  const GameServerData& _gameServerData;
  GuidanceController& _guidanceController;
  DogFocusController& _dogFocusController;
  IAudioInterface& _audioInterface;
  const DogItemManager& _dogItemManager;

  Handle<IDogInventoryUIView> _dogInventoryUIView;
  DogItemTypes _currentType;
  Maybe<const DogItemCategory> _category;
  DrawerItemCarrier _carrier;
};
