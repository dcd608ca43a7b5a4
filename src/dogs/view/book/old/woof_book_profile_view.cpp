/*
 * Keeps the dog and loads the picture named after its ID, such as "DOG001_ProfilePic"; without a
 * dog the old picture stays.
 */
#include "dogs/view/book/old/woof_book_profile_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/book/book_pictures.h"

void WoofBookProfileView::DisplayDog(Handle<DogModel> dog) {
  Dog = dog;
  if (dog)
    LoadPicture(GetContainer().Get<AssetBundleManager>(), dog->ID, Format("{0}_ProfilePic", {dog->ID}),
                _profilePicImage);
}
