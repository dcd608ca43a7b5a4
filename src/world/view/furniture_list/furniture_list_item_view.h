#pragma once
#include <functional>
#include <string>

#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/touch/touch.h"
#include "tutorial/view/targets/guidance_target.h"
#include "ui/slots/renderers/item_slot_rarity_display.h"
#include "world/view/interfaces/i_furniture_list_view.h"

class AssetBundleManager;
class DatabaseManager;

// One cell of the furniture list. Pulled up or down it stretches, and then gives up its piece; the rest of that
// gesture is no longer its own.
class FurnitureListItemView : public Component,
                              public virtual IFurnitureListItemView,
                              public IPressHandler,
                              public IClickHandler,
                              public IDragHandler {
 public:
  using Factory = std::function<Handle<FurnitureListItemView>()>;

  Event<const std::string&, Vector2> OnItemSelected;  // with the place of the screen where the finger came down
  Event<const std::string&> OnItemTouchStart, OnItemTapped;
  Event<Touch&> OnBeginDragging, OnItemDragging, OnEndDragging;

  void SetElements(Maybe<const FurnitureDefinition> furnitureDefinition, int32_t amount);
  void SetElements(const std::string& furnitureID, int32_t amount);
  void SetAmount(int32_t amount) override { _itemCountText->SetText(std::to_string(amount)); }
  void SetParent(Object& parent) { Owner().SetParent(parent, Object::Keep::LocalPlace); }
  void SetGuided(bool isFirst) { _guidanceTarget->Owner().SetActive(isFirst); }  // the hand points at the first cell

  static bool CheckPullingUp(Vector2 difference) { return difference.y > 0; }
  static bool CheckHeightLimit(float distance, float distanceToCheck) { return distance > distanceToCheck; }

  void Initialise(Container& container) override;
  void OnPress(Touch& touch) override;
  void OnClick(Touch& touch) override;
  void OnBeginDrag(Touch& touch) override;
  void OnDrag(Touch& touch) override;
  void OnEndDrag(Touch& touch) override;

 private:
  void Stretch(float distance);
  void PickUp(Touch& touch);

  Handle<GuidanceTarget> _guidanceTarget;
  Handle<ItemSlotRarityDisplay> _rarityDisplay;
  Handle<Label> _itemCountText;
  Handle<Image> _icon;

  Handle<DatabaseManager> _databaseManager;
  Handle<AssetBundleManager> _assetBundleManager;
  std::string _itemID;
  Vector2 _startPos;  // of the drag, on the screen

  DESCRIBE(_guidanceTarget, _rarityDisplay, _itemCountText, _icon)
};
