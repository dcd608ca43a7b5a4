/*
 * Turns a favourite's key and value into a table row, the row into a sprite, and starts the clip
 * when the sprite arrives. An empty key skips the lookup and plays with the picture already set.
 */
#include "livestream/view/live_stream_favorite_popout.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/tables/database_manager.h"
#include "dogs/model/dog_item_manager.h"

void LiveStreamFavoritePopout::PlayFor(const std::string& key, const std::string& value) {
  // Generic because it serves both categories and items, which share the names of their sprite
  // fields; dogs name theirs differently.
  const auto showItem = [this](auto row) {
    if (!row) return DestroySelf();
    PlayWithIcon(row->SpriteBundle, row->SpriteName);
  };
  const auto showDog = [this](Maybe<const DogDescription> row) {
    if (!row) return DestroySelf();
    PlayWithIcon(row->ID, row->WoofbookIcon);
  };
  DatabaseManager& database = GetContainer().Get<DatabaseManager>();
  if (key.empty())
    Play();
  else if (key == "shape")
    database.DogItemCategories.GetItemAsync(value, {*this, showItem});
  else if (key == "dog")
    database.DogDescriptions.GetItemAsync(value, {*this, showDog});
  else
    showItem(GetContainer().Get<DogItemManager>().GetItem(value));
}

void LiveStreamFavoritePopout::PlayWithIcon(std::string_view bundle, std::string_view sprite) {
  const auto play = [this](Asset<Sprite> icon) {
    SetIcon(std::move(icon));
    Play();
  };
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(bundle, sprite, {*this, play});
}
