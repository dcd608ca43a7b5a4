/*
 * Answers an affection action on its own dog with one pop-out for each favourite that was hit.
 * HandleAffectionAction drops other dogs by ID, ProcessCrits works out place and delay, and PopOut
 * waits, copies the template and plays it.
 */
#include "dogs/view/needs/dog_favorite_popup_view.h"

#include "dogs/model/dog_interaction_manager.h"
#include "dogs/model/dog_model.h"
#include "livestream/view/live_stream_favorite_popout.h"

namespace {

constexpr float TimeBetween = 0.3f;

}  // namespace

void DogFavoritePopupView::Initialise(Container& container) {
  _dogModel = &container.Get<DogModel>();
  container.Get<DogInteractionManager>().OnAffectionAction.Add<&DogFavoritePopupView::HandleAffectionAction>(*this);
}

void DogFavoritePopupView::HandleAffectionAction(const AffectionEventParams& affection) {
  if (affection.Dog.ID == _dogModel->ID) ProcessCrits(affection.Crit);
}

void DogFavoritePopupView::ProcessCrits(const std::vector<FavoriteMapItem>& crit) {
  const float middle = static_cast<float>(std::ssize(crit) - 1) / 2;
  for (std::size_t i = 0; i < crit.size(); ++i) {
    const auto number = static_cast<float>(i);
    // Angles are spread evenly about straight up: three hits at 60 degrees are turned by 60, 0 and
    // -60, and start after 0, 0.3 and 0.6 seconds.
    const Affine turned = Affine::Of(_spawnAround->Position(), SpawnAngle * (middle - number), {1, 1});
    Start(PopOut(crit[i], turned * Vector2{0, _spawnDistance}, number * TimeBetween));
  }
}

// Beside the dog, not in it: a pop-out stays where it is when the dog goes on.
Task DogFavoritePopupView::PopOut(FavoriteMapItem favorite, Vector2 position, float delay) {
  // The favourite is held by value because this wait may outlast the list given to ProcessCrits.
  co_await Seconds(delay);
  Object& popout = _popoutPrefab.Copy(*Owner().Parent());
  popout.SetPosition(position);
  popout.Get<LiveStreamFavoritePopout>()->PlayFor(favorite.FavoriteKey, favorite.FavoriteValue);
}
