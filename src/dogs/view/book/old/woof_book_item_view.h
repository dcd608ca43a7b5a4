#pragma once
#include "engine/scene/drawing/image.h"

// A small cell of the dog book with an icon, or empty.
class WoofBookItemView : public Component {
 public:
  struct Factory {
    Template Prefab;
    WoofBookItemView& Create(Object& parent, SpriteRef icon, bool imageActive) const {
      WoofBookItemView& cell = *Prefab.Copy(parent).Get<WoofBookItemView>();
      cell.SetElements(std::move(icon), imageActive);
      return cell;
    }
  };

  void SetElements(SpriteRef icon, bool imageActive) {
    _image->SetEnabled(imageActive);
    if (imageActive) _image->SetPicture(std::move(icon));
  }

 private:
  Handle<Image> _image;
  DESCRIBE(_image)
};
