/*
 * Makes the gallery's photos and keeps them in the order of their places. SetDog must come before
 * CreateGalleryPhoto, which reads the dog's counts.
 */
#include "dogs/view/book/old/woof_book_gallery_view.h"

#include "dogs/model/dog_model.h"

void WoofBookGalleryView::CreateGalleryPhoto(SpriteRef sprite, int32_t index) {
  // With 5 unlocked and 2 of them pending, seen is 3: photos 3 and 4 wait for a tap, and those
  // from 5 on are locked.
  const int32_t unlocked = _dogModel->GalleryPhotosUnlocked, seen = unlocked - _dogModel->GalleryPhotosPendingUnlock;
  GalleryPhotoView& photo = GetContainer().Get<GalleryPhotoView::Factory>().Create(*_photoHolder, std::move(sprite));
  photo.LockElement(index >= unlocked);
  if (index >= seen && index < unlocked) photo.Start(photo.ShowUnlockAnimation(true));

  // Keeps the insertion inside the list: index 4 in an empty gallery becomes place 0.
  const int32_t place = std::clamp(index, 0, static_cast<int32_t>(_galleryPhotos.size()));
  _galleryPhotos.emplace(_galleryPhotos.begin() + place, &photo);
  photo.SetIndex(place);
  _emptyDisplay->SetActive(false);
}

void WoofBookGalleryView::RemovePhotos() {
  for (const Handle<IGalleryPhotoView>& photo : std::exchange(_galleryPhotos, {}))
    if (photo) photo->DestroySelf();
  _emptyDisplay->SetActive(true);
}
