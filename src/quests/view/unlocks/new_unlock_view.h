#pragma once
#include <string>

#include "engine/scene/drawing/image.h"
#include "ui/buttons/button_view.h"
#include "ui/widgets/stub_factory.h"

// One unlock as a picture, which asks to be explained when it is tapped.
// Nothing in the game uses it yet.
class NewUnlockView : public Component {
 public:
  using Factory = StubFactory<NewUnlockView>;
  void SetElements(SpriteRef icon, std::string id) {
    _image->SetPicture(std::move(icon));
    ID = std::move(id);
  }

  std::string ID;
  Event<const std::string&> OnInspectRequested;

  void Initialise(Container&) override {
    _inspectItemButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnInspectRequested(ID); });
  }

 private:
  Handle<Image> _image;
  Handle<ButtonView> _inspectItemButton;
  DESCRIBE(_image, _inspectItemButton)
};
