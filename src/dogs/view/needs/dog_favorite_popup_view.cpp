#include "dogs/view/needs/dog_favorite_popup_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/tables/database_manager.h"
#include "dogs/model/dog_interaction_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "dogs/model/dog_model.h"
#include "livestream/view/live_stream_favorite_popout.h"

namespace {

constexpr float TimeBetween = 0.3f;

}  // namespace

void DogFavoritePopupView::Initialise(Container& container) {
  _dogModel = &container.Get<DogModel>();
  _assetBundleManager = &container.Get<AssetBundleManager>();
  _dogItemManager = &container.Get<DogItemManager>();
  _databaseManager = &container.Get<DatabaseManager>();
  container.Get<DogInteractionManager>().OnAffectionAction.Add<&DogFavoritePopupView::HandleAffectionAction>(*this);
}

void DogFavoritePopupView::HandleAffectionAction(const AffectionEventParams& affection) {
  if (affection.Dog.ID == _dogModel->ID) ProcessCrits(affection.Crit);
}

void DogFavoritePopupView::ProcessCrits(const std::vector<FavoriteMapItem>& crit) {
  const float middle = static_cast<float>(std::ssize(crit) - 1) / 2;
  for (std::size_t i = 0; i < crit.size(); ++i) {
    const auto number = static_cast<float>(i);
    const Affine turned = Affine::Of(_spawnAround->Position(), SpawnAngle * (middle - number), {1, 1});
    Start(PopOut(crit[i], turned * Vector2{0, _spawnDistance}, number * TimeBetween));
  }
}

// Beside the dog, not in it: a pop-out stays where it is when the dog goes on.
Task DogFavoritePopupView::PopOut(FavoriteMapItem favorite, Vector2 position, float delay) {
  co_await Seconds(delay);
  Object& popout = _popoutPrefab.Copy(*Owner().Parent());
  popout.SetPosition(position);
  FindIcon(favorite, popout.Get<LiveStreamFavoritePopout>());
}

void DogFavoritePopupView::FindIcon(const FavoriteMapItem& favorite, const Handle<LiveStreamFavoritePopout>& popout) {
  const auto showItem = [this, popout](auto row) {
    if (!row) return popout->DestroySelf();
    PlayWithIcon(popout, row->SpriteBundle, row->SpriteName);
  };
  const auto showDog = [this, popout](Maybe<const DogDescription> row) {
    if (!row) return popout->DestroySelf();
    PlayWithIcon(popout, row->ID, row->WoofbookIcon);
  };
  if (favorite.FavoriteKey == "shape")
    _databaseManager->DogItemCategories.GetItemAsync(favorite.FavoriteValue, {*this, showItem});
  else if (favorite.FavoriteKey == "dog")
    _databaseManager->DogDescriptions.GetItemAsync(favorite.FavoriteValue, {*this, showDog});
  else
    showItem(_dogItemManager->GetItem(favorite.FavoriteValue));
}

void DogFavoritePopupView::PlayWithIcon(const Handle<LiveStreamFavoritePopout>& popout, std::string_view bundle,
                                        std::string_view sprite) {
  const auto play = [popout](Asset<Sprite> icon) {
    popout->SetIcon(std::move(icon));
    popout->Play();
  };
  _assetBundleManager->GetAssetFromBundleAsync<Sprite>(bundle, sprite, {*popout, play});
}
