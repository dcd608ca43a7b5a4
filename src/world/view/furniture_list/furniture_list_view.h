/*
 * Declares the strip's view, whose state falls into three parts: the tab last pressed, the cells
 * with the category they belong to, and whether the player has minimised it. The first two can
 * differ, since a tab press and the rebuild that follows it are separate steps.
 */
#pragma once
#include <map>
#include <string>

#include "engine/motion/clip_player.h"
#include "engine/scene/widgets/scroll_area.h"
#include "ui/buttons/button_view.h"
#include "ui/items/simple_object_pool.h"
#include "ui/popups/popup_base_view.h"
#include "ui/widgets/tab_view.h"
#include "world/view/furniture_list/furniture_list_item_view.h"

class GameServerData;

// The strip at the foot of the screen in decorate mode. It slides away while a piece is carried, and when the player
// wants to see more of the floor.
class FurnitureListView : public PopupBaseView, public virtual IFurnitureListView {
 public:
  void RegisterTabClickEvent() override;
  void HideTab(std::string_view category) override;
  std::string GetCurrentType() const override { return _crtType; }
  void SetBadge(std::string_view category, bool isActive) override;

  void RebuildFurnitureList(std::vector<const FurnitureDefinition*> furnitureList,
                            const std::string& furnitureCategory) override;
  // True only while a rebuild for another category waits between frames.
  bool IsUIUpdating() const override { return _updateCoroutine.IsRunning(); }
  void CreateOrUpdateItemView(const FurnitureDefinition& furnitureDefinition, int32_t amount) override;
  void DeleteItemView(const std::string& itemID) override;
  void Clear() override;
  void SetGuidanceTarget() override;

  void ShowUI(bool) override {}  // it stays while a piece is only selected
  void EnableRemoveFurnitureButton(bool isEnabled) override { _removeFurnitureButton->Owner().SetActive(isEnabled); }
  bool IsOnRemoveButton(Vector2 screenPosition) const override;

  void Initialise(Container& container) override;

 private:
  Handle<FurnitureListItemView> CreateItemView();
  // Static, because the pool gets it as a plain function; all it needs is the cell.
  static void HandleItemViewRelease(FurnitureListItemView& cell);
  void BubbleUpOnSortTypeRequested(const std::string& category);
  Task Rebuild(std::vector<const FurnitureDefinition*> rows, bool categoryChanged);
  void OnBackPressed();
  Task ToggleMinimised();
  void Slide(bool isOut);

  Handle<ButtonView> _backButton, _guidanceButton, _minimiseButton, _maximiseButton;
  Handle<RectTransform> _removeFurnitureButton;
  Handle<Object> _content, _emptyDisplay, _newWallpaperWallBadge, _newWallpaperFloorBadge;
  Handle<ScrollArea> _itemScrollRect;
  Handle<TabView> _tabPanel;
  Handle<ClipPlayer> _SlideAnimation;

  // Set in Initialise, which has to come before the first rebuild, as the amounts are read through
  // it.
  Maybe<GameServerData> _gameServerData;
  std::string _crtType, _currentCategory;  // of the tab that was pressed last, and of the cells
  // Changed only by ToggleMinimised. Sliding away for a carried piece leaves it alone, which is
  // how the release knows to bring the strip back.
  bool _isMinimised = false;
  // Making a cell needs _content and the factory in the container, so none may be taken before
  // both are there.
  SimpleObjectPool<FurnitureListItemView> _itemPool{[this] { return CreateItemView(); }, {}, &HandleItemViewRelease};
  // The cells in use, by furniture ID, at most one for a piece. The order on the screen comes from
  // the sibling index, not from this map.
  std::map<std::string, Handle<FurnitureListItemView>, std::less<>> _itemViews;
  // Kept so that the next rebuild can stop this one.
  TaskRun _updateCoroutine;

  DESCRIBE_MORE(PopupBaseView, _backButton, _guidanceButton, _minimiseButton, _maximiseButton, _removeFurnitureButton,
                _content, _emptyDisplay, _newWallpaperWallBadge, _newWallpaperFloorBadge, _itemScrollRect, _tabPanel,
                _SlideAnimation)
};
