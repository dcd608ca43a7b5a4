#pragma once
#include "dogs/view/interfaces/i_woof_book_view.h"
#include "engine/scene/drawing/image.h"
#include "ui/buttons/button_view.h"
#include "ui/widgets/stub_factory.h"

// A photo in the older dog book's gallery: locked, waiting for the tap that lets it appear, or there.
// Nothing in the game uses it yet.
class GalleryPhotoView : public Component, public virtual IGalleryPhotoView {
 public:
  using Factory = StubFactory<GalleryPhotoView>;

  void SetElements(SpriteRef sprite) {
    if (sprite) _image->SetPicture(std::move(sprite));
  }
  void SetParent(Object& parent) override { Owner().SetParent(parent, Object::Keep::LocalPlace); }
  void SetIndex(int32_t index) override { Owner().SetSiblingIndex(index); }
  Task ShowUnlockAnimation(bool performUnlock) override;
  void LockElement(bool lockElement) override;
  void DestroySelf() override { Owner().Destroy(); }

  void Initialise(Container& container) override;

 private:
  void HandleUnlockTap();

  Handle<Image> _image, _lockImage;
  Handle<ButtonView> _unlockButton;
  bool _tapped = false;
  DESCRIBE(_image, _lockImage, _unlockButton)
};
