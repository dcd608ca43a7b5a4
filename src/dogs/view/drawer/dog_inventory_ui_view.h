/*
 * Holds the parts of the inventory drawer and the little state it needs between calls. Whoever
 * drives it sets the type and category, fills in cells or an empty message, and slides it in and
 * out; the player's taps and drags come back as events. Food and toys each have a TabView, and
 * TabsOf picks between them.
 */
#pragma once
#include <string>
#include <vector>

#include "content/rows/items/dog_item_category.h"
#include "dogs/view/interfaces/i_dog_inventory_ui_view.h"
#include "engine/scene/widgets/scroll_area.h"
#include "ui/elements/localised_text.h"
#include "ui/popups/popup_base_view.h"
#include "ui/widgets/tab_view.h"

struct IAudioInterface;

// The drawer: a row of tabs over a row of cells. When it slides out of the way, its rim stays at the screen's edge,
// and takes back what the player would rather keep.
class DogInventoryUIView : public PopupBaseView, public virtual IDogInventoryUIView {
 public:
  void SetCategories(const std::vector<const DogItemCategory*>& categories) override;
  void RegisterTabClickEvent() override;
  void SetTypeAndCategory(DogItemTypes type, Maybe<const DogItemCategory> category) override;

  Handle<IInventoryItemView> CreateItemView(const InventoryItem& item) override;
  void ClearItems() override;

  void PlayMoveIn() override;
  void PlayMoveOut() override;
  // Affects just the horizontal axis of the list.
  void SetScrolling(bool scrolls) override { _itemScrollRect->Horizontal = scrolls; }
  bool IsPointInInventoryDropZone(Vector2 point) const override;

  void ShowGoShop() override { ShowEmpty(Links::Shop); }
  void ShowGoKitchenAndShop() override { ShowEmpty(Links::KitchenAndShop); }
  void ShowEmptyNoLinks() override { ShowEmpty(Links::None); }
  void HideGoLinks() override;

  void HideCloseButton() override { _backButton->SetVisible(false); }
  void HideTabs() override;
  void HideGuidance() override { _guidanceButton->SetVisible(false); }
  // Works on cells created afterwards; those already in the list keep their numbers.
  void HideQuantities() override { _hidesQuantities = true; }

  void OnBackPressed();

  // For what lies outside the list and is to scroll it.
  void HandleStartItemScroll(Touch& touch) { PassToList(&IDragHandler::OnBeginDrag, touch); }
  // Belongs between a start and an end, as the list gets the same three drag events that a finger
  // on it would cause.
  void HandleItemScroll(Touch& touch) { PassToList(&IDragHandler::OnDrag, touch); }
  void HandleEndItemScroll(Touch& touch) { PassToList(&IDragHandler::OnEndDrag, touch); }

  void Initialise(Container& container) override;
  void DestroySelf() override;

 private:
  // Chooses both the message and the buttons: Shop shows one button, KitchenAndShop both, None
  // neither.
  enum class Links { None, Shop, KitchenAndShop };

  // Any type other than Food falls to the toy tabs, as in SetTypeAndCategory.
  TabView& TabsOf(DogItemTypes type) const { return type == DogItemTypes::Food ? *_foodTab : *_toyTab; }
  void RegisterTab(DogItemTypes type, Maybe<const DogItemCategory> category);
  void ShowEmpty(Links links);
  void ShowLinks(Links links);
  // The event is a member pointer, so one method serves the start, the move and the end of a drag.
  void PassToList(void (IDragHandler::*event)(Touch&), Touch& touch) const;

  Handle<RectTransform> _mainPanel, _page, _rim;
  Handle<ClipPlayer> _SlideAnimation;
  Handle<ButtonView> _backButton, _guidanceButton;
  Handle<TabView> _foodTab, _toyTab;
  Handle<ScrollArea> _itemScrollRect;
  Handle<Object> _content, _itemTarget, _putBackHint;
  Handle<Object> _emptyInfoNode, _emptyBowl, _emptyBasket;
  Handle<LocalisedText> _emptyText;
  Handle<ButtonView> _goShopButton, _goKitchenButton;
  // Text keys, not the text itself. They are described below, so a scene file can set others.
  std::string _emptyInventoryWithLinksString = "EMPTY_INVENTORY";
  std::string _emptyInventoryWithNoLinksString = "EMPTY_INVENTORY_NOLINK";

  Maybe<IAudioInterface> _audioInterface;
  // The rows aren't owned here and must outlive these lists.
  std::vector<const DogItemCategory*> _foodCategories, _toyCategories;
  // The tab last chosen, kept to tell a new tab from a mere change of contents.
  Handle<Object> _shownTab;
  // _isTellingOfDrag is true just while OnItemDrag runs; _isOut remembers which way the drawer
  // last slid.
  bool _isTellingOfDrag = false, _hidesQuantities = false, _isOut = false;
  DESCRIBE_MORE(PopupBaseView, _mainPanel, _page, _rim, _SlideAnimation, _backButton, _guidanceButton, _foodTab,
                _toyTab, _itemScrollRect, _content, _itemTarget, _putBackHint, _emptyInfoNode, _emptyBowl, _emptyBasket,
                _emptyText, _goShopButton, _goKitchenButton, _emptyInventoryWithLinksString,
                _emptyInventoryWithNoLinksString)
};
