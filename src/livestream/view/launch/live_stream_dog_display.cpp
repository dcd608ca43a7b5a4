/*
 * Shows one dog's picture and rates an item by how many of that dog's favourites it hits.
 */
#include "livestream/view/launch/live_stream_dog_display.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/rows/dogs/dog_description.h"
#include "dogs/model/dog_item_calculator.h"

void LiveStreamDogDisplay::SetDog(Maybe<const DogDescription> dog) {
  _dog = dog;
  if (!dog) return _image->SetPicture(_silhouette);
  const auto show = [this](Asset<Sprite> icon) { _image->SetPicture(std::move(icon)); };
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(dog->ID, dog->WoofbookIcon, {*this, show});
}

// Each match brings the full number of reactions: two matches at 3 reactions make 6. Without a
// known dog the answer is 0.
int32_t LiveStreamDogDisplay::Liking(const InventoryItem& item, int32_t reactions) const {
  if (!_dog) return 0;
  const auto matches = GetContainer().Get<DogItemCalculator>().CalculateLPMGain(item, *_dog).Crits;
  return static_cast<int32_t>(matches.size()) * reactions;
}
