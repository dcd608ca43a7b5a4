/*
 * Declares a popup that gets its whole content through one call to SetParams, while the parts
 * which that call fills are named in the description at the end.
 */
#pragma once
#include "engine/scene/drawing/image.h"
#include "ui/elements/localised_text.h"
#include "ui/info/view/interfaces/i_popup_info_item_pack_view.h"
#include "ui/popups/popup_base_view.h"

// Lists what is in a pack of items.
class PopupInfoItemPackView : public PopupBaseView, public virtual IPopupInfoItemPackView {
 public:
  void SetParams(const std::vector<InventoryItem>& items, SpriteRef displaySprite, const std::string& titleKey,
                 const std::string& bodyKey) override;

 private:
  // The parent under which SetParams creates its cells.
  Handle<Object> _spawnStubsIn;
  Handle<LocalisedText> _headerText, _bodyText;
  Handle<Image> _packImage;
  DESCRIBE_MORE(PopupBaseView, _spawnStubsIn, _headerText, _bodyText, _packImage)
};
