#pragma once
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"

// A picture with a number, and a tag for how that has changed. Its template is "iconAndValue".
class IconAndValue : public Component {
 public:
  void SetSprite(SpriteRef sprite) { _image->SetPicture(std::move(sprite)); }
  void SetText(std::string_view text) { _text->SetText(text); }
  void SetDeltaText(std::string_view text) {  // an empty one hides the tag
    _deltaTag->SetActive(!text.empty());
    _deltaText->SetText(text);
  }

  void Initialise(Container&) override {
    _image = Owner().Find("Image")->Get<Image>();
    _text = Owner().Find("Border/ItemText")->Get<Label>();
    _deltaTag = Owner().Find("Border/DeltaImage");
    _deltaText = _deltaTag->Find("DeltaText")->Get<Label>();
    _deltaTag->SetActive(false);
  }

 private:
  Handle<Image> _image;
  Handle<Label> _text, _deltaText;
  Handle<Object> _deltaTag;
};
