#include "dogs/view/crate/dog_crate_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "dogs/model/dog_model.h"
#include "engine/scene/drawing/alpha_group.h"
#include "ui/buttons/i_button_view.h"

void DogCrateView::Initialise(Container& container) {
  _dogModel = &container.Get<DogModel>();
  container.Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(
      _dogModel->ID, _dogModel->Description->Icon,
      {*this, [this](Asset<Sprite> portrait) { _face->Picture = std::move(portrait); }});
  Owner().Get<IButtonView>()->OnButtonTap.Add<&DogCrateView::HandleOnAttentionTapped>(*this);
}

void DogCrateView::SetTouchable(bool isTouchable) { Owner().GetOrAdd<AlphaGroup>().SetDeaf(!isTouchable); }

void DogCrateView::HandleOnAttentionTapped(IButtonView&) {
  if (IsOnScreen())
    OnStoryRequested(*_dogModel);
  else
    OnMoveRequested(Owner().Position());
}
