#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "content/rows/i_displayable_data.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "ui/buttons/button_view.h"
#include "ui/elements/localised_text.h"
#include "ui/info/view/interfaces/i_item_info_view.h"
#include "ui/items/latest_request.h"
#include "ui/slots/item_slot.h"
#include "ui/theme/color_palette.h"

class DatabaseManager;
class DogItemManager;
class BuffConfig;
struct DogDescription;
struct FurnitureDefinition;
struct SkinDefinition;

// The card that explains one dog item, outfit, piece of furniture, buff or dog, looked for in this order: what it
// is, how many the player has, what it does, where it comes from and what it is for. It closes without a motion.
class ItemInfoView : public Component, public IItemInfoView {
 public:
  // For an id that nobody knows the card says so, and the action doesn't run.
  void SetItemInformation(const std::string& itemID, Callback<> onLoadedAction) override;
  void SetItemInformation(const InventoryItem& item, Callback<> onLoadedAction) override;

  void SetPosition(Vector2 itemPos);   // above that point of the world
  void SetPosition(int32_t posIndex);  // 0 to 3: a corner, clockwise from the upper left; else the middle
  void Close() { OnCloseRequested(); }

  void Initialise(Container& container) override;

 private:
  enum class ItemKind : std::size_t { Food, Toy, Furniture, DogSkin, OtherDogItem, Material, Buff };
  struct Way {
    SpriteRef Icon;
    std::string Name;  // a text key
    DESCRIBE(Icon, Name)
  };

  void Clear();
  void FindDogItem(const std::string& id, const Callback<>& onLoaded);
  void FindSkin(const std::string& id, const Callback<>& onLoaded);
  void FindFurniture(const std::string& id, const Callback<>& onLoaded);
  void FindBuff(const std::string& id, const Callback<>& onLoaded);
  void FindDog(const std::string& id, const Callback<>& onLoaded);

  void ShowUnknown();
  void Show(const DogItem& item);
  void Show(const SkinDefinition& skin);
  void Show(const FurnitureDefinition& furniture);
  void Show(const BuffConfig& buff);
  void Show(const DogDescription& dog);
  void ShowRow(const IDisplayableData& row, ItemKind kind, std::string_view description, std::string_view getnUse);
  void ShowStock(int32_t count);
  void ShowGetnUseWays(std::string_view getnUse);
  void ShowWays(std::string_view numbers, const std::vector<Handle<Object>>& places);
  void ShowAddOn(const InventoryItem& item, std::string_view property, Object& place);

  Handle<Object> _allParent, _unknownSign;
  Handle<ButtonView> _closeButton;
  Handle<ItemSlot> _itemView;
  Handle<LocalisedText> _nameTxt, _rarityTxt, _breedTxt, _descriptionTxt;
  ColorPalette _rarityColors;
  std::vector<Handle<Object>> _typeList, _propertyNodeList;  // by ItemKind, as far as they reach
  Handle<Object> _stockNode, _propertyParent;
  Handle<Label> _stockTxt, _foodAffectionTxt, _toyAffectionTxt, _toyPlayTimeTxt, _dogSkinScoreTxt;
  Handle<Object> _addonParent, _getAndUseParent;
  Handle<Object> _flavor, _color;  // like the places of the ways, each an `infoChip`
  std::vector<Handle<Object>> _gettingList, _usingList;
  std::vector<Way> _wayList;  // by the numbers of `GetnUse`

  Maybe<DatabaseManager> _databaseManager;
  Maybe<DogItemManager> _dogItemManager;
  LatestRequest _fill;
  DESCRIBE(_allParent, _unknownSign, _closeButton, _itemView, _nameTxt, _rarityTxt, _breedTxt, _descriptionTxt,
           _rarityColors, _typeList, _propertyNodeList, _stockNode, _propertyParent, _stockTxt, _foodAffectionTxt,
           _toyAffectionTxt, _toyPlayTimeTxt, _dogSkinScoreTxt, _addonParent, _getAndUseParent, _flavor, _color,
           _gettingList, _usingList, _wayList)
  CALLABLE(&ItemInfoView::Close)
};
