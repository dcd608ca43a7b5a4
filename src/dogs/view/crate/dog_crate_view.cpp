/*
 * Places a newcomer's crate, loads the portrait for it and answers taps on its sign: on screen
 * they ask for the story, off screen for a move to the crate.
 */
#include "dogs/view/crate/dog_crate_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "dogs/model/dog_model.h"
#include "engine/scene/drawing/alpha_group.h"
#include "ui/buttons/i_button_view.h"
#include "world/model/dog_places.h"
#include "world/model/map_manager.h"
#include "world/view/view_constants.h"

void DogCrateView::Initialise(Container& container) {
  _dogModel = &container.Get<DogModel>();
  container.Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(
      _dogModel->ID, _dogModel->Description->Icon,
      {*this, [this](Asset<Sprite> portrait) { _face->Picture = std::move(portrait); }});
  Owner().Get<IButtonView>()->OnButtonTap.Add<&DogCrateView::HandleOnAttentionTapped>(*this);
}

void DogCrateView::OnStart() {
  const int32_t aside = _dogModel->CurrentGridPosition().x - DogPlaces::CrateCell.x;
  // The cell difference is read as an offset, which counts on cell 0, 0 lying at the world's
  // origin. A dog two cells right of CrateCell shifts the crate by two cells.
  const Vector2 way = GetContainer().Get<MapManager>().GetWorldPosition(aside, 0);
  Owner().SetPosition(Vector3{Position.x + way.x, Position.y, 0});
  // Both orders move by the same amount, so crate and box keep their order between them.
  for (int32_t* order : {&Owner().Get<SpriteView>()->Order, &_box->Order})
    *order += aside * ViewConstants::PixelsPerX * ViewConstants::LayerSplitter;
}

void DogCrateView::SetTouchable(bool isTouchable) { Owner().GetOrAdd<AlphaGroup>().SetDeaf(!isTouchable); }

void DogCrateView::HandleOnAttentionTapped(IButtonView&) {
  if (IsOnScreen())
    OnStoryRequested(*_dogModel);
  else
    OnMoveRequested(Owner().Position());
}
