/*
 * Fills one entry of the post list from a story, fetching its thumbnail asynchronously and
 * switching between the picture and the blank sheet. A tap passes on the story stored by
 * SetElements.
 */
#include "profile/view/posts/dog_story_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "profile/model/posts.h"

void DogStoryView::Initialise(Container&) {
  _enlargeButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnLargePostRequested(_story); });
}

void DogStoryView::SetElements(const StoryElement& story) {
  _story = story;
  Owner().Name = story.ID;
  RefreshPost();
}

void DogStoryView::RefreshPost() {
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(
      Posts::BundleOf(_story), Posts::ThumbnailOf(_story),
      {_request.Begin(), [self = Handle(this)](Asset<Sprite> picture) {
         // The load can finish after this entry has been destroyed, so the handle is tested before
         // use.
         if (self) self->ShowPicture(picture);
       }});
  _image->SetEnabled(_story.IsPosted);
  _unlockImage->SetActive(!_story.IsPosted);
}

void DogStoryView::ShowPicture(const SpriteRef& picture) const {
  // Covers both the wait for a picture and a load that brought none.
  _placeholderImage->SetActive(!picture);
  _image->SetPicture(picture);
}
