#pragma once
#include <string_view>

#include "content/rows/i_displayable_data.h"
#include "economy/model/inventory_item.h"
#include "engine/core/run/event.h"
#include "ui/theme/color_palette.h"
#include "ui/theme/renderer_adapter.h"

class AssetBundleManager;
class DatabaseManager;
struct DogItem;

// What item renderers share: an icon in the item's or the stack's colour, with an outline and a flavour over it.
// The latest request decides what is seen; those that it overtakes still report that they are done.
class ItemRendererBase : public Component {
 public:
  Event<const IDisplayableData&> OnDisplayableDataLoaded;  // the row that is being drawn

  // Reports at once; the pictures follow.
  void SetItemInformation(Maybe<const DogItem> dogItem, Callback<> onLoadedAction = {});

  void SetPropertyInfo(const InventoryItem& inventoryItem, Callback<> onLoadedAction = {});
  void SetPropertyInfoWithColor(const InventoryItem& inventoryItem, Color color, Callback<> onLoadedAction = {});

  void CancelLoad() { _cancelLoad = true; }  // it goes on drawing, but reports nothing until the next request
  void SetItemIcon(const SpriteRef& sprite);
  const Handle<RendererAdapter>& MainRenderer() const { return _itemIcon; }

  void Initialise(Container& container) override;

 protected:
  enum class Overlay { Outline, Flavor };
  virtual Handle<RendererAdapter> TakeOverlay(Overlay overlay) = 0;  // none where it has no such thing
  virtual void ClearOverlays() = 0;
  virtual void OnItemSet() {}

  using Request = int32_t;
  Request BeginRequest();
  bool IsLatest(Request request) const { return request == _request; }
  void Report(const Callback<>& onLoadedAction) const;

  void HideIcon();
  void LoadIcon(std::string_view bundle, std::string_view name, Callback<> onLoadedAction = {});
  void DrawDogItem(const DogItem& dogItem);

  Handle<RendererAdapter> _itemIcon;
  Maybe<AssetBundleManager> _assetBundleManager;
  Maybe<DatabaseManager> _databaseManager;
  Maybe<const DogItem> _dogItem;  // the one that is shown

 private:
  void LoadDough(const DogItem& dogItem);
  void LoadOverlay(Overlay overlay, std::string_view bundle, std::string_view name, bool isOptional = false);

  ColorPalette _colorPalette;
  Request _request = 0;
  bool _cancelLoad = false;
  bool _isDough = false;  // the icon is the item's pale picture, which its plain one mustn't replace
  DESCRIBE(_itemIcon, _colorPalette)
};
