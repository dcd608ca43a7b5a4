#pragma once
#include "engine/scene/drawing/image.h"
#include "ui/elements/localised_text.h"

// One picture of a page of help, with its caption.
class GuidanceItemView : public Component {
 public:
  void ShowGuidanceItem(SpriteRef sprite, std::string_view text) {
    ItemImage->SetPicture(std::move(sprite));
    ItemText->SetKeyAndUpdate(text);
  }

 private:
  Handle<Image> ItemImage;
  Handle<LocalisedText> ItemText;
  DESCRIBE(ItemImage, ItemText)
};
