#pragma once
#include <vector>

#include "dogs/view/book/old/gallery_photo_view.h"

// The gallery page of the older dog book. Of the photos that the dog has unlocked, the latest still wait for a tap.
// Nothing in the game uses it yet.
class WoofBookGalleryView : public Component, public virtual IWoofBookGalleryView {
 public:
  void ShowGalleryWindow() override { Owner().SetActive(true); }
  void HideGalleryWindow() override { Owner().SetActive(false); }
  void CreateGalleryPhoto(SpriteRef sprite, int32_t index) override;
  void RemovePhotos() override;
  void SetDog(Handle<DogModel> dogModel) override { _dogModel = dogModel; }
  void DestroySelf() override { Owner().Destroy(); }

 private:
  Handle<Object> _photoHolder, _emptyDisplay;
  std::vector<Handle<IGalleryPhotoView>> _galleryPhotos;
  Handle<DogModel> _dogModel;
  DESCRIBE(_photoHolder, _emptyDisplay)
};
