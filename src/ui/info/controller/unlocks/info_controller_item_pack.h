/*
 * Keeps a pack's items, sprite and text keys from construction until the window is filled, then
 * passes them to the view together.
 */
#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "ui/info/view/interfaces/i_popup_info_item_pack_view.h"
#include "ui/window_controller.h"

// Lists what is in a pack of items, for whoever heard of a PackPopupSource.
class InfoController_ItemPack : public WindowController<IPopupInfoItemPackView> {
 public:
  using Factory = std::function<std::shared_ptr<InfoController_ItemPack>(
      std::vector<InventoryItem> items, SpriteRef sprite, std::string titleKey, std::string bodyKey)>;

  // Sprite and keys may be left out and then reach the view empty. Factory has no such defaults,
  // so calls through it must give all four.
  InfoController_ItemPack(Container& container, std::vector<InventoryItem> items, SpriteRef displaySprite = {},
                          std::string titleKey = {}, std::string bodyKey = {})
      : WindowController(container, UIScene::PopupInfoItemPackUI, "PopupInfoItemPackUI"),
        _items(std::move(items)),
        _displaySprite(std::move(displaySprite)),
        _localisedTitleString(std::move(titleKey)),
        _localisedBodyString(std::move(bodyKey)) {}

 private:
  // The members are passed without being moved from, so they are still whole if the view is filled
  // again.
  void Fill(IPopupInfoItemPackView& view) override {
    view.SetParams(_items, _displaySprite, _localisedTitleString, _localisedBodyString);
  }
  // From here on, those who had subscribed to this controller's close request no longer hear it.
  void CleanupController() override { OnCloseRequested.Clear(); }

  std::vector<InventoryItem> _items;
  SpriteRef _displaySprite;
  // These hold the title and body keys just as they were given; nothing here translates them.
  std::string _localisedTitleString, _localisedBodyString;
};
