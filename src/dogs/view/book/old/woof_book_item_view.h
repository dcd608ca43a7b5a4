#pragma once
#include "engine/scene/drawing/image.h"
#include "ui/widgets/stub_factory.h"

// A small cell of the dog book with an icon, or empty.
class WoofBookItemView : public Component {
 public:
  using Factory = StubFactory<WoofBookItemView>;

  void SetElements(SpriteRef icon, bool imageActive) {
    _image->SetEnabled(imageActive);
    if (imageActive) _image->SetPicture(std::move(icon));
  }

 private:
  Handle<Image> _image;
  DESCRIBE(_image)
};
