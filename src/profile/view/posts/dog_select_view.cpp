/*
 * Shows a dog's icon on a button and reports taps with that dog, or with a null handle for an
 * empty place.
 */
#include "profile/view/posts/dog_select_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/rows/dogs/dog_description.h"
#include "dogs/model/dog_model.h"

void DogSelectView::Initialise(Container&) {
  _selectButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnDogSelectRequested(_dog); });
}

void DogSelectView::SetElements(Handle<DogModel> dog) {
  _dog = dog;
  // Hidden until the new picture comes, so that the former dog's isn't seen meanwhile.
  _icon->SetEnabled(false);
  _iconEmpty->SetEnabled(!dog);
  // Begun before the early return, so that an emptied place also drops a picture still on its way.
  const Tracked& request = _request.Begin();
  if (!dog || !dog->Description) return;
  const auto show = [icon = _icon](Asset<Sprite> picture) {
    if (!icon || !picture) return;
    icon->SetPicture(picture);
    icon->SetEnabled(true);
  };
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(dog->ID, dog->Description->Icon,
                                                                           {request, show});
}

// A null dog matches an empty place, which then stands out.
void DogSelectView::SetActiveButton(const Handle<DogModel>& dog) { _background->SetEnabled(dog == _dog); }
