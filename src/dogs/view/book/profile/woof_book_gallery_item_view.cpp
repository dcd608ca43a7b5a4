/*
 * Shows one photo of a dog's story once its element is unlocked, and reports taps with the element
 * shown last.
 */
#include "dogs/view/book/profile/woof_book_gallery_item_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/book/book_pictures.h"

void WoofBookGalleryItemView::Initialise(Container&) {
  _buttonView->OnButtonTap.Add(*this, [this](IButtonView&) { OnStoryTapped(_storyElement); });
}

void WoofBookGalleryItemView::ShowElement(const DogModel& dog, const DogStoryElement& element) {
  // Kept before the lock check, so a tap reports a locked element too.
  _storyElement = element;
  _photo->Owner().SetActive(element.Unlocked);
  if (!element.Unlocked) return;
  if (_unlockImage) _unlockImage->Owner().Destroy();
  LoadPicture(GetContainer().Get<AssetBundleManager>(), dog.ID, element.StoryCode(), _photo);
}
