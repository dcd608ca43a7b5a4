#pragma once
#include <functional>
#include <memory>
#include <string>

#include "app/controllers/controller_base.h"
#include "utility/serializable/serializable_key_value_pair.h"
#include "world/view/interfaces/i_furniture_list_view.h"

class DatabaseManager;
class GameServerData;
class GuidanceController;
class ISceneLoader;

// The window with the furniture that the player hasn't placed. It follows the inventory; what becomes of a piece that
// is pulled out or tapped is up to its owner.
class FurnitureListController : public ControllerBase {
 public:
  using Factory = std::function<std::shared_ptr<FurnitureListController>()>;
  explicit FurnitureListController(Container& container);

  Event<> OnLoadingComplete;  // whenever it has been filled or refreshed
  Event<const FurnitureDefinition&, Vector2>
      OnFurnitureSelected;  // with the place of the screen where the finger came down
  Event<const std::string&> OnItemStartSelected, OnFurnitureTapped;
  Event<const std::string&> OnCategoryFilterChanging;

  void ChangeFilterCategory(const std::string& category);  // none: the present one again

  bool IsUIUpdating() const { return _furnitureListView && _furnitureListView->IsUIUpdating(); }
  void ShowUI(bool isShown);
  void EnableRemoveFurnitureButton(bool isEnabled);
  bool IsOnRemoveButton(Vector2 screenPosition) const;

 protected:
  void SetupViews() override;
  void CleanupViews() override;

 private:
  void OnViewLoaded(const Handle<IFurnitureListView>& view);
  void RefreshDisplay(const SerializableKeyIntPair& changed);
  void UpdateNewItemBadges(const std::string& category);
  void HideTabsWithoutPlace() const;
  void RebuildFurnitureList(const std::vector<const FurnitureDefinition*>& list, const std::string& category);
  void HandleOnItemSelected(const std::string& furnitureID, Vector2 pressPosition);

  ISceneLoader& _sceneLoader;
  GameServerData& _gameServerData;
  DatabaseManager& _databaseManager;
  GuidanceController& _guidanceController;
  Handle<IFurnitureListView> _furnitureListView;
  std::string _currentCategory;
};
